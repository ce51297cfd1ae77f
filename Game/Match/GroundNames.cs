namespace Game;

/// <summary>The clubs' grounds, by the club's place in the league's list.</summary>
public static class GroundNames
{
    private static readonly string[] all =
    [
        "Saltmere Quay", "Foundry Park", "Lamplight Bowl", "Windover Downs", "Marsh Lane", "Castle Green", "Thornmoor Common", "Frostmark Oval",
    ];

    public static string Of(int club) => all.ElementAtOrDefault(club) ?? "";
}
