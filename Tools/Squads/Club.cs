namespace Tools.Squads;

/// <summary>A club of the league.</summary>
/// <param name="Ranks">Last season's place of its men and of its women.</param>
/// <param name="Eleven">Roles in batting order; a digit is the kind of bowler.</param>
internal sealed record Club(string Name, string Code, string Ground, int[] Ranks, string Eleven)
{
    public static readonly Club[] All =
    [
        new("Saltmere Herons", "SAL", "Saltmere Quay", [2, 4], "BAT BAT BAT BAT A-R3 WKB A-R1 BOW0 BOW2 BOW0 BOW3"),
        new("Ironholt Anvils", "IRO", "Foundry Park", [5, 1], "BAT BAT BAT WKB BAT BAT A-R0 BOW3 BOW1 BOW0 BOW0"),
        new("Duskport Lanterns", "DUS", "the Lamplight Bowl", [0, 6], "WKB BAT BAT BAT BAT A-R2 A-R3 BOW0 BOW1 BOW3 BOW0"),
        new("Windover Kites", "WND", "Windover Downs", [3, 0], "BAT BAT BAT BAT BAT WKB A-R1 BOW3 BOW0 BOW2 BOW0"),
        new("Goldmarsh Frogs", "GOL", "Marsh Lane", [6, 3], "BAT WKB BAT BAT A-R1 BAT A-R3 BOW2 BOW0 BOW1 BOW0"),
        new("Crimsall Rooks", "CRI", "Castle Green", [1, 7], "BAT BAT BAT A-R0 BAT WK A-R1 BOW3 BOW0 BOW0 BOW2"),
        new("Thornmoor Badgers", "THO", "Thornmoor Common", [7, 2], "BAT BAT BAT BAT WKB A-R3 A-R2 BOW1 BOW0 BOW3 BOW0"),
        new("Frostmark Lynx", "FRO", "the Frostmark Oval", [4, 5], "BAT BAT A-R3 BAT BAT BAT WKB BOW1 BOW0 BOW3 BOW0"),
    ];
}
