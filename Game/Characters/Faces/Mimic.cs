using People;

namespace Game;

/// <summary>Moves somebody's face with what he does.</summary>
public static class Mimic
{
    /// <summary>Below this one doesn't see that somebody breathes harder.</summary>
    private const float Unseen = .05f;

    /// <summary>One smiles with shut lips, the next shows his teeth, and another laughs.</summary>
    private static readonly Vector4[] smiles =
        [new(.90f, .26f, .15f, .55f), new(.95f, .36f, .15f, .65f), new(.80f, .24f, .05f, .55f), new(1.0f, .46f, .25f, .75f), new(.75f, 0, -.10f, .45f)];

    /// <summary>One cries out, the next laughs with narrow eyes, roars, grins, or can't believe it.</summary>
    private static readonly Vector4[] joys =
        [new(1.0f, .80f, .20f, .80f), new(1.10f, .66f, .25f, .95f), new(.65f, 1.10f, -.20f, .90f), new(1.05f, .60f, .10f, .80f), new(.95f, .78f, .60f, .60f)];

    /// <summary>What shows in a face by itself: at rest one looks friendly and the next stern.</summary>
    public static Vector4 Usual(Face face)
    {
        var kind = Math.Abs(face.SecondHead) % smiles.Length;
        return face.Expression switch
        {
            Expression.Calm => new Vector4(.40f - .12f * kind, 0, .25f - .10f * kind, .03f * kind),
            Expression.Smiling => smiles[kind],
            Expression.Shouting => joys[kind],
            _ => FineHead.Mood(face.Expression) * (.55f + .09f * kind),
        };
    }

    /// <param name="expression">What he feels, if anything particular.</param>
    /// <param name="effort">How out of breath he is, 0 to 1.</param>
    /// <param name="voice">Seconds by which he speaks later than others, up to 10. It also says how much he shows.</param>
    /// <returns>Null for the face that he always has.</returns>
    public static Vector4? Of(Expression? expression, float effort, float voice)
    {
        if (expression is null && effort < Unseen)
        {
            return null;
        }
        var kind = (int)(voice * 10) % smiles.Length;
        var mood = expression switch
        {
            Expression.Smiling => smiles[kind],
            Expression.Shouting => joys[kind],
            _ => FineHead.Mood(expression ?? Expression.Calm) * (.75f + .04f * voice),
        };
        mood *= expression is Expression.Smiling or Expression.Shouting ? Swell(Clock.Now + voice) : 1;
        mood.Y *= expression == Expression.Talking ? Words(Clock.Now + voice) : 1;
        // Who is out of breath breathes through his mouth, with narrow eyes.
        return mood + effort * new Vector4(0, .24f, -.15f, .30f);
    }

    /// <summary>No joy stays as strong as it was: it comes in waves, and breath is taken between them.</summary>
    private static float Swell(float moment) => .95f + .14f * MathF.Sin(moment * 1.3f) + .08f * MathF.Sin(moment * 3.1f);

    /// <summary>They come in groups, with pauses to think.</summary>
    private static float Words(float moment) =>
        MathF.Sin(moment * 1.9f) < -.6f ? 0 : MathF.Max(0, 1 + 1.6f * MathF.Sin(moment * 17) + .8f * MathF.Sin(moment * 11));
}
