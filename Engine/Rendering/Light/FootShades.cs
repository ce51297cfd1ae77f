using System.Numerics;

namespace Engine;

/// <summary>
/// Dark patches where feet meet the ground, in any light: without them people float at night and under clouds. Lies just
/// above level ground.
/// </summary>
public sealed class FootShades() : Visual(AfterGround)
{
    private const int AfterGround = 24;

    /// <summary>Metres above the ground.</summary>
    private const float Height = .012f;

    /// <summary>Who is farther away has patches of no size.</summary>
    private const float Farthest = 95;

    private readonly Sparks patches = new();

    internal override bool Prepare(Painter painter) => true;

    internal override void Draw(Painter painter)
    {
        patches.Clear();
        foreach (var visual in World.Visuals)
        {
            if (visual is FigureView { Enabled: true, Owner.Visible: true } figure && figure.Feet(painter) is var (left, right, ahead)
                && Vector3.Distance(left, painter.Lens.Eye) < Farthest)
            {
                Add(left, ahead, .19f, .12f, .86f * Near(left));
                Add(right, ahead, .19f, .12f, .86f * Near(right));
                // Whoever is in the air leaves hardly any below him: beside his shadow it would look like a second one.
                var middle = (left + right) / 2;
                Add(middle, ahead, .62f, .46f + Vector3.Distance(left, right) / 2, .46f * Math.Clamp(1.3f - MathF.Min(left.Y, right.Y) / .2f, .2f, 1));
            }
        }
        patches.Draw(painter, null, soft: true);

        // A lifted foot has a weaker one.
        static float Near(Vector3 foot) => Math.Clamp(1.25f - foot.Y / .32f, 0, 1);
    }

    private void Add(Vector3 foot, Vector3 ahead, float length, float width, float strength)
    {
        if (strength > .01f)
        {
            foot.Y = Height;
            var (along, across) = (ahead * length, new Vector3(ahead.Z, 0, -ahead.X) * width);
            var colour = new Vector4(0, .01f, .02f, strength);
            patches.Add(foot - along - across, foot - along + across, foot + along + across, foot + along - across, colour, colour, glows: false);
        }
    }
}
