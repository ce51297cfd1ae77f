using People;

namespace Game;

/// <summary>What takes the place of somebody's plain head when a camera comes near: his fine one.</summary>
/// <param name="wearer">Who it is.</param>
/// <param name="bodies">His own without the head, from fine to coarse.</param>
public sealed class CloseUp(FigureLook wearer, IReadOnlyList<FigureShape> bodies)
{
    private readonly FigureLook look = FineHeads.Calm(wearer);

    /// <param name="fillsPicture">Whether his face is seen so large; until that one is made, the smaller shows.</param>
    public NearFigure? Fetch(bool fillsPicture) => FineHeads.Fetch(look, fillsPicture) is { } head ? new NearFigure(bodies, head) : null;
}
