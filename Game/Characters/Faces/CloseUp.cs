using People;

namespace Game;

/// <summary>What takes the place of somebody's plain head when a camera comes near: his fine one, with the face that goes with what he does.</summary>
public sealed class CloseUp(Figure figure)
{
    private readonly FigureShape[] bodies = [.. figure.Trunks.Select(Body.Shape)];
    private readonly Expression usual = figure.Look.Face.Expression;
    private readonly FigureLook look = FineHeads.Calm(figure.Look);

    /// <param name="player">What he does shows in his face.</param>
    /// <param name="fillsPicture">Whether his face is seen so large; until that one is made, the smaller shows.</param>
    public NearFigure? Fetch(IClipPlayer player, bool fillsPicture) => FineHeads.Fetch(look, fillsPicture) is { } head
        ? new NearFigure(bodies, head, MoodOf(player as FigurePlayer))
        : null;

    private Vector4 MoodOf(FigurePlayer? player)
    {
        var expression = player?.Expression ?? usual;
        var mood = FineHead.Mood(expression);
        if (expression == Expression.Talking)
        {
            // Words come in groups, with pauses to think.
            var moment = Clock.Now + look.Face.Head;
            mood.Y *= MathF.Max(0, 1 + 1.6f * MathF.Sin(moment * 17) + .8f * MathF.Sin(moment * 11)) * (MathF.Sin(moment * 1.9f) > -.6f ? 1 : 0);
        }
        return mood + BreathOf(player?.Effort ?? 0);
    }

    /// <summary>Who is out of breath breathes through his mouth, with narrow eyes.</summary>
    private static Vector4 BreathOf(float effort) => effort * new Vector4(0, .24f, -.15f, .30f);
}
