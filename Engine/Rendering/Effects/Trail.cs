using System.Numerics;

namespace Engine;

/// <summary>Ribbons behind a moving object, anew each time that it is shown.</summary>
/// <param name="seconds">How long it takes to fade.</param>
/// <param name="width">Metres at the object; it tapers off.</param>
/// <param name="colour">Red, green, blue and opacity.</param>
/// <param name="glows">It adds light to what is behind it instead of covering it.</param>
public sealed class Trail(float seconds, float width, Vector4 colour, bool glows = false) : Visual(Last)
{
    /// <summary>Metres between the bends of a winding strand, and between the leaps of lightning, and how often in a second it leaps anew.</summary>
    private const float Fine = .1f, Leap = .32f, LeapsInASecond = 24;

    private readonly Sparks sparks = new();
    private readonly List<Point> way = [];
    private readonly List<Point> bends = [];

    /// <summary>How long it takes to fade; at 0 nothing is seen.</summary>
    public float Seconds { get; set; } = seconds;

    public Vector4 Colour { get; set; } = colour;

    /// <summary>The share of the picture's height that its width fills at least.</summary>
    public float Smallest { get; init; }

    /// <summary>The share of its width that is drawn.</summary>
    public float Breadth { get; set; } = 1;

    public IReadOnlyList<Strand> Strands { get; init; } = [new()];

    protected override void Shown() => way.Clear();

    /// <summary>Only now it is certain where the step has led.</summary>
    internal override void Remember()
    {
        if (Clock.Delta > 0)
        {
            way.RemoveAll(point => point.Time <= Clock.Now - Seconds);
            var gone = way.Count > 0 ? way[^1].Metre + Vector3.Distance(way[^1].Place, Owner.Position) : 0;
            way.Add(new(Owner.Position, Clock.Now, gone));
        }
    }

    internal override bool Prepare(Painter painter) => way.Count > 1 && way[^1].Metre > way[0].Metre;

    internal override void Draw(Painter painter)
    {
        sparks.Clear();
        foreach (var strand in Strands)
        {
            Lay(painter, strand, strand.IsStraight ? way : Bend(strand));
        }
        sparks.Draw(painter, null, soft: false);
    }

    private void Lay(Painter painter, Strand strand, List<Point> points)
    {
        for (var i = 1; i < points.Count; i++)
        {
            var (from, to) = (Edge(i - 1), Edge(i));
            sparks.Add(from.Left, from.Right, to.Right, to.Left, from.Colour, to.Colour, glows && !strand.Covers);
        }

        (Vector3 Left, Vector3 Right, Vector4 Colour) Edge(int point)
        {
            var (place, time, _) = points[point];
            var along = points[Math.Min(point + 1, points.Count - 1)].Place - points[Math.Max(point - 1, 0)].Place;
            var across = Vector3.Cross(along, place - painter.Lens.Eye);
            var broad = MathF.Max(width, painter.Lens.MetresFor(Smallest, place)) * strand.Width * Breadth;
            var fresh = MathF.Max(0, 1 - (Clock.Now - time) / (Seconds * strand.Seconds));
            var colour = Colour * Vector4.Lerp(strand.EndColour ?? strand.Colour, strand.Colour, fresh);
            across = across.LengthSquared() < 1e-9f ? default : Vector3.Normalize(across) * (broad / 2 * fresh);
            return (place - across, place + across, colour with { W = colour.W * fresh });
        }
    }

    /// <summary>Leads a strand round the way. It begins at the object and stays where it was laid.</summary>
    private List<Point> Bend(Strand strand)
    {
        bends.Clear();
        for (var i = 1; i < way.Count; i++)
        {
            var (from, to) = (way[i - 1], way[i]);
            var along = to.Place - from.Place;
            if (along.LengthSquared() < 1e-6f)
            {
                continue;
            }
            var across = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) > .95f * along.Length() ? Vector3.UnitX : Vector3.UnitY));
            var up = Vector3.Normalize(Vector3.Cross(across, along));
            var pieces = Math.Max(1, (int)MathF.Ceiling((to.Metre - from.Metre) / Fine));
            for (var piece = 0; piece < pieces; piece++)
            {
                var part = (float)piece / pieces;
                var metre = float.Lerp(from.Metre, to.Metre, part);
                var (right, high) = strand.Leaps ? Leaping(metre, strand.Phase) : MathF.SinCos(MathF.Tau * (strand.Phase + strand.Rounds * metre));
                var away = strand.Away * Math.Clamp((way[^1].Metre - metre) * 2, 0, 1);
                bends.Add(new(Vector3.Lerp(from.Place, to.Place, part) + (across * right + up * high) * away, float.Lerp(from.Time, to.Time, part), metre));
            }
        }
        return bends;
    }

    private static (float Right, float Up) Leaping(float metre, float phase)
    {
        var (node, moment) = ((int)(metre / Leap), (int)(Clock.Now * LeapsInASecond) + phase * 97);
        var part = metre / Leap - node;
        return (float.Lerp(Scatter(node, moment), Scatter(node + 1, moment), part),
            float.Lerp(Scatter(node, moment + .5f), Scatter(node + 1, moment + .5f), part));
    }

    /// <summary>The same number from -1 to 1 for the same place and moment.</summary>
    private static float Scatter(int place, float moment)
    {
        var wave = MathF.Sin(place * 127.1f + moment * 311.7f) * 43758.547f;
        return 2 * (wave - MathF.Floor(wave)) - 1;
    }

    /// <param name="Metre">Along the way since it began.</param>
    private readonly record struct Point(Vector3 Place, float Time, float Metre);
}
