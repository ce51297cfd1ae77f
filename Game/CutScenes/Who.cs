namespace Game;

/// <summary>Everybody who can play in a scene, by the names of their figures.</summary>
public static class Who
{
    public const string
        Striker = "Batsman",
        Runner = "Runner",
        Keeper = "WicketKeeper",
        Umpire = "MainUmpire",
        SideUmpire = "SideUmpire";

    /// <summary>Figures that take the places of batsmen and of whoever gets a prize.</summary>
    public const string StandIn = "Batsman_CutScene", SecondStandIn = "Runner_CutScene", Guest = "Fielders/Fielder11";

    public const string Captain = "Fielders/Fielder1", Bowler = "Fielders/Fielder10";

    /// <param name="slot">1 to 10; the first stands for the captain, the last for the bowler.</param>
    public static string Fielder(int slot) => $"Fielders/Fielder{slot}";

    public static CricketClips ClipsOf(string who) => who switch
    {
        Striker or Runner or StandIn or SecondStandIn => CricketClips.Batsmen,
        Keeper => CricketClips.Keeper,
        Umpire or SideUmpire => CricketClips.Umpires,
        _ => CricketClips.Fielders,
    };

    /// <summary>Only batsmen do everything with the other hand.</summary>
    public static bool IsLeftHanded(string who) => who switch
    {
        Striker or StandIn => Sides.Striker.BattingHand == "L",
        Runner or SecondStandIn => Sides.NonStriker.BattingHand == "L",
        _ => false,
    };
}
