using static Game.StandShapes;

namespace Game;

/// <summary>The eight grounds of the league, in the order of their clubs.</summary>
public static class StadiumPlans
{
    private static readonly Vector3 stone = new(.80f, .76f, .68f);
    private static readonly Vector3 concrete = new(.70f, .705f, .70f);
    private static readonly Vector3 brick = new(.62f, .36f, .28f);
    private static readonly Vector3 white = new(.87f, .88f, .88f);

    public static readonly StadiumPlan[] All =
    [
        new("Saltmere Quay", [new(.10f, .55f, .58f), new(.12f, .60f, .62f), new(.92f, .56f, .42f)], concrete, white, [38, 142, 218, 322], 132, Country.Harbour,
            new(-35, 36, TwoStoreyTent), new(38, 79, Tent), new(81, 117, Terrace), new(118, 146, Bank), new(148, 212, TwoStoreyTent),
            new(214, 241, Bank), new(243, 323, Tent)),
        new("Foundry Park", [new(.85f, .38f, .13f), new(.20f, .21f, .24f)], brick, new(.42f, .44f, .47f), [45, 135, 225, 315], 90, Country.Works,
            new(-45, 45, Works), new(45, 135, Works), new(135, 225, TwoStorey), new(225, 315, Barn)),
        new("Lamplight Bowl", [new(.36f, .24f, .66f), new(.42f, .29f, .74f), new(.90f, .68f, .28f)], concrete, new(.30f, .27f, .42f), [], 150, Country.City,
            new(0, 120, ThreeStorey), new(120, 240, ThreeStorey), new(240, 360, ThreeStorey)),
        new("Windover Downs", [new(.20f, .38f, .78f), new(.88f, .90f, .93f)], white, new(.86f, .88f, .92f), [60, 120, 240, 300], 74, Country.Downs,
            new(-32, 32, Tent), new(34, 93, Bank), new(95, 123, Barn, Straight: true), new(125, 159, Bank), new(161, 199, Covered, Straight: true),
            new(201, 263, Bank), new(265, 326, Barn)),
        new("Marsh Lane", [new(.88f, .68f, .12f), new(.16f, .45f, .26f)], new(.86f, .82f, .70f), new(.37f, .42f, .38f), [50, 130, 230, 310], 114, Country.Marsh,
            new(-42, 42, Barn), new(44, 86, Terrace), new(88, 142, Bank), new(144, 214, Barn), new(216, 263, Bank), new(265, 316, Covered)),
        new("Castle Green", [new(.62f, .13f, .20f), new(.86f, .80f, .68f)], stone, new(.38f, .30f, .28f), [42, 138, 222, 318], 121, Country.Castle,
            new(-36, 36, TwoStorey), new(38, 103, Barn), new(105, 139, Bank), new(141, 219, Barn), new(221, 322, Covered)),
        new("Thornmoor Common", [new(.13f, .46f, .28f), new(.20f, .54f, .34f), new(.20f, .22f, .24f)],
            new(.72f, .70f, .64f), new(.28f, .31f, .30f), [36, 144, 216, 324], 95, Country.Forest,
            new(-30, 30, TwoStorey), new(32, 76, Covered), new(78, 114, Bank), new(116, 168, Covered),
            new(170, 218, Terrace), new(220, 261, Bank), new(263, 328, TwoStorey)),
        new("Frostmark Oval", [new(.68f, .80f, .88f), new(.16f, .24f, .44f), new(.74f, .85f, .92f)],
            white, new(.88f, .92f, .96f), [30, 150, 210, 330], 90, Country.Mountains,
            new(-72, 72, TwoStorey), new(74, 107, Covered), new(109, 251, TwoStorey), new(253, 286, Covered)),
    ];

    /// <summary>The ground of the match that is chosen or played.</summary>
    public static StadiumPlan Now => All[Find(CONTROLLER.selectedGround)];

    /// <summary>Nothing where no club has such a ground.</summary>
    public static string NameOf(int club) => All.ElementAtOrDefault(club)?.Name ?? "";

    /// <summary>Which ground a stored number means; whatever is no number of a ground means the first.</summary>
    public static int Find(string number) => PlainNumber.ReadInt(number) is { } found and >= 0 && found < All.Length ? found : 0;
}
