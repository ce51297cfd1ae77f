namespace Game;

/// <summary>Builds one stand: walls and roof, rows of seats, and the people on them.</summary>
public sealed class StandBuilder
{
    private const float Bay = 8;
    private const float Aisle = 1.1f;
    private const float PairWidth = 1.02f;

    private static readonly Vector3 concrete = new(.72f, .72f, .71f);
    private static readonly Vector3 shade = new(.36f, .38f, .42f);

    private readonly StadiumPlan plan;
    private readonly StandShape shape;
    private readonly Lot lot;
    private readonly int bays;
    private readonly int number;

    public StandBuilder(StadiumPlan plan, int number)
    {
        (this.plan, this.number) = (plan, number);
        shape = plan.Stands[number].Shape;
        lot = new Lot(plan.Stands[number]);
        bays = Math.Max(1, (int)MathF.Round(lot.Half * 2 / Bay));
    }

    private float BackDepth => MathF.Max(shape.Tiers[^1].BackDepth, shape.Roof?.BackDepth ?? 0) + 1;

    public MeshBuilder Walls(Func<Vector3, float>? sunlight = null)
    {
        var mesh = new MeshBuilder { Sunlight = sunlight, Colour = plan.Walls };
        for (var bay = 0; bay < bays; bay++)
        {
            AddBay(mesh, Edge(bay), Edge(bay + 1));
        }
        AddEnd(mesh, -lot.Half, -1);
        AddEnd(mesh, lot.Half, 1);
        if (shape.Roof is { } roof)
        {
            new RoofBuilder(mesh, lot, roof, plan.Roofs).Add(bays);
        }
        return mesh;
    }

    /// <summary>Lit boards along the front of each upper tier.</summary>
    public MeshBuilder Ribbons()
    {
        const float boardLength = 10;
        var mesh = new MeshBuilder();
        foreach (var tier in shape.Tiers.Skip(1))
        {
            for (var bay = 0; bay < bays; bay++)
            {
                var (from, to) = (Edge(bay), Edge(bay + 1));
                var (left, right) = ((from + lot.Half) / boardLength / Boundary.Firms, (to + lot.Half) / boardLength / Boundary.Firms);
                mesh.Quad(
                    lot.At(from, tier.Depth - .1f, tier.Height - .75f), lot.At(to, tier.Depth - .1f, tier.Height - .75f),
                    lot.At(to, tier.Depth - .1f, tier.Height + .45f), lot.At(from, tier.Depth - .1f, tier.Height + .45f),
                    -lot.Away((from + to) / 2), new Vector4(left, 0, right, 1));
            }
        }
        return mesh;
    }

    /// <summary>Seats with their texture, one texel pattern for each seat.</summary>
    public MeshBuilder Rows(Func<Vector3, float>? sunlight = null)
    {
        var mesh = new MeshBuilder { Sunlight = sunlight };
        foreach (var tier in shape.Tiers)
        {
            for (var bay = 0; bay < bays; bay++)
            {
                var (from, to) = (Edge(bay), Edge(bay + 1));
                mesh.Colour = shape.IsBank ? new Vector3(.36f, .49f, .20f) : plan.Seats[(bay / 2 + number) % plan.Seats.Length];
                if (shape.IsBank)
                {
                    Slope(mesh, tier, from, to, new Vector2(1, 3));
                    continue;
                }
                Slope(mesh, tier, from + Aisle, to, new Vector2(MathF.Round((to - from - Aisle) / .5f), tier.Rows));
                mesh.Colour = concrete;
                Slope(mesh, tier, from, from + Aisle, new Vector2(0, tier.Rows));
            }
        }
        return mesh;
    }

    /// <summary>People on most of the seats, mainly in the colours of the sides.</summary>
    public List<Pair> People(CrowdColours colours, Func<Vector3, float> sunlight)
    {
        var people = new List<Pair>();
        foreach (var tier in shape.Tiers)
        {
            for (var row = 0; row < tier.Rows; row++)
            {
                for (var bay = 0; bay < bays; bay++)
                {
                    var (from, to) = (Edge(bay) + (shape.IsBank ? 0 : Aisle), Edge(bay + 1));
                    var stretch = 1 + (tier.Depth + row * tier.Run) / Lot.Front;
                    var pairs = (int)((to - from) * stretch / PairWidth);
                    for (var pair = 0; pair < pairs; pair++)
                    {
                        var seat = (number * 64 + bay) * 64 + pair;
                        var chance = Noise.Random(seat, row, 9);
                        if (chance < (shape.IsBank ? .62f : .1f))
                        {
                            continue;
                        }
                        // On grass people sit as they like; on seats they only lean.
                        var loose = (Noise.Random(seat, row, 10) - .5f) * (shape.IsBank ? 1.6f : .36f);
                        var along = from + (pair + .5f + loose) / pairs * (to - from);
                        var place = lot.At(along, tier.Depth + (row + .55f + (shape.IsBank ? loose : 0)) * tier.Run, tier.Height + (row + .5f + (shape.IsBank ? loose : 0)) * tier.Rise - .12f - .1f * Noise.Random(seat, row, 11));
                        var (first, second) = colours.Choose(place, seat, row);
                        people.Add(new Pair(place, first, second, sunlight(place + new Vector3(0, .8f, 0))));
                    }
                }
            }
        }
        return people;
    }

