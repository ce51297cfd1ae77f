using System.Numerics;

namespace Engine;

/// <summary>The glow that a camera sees round bright lamps, which all shine towards the object's middle.</summary>
/// <param name="places">In the object's own space.</param>
/// <param name="size">Metres across.</param>
/// <param name="colour">Red, green, blue and strength.</param>
public sealed class Halo(IReadOnlyList<Vector3> places, float size, Vector4 colour) : Visual(Last)
{
    private readonly Sparks sparks = new();

    internal override bool Prepare(Painter painter) => true;

    internal override void Draw(Painter painter)
    {
        sparks.Clear();
        foreach (var place in places)
        {
            var lamp = Owner.ToWorld(place);
            var seen = Vector3.Dot(Vector3.Normalize(Owner.Position - lamp), Vector3.Normalize(painter.Lens.Eye - lamp));
            sparks.AddFacing(painter.Lens, lamp, size / 2, colour with { W = colour.W * Math.Clamp(seen, 0, 1) }, glows: true);
        }
        sparks.Draw(painter, null, soft: true);
    }
}
