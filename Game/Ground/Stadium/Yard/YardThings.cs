namespace Game;

/// <summary>What stands about behind the boards of any ground: cameras on their platforms, covers, a roller, tables under parasols.</summary>
internal static class YardThings
{
    private const float Radius = 74.6f;

    private static readonly Vector3 steel = new(.58f, .60f, .63f), dark = new(.12f, .13f, .15f),
        canvas = new(.88f, .89f, .87f), green = new(.16f, .34f, .25f), wood = new(.52f, .42f, .30f);

    private static readonly Vector3[] cloths =
    [
        new(.78f, .74f, .64f), new(.22f, .36f, .52f), new(.62f, .24f, .20f), new(.26f, .42f, .32f), new(.74f, .60f, .30f),
    ];

    /// <summary>In each quarter other things; all stand where <see cref="Ringside.IsFree"/> allows it.</summary>
    private static readonly (float Degrees, Action<YardSpot> Build)[] things =
    [
        (14.5f, Camera), (22, Cases), (52, Covers), (58, Covers), (64, Cases), (78, Camera),
        (101, Roller), (140, Cases), (146, Buggy), (152, Cases), (161, Camera),
        (193, Camera), (202, Covers), (214, Cases), (242, Camera), (256, Cases),
        (283, Buggy), (292, Cases), (306, Camera), (322, Covers), (328, Roller), (338, Cases),
    ];

    /// <summary>Tables under parasols, and the colour of their cloth.</summary>
    private static readonly (float Degrees, Vector3 Cloth)[] tables =
        [(36, new(.90f, .88f, .82f)), (111, new(.20f, .36f, .62f)), (169, new(.20f, .36f, .62f)),
            (219, new(.74f, .24f, .20f)), (232, new(.74f, .24f, .20f)), (346, new(.90f, .88f, .82f))];

    /// <summary>Whether a parasol or a camera hides what hangs behind it, between two places seen from the middle.</summary>
    public static bool Hides(float from, float to) => tables.Select(static table => table.Degrees).Concat(Cameramen)
        .Any(degrees => MathF.Abs(MathF.IEEERemainder(degrees - (from + to) / 2, 360)) < MathF.Abs(MathF.IEEERemainder(to - from, 360)) / 2 + 1.6f);

    /// <summary>Degrees at which somebody stands behind a camera, and how high its platform is.</summary>
    public static IEnumerable<float> Cameramen => things.Where(static thing => thing.Build == Camera).Select(static thing => thing.Degrees - .42f);

    public const float Platform = 1.25f;

    /// <summary>Where they stand, half of how wide they are, and how high.</summary>
    public static IEnumerable<(Vector3 Place, float Half, float High)> Feet =>
        things.Select(static thing => (thing.Degrees, Half: thing.Build == Covers ? 2.2f : 1.1f))
            .Concat(tables.Select(static table => (table.Degrees, Half: 1.1f)))
            .Select(static each => (Boundary.At(float.DegreesToRadians(each.Degrees), Radius, 0), each.Half, 1.3f));

    /// <param name="isDay">By night parasols are closed.</param>
    public static void Add(MeshBuilder mesh, bool isDay)
    {
        foreach (var (degrees, build) in things)
        {
            build(new YardSpot(mesh, degrees, Radius));
        }
        foreach (var (degrees, cloth) in tables)
        {
            Parasol(new YardSpot(mesh, degrees, Radius), cloth, isDay);
        }
    }