    private float Edge(int bay) => (bay / (float)bays * 2 - 1) * lot.Half;

    private void AddBay(MeshBuilder mesh, float from, float to)
    {
        var inwards = -lot.Away((from + to) / 2);
        var first = shape.Tiers[0];
        Upright(first.Depth, 0, first.Height, inwards);
        for (var i = 0; i < shape.Tiers.Length; i++)
        {
            var tier = shape.Tiers[i];
            if (i + 1 < shape.Tiers.Length)
            {
                // Behind the lower seats lies the way out, above it the front of the next tier.
                var next = shape.Tiers[i + 1];
                mesh.Colour = shade;
                Upright(tier.BackDepth, tier.BackHeight, next.Height + (tier.BackDepth - next.Depth) / next.Run * next.Rise, inwards);
                Level(next.Depth, tier.BackDepth, next.Height - 1.1f, -Vector3.UnitY);
                mesh.Colour = plan.Walls;
                Upright(next.Depth - .05f, next.Height - 1.1f, next.Height + .95f, inwards);
            }
        }
        if (shape.IsBank)
        {
            return;
        }
        var (last, top) = (shape.Tiers[^1], shape.Roof?.BackHeight ?? shape.Tiers[^1].BackHeight + 1.2f);
        mesh.Colour = shape.Roof is null ? plan.Walls : shade;
        Upright(last.BackDepth, last.BackHeight, top, inwards);
        mesh.Colour = plan.Walls;
        Upright(BackDepth, 0, top, -inwards);

        void Upright(float depth, float bottom, float upper, Vector3 facing) => mesh.Quad(
            lot.At(from, depth, bottom), lot.At(to, depth, bottom), lot.At(to, depth, upper), lot.At(from, depth, upper), facing);

        void Level(float near, float far, float height, Vector3 facing) => mesh.Quad(
            lot.At(from, near, height), lot.At(to, near, height), lot.At(to, far, height), lot.At(from, far, height), facing);
    }

    /// <summary>Closes the side of a stand.</summary>
    private void AddEnd(MeshBuilder mesh, float along, int side)
    {
        var away = lot.Away(along);
        var facing = new Vector3(away.Z, 0, -away.X) * side;
        mesh.Colour = shape.IsBank ? new Vector3(.36f, .49f, .20f) : plan.Walls;
        foreach (var tier in shape.Tiers)
        {
            var foot = tier == shape.Tiers[0] ? 0 : tier.Height - 1.1f;
            mesh.Quad(
                lot.At(along, tier.Depth, foot), lot.At(along, tier.BackDepth, foot),
                lot.At(along, tier.BackDepth, tier.BackHeight + .9f), lot.At(along, tier.Depth, tier.Height + .9f), facing);
        }
        if (!shape.IsBank)
        {
            var (last, top) = (shape.Tiers[^1], shape.Roof?.BackHeight ?? shape.Tiers[^1].BackHeight + 1.2f);
            mesh.Quad(lot.At(along, last.BackDepth, 0), lot.At(along, BackDepth, 0), lot.At(along, BackDepth, top), lot.At(along, last.BackDepth, top), facing);
        }
    }

    /// <param name="repeats">How often the texture repeats along a row, and up the tier.</param>
    private void Slope(MeshBuilder mesh, Tier tier, float from, float to, Vector2 repeats) => mesh.Quad(
        lot.At(from, tier.Depth, tier.Height), lot.At(to, tier.Depth, tier.Height),
        lot.At(to, tier.BackDepth, tier.BackHeight), lot.At(from, tier.BackDepth, tier.BackHeight),
        Vector3.UnitY, new Vector4(0, 0, repeats.X, repeats.Y));
}
