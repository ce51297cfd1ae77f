using static Game.Staging;

namespace Game;

/// <summary>How both sides take the end of a match.</summary>
public static partial class Stagings
{
    /// <summary>The share of a handshake after which there is nothing more to see, and what a camera looks at: men down to their knees.</summary>
    private const float HandsPart = .78f;
    private static readonly Vector3 hands = new(0, 1.28f, 0);

    /// <summary>By which share of a handshake each pair is ahead of the first: hands that all met at once would look drilled.</summary>
    private static readonly float[] greetings = [0, .09f, -.15f, .04f, -.25f, -.08f];

    /// <summary>Figures of fielders who show players of the side that has batted, once no scene needs them any more.</summary>
    public static readonly string[] Mates = [Who.Fielder(7), Who.Fielder(8), Who.Fielder(9), Who.Bowler, Who.Guest];

    /// <summary>Metres a second of who has lost.</summary>
    private const float Trudges = .95f;

    private static readonly Staging fieldersLose = Lose(
        "01_FieldingTeamLose", new(-30, 0, 0), new Staging.Take("01_FieldingTeamLose", 9.2f, new(259, 1, 15.6f), new(267, 1.4f, 13.5f)),
        new(Who.Fielder(1), -.35f, 0, 176, "Fielder01_Lose_01") { Pace = Trudges },
        new(Who.Fielder(2), .95f, 1.1f, 188, "Fielder02_Lose_01") { Pace = Trudges },
        new(Who.Fielder(3), -1.7f, 2.4f, 170, "Fielder03_Lose_01") { Pace = Trudges },
        new(Mates[0], 8, 9, 262, TriumphStates.Runs[1]) { Pace = 4.8f }, new(Mates[1], 10, 10.5f, 258, TriumphStates.Runs[0]) { Pace = 5 });

    private static readonly Staging fieldersLoseOneByOne = Lose(
        "02_FieldingTeamLose_1", new(-30, 0, 0), new Staging.Take("02_FieldingTeamLose_1", 7.4f, new(283, 1.2f, 14.4f), new(277, 1.5f, 13.2f)),
        new Actor(Who.Fielder(1), 0, 0, 184, "Fielder01_Lose_02") { Pace = Trudges },
        new(Who.Fielder(4), 1.6f, 5, 200, "Fielder01_Lose_01") { Pace = Trudges }) with
    {
        Seconds = 2,
        Next = fieldersLose,
    };

    /// <summary>Behind them the others go on celebrating.</summary>
    private static readonly Staging batsmenLose = Lose(
        "BattingTeamLose", new(0, 0, 4), new Staging.Take("BattingTeamLose", 8.5f, new(283, 1.1f, 15.9f), new(273, 1.4f, 13.8f)),
        [
            new(Who.Striker, -.45f, 0, 178, "Batsman01_Lose") { Pace = 1.15f, IsRightHanded = true },
            new(Who.Runner, .6f, .7f, 184, "Batsman02_Lose") { Pace = 1.15f, IsRightHanded = true },
            new(Who.Fielder(1), 8, 8, 262, TriumphStates.Runs[1]) { Pace = 4.8f }, new(Who.Fielder(2), 10, 9.5f, 258, TriumphStates.Runs[0]) { Pace = 5 },
            .. Hugging(Who.Fielder(4), Who.Fielder(5), -3.6f, 10, 100),
        ]) with
    {
        Embracing = [[Who.Fielder(4), Who.Fielder(5)]],
    };

    /// <summary>Ten ways in which a side celebrates that it has won, as often as each shall come.</summary>
    public static Staging Winners(bool haveBatted, int way) =>
        AfterMatch[haveBatted ? way switch { < 4 => 0, < 7 => 1, _ => 2 } : way switch { < 4 => 3, < 7 => 4, _ => 5 }];

