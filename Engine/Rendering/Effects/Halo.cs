using System.Numerics;

namespace Engine;

/// <summary>The glow that a camera sees round bright lamps, which all shine towards the object's middle.</summary>
/// <param name="places">In the object's own space.</param>
/// <param name="size">Metres across.</param>
/// <param name="colour">Red, green, blue and strength.</param>
/// <param name="streaks">Into how many thin lines through each lamp the blades of the lens draw it out; without any it is round.</param>
public sealed class Halo(IReadOnlyList<Vector3> places, float size, Vector4 colour, int streaks = 0) : Visual(Last)
{
    private const float Thinness = .045f;

    private readonly Sparks sparks = new();

    internal override bool Prepare(Painter painter) => true;

    internal override void Draw(Painter painter)
    {
        sparks.Clear();
        foreach (var place in places)
        {
            var lamp = Owner.ToWorld(place);
            var seen = Vector3.Dot(Vector3.Normalize(Owner.Position - lamp), Vector3.Normalize(painter.Lens.Eye - lamp));
            var glow = colour with { W = colour.W * Math.Clamp(seen, 0, 1) };
            if (streaks == 0)
            {
                sparks.AddFacing(painter.Lens, lamp, size / 2, glow, glows: true);
            }
            for (var streak = 0; streak < streaks; streak++)
            {
                var along =
                    Vector3.Transform(painter.Lens.Right,
                        Quaternion.CreateFromAxisAngle(painter.Lens.Ahead, MathF.PI * (streak + .25f) / streaks)) * (size / 2);
                var across = Vector3.Cross(painter.Lens.Ahead, along) * Thinness;
                sparks.Add(lamp - along - across, lamp + along - across, lamp + along + across, lamp - along + across, glow, glow, glows: true);
            }
        }
        sparks.Draw(painter, null, soft: true);
    }
}
