namespace Game;

/// <summary>Steps with handrails, and the ways out between the seats: openings that lead below the rows behind them.</summary>
public sealed partial class StandBuilder
{
    // Metres.
    private const float ExitHalf = 1.1f;
    private const float ExitHeight = 2.1f;
    private const float Kerb = .14f;
    private const float Parapet = .55f;

    private static readonly Vector3 signGreen = new(.06f, .40f, .24f), nosing = new(.72f, .64f, .36f);

    /// <summary>Half the width and height of the sign over a way out.</summary>
    private static readonly Vector2 sign = new(.62f, .23f);

    /// <summary>Who runs on it and an arrow that shows him where to: each stroke's ends and thickness, in metres from the sign's middle.</summary>
    private static readonly (Vector2 From, Vector2 To, float Thick)[] runner =
    [
        (new(-.16f, .15f), new(-.10f, .15f), .065f), (new(-.16f, .10f), new(-.21f, -.02f), .065f),
        (new(-.16f, .08f), new(-.07f, .04f), .030f), (new(-.07f, .04f), new(-.03f, .08f), .030f),
        (new(-.17f, .08f), new(-.28f, .05f), .030f), (new(-.21f, -.02f), new(-.11f, -.06f), .040f),
        (new(-.11f, -.06f), new(-.13f, -.17f), .035f), (new(-.21f, -.02f), new(-.26f, -.11f), .040f),
        (new(-.26f, -.11f), new(-.37f, -.12f), .035f), (new(.10f, 0), new(.42f, 0), .050f),
        (new(.42f, 0), new(.31f, .10f), .050f), (new(.42f, 0), new(.31f, -.10f), .050f),
    ];

    /// <summary>A place on the walls' texture that has neither joints nor dirt.</summary>
    private static readonly Vector4 clean = new(.25f, .5f, .25f, .5f);

    private static int RowsOver(Tier tier) => (int)MathF.Ceiling(ExitHeight / tier.Rise);

    /// <summary>The row on which it opens.</summary>
    private int ExitRow(int bay) => 3 + (int)(Noise.Random(bay, number, 90) * 4);

    /// <summary>Most second bays have one, on another side in the tier above.</summary>
    private bool HasExit(Tier tier, int bay) =>
        !shape.IsBank && tier.Rows > ExitRow(bay) + RowsOver(tier) + 1 && bay % 2 == (Array.IndexOf(shape.Tiers, tier) + number) % 2
        && Noise.Random(bay, number, 91) > .3f;

    private float ExitAt(int bay) => float.Lerp(Edge(bay) + Aisle, Edge(bay + 1), .3f + .4f * Noise.Random(bay, number, 92));

    /// <summary>Nobody sits where people come out, nor on what covers them.</summary>
    private bool IsInExit(Tier tier, int row, int bay, float along) =>
        HasExit(tier, bay) && row >= ExitRow(bay) - 1 && row < ExitRow(bay) + RowsOver(tier) && MathF.Abs(along - ExitAt(bay)) < ExitHalf + .5f;

