namespace Game;

/// <summary>Builds one stand: walls and roof, rows of seats, and the people on them.</summary>
public sealed partial class StandBuilder
{
    private const float Bay = 8;
    private const float Aisle = 1.1f;

    /// <summary>Share of a row by which seats are painted lower, so that people rise behind the backs of those before them.</summary>
    private const float Backs = .68f;

    /// <summary>Metres between the last row and the roof that leave room for guests behind glass.</summary>
    private const float LowestBoxes = 3.6f;

    private static readonly Vector3 shade = new(.46f, .48f, .52f);
    private static readonly Vector3 steps = new(.48f, .48f, .48f);
    private static readonly Vector3 steel = new(.66f, .68f, .70f);
    private static readonly Vector3 glass = new(.34f, .48f, .66f), lamplight = new(1.0f, .86f, .60f);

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

    /// <summary>Where each begins and ends, in metres from the middle of the front.</summary>
    public IEnumerable<(float From, float To)> Bays => Enumerable.Range(0, bays).Select(bay => (Edge(bay), Edge(bay + 1)));

    private bool HasBoxes => (shape.Roof?.BackHeight ?? 0) - shape.Tiers[^1].BackHeight > LowestBoxes;

    private float WallHeight => shape.Roof?.BackHeight ?? shape.Tiers[^1].BackHeight + 1.2f;

    private float BackDepth => MathF.Max(shape.Tiers[^1].BackDepth, shape.Roof?.BackDepth ?? 0) + 1;

    /// <param name="onRoofs">The share of light that falls on them from above.</param>
    public MeshBuilder Walls(Func<Vector3, float>? sunlight = null, float onRoofs = 1)
    {
        var mesh = new MeshBuilder { Sunlight = Covered(sunlight), Colour = plan.Walls };
        if (shape.IsBank)
        {
            return mesh;
        }
        for (var bay = 0; bay < bays; bay++)
        {
            AddBay(mesh, Edge(bay), Edge(bay + 1));
            foreach (var tier in shape.Tiers.Where(tier => HasExit(tier, bay)))
            {
                AddExit(mesh, tier, bay);
            }
        }
        AddEnd(mesh, -lot.Half, -1);
        AddEnd(mesh, lot.Half, 1);
        if (shape.Roof is { } roof)
        {
            new RoofBuilder(mesh, new(), lot, roof, plan.Roofs * onRoofs).Add(bays);
        }
        return mesh;
    }

    /// <summary>The metal sheets or the cloth that cover its roof.</summary>
    /// <param name="light">The share that falls on them from above.</param>
    public MeshBuilder Cover(Func<Vector3, float>? sunlight = null, float light = 1)
    {
        var cover = new MeshBuilder { Sunlight = sunlight };
        if (shape.Roof is { } roof)
        {
            new RoofBuilder(new(), cover, lot, roof, plan.Roofs * light).Add(bays);
        }
        return cover;
    }

    /// <summary>The windows of bars and of rooms for guests behind the last rows, which shine by their own lamps.</summary>
    public MeshBuilder Rooms()
    {
        const int panes = 4;
        var mesh = new MeshBuilder { Sunlight = static _ => 0 };
        foreach (var tier in shape.Tiers.Where(tier => HasBoxes || tier != shape.Tiers[^1]))
        {
            var floor = tier.BackHeight + (tier == shape.Tiers[^1] ? 1.1f : .7f);
            for (var each = 0; each < bays * panes; each++)
            {
                var (bay, pane) = Math.DivRem(each, panes);
                var (first, end) = (lot.At(Edge(bay), tier.BackDepth - .06f, floor), lot.At(Edge(bay + 1), tier.BackDepth - .06f, floor));
                // Tables in the shade, the wall behind them, and lamps below the ceiling.
                var room = Vector3.Lerp(glass, lamplight, .7f * Noise.Random(bay, tier.Rows, number) + .2f * Noise.Random(each, tier.Rows, number));
                foreach (var (low, high, light) in new[] { (0f, .62f, .40f), (.62f, 1.2f, .66f), (1.2f, 1.55f, .85f), (1.55f, 1.66f, 2), (1.66f, 1.9f, .6f) })
                {
                    mesh.Colour = room * light;
                    mesh.Quad(At(.04f, low), At(.96f, low), At(.96f, high), At(.04f, high), -lot.Away(Edge(bay)));
                }

                Vector3 At(float along, float up) => Vector3.Lerp(first, end, (pane + along) / panes) + new Vector3(0, up, 0);
            }
        }
        return mesh;
    }

    /// <summary>Everything of it that throws a shadow.</summary>
    public IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> Casting() => Walls().Triangles.Concat(Cover().Triangles);

