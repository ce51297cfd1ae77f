namespace Game;

/// <summary>Models of what stands round the playing field: boards, rope, sight screens and dug-outs.</summary>
public static class Boundary
{
    // Metres from the middle.
    public const float Rope = GroundPlan.Rope;
    public const float Boards = 70.2f;
    private const float ScreenDistance = 73.4f;

    // Metres.
    public const float Height = 1.25f; // of the boards
    public const float Foot = .11f; // above the ground, where they begin
    private const float ScreenTop = 3.3f;
    private const float ScreensEnd = 8.6f; // beside the line of the stumps

    /// <summary>How many firms follow each other before the first comes again.</summary>
    public const int Firms = 8;

    /// <summary>Boards on the whole ring, each with one firm, and the pieces in which they are built.</summary>
    private const int Count = 48;
    public const int Halves = Count * 2;

    /// <summary>Degrees at which the two sides sit.</summary>
    private static readonly float[] benches = [118, 134];

    /// <summary>How much light comes there: masts aim at the field.</summary>
    private static float OnShelters => Weather.Now.IsNight ? .4f : .8f;

    /// <summary>The ring of boards, or the few behind the wickets that the main camera always sees.</summary>
    public static MeshBuilder Ring(bool behindWickets)
    {
        var mesh = new MeshBuilder();
        for (var half = 0; half < Halves; half++)
        {
            var (from, to) = (half * MathF.Tau / Halves, (half + 1) * MathF.Tau / Halves);
            var isBehind = MathF.Abs(MathF.Cos((from + to) / 2)) > .965f;
            if (isBehind != behindWickets)
            {
                continue;
            }
            // Each time round the firms follow each other in another order.
            var (round, place) = Math.DivRem(half / 2, Firms);
            var left = ((place * 3 + round * 2) % Firms + half % 2 * .5f) / Firms;
            mesh.Quad(
                At(from, Boards, Foot), At(to, Boards, Foot), At(to, Boards + .1f, Height), At(from, Boards + .1f, Height),
                -At((from + to) / 2, 1, 0), new Vector4(left, 0, left + .5f / Firms, 1));
        }
        return mesh;
    }

    /// <summary>Wedges of foam in printed covers. They lie end to end, none quite in line, and sag between their ends.</summary>
    public static MeshBuilder RopeLine()
    {
        const int pieces = 216;
        const int parts = 2;
        const float gap = .005f;
        const float wide = .44f;
        var mesh = new MeshBuilder();
        for (var piece = 0; piece < pieces; piece++)
        {
            mesh.Colour = new Vector3(.90f + .10f * Noise.Random(piece, 0, 82));
            for (var part = 0; part < parts; part++)
            {
                var (from, to) = (part / (float)parts, (part + 1f) / parts);
                var (left, right) = ((piece % BoardPaint.Covers + from) / BoardPaint.Covers, (piece % BoardPaint.Covers + to) / BoardPaint.Covers);
                var outwards = At(piece * MathF.Tau / pieces, 1, 0);
                mesh.Quad(On(from, 0), On(to, 0), On(to, .5f), On(from, .5f), -outwards, new Vector4(left, .03f, right, .97f));
                mesh.Quad(On(to, 1), On(from, 1), On(from, .5f), On(to, .5f), outwards, new Vector4(left, .03f, right, .97f));
            }

            Vector3 On(float along, float across) => At(
                (piece + float.Lerp(gap, 1 - gap, along)) * MathF.Tau / pieces,
                Rope + across * wide + .12f * float.Lerp(Noise.Random(piece, 1, 82), Noise.Random(piece, 2, 82), along),
                (1 - MathF.Abs(2 * across - 1)) * (.25f + .035f * Noise.Random(piece, (int)(along * parts), 83)));
        }
        return mesh;
    }

    /// <summary>Low walls of dark slats in white frames behind both wickets, so that batsmen see the white ball.</summary>
    public static MeshBuilder SightScreens()
    {
        const int slats = 10;
        const float half = 4.2f;
        const float low = 1;
        const float high = ScreenTop;
        const float slat = (high - low) / slats;
        var mesh = new MeshBuilder();
        foreach (var end in new[] { -1, 1 })
        {
            var middle = new Vector3(0, (low + high) / 2, end * ScreenDistance);
            for (var row = 0; row < slats; row++)
            {
                // Each leans, so that its upper edge catches the light and its foot lies in the shade of the next.
                foreach (var (from, to, light) in new[] { (0f, .22f, .45f), (.22f, .8f, .92f), (.8f, 1f, 1.5f) })
                {
                    mesh.Colour = new Vector3(.11f, .20f, .25f) * light * (.92f + .16f * Noise.Random(row, end, 81));
                    mesh.Box(middle with { Y = low + slat * (row + (from + to) / 2) }, new Vector3(half, slat * (to - from) / 2, .1f));
                }
            }
            mesh.Colour = new Vector3(.62f, .64f, .65f);
            foreach (var post in new[] { -half, 0, half })
            {
                mesh.Box(middle with { X = post }, new Vector3(post == 0 ? .04f : .09f, (high - low) / 2 + .1f, .16f));
            }
            foreach (var side in new[] { -1, 1 })
            {
                mesh.Box(middle + new Vector3(0, side * (high - low) / 2, 0), new Vector3(half, .09f, .16f));
            }
            foreach (var side in new[] { -3, 0, 3 })
            {
                mesh.Box(new Vector3(side, .5f, end * 73.6f), new Vector3(.4f, .5f, .8f));
            }
        }
        return mesh;
    }