    /// <summary>One that somebody has stuck into a bank of grass, a little askew.</summary>
    public static void Parasol(MeshBuilder mesh, Vector3 foot, int number, bool isDay)
    {
        var spot = new YardSpot(mesh, float.RadiansToDegrees(MathF.Atan2(foot.X, foot.Z)), new Vector2(foot.X, foot.Z).Length());
        var top = foot.Y + 1.75f + .3f * Noise.Random(number, 1, 141);
        spot.Bar(steel, new(0, foot.Y, 0), new(0, top, 0), .025f, 3);
        Cloth(spot, cloths[number % cloths.Length], 1.05f + .25f * Noise.Random(number, 2, 141), .42f, top, isDay);
        spot.Box(number % 2 == 0 ? new(.20f, .34f, .50f) : new(.56f, .26f, .20f), .8f, foot.Y + .16f, -.3f, .22f, .16f, .15f);
        spot.Box(canvas, .8f, foot.Y + .35f, -.3f, .23f, .03f, .16f);
    }

    /// <summary>A long lens on its pedestal, above the heads of all who pass.</summary>
    private static void Camera(YardSpot spot)
    {
        const float floor = Platform;
        spot.Box(dark * 1.5f, 0, floor - .08f, 0, 1.35f, .08f, .95f);
        spot.Box(green * .8f, 0, (floor - .16f) / 2, -.93f, 1.33f, (floor - .16f) / 2, .01f);
        foreach (var side in new[] { -1.3f, 1.3f })
        {
            spot.Bar(steel, new(side, 0, -.9f), new(side, floor + 1, -.9f), .03f);
            spot.Bar(steel, new(side, 0, .9f), new(side, floor + 1, .9f), .03f);
            spot.Bar(steel, new(side, floor + 1, -.9f), new(side, floor + 1, .9f), .03f);
        }
        spot.Bar(steel, new(-1.3f, floor + 1, .9f), new(1.3f, floor + 1, .9f), .03f);
        foreach (var leg in new[] { new Vector3(-.95f, floor, -.5f), new(-.15f, floor, -.5f), new(-.55f, floor, .2f) })
        {
            spot.Bar(dark, leg, new(-.55f, floor + 1.05f, -.2f), .03f, 4);
        }
        spot.Box(dark * 1.3f, -.55f, floor + 1.24f, -.05f, .13f, .17f, .30f);
        spot.Bar(dark, new(-.55f, floor + 1.25f, -.35f), new(-.55f, floor + 1.24f, -1f), .12f, 8);
        spot.Bar(steel * 1.3f, new(-.55f, floor + 1.24f, -.99f), new(-.55f, floor + 1.24f, -1.03f), .095f, 8);
    }

    /// <summary>The step on which a photographer looks over the boards, and a long pale lens on its stick.</summary>
    public static void Perch(MeshBuilder mesh, Vector3 foot)
    {
        var spot = new YardSpot(mesh, float.RadiansToDegrees(MathF.Atan2(foot.X, foot.Z)), new Vector2(foot.X, foot.Z).Length());
        var (eye, front) = (new Vector3(0, foot.Y + 1.54f, -.15f), new Vector3(Noise.Random((int)(foot.X * 8), 0, 142) * .9f - .45f, foot.Y + 1.48f, -.62f));
        spot.Box(dark * 1.5f, 0, foot.Y / 2, 0, .6f, foot.Y / 2, .3f);
        spot.Box(dark, eye.X, eye.Y, eye.Z, .09f, .08f, .05f);
        spot.Bar(canvas, eye, front, .07f, 6);
        spot.Bar(dark, front, Vector3.Lerp(eye, front, 1.25f), .09f, 6);
        spot.Bar(dark, front with { Y = 0 }, front, .02f, 3);
    }

    /// <summary>Canvas over a frame on wheels, ready to be pushed over the pitch.</summary>
    private static void Covers(YardSpot spot)
    {
        const float half = 2.9f;
        for (var part = 0; part < 6; part++)
        {
            var (from, to) = (part * MathF.PI / 6, (part + 1) * MathF.PI / 6);
            spot.Strip(canvas * (.42f + .24f * MathF.Sin((from + to) / 2)), half, (1 - MathF.Cos(from)) * .8f - .8f,
                .45f + MathF.Sin(from) * .95f, (1 - MathF.Cos(to)) * .8f - .8f, .45f + MathF.Sin(to) * .95f);
        }
        spot.Box(green, 0, .45f, -.82f, half, .09f, .02f);
        foreach (var wheel in new[] { -2.2f, 0, 2.2f })
        {
            spot.Bar(dark, new(wheel - .06f, .22f, -.8f), new(wheel + .06f, .22f, -.8f), .22f, 10);
        }
    }