    /// <summary>Lit boards along the front of each upper tier: whole ones, from one end to the other.</summary>
    public MeshBuilder Ribbons()
    {
        const float boardLength = 10;
        var mesh = new MeshBuilder();
        var boards = MathF.Max(1, MathF.Round(lot.Half * 2 / boardLength));
        foreach (var (floor, tier) in shape.Tiers.Index().Skip(1))
        {
            var first = number * 3 + floor * 5;
            var (low, high) = (tier.Height - .75f, tier.Height + .45f);
            for (var bay = 0; bay < bays; bay++)
            {
                var (from, to) = (Edge(bay), Edge(bay + 1));
                var (left, right) = ((first + boards * bay / bays) / Boundary.Firms, (first + boards * (bay + 1) / bays) / Boundary.Firms);
                mesh.Quad(
                    lot.At(from, tier.Depth - .1f, low), lot.At(to, tier.Depth - .1f, low),
                    lot.At(to, tier.Depth - .1f, high), lot.At(from, tier.Depth - .1f, high),
                    -lot.Away((from + to) / 2), new Vector4(left, 0, right, 1));
            }
        }
        return mesh;
    }

    /// <summary>Seats with their texture, one texel pattern for each seat.</summary>
    public MeshBuilder Rows(Func<Vector3, float>? sunlight = null)
    {
        if (shape.IsBank)
        {
            return new BankBuilder(plan, number).Surface(sunlight);
        }
        var mesh = new MeshBuilder { Sunlight = Covered(sunlight) };
        foreach (var tier in shape.Tiers)
        {
            for (var bay = 0; bay < bays; bay++)
            {
                var (from, to) = (Edge(bay), Edge(bay + 1));
                mesh.Colour = Faded(plan.Seats[(bay / 2 + number) % plan.Seats.Length]);
                Slope(mesh, tier, from + Aisle, to, new Vector2(MathF.Round((to - from - Aisle) / .5f), tier.Rows));
            }
        }
        return mesh;
    }

    /// <summary>Seats are duller than shirts, or nobody would stand out on them.</summary>
    private static Vector3 Faded(Vector3 colour) =>
        Vector3.Lerp(colour, new Vector3(Vector3.Dot(colour, new Vector3(.3f, .55f, .15f))), .42f) * .58f;

    /// <summary>The deeper something lies below the next tier or the roof, the less light comes there.</summary>
    private Func<Vector3, float>? Covered(Func<Vector3, float>? light)
    {
        const float lost = .88f;
        return light is null || shape.IsBank ? light : place => light(place) * (1 - lost * Cover(place));
    }

    /// <summary>From 0 under the open sky to 1 at the back of a covered tier.</summary>
    private float Cover(Vector3 place)
    {
        var (depth, cover) = (lot.Depth(place) ?? 0, 0f);
        for (var above = 1; above < shape.Tiers.Length; above++)
        {
            if (place.Y < shape.Tiers[above].Height)
            {
                Below(shape.Tiers[above].Depth - 6, shape.Tiers[above - 1].BackDepth);
            }
        }
        if (shape.Roof is { } roof)
        {
            Below(roof.Depth - 2, shape.Tiers[^1].BackDepth);
        }
        return cover;

        void Below(float from, float to) =>
            cover = depth > to + .5f ? cover : MathF.Max(cover, Math.Clamp(1.15f * (depth - from) / (to - from), 0, 1));
    }

    private float Edge(int bay) => (bay / (float)bays * 2 - 1) * lot.Half;

