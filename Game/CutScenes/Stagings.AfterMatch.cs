using static Game.Staging;

namespace Game;

/// <summary>How both sides take the end of a match.</summary>
public static partial class Stagings
{
    /// <summary>The shares of their clips between which those who have lost are seen: they have taken it in, and it still hurts.</summary>
    private const float ItHasSunkIn = .1f, BeforeTheyCalmDown = .74f;

    /// <summary>The share of a handshake after which there is nothing more to see, and what a camera looks at: men down to their knees.</summary>
    private const float HandsPart = .78f;
    private static readonly Vector3 hands = new(0, 1.28f, 0);

    private static readonly Staging secondPicture = new(
        "02_FieldingTeamLose_2", new Actor(Who.Fielder(2), -.42f, 0, 170, "Fielder02_Lose_02"), new Actor(Who.Fielder(3), .42f, .1f, 190, "Fielder03_Lose_02"))
    {
        From = ItHasSunkIn,
        Until = BeforeTheyCalmDown,
        Place = new Vector3(40, 0, 20),
        Together = [[Who.Fielder(3), Who.Fielder(2)]],
        Takes = [new("02_FieldingTeamLose_2", 30, new(285, 1.4f, 5), new(262, 1.5f, 4.2f))],
    };

    private static readonly Staging fieldersLose = new(
        "01_FieldingTeamLose",
        new Actor(Who.Fielder(1), 0, 0, 180, "Fielder01_Lose_01"), new Actor(Who.Fielder(2), -1.3f, .5f, 165, "Fielder02_Lose_01"),
        new Actor(Who.Fielder(3), 1.2f, .8f, 195, "Fielder03_Lose_01"))
    {
        IsSad = true,
        From = ItHasSunkIn,
        Until = BeforeTheyCalmDown,
        Place = new Vector3(-40, 0, 0),
        Takes = [new("01_FieldingTeamLose", 32, new(255, 1.5f, 5.5f), new(280, 1.4f, 4.4f))],
    };

    private static readonly Staging fieldersLoseOneByOne = new("02_FieldingTeamLose_1", new Actor(Who.Fielder(1), 0, 0, 180, "Fielder01_Lose_02"))
    {
        IsSad = true,
        From = ItHasSunkIn,
        Until = .56f,
        Place = new Vector3(-40, 0, 0),
        Takes = [new("02_FieldingTeamLose_1", 28, new(290, 1.4f, 5), new(270, 1.5f, 4))],
        Next = secondPicture,
    };

    private static readonly Staging batsmenLose = Lose("02_BattingTeamLose", "Batsman01_Lose_02", "Batsman02_Lose_02", 29);

    /// <summary>Figures of fielders whom no later scene of the ceremony shows: the winners' side lends them its players.</summary>
    public static readonly string[] Mates = [Who.Fielder(7), Who.Fielder(8), Who.Fielder(9), Who.Bowler, Who.Guest];

    /// <summary>Ten ways in which a side celebrates that it has won, as often as each shall come.</summary>
    public static Staging Winners(bool haveBatted, int way) => AfterMatch[haveBatted ? way switch { < 4 => 0, < 7 => 1, _ => 2 } : way switch { < 4 => 3, < 7 => 4, _ => 5 }];