    /// <summary>First those who have won, and then the others.</summary>
    public static readonly Staging[] AfterMatch =
    [
        Win("BattingTeamCelebration", new Staging.Take("BattingTeamCelebration", 10.2f, new(167, 1.1f, 15), new(179, 1.4f, 15.5f)), fieldersLose),
        Win("BattingTeamCelebration1", new Staging.Take("BattingTeamCelebration1", 10.2f, new(195, .8f, 15), new(185, 1.3f, 15.5f)), fieldersLose),
        Win("BattingTeamCelebration2", new Staging.Take("BattingTeamCelebration2", 10.2f, new(207, 1.2f, 16.2f), new(199, 1.3f, 15.5f)), fieldersLoseOneByOne),
        Triumph("Victory03", new(-40, 0, 0), JoyCrowd, new("Victory03_Camera", 10.8f, new(278, 1.3f, 17), new(272, 1.5f, 15.6f)), batsmenLose),
        Triumph("Victory02", new(2, 0, 16), Joys[0], new("Victory02_Camera_1", 10.8f, new(260, 1.1f, 17), new(266, 1.5f, 15.6f)), batsmenLose),
        Triumph("FieldTV_02", new(-5, 0, 10), Joys[1], new("FieldTV_Camera02", 10.8f, new(282, 1.6f, 17), new(276, 1.4f, 15.6f)), batsmenLose),
        new("GatherFielders", [.. new[] { (0f, 0f), (.9f, .5f), (-1, .3f), (2.1f, 1.3f), (-2.2f, 1.1f), (.3f, 1.8f) }
            .Select((place, i) =>
                new Actor(Who.Fielder(i + 1), place.Item1, place.Item2, 180,
                    i % 2 == 0 ? "Exit_Fielder01" : "Exit_Fielder02") { Pace = 1.35f + i % 3 * .06f })])
        {
            Place = new Vector3(-30, 0, 8), Yaw = 90, Seconds = 6,
            Takes = [new("GatherFielders", 15.2f, new(269, 1.5f, 17), new(278, 1.4f, 14.6f))],
        },
        batsmenLose,
        fieldersLose,
        fieldersLoseOneByOne,
        ShakeHands(
            "TS_01", [(Who.Fielder(1), Who.Striker), (Who.Fielder(2), Who.Runner), .. OthersWhoMeet],
            new("TS_01_Cam01", 8.5f, new(295, 1.5f, 15), new(290, 1.4f, 13.2f)), new("TS_01_Cam02", 7.8f, new(249, 1.6f, 16.5f), new(253, 1.5f, 15))),
        ShakeHands(
            "TS_02", [.. OthersWhoMeet, (Who.Fielder(2), Who.Runner), (Who.Fielder(1), Who.Striker)],
            new("TS_02_Cam01", 8.5f, new(284, 1.5f, 15), new(280, 1.4f, 13.8f)), new("TS_02_Cam02", 8.9f, new(252, 1.6f, 17), new(256, 1.5f, 14.7f))),
    ];

    /// <summary>Fielders, and those of the other side whom they meet besides the two who batted.</summary>
    private static (string, string)[] OthersWhoMeet => [.. Enumerable.Range(0, 4).Select(static place => (Who.Fielder(3 + place), Mates[place]))];

    /// <summary>The sides stand in two lines, and everybody shakes hands with who is opposite him.</summary>
    private static Staging ShakeHands(string name, (string Fielder, string Other)[] pairs, params Staging.Take[] takes) =>
        new(name, [.. pairs.Index().SelectMany(static pair => Pair(pair.Index, pair.Item.Fielder, pair.Item.Other))])
        {
            Until = HandsPart,
            Place = new Vector3(50, 0, 10),
            Together = [.. pairs.Select(static pair => new[] { pair.Fielder, pair.Other })],
            Takes = [.. takes.Select(static take => take with { At = hands })],
        };

    /// <summary>No two pairs stand or move quite alike.</summary>
    private static Actor[] Pair(int place, string fielder, string other)
    {
        var (aside, along, pace) = (place % 3 * .12f - .1f, place * 1.12f, 1 - place % 3 * .05f);
        var isBatsman = Who.ClipsOf(other) == CricketClips.Batsmen;
        return
        [
            new(fielder, aside - .5f, along, 90, "TS_01_F01") { Speed = pace, Ahead = greetings[place], LosesTo = "battingTeam" },
            new(other, aside + .5f, along, 270, isBatsman ? "TS_Batsman01" : "TS_02_F01")
            {
                Speed = pace, Ahead = greetings[place], IsRightHanded = isBatsman, LosesTo = "bowlingTeam",
            },
        ];
    }

    private static Staging Lose(string name, Vector3 place, Staging.Take take, params Actor[] cast) => new(name, cast)
    {
        IsSad = true,
        Place = place,
        Seconds = 2.6f,
        Takes = [take with { At = new Vector3(0, 1.35f, 0) }],
    };
}
