using People;

namespace Game;

/// <summary>Moves somebody's face with what he does.</summary>
public sealed class Mimic(Face face)
{
    public Vector4 Of(IClipPlayer player)
    {
        var figure = player as FigurePlayer;
        var expression = figure?.Expression ?? face.Expression;
        var mood = FineHead.Mood(expression);
        mood.Y *= expression == Expression.Talking ? Words() : 1;
        // Who is out of breath breathes through his mouth, with narrow eyes.
        return mood + (figure?.Effort ?? 0) * new Vector4(0, .24f, -.15f, .30f);
    }

    /// <summary>They come in groups, with pauses to think.</summary>
    private float Words()
    {
        var moment = Clock.Now + face.Head;
        return MathF.Sin(moment * 1.9f) < -.6f ? 0 : MathF.Max(0, 1 + 1.6f * MathF.Sin(moment * 17) + .8f * MathF.Sin(moment * 11));
    }
}