    /// <summary>First those who have won, and then the others.</summary>
    public static readonly Staging[] AfterMatch =
    [
        Win("BattingTeamCelebration", "Batting0_0", "Batting0_1", new Staging.Take("BattingTeamCelebration", 28, new(-40, 1.5f, 4.2f), new(30, 1.4f, 4.2f)), fieldersLose),
        Win("BattingTeamCelebration1", "Batting1_0", "Batting1_1", new Staging.Take("BattingTeamCelebration1", 27, new(200, .8f, 4.6f), new(165, 1.5f, 4.4f)), fieldersLose),
        Win("BattingTeamCelebration2", "Batting2_0", "Batting2_1", new Staging.Take("BattingTeamCelebration2", 29, new(20, 1.8f, 5.5f), new(5, 1.5f, 3.8f)), fieldersLoseOneByOne),
        Triumph("Victory03", new(-40, 0, 0), new("Victory03_Camera", 29, new(282, 1.3f, 6.2f), new(268, 1.5f, 5.7f)), batsmenLose),
        Triumph("Victory02", new(2, 0, 16), new("Victory02_Camera_1", 29, new(256, 1.1f, 6.2f), new(270, 1.5f, 5.7f)), batsmenLose),
        Triumph("FieldTV_02", new(-5, 0, 10), new("FieldTV_Camera02", 29, new(286, 1.6f, 6.2f), new(272, 1.4f, 5.7f)), batsmenLose),
        new("GatherFielders", [.. new[] { (0f, 0f), (.9f, .5f), (-1, .3f), (2.1f, 1.3f), (-2.2f, 1.1f), (.3f, 1.8f), (-1.1f, 2.2f), (1.6f, 2.9f), (-2.8f, 2.9f), (.2f, 3.7f) }
            .Select((place, i) => new Actor(Who.Fielder(i + 1), place.Item1, place.Item2, 180, i % 2 == 0 ? "Exit_Fielder01" : "Exit_Fielder02") { Pace = 1.35f + i % 3 * .06f })])
        {
            Place = new Vector3(-30, 0, 8), Yaw = 90, Seconds = 6,
            Takes = [new("GatherFielders", 36, new(262, 1.5f, 7), new(285, 1.4f, 6))],
        },
        Lose("01_BattingTeamLose", "Batsman01_Lose_01", "Batsman02_Lose_01", 27),
        batsmenLose,
        fieldersLose,
        fieldersLoseOneByOne,
        new(
            "TS_01",
            new Actor(Who.Fielder(1), -.5f, 0, 90, "TS_01_F01"), new Actor(Who.Striker, .5f, 0, 270, "TS_Batsman01") { IsRightHanded = true },
            new Actor(Who.Fielder(2), -.6f, 1.1f, 110, "TS_01_F02"), new Actor(Who.Fielder(3), -.7f, 2.1f, 115, "TS_01_F03"),
            new Actor(Who.Fielder(4), -.7f, 3.1f, 120, "TS_01_F04"), new Actor(Who.Fielder(5), -.8f, 4.1f, 120, "TS_01_F05"),
            new Actor(Who.Fielder(6), -.8f, 5.1f, 125, "TS_01_F06"))
        {
            Until = HandsPart,
            Place = new Vector3(50, 0, 10),
            Together = [[Who.Fielder(1), Who.Striker]],
            Takes = [new("TS_01_Cam01", 25, new(300, 1.5f, 5), new(285, 1.45f, 4.4f)) { At = hands }, new("TS_01_Cam02", 23, new(246, 1.6f, 5.5f), new(256, 1.5f, 5)) { At = hands }],
        },
        new(
            "TS_02",
            new Actor(Who.Fielder(1), -.5f, 0, 90, "TS_02_F01"), new Actor(Who.Striker, .5f, 0, 270, "TS_02_Batsman01") { IsRightHanded = true },
            new Actor(Who.Fielder(2), -.5f, 1.5f, 90, "TS_02_F02"), new Actor(Who.Runner, .5f, 1.5f, 270, "TS_02_Batsman02") { IsRightHanded = true },
            new Actor(Who.Fielder(3), -.9f, 2.9f, 125, "TS_02_F03"))
        {
            Until = HandsPart,
            Place = new Vector3(50, 0, 10),
            Together = [[Who.Fielder(1), Who.Striker], [Who.Fielder(2), Who.Runner]],
            Takes = [new("TS_02_Cam01", 25, new(288, 1.5f, 5), new(276, 1.45f, 4.6f)) { At = hands }, new("TS_02_Cam02", 25, new(248, 1.6f, 6), new(260, 1.5f, 5.2f)) { At = hands with { Z = .6f } }],
        },
    ];

    private static Staging Lose(string name, string striker, string runner, float view) =>
        new(name, new Actor(Who.Striker, .4f, 0, 190, striker) { IsRightHanded = true }, new Actor(Who.Runner, -.4f, .1f, 165, runner) { IsRightHanded = true })
        {
            IsSad = true,
            From = ItHasSunkIn,
            Until = BeforeTheyCalmDown,
            Place = new Vector3(0, 0, 4),
            Together = [[Who.Runner, Who.Striker]],
            Takes = [new(name, view, new(285, 1.5f, 5), new(262, 1.4f, 4))],
        };
}
