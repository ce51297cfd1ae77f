using People;

namespace Game;

/// <summary>Moves somebody's face with what he does.</summary>
public static class FaceMood
{
    /// <summary>Who poses smiles with his eyes, and may show his teeth.</summary>
    private static readonly Vector4[] poses =
        [new(.95f, .24f, .10f, .75f), new(.90f, .22f, .35f, .55f), new(.85f, 0, -.10f, .80f), new(1, .26f, .15f, .80f), new(.80f, 0, .30f, .55f)];

    /// <summary>Below this one doesn't see that somebody breathes harder.</summary>
    private const float Unseen = .05f;

    /// <summary>One smiles with closed lips, others show their teeth, and one laughs. Lips that hardly part would look grey.</summary>
    private static readonly Vector4[] smiles =
        [new(1, .24f, .15f, .80f), new(1.05f, .28f, .05f, .95f), new(.95f, .22f, .20f, .85f), new(1.1f, .36f, .10f, 1.1f), new(1, 0, .12f, .90f)];

    /// <summary>One beams, the next shows his teeth, shouts with narrow eyes, laughs, or can't believe it.</summary>
    private static readonly Vector4[] joys =
        [new(1.15f, .32f, .20f, 1.1f), new(1.1f, .40f, .05f, 1.2f), new(.75f, .78f, .02f, 1.2f), new(1.05f, .52f, .25f, 1.1f), new(.90f, .48f, .70f, .50f)];

    /// <summary>One roars, the next growls, bares his teeth, cries out, or grins.</summary>
    private static readonly Vector4[] roars =
        [new(.55f, 1, -.55f, 1.2f), new(.65f, .60f, -.75f, 1.2f), new(.80f, .40f, -.60f, 1.3f), new(.70f, .85f, .35f, .90f), new(1, .45f, -.30f, 1.2f)];

    /// <summary>Seconds for which a joy stays the same.</summary>
    private const float Steady = 2.2f;

    /// <summary>What shows in a face by itself: at rest one looks friendly and the next stern.</summary>
    public static Vector4 Usual(Face face, Sex sex)
    {
        var kind = Math.Abs(face.SecondHead) % smiles.Length;
        return face.Expression switch
        {
            Expression.Calm when sex == Sex.Female => new Vector4(.58f - .05f * kind, 0, .24f - .05f * kind, .06f + .05f * kind),
            Expression.Calm => new Vector4(.55f - .07f * kind, 0, .15f - .06f * kind, .30f + .05f * kind),
            Expression.Smiling => smiles[kind],
            Expression.Shouting => joys[kind],
            Expression.Roaring => roars[kind],
            Expression.Confident => poses[kind],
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
            Expression.Shouting => Changing(joys, kind, voice),
            Expression.Roaring => Changing(roars, kind, voice),
            Expression.Confident => poses[kind],
            _ => FineHead.Mood(expression ?? Expression.Calm) * (.75f + .04f * voice),
        };
        var moment = Clock.Now + voice;
        mood *= expression switch
        {
            Expression.Smiling => Vector4.Lerp(new(.85f, .75f, .5f, .8f), new(1, 1.15f, 1, 1.1f), Laughter(moment)),
            Expression.Shouting => Vector4.Lerp(new(1.2f, .68f, .5f, .85f), new(1, 1.3f, 1, 1.25f), Laughter(moment)), // between laughs a smile stays
            Expression.Roaring => Vector4.Lerp(new(.95f, .78f, .7f, .9f), Vector4.One, Laughter(moment)),
            Expression.Talking => new(1, Words(moment), 1, 1),
            Expression.Confident => Vector4.Lerp(new(.80f, .75f, 0, .9f), new(1.1f, 1.1f, 1, 1.1f), Laughter(moment)),
            _ => Vector4.One,
        };
        // Who is out of breath breathes through his mouth, with narrow eyes.
        return mood + effort * new Vector4(0, .20f, -.25f, .40f);
    }

    /// <summary>How his head moves with what he feels: degrees to the left, down and to a shoulder.</summary>
    public static Vector3 Sway(Expression? expression, float voice)
    {
        var moment = Clock.Now + voice;
        var idle = new Vector3(2 * MathF.Sin(moment * .9f), 1.2f * MathF.Sin(moment * 1.3f), 2 * MathF.Sin(moment * .7f + voice));
        var tilt = MathF.Sin(voice * 5); // each holds his head in his own way
        return expression switch
        {
            Expression.Focused or Expression.Straining => default,
            Expression.Smiling => 2 * idle + new Vector3(0, -3 * Laughter(moment), 5 * tilt),
            Expression.Shouting or Expression.Roaring => 3 * idle + new Vector3(0, -9 * Laughter(moment), 8 * tilt),
            Expression.Talking => 2 * idle + new Vector3(0, 2.5f * Words(moment / 4), 0),
            _ => idle,
        };
    }

    /// <summary>What somebody shows first, and then another of the same feelings.</summary>
    private static Vector4 Changing(Vector4[] feelings, int first, float voice)
    {
        var turns = (Clock.Now + voice) / Steady;
        var turn = (int)turns;
        return Vector4.Lerp(feelings[(first + turn) % feelings.Length],
            feelings[(first + turn + 1) % feelings.Length], Math.Clamp((turns - turn - .8f) / .2f, 0, 1));
    }

    /// <summary>No joy stays as strong as it was: it comes in bursts, 0 to 1, and breath is taken between them.</summary>
    private static float Laughter(float moment) => Math.Clamp(.55f + .50f * MathF.Sin(moment * 2.1f) + .25f * MathF.Sin(moment * 4.7f), 0, 1);

    /// <summary>Words come in groups, with pauses to think.</summary>
    private static float Words(float moment) =>
        MathF.Sin(moment * 1.9f) < -.6f ? 0 : MathF.Max(0, 1 + 1.6f * MathF.Sin(moment * 17) + .8f * MathF.Sin(moment * 11));
}
