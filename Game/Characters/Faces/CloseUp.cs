using People;

namespace Game;

/// <summary>What takes the place of somebody's plain head when a camera comes near: his fine one, with the face that goes with what he does.</summary>
public sealed class CloseUp(Figure figure)
{
    private readonly FigureShape[] bodies = [.. figure.Trunks.Select(Body.Shape)];
    private readonly FigureLook look = figure.Look;
    private FigureLook? shown;

    /// <summary>Until a new face is made, he keeps the last.</summary>
    public (IReadOnlyList<FigureShape> Bodies, FigureHead Head)? Fetch(IClipPlayer player)
    {
        var wanted = look with { Face = look.Face with { Expression = (player as FigurePlayer)?.Expression ?? look.Face.Expression } };
        if (FineHeads.Fetch(wanted) is { } head)
        {
            shown = wanted;
            return (bodies, head);
        }
        return shown is not null && FineHeads.Made(shown) is { } last ? (bodies, last) : null;
    }
}
