using People;

namespace Game;

/// <summary>What takes the place of somebody's plain head when a camera comes near: his fine one.</summary>
public sealed class CloseUp(Figure figure)
{
    private readonly FigureShape[] bodies = [.. figure.Trunks.Select(Body.Shape)];
    private readonly FigureLook look = FineHeads.Calm(figure.Look);

    /// <param name="fillsPicture">Whether his face is seen so large; until that one is made, the smaller shows.</param>
    public NearFigure? Fetch(bool fillsPicture) => FineHeads.Fetch(look, fillsPicture) is { } head ? new NearFigure(bodies, head) : null;
}