    /// <summary>An advertisement beside each of the sight screens.</summary>
    public static MeshBuilder SideScreens(int side)
    {
        var mesh = new MeshBuilder();
        foreach (var end in new[] { -1, 1 })
        {
            var (near, far) = (new Vector3(side * 4.7f, 0, end * 73.3f), new Vector3(side * ScreensEnd, 0, end * 72.8f));
            var (left, right) = side * end > 0 ? (near, far) : (far, near);
            var (low, high) = (new Vector3(0, 1.5f, 0), new Vector3(0, ScreenTop, 0));
            mesh.Quad(left + low, right + low, right + high, left + high, new Vector3(0, 0, -end));
            // The board's back and the panel that carries it are bare.
            var bare = new Vector4(0, .02f, .02f, .04f);
            mesh.Quad(right + low, left + low, left + high, right + high, new Vector3(0, 0, end), bare);
            mesh.Quad(left, right, right + low, left + low, new Vector3(0, 0, -end), bare);
        }
        return mesh;
    }

    /// <summary>Two shelters of glass on the off side, one for each team, with its colour along the roof.</summary>
    public static MeshBuilder DugOuts()
    {
        const int parts = 8;
        const float wide = .096f;
        var mesh = new MeshBuilder { Sunlight = static _ => OnShelters };
        foreach (var (side, degrees) in benches.Index())
        {
            var angle = float.DegreesToRadians(degrees);
            var colour = ClubColours.Of(side == 0 ? CONTROLLER.myTeamIndex : CONTROLLER.opponentTeamIndex).Main;
            for (var part = 0; part < parts; part++)
            {
                var (from, to) = (angle + (part / (float)parts - .5f) * wide, angle + ((part + 1) / (float)parts - .5f) * wide);
                mesh.Colour = new Vector3(.88f, .90f, .91f);
                Piece(from, to, 73.5f, 2.62f, 75.6f, 2.3f, Vector3.UnitY);
                mesh.Colour *= .6f;
                Piece(from, to, 73.5f, 2.5f, 75.6f, 2.2f, -Vector3.UnitY);
                mesh.Colour = new Vector3(colour.Red, colour.Green, colour.Blue) / 255 * .8f;
                Piece(from, to, 73.5f, 2.38f, 73.5f, 2.62f, -At(from, 1, 0));
                // One sees the wall behind them through it, paler towards the sky.
                foreach (var (low, high, tone) in new[] { (0f, 1.3f, new Vector3(.20f, .24f, .27f)),
                    (1.3f, 1.8f, new Vector3(.33f, .40f, .44f)), (1.8f, 2.2f, new Vector3(.46f, .54f, .58f)) })
                {
                    mesh.Colour = tone;
                    Piece(from, to, 75.6f, low, 75.6f, high, -At(from, 1, 0));
                }
                mesh.Colour = new Vector3(.80f, .82f, .83f);
                mesh.Bar(At(from, 75.5f, 0), At(from, 75.5f, 2.25f), .035f, sides: 4, closed: false);
                mesh.Bar(At(from, 75.5f, 1.8f), At(to, 75.5f, 1.8f), .02f, sides: 4, closed: false);
            }
        }
        return mesh;

        void Piece(float from, float to, float near, float low, float far, float high, Vector3 facing) =>
            mesh.Quad(At(from, near, low), At(to, near, low), At(to, far, high), At(from, far, high), facing);
    }

    /// <summary>Substitutes of both sides, in two rows, in the colours of their club, in jackets and in bibs.</summary>
    public static List<Pair> OnBenches() =>
    [
        .. from bench in benches.Index()
           from place in Enumerable.Range(0, 14)
           let chance = Noise.Random(place, (int)bench.Item, 80)
           where chance > .12f
           let row = place % 2
           let angle = float.DegreesToRadians(bench.Item) + (place / 2 - 3 + row * .5f) * .0132f + .003f * chance
           let shirt = ClubColours.Of(bench.Index == 0 ? CONTROLLER.myTeamIndex : CONTROLLER.opponentTeamIndex).Main
           let worn = new Vector3(shirt.Red, shirt.Green, shirt.Blue) / 255
           select new Pair(At(angle, 74.3f + row * .8f, .42f + row * .38f + .1f * chance),
               place % 5 == 0 ? new(.34f, .38f, .44f) : worn, place % 3 == 0 ? new(.78f, .86f, .16f) : worn * .8f, OnShelters),
    ];

    /// <param name="angle">Clockwise from the striker's end.</param>
    public static Vector3 At(float angle, float radius, float height)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return new Vector3(sin * radius, height, cos * radius);
    }
}