    private void AddExit(MeshBuilder mesh, Tier tier, int bay)
    {
        var (middle, front, floor) = (ExitAt(bay), tier.Depth + ExitRow(bay) * tier.Run, tier.Height + ExitRow(bay) * tier.Rise - .1f);
        var (back, top, inwards) = (front + RowsOver(tier) * tier.Run, floor + ExitHeight, -lot.Away(middle));
        var aside = new Vector3(-inwards.Z, 0, inwards.X);
        // Steps lead down to where people buy their tea: the passage grows narrower, and lamps light its walls and its end.
        // All that is painted in one plane lies side by side, and what lies before it is well before it: from afar it would flicker.
        var (left, right, low, high) = (-ExitHalf * .46f, ExitHalf * .46f, floor + .42f, floor + ExitHeight * .76f);
        Pane(lamplight * .50f, left, low + .5f, right, low + .5f, right, high, left, high);
        Pane(shade * .6f, left, low, right, low, right, low + .5f, left, low + .5f);
        Pane(shade * .62f, -ExitHalf, floor - .3f, left, low, left, high, -ExitHalf, top);
        Pane(shade * .50f, right, low, ExitHalf, floor - .3f, ExitHalf, top, right, high);
        Pane(shade * .35f, left, high, right, high, ExitHalf, top, -ExitHalf, top);
        Pane(Vector3.One, left * .5f, high + .06f, right * .5f, high + .06f, right * .7f, high + .20f, left * .7f, high + .20f, before: .08f);
        const int treads = 4;
        for (var tread = 0; tread < treads; tread++)
        {
            Tread(steps * .4f, tread, tread + .5f);
            Tread(steps * .7f, tread + .5f, tread + .8f);
            Tread(nosing, tread + .8f, tread + 1);
        }
        mesh.Colour = signGreen;
        Upright(-sign.X, sign.X, front - .20f, top + .05f, top + .05f + sign.Y * 2, clean);
        mesh.Colour = Vector3.One;
        foreach (var (from, to, thick) in runner)
        {
            var (start, end, beside) = (from, to, Vector2.Normalize(new(from.Y - to.Y, to.X - from.X)) * thick / 2);
            mesh.Quad(OnSign(start - beside), OnSign(end - beside), OnSign(end + beside), OnSign(start + beside), inwards, clean);
        }
        mesh.Colour = plan.Walls * .72f;
        foreach (var side in new[] { -1, 1 })
        {
            Upright(side * ExitHalf - Kerb, side * ExitHalf + Kerb, front - .14f, floor - .3f, top + Parapet);
            mesh.Quad(
                At(side * (ExitHalf + Kerb), front, floor - .3f), At(side * (ExitHalf + Kerb), back, top - .3f),
                At(side * (ExitHalf + Kerb), back, top + Parapet), At(side * (ExitHalf + Kerb), front, top + Parapet), aside * side);
        }
        Upright(Kerb - ExitHalf, ExitHalf - Kerb, front - .14f, top, top + Parapet);
        mesh.Quad(At(-ExitHalf, front, top), At(ExitHalf, front, top), At(ExitHalf, back, top), At(-ExitHalf, back, top), Vector3.UnitY);
        mesh.Colour = plan.Walls;

        void Pane(Vector3 colour, float x, float y, float toX, float toY, float overX, float overY, float lastX, float lastY, float before = 0)
        {
            var depth = front - before;
            mesh.Colour = colour;
            mesh.Quad(At(x, depth, y), At(toX, depth, toY), At(overX, depth, overY), At(lastX, depth, lastY), inwards, clean);
        }

        void Tread(Vector3 colour, float from, float to)
        {
            var (near, far) = (Way(from / treads), Way(to / treads));
            Pane(colour, -near.X, near.Y, near.X, near.Y, far.X, far.Y, -far.X, far.Y);
        }

        Vector2 Way(float share) => Vector2.Lerp(new(ExitHalf, floor - .3f), new(right, low), share);

        Vector3 OnSign(Vector2 place) => At(place.X, front - .27f, top + .05f + sign.Y + place.Y);

        void Upright(float left, float right, float depth, float low, float high, Vector4? texture = null) =>
            mesh.Quad(At(left, depth, low), At(right, depth, low), At(right, depth, high), At(left, depth, high), inwards, texture);

        Vector3 At(float along, float depth, float height) => lot.At(middle + along, depth, height);
    }

    /// <summary>At the foot of the lowest steps, and twice on the way up.</summary>
    public IEnumerable<Vector3> StepLamps() =>
        from tier in shape.Tiers.Take(shape.IsBank ? 0 : 1)
        from bay in Enumerable.Range(0, bays)
        from row in Enumerable.Sequence(0, 10, 5)
        select lot.At(Edge(bay) + Aisle / 2, tier.Depth + row * tier.Run - .05f, tier.Height + row * tier.Rise + (row == 0 ? .7f : 1.1f));

    /// <summary>Stewards stand beside the ways out, and at the foot of most steps.</summary>
    public IEnumerable<Vector3> Stewards()
    {
        foreach (var tier in shape.IsBank ? [] : shape.Tiers)
        {
            for (var bay = 0; bay < bays; bay++)
            {
                if (HasExit(tier, bay))
                {
                    var row = ExitRow(bay) - .5f;
                    yield return lot.At(ExitAt(bay) + ExitHalf * .7f, tier.Depth + row * tier.Run, tier.Height + row * tier.Rise - .1f);
                }
                if (Noise.Random(bay, number, 94) < .6f)
                {
                    yield return lot.At(Edge(bay) + Aisle / 2, tier.Depth + .12f, tier.Height);
                }
            }
        }
    }

    /// <summary>The steps between the bays, two for each row of seats.</summary>
    public MeshBuilder Steps(Func<Vector3, float>? sunlight = null)
    {
        var mesh = new MeshBuilder { Sunlight = Covered(sunlight), Colour = steps * 1.1f };
        foreach (var tier in shape.IsBank ? [] : shape.Tiers)
        {
            for (var bay = 0; bay < bays; bay++)
            {
                Slope(mesh, tier, Edge(bay), Edge(bay) + Aisle, new Vector2(1, tier.Rows));
            }
        }
        return mesh;
    }

    /// <summary>Up the middle of the steps, in pieces that let people through to their rows.</summary>
    private void AddHandrail(MeshBuilder mesh, Tier tier, float along)
    {
        const float high = .95f;
        const float thick = .03f;
        const int rows = 4;
        mesh.Colour = steel;
        for (var row = 1; row + rows <= tier.Rows; row += rows)
        {
            var (foot, end) = (At(row), At(row + rows - 1.5f));
            var up = new Vector3(0, high, 0);
            mesh.Bar(foot + up, end + up, thick, sides: 4, closed: false);
            mesh.Bar(foot, foot + up, thick, sides: 4, closed: false);
            mesh.Bar(end, end + up, thick, sides: 4, closed: false);
        }

        Vector3 At(float row) => lot.At(along, tier.Depth + row * tier.Run, tier.Height + row * tier.Rise);
    }
}