    private void AddBay(MeshBuilder mesh, float from, float to)
    {
        var inwards = -lot.Away((from + to) / 2);
        var first = shape.Tiers[0];
        // Dark pads, so that the boards before them stand alone.
        mesh.Colour = Faded(plan.Seats[0]) * .55f + new Vector3(.07f);
        Upright(first.Depth, 0, first.Height, inwards);
        // A stripe in the colour of the seats, and a rail to lean on.
        mesh.Colour = Faded(plan.Seats[0]) * 1.5f;
        Upright(first.Depth - .04f, first.Height - .16f, first.Height - .02f, inwards);
        mesh.Colour = steel;
        mesh.Bar(lot.At(from, first.Depth - .02f, first.Height + .62f), lot.At(to, first.Depth - .02f, first.Height + .62f), .035f, sides: 4, closed: false);
        for (var post = 0; post < 4; post++)
        {
            var along = float.Lerp(from, to, post / 4f);
            mesh.Bar(lot.At(along, first.Depth - .02f, first.Height), lot.At(along, first.Depth - .02f, first.Height + .62f), .03f, sides: 4, closed: false);
        }
        for (var i = 0; i < shape.Tiers.Length; i++)
        {
            var tier = shape.Tiers[i];
            AddHandrail(mesh, tier, from + Aisle / 2);
            mesh.Colour = plan.Walls;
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
        var (last, top) = (shape.Tiers[^1], WallHeight);
        mesh.Colour = shape.Roof is null ? plan.Walls : shade;
        Upright(last.BackDepth, last.BackHeight, top, inwards);
        if (HasBoxes)
        {
            // The balcony of the guests takes the place of the last row.
            mesh.Colour = plan.Walls * .62f;
            Upright(last.BackDepth - .6f, last.BackHeight - .3f, last.BackHeight + 1.2f, inwards);
            mesh.Colour = steel;
            Upright(last.BackDepth - .62f, last.BackHeight + 1.2f, last.BackHeight + 1.28f, inwards);
        }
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
        mesh.Colour = plan.Walls * .88f;
        foreach (var tier in shape.Tiers)
        {
            var foot = tier == shape.Tiers[0] ? 0 : tier.Height - 1.1f;
            mesh.Quad(
                lot.At(along, tier.Depth, foot), lot.At(along, tier.BackDepth, foot),
                lot.At(along, tier.BackDepth, tier.BackHeight + .9f), lot.At(along, tier.Depth, tier.Height + .9f), facing);
            AddStairs(mesh, along, facing, tier, foot);
        }
        var (last, top) = (shape.Tiers[^1], WallHeight);
        mesh.Quad(lot.At(along, last.BackDepth, 0), lot.At(along, BackDepth, 0), lot.At(along, BackDepth, top), lot.At(along, last.BackDepth, top), facing);
    }

    /// <summary>
    /// What the side of a stand is made of: a stripe along the seats, columns with a gutter on each, the edges of its floors, and
    /// openings that lead to the stairs.
    /// </summary>
    private void AddStairs(MeshBuilder mesh, float along, Vector3 facing, Tier tier, float foot)
    {
        const float storey = 3.4f;
        const float door = 2.2f;
        const float rail = .9f;
        const float wide = 2.2f;
        const float apart = 3.6f;
        const float stripe = .38f;
        mesh.Colour = Faded(plan.Seats[number % plan.Seats.Length]) * 1.5f;
        Panel(tier.Depth, tier.BackDepth, tier.Height - .2f, tier.BackHeight - .2f, .75f);
        mesh.Colour = plan.Walls * .66f;
        for (var floor = foot + storey; floor < CeilingAt(tier.BackDepth); floor += storey)
        {
            // Each floor begins where the seats are higher than it.
            var from = float.Lerp(tier.Depth, tier.BackDepth, Math.Clamp((floor + stripe - tier.Height) / (tier.BackHeight - tier.Height), 0, 1));
            Panel(from, tier.BackDepth, floor, floor, .26f, .08f);
        }
        for (var depth = tier.Depth + 2; depth + wide < tier.BackDepth; depth += apart)
        {
            var ceiling = CeilingAt(depth);
            mesh.Colour = plan.Walls * .82f;
            Panel(depth - .95f, depth - .45f, foot, foot, CeilingAt(depth - .95f) + stripe - foot, .10f);
            mesh.Colour = plan.Walls * .40f;
            Panel(depth - .74f, depth - .64f, foot, foot, CeilingAt(depth - .74f) + stripe - foot, .14f);
            for (var floor = foot + .3f; floor + door < ceiling; floor += storey)
            {
                // A landing in the shade, and the parapet before it.
                mesh.Colour = shade * .55f;
                Panel(depth, depth + wide, floor + rail, floor + rail, door - rail);
                mesh.Colour = plan.Walls * .55f;
                Panel(depth, depth + wide, floor, floor, rail);
            }
        }
        mesh.Colour = plan.Walls * .88f;

        float CeilingAt(float depth) => float.Lerp(tier.Height, tier.BackHeight, (depth - tier.Depth) / (tier.BackDepth - tier.Depth)) - .6f;

        void Panel(float near, float far, float bottomNear, float bottomFar, float tall, float proud = .06f) => mesh.Quad(
            At(near, bottomNear, proud), At(far, bottomFar, proud), At(far, bottomFar + tall, proud), At(near, bottomNear + tall, proud), facing);

        Vector3 At(float depth, float height, float proud) => lot.At(along, depth, height) + facing * proud;
    }

    /// <param name="repeats">How often the texture repeats along a row, and up the tier.</param>
    private void Slope(MeshBuilder mesh, Tier tier, float from, float to, Vector2 repeats) => mesh.Quad(
        lot.At(from, tier.Depth, tier.Height), lot.At(to, tier.Depth, tier.Height),
        lot.At(to, tier.BackDepth, tier.BackHeight), lot.At(from, tier.BackDepth, tier.BackHeight),
        Vector3.UnitY, new Vector4(0, Backs, repeats.X, repeats.Y + Backs));
}
