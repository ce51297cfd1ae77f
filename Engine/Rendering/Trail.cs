using System.Numerics;

namespace Engine;

/// <summary>A ribbon behind a moving object, anew each time that it is shown.</summary>
/// <param name="seconds">How long it takes to fade.</param>
/// <param name="width">Metres at the object; it tapers off.</param>
/// <param name="colour">Red, green, blue and opacity.</param>
/// <param name="glows">It adds light to what is behind it instead of covering it.</param>
public sealed class Trail(float seconds, float width, Vector4 colour, bool glows = false) : Visual(Last)
{
    private readonly Sparks sparks = new();
    private readonly List<(Vector3 Place, float Time)> way = [];

    /// <summary>How long it takes to fade; at 0 nothing is seen.</summary>
    public float Seconds { get; set; } = seconds;

    public Vector4 Colour { get; set; } = colour;

    /// <summary>The share of the picture's height that its width fills at least.</summary>
    public float Smallest { get; init; }

    protected override void Shown() => way.Clear();

    protected override void LateStep()
    {
        if (Clock.Delta > 0)
        {
            way.RemoveAll(point => point.Time <= Clock.Now - Seconds);
            way.Add((Owner.Position, Clock.Now));
        }
    }

    internal override bool Prepare(Painter painter) => way.Count > 1;

    internal override void Draw(Painter painter)
    {
        sparks.Clear();
        for (var i = 1; i < way.Count; i++)
        {
            var (from, to) = (Edge(i - 1), Edge(i));
            sparks.Add(from.Left, from.Right, to.Right, to.Left, from.Colour, to.Colour, glows);
        }
        sparks.Draw(painter, null, soft: false);

        (Vector3 Left, Vector3 Right, Vector4 Colour) Edge(int point)
        {
            var (place, time) = way[point];
            var along = way[Math.Min(point + 1, way.Count - 1)].Place - way[Math.Max(point - 1, 0)].Place;
            var across = Vector3.Cross(along, place - painter.Lens.Eye);
            var broad = MathF.Max(width, painter.Lens.MetresFor(Smallest, place));
            var fresh = 1 - (Clock.Now - time) / Seconds;
            across = across.LengthSquared() < 1e-9f ? default : Vector3.Normalize(across) * (broad / 2 * fresh);
            return (place - across, place + across, Colour with { W = Colour.W * fresh });
        }
    }
}
