namespace Engine;

/// <summary>
/// The pieces of level ground on which shadows of figures can lie. They are drawn before the rest, which therefore need not
/// look for shadows.
/// </summary>
/// <param name="shader">Shows the ground with its shadows.</param>
public sealed class ShadedGround(Material material, GroundShader shader) : Visual
{
    private readonly GroundPieces pieces = new();

    internal override bool Prepare(Painter painter) => true;

    internal override void Draw(Painter painter)
    {
        var corners = painter.GroundShadows.Patches;
        if (corners.Length > 0)
        {
            pieces.Draw(painter, material, shader.For(painter.Lens), corners);
        }
    }

    internal override void Rehearse(Painter painter)
    {
        foreach (var one in shader.Ready)
        {
            pieces.Rehearse(painter, material, one);
        }
    }
}
