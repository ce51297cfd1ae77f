using System.Numerics;

namespace Engine;

/// <summary>
/// Dark patches where bodies meet the ground, in any light: without them people float at night and under clouds. Lies just
/// above level ground.
/// </summary>
public sealed class FootShades() : Visual(AfterGround)
{
    private const int AfterGround = 24;

    /// <summary>Metres above the ground.</summary>
    private const float Height = .012f;

    /// <summary>Whoever fills less of the picture's height has patches of no size.</summary>
    private const float Smallest = .02f;

    /// <summary>A ball in the air has a fainter one, up to so many metres: it shows how far the ball has come.</summary>
    private const float InTheAir = .6f, Highest = 4;

    private readonly Sparks patches = new();
    private readonly List<GroundContact> contacts = [];

    internal override bool Prepare(Painter painter) => true;

    internal override void Draw(Painter painter)
    {
        patches.Clear();
        foreach (var visual in World.Visuals)
        {
            if (visual is FigureView { Enabled: true, Owner.Visible: true, ShadowFrom: { } hips } figure
                && painter.Lens.MetresFor(Smallest, hips) < 1 && !painter.Without.Any(figure.Owner.IsUnder))
            {
                contacts.Clear();
                figure.AddContacts(painter, contacts);
                contacts.ForEach(Add);
                AddAround(hips, painter.Lens.Eye);
            }
            else if (visual is ModelView { Enabled: true, Owner.Visible: true, ShadowFrom: { } middle, Smallest: > 0 } thing)
            {
                AddBelow(middle, thing.ShadowReach);
            }
        }
        patches.Draw(painter, null, soft: true);
    }

    /// <summary>The higher a part is, the wider and fainter is its patch: a dark one below a lifted foot would show how high that is.</summary>
    private void Add(GroundContact part)
    {
        var share = 1 - MathF.Max(0, part.Above) / part.Length;
        if (share > 0)
        {
            Add(part.Place, part.Ahead, part.Length * (1.4f - .4f * share), part.Width * (1.4f - .4f * share), .62f * share * share);
        }
    }

    /// <summary>
    /// A body takes light from the ground all round it. The flatter one looks at its patch, the longer that is, or a thin line
    /// would be left of it.
    /// </summary>
    private void AddAround(Vector3 hips, Vector3 eye)
    {
        var way = eye - hips;
        var flat = Math.Clamp(1 - 4 * way.Y / way.Length(), 0, 1);
        Add(hips, Vector3.Normalize(way with { Y = 0 }), .60f + .60f * flat, .60f, .26f);
    }

    /// <summary>What is drawn larger than it is has a larger patch too, as long as it is near the ground.</summary>
    private void AddBelow(Vector3 place, float radius)
    {
        var share = MathF.Max(1 - place.Y / (4 * radius), InTheAir * (1 - place.Y / Highest));
        if (share > 0)
        {
            Add(place, Vector3.UnitZ, 1.9f * radius, 1.9f * radius, .95f * share);
        }
    }

    private void Add(Vector3 place, Vector3 ahead, float length, float width, float strength)
    {
        place.Y = Height;
        var (along, across) = (ahead * length, new Vector3(ahead.Z, 0, -ahead.X) * width);
        var colour = new Vector4(0, .01f, .02f, strength);
        patches.Add(place - along - across, place - along + across, place + along + across, place + along - across, colour, colour, glows: false);
    }
}