    private static void Roller(YardSpot spot)
    {
        spot.Bar(steel * .75f, new(-1.5f, .52f, 0), new(-.4f, .52f, 0), .52f, 14);
        spot.Bar(steel * .75f, new(.5f, .42f, 0), new(1.4f, .42f, 0), .42f, 14);
        spot.Box(green * 1.3f, 0, 1.12f, 0, 1.1f, .22f, .42f);
        spot.Box(dark, .5f, 1.5f, .1f, .22f, .2f, .2f);
        foreach (var post in new[] { -.9f, .9f })
        {
            spot.Bar(dark, new(post, 1.3f, .3f), new(post, 2.35f, .3f), .03f, 4);
        }
        spot.Box(green * 1.3f, 0, 2.38f, .1f, 1.1f, .04f, .6f);
    }

    /// <summary>Two seats, a roof and a stretcher behind them.</summary>
    private static void Buggy(YardSpot spot)
    {
        spot.Box(canvas, 0, .62f, 0, 1.45f, .24f, .58f);
        spot.Box(new(.80f, .16f, .14f), 0, .62f, -.6f, 1.45f, .07f, .01f);
        spot.Box(dark, -.1f, 1.02f, 0, .3f, .26f, .5f);
        spot.Box(canvas, -.2f, 1.93f, 0, 1.05f, .05f, .62f);
        foreach (var post in new[] { -1.1f, .75f })
        {
            spot.Bar(dark, new(post, .85f, -.5f), new(post, 1.9f, -.5f), .03f, 4);
        }
        foreach (var wheel in new[] { -.95f, .95f })
        {
            spot.Bar(dark, new(wheel, .26f, -.63f), new(wheel, .26f, -.5f), .26f, 10);
        }
    }

    /// <param name="isOpen">Else the cloth hangs down along its pole.</param>
    private static void Cloth(YardSpot spot, Vector3 colour, float wide, float deep, float top, bool isOpen) =>
        spot.Cone(colour, isOpen ? wide : wide * .1f, top - (isOpen ? deep : wide * .9f), top);

    private static void Parasol(YardSpot spot, Vector3 cloth, bool isDay)
    {
        spot.Bar(steel, new(0, 0, 0), new(0, 2.6f, 0), .03f, 4);
        Cloth(spot, cloth, 1.55f, .6f, 2.75f, isDay);
        spot.Box(canvas, 0, .92f, 0, .75f, .03f, .4f);
        spot.Box(wood, 0, .45f, -.3f, .7f, .44f, .02f);
        spot.Box(new(.86f, .45f, .12f), .35f, 1.12f, 0, .16f, .17f, .16f);
        spot.Box(new(.18f, .40f, .70f), -.3f, 1.05f, .1f, .26f, .10f, .18f);
    }

    /// <summary>Boxes for cables and lenses, piled up.</summary>
    private static void Cases(YardSpot spot)
    {
        spot.Box(dark * 1.4f, -.5f, .45f, .1f, .55f, .45f, .35f);
        spot.Box(steel * .9f, .55f, .35f, 0, .42f, .35f, .35f);
        spot.Box(dark * 1.8f, -.4f, 1.15f, .1f, .4f, .25f, .3f);
        spot.Box(steel * 1.1f, -.5f, .88f, -.26f, .56f, .02f, .01f);
        spot.Bar(new(.85f, .40f, .10f), new(.55f, .72f, 0), new(.55f, 1.0f, 0), .22f, 9);
    }
}
