namespace Game;

/// <summary>One ground as its builders would describe it.</summary>
/// <param name="Name">Also the folder of its parts.</param>
/// <param name="Seats">Colours of the seats, block by block.</param>
/// <param name="Walls">Colour of what is built of stone, brick or concrete.</param>
/// <param name="Roofs">Colour of the roofs.</param>
/// <param name="Screen">Degrees at which the big screen stands.</param>
/// <param name="Lights">Degrees at which floodlights stand, clockwise from the striker's end.</param>
public sealed record StadiumPlan(
    string Name, Vector3[] Seats, Vector3 Walls, Vector3 Roofs, float[] Lights, float Screen, Country Country, params Stand[] Stands)
{
    /// <summary>Whether a place of the stadium is just above one of its rows.</summary>
    public bool IsAmongSpectators(Vector3 place) => Stands.Any(stand =>
        new Lot(stand).Depth(place) is { } depth && stand.Shape.Tiers.Any(tier => tier.IsCloselyBelow(depth, place.Y)));

    /// <summary>The middle of the big screen, above the roof of the stand before it, and the way it faces.</summary>
    public (Vector3 Middle, Vector3 Inwards) ScreenPlace
    {
        get
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Screen));
            var below = Array.Find(Stands, stand => stand.From <= Screen && Screen <= stand.To)?.Shape;
            var away = Lot.Front + MathF.Max(below?.Tiers[^1].BackDepth ?? 20, below?.Roof?.BackDepth ?? 0) + 2;
            // Who stands in the middle sees all of it above the roof's edge.
            var height = below is null or { IsBank: true } ? 17 : 7.5f + (below.Roof is { } roof
                ? MathF.Max(roof.BackHeight + roof.Rise, (roof.Height + roof.Rise) * away / (Lot.Front + roof.Depth))
                : below.Tiers[^1].BackHeight);
            return (new Vector3(sin * away, height, cos * away), new Vector3(-sin, 0, -cos));
        }
    }
}

/// <summary>What lies round a ground.</summary>
public enum Country { Harbour, Works, City, Downs, Marsh, Castle, Forest, Mountains }

/// <summary>One stand beside the field, or a bank of grass.</summary>
/// <param name="From">Degrees clockwise from the striker's end, seen from the middle.</param>
/// <param name="Straight">Its front is a line, not a part of the ring.</param>
public sealed record Stand(float From, float To, StandShape Shape, bool Straight = false);

/// <summary>A stand from the side, in metres: depth counts from its front.</summary>
public sealed record StandShape(Tier[] Tiers, Roof? Roof = null, bool IsBank = false);

/// <summary>Rows of seats one above the other.</summary>
public sealed record Tier(float Depth, float Height, int Rows, float Run = .84f, float Rise = .44f)
{
    public float BackDepth => Depth + Rows * Run;

    public float BackHeight => Height + Rows * Rise;

    public bool IsCloselyBelow(float depth, float height) =>
        depth > Depth && depth < BackDepth && MathF.Abs(height - Height - (depth - Depth) / Run * Rise) < 1;
}

public enum RoofKind { Flat, Sails, Teeth, Gable }

/// <summary>From its front edge over the seats to its back.</summary>
public sealed record Roof(RoofKind Kind, float Depth, float Height, float BackDepth, float BackHeight)
{
    /// <summary>Metres by which the teeth of one over a workshop stand above its lowest line.</summary>
    public float Rise => Kind == RoofKind.Teeth ? 2.8f : 0;
}
