using static Game.Staging;

namespace Game;

/// <summary>Winners pose for everybody: one row stands, one kneels before it, and their hero is in the middle.</summary>
public static partial class Stagings
{
    /// <summary>Metres from the cup back to who lifts it.</summary>
    private const float BehindTheCup = .47f;

    /// <summary>Where the cup stands, from the middle of its stage.</summary>
    public static readonly Vector3 CupPlace = new(3.25f, 0, 2.5f);

    /// <summary>Where those who run for joy set off, metres a second, and how each runs.</summary>
    private static (float X, float Z, float Pace, int Way)[] Runners =>
        [(0, 0, 5.4f, 0), (-1.3f, .5f, 5.5f, 1), (1.2f, .9f, 5.7f, 2), (2.4f, 1.9f, 5.6f, 0),
            (-2.5f, 1.7f, 5.9f, 2), (.4f, 2.7f, 5.3f, 1), (-.9f, 3.6f, 5.2f, 0), (3.2f, 4, 5.8f, 1)];

    /// <summary>The winners of a final, their captain behind the cup.</summary>
    public static readonly Staging Cup = Posed(
        "Trophy", CupPlace,
        [
            new(Who.Bowler, 0, BehindTheCup, 180, "Captain"), .. Standing(.62f, 1, Who.Guest),
            Kneels(Who.Fielder(6), -1.28f, "TriumphKneel"), Kneels(Who.Fielder(7), -.64f, "TriumphKneel"),
            Kneels(Who.Fielder(8), .64f, "TriumphKneelArms"), Kneels(Who.Fielder(9), 1.28f, "TriumphKneelLeft"),
        ],
        Who.Guest) with
    {
        Place = new Vector3(0, 0, -50),
        Seconds = 7.85f,
        Takes = [new("TrophyCam2", 10, new(264, 1.3f, 14.5f), new(272, 1.6f, 17)) { At = new Vector3(3.25f, 1.34f, 2.9f) }],
    };

    /// <summary>The winners run to their mates, are glad with them, and then pose with their hero on a mate's shoulders.</summary>
    private static Staging Triumph(string name, Vector3 place, Staging joy, Staging.Take take, Staging others) =>
        RunIn(name, place, Who.Captain, Who.Fielder(2), Who.Bowler, Who.Fielder(4), Who.Fielder(5), Who.Fielder(3), Who.Keeper, Who.Fielder(8)) with
        {
            Next = joy with
            {
                Name = name + "_Joy",
                Takes = [AboveTheBanner(joy.Takes[0])],
                Next = Posed(
                    name + "_Together", default,
                    [
                        new(Who.Fielder(7), 0, .3f, 180, "TriumphCarry"), new(Who.Fielder(6), 0, .3f, 180, "TriumphRide"), .. Standing(.74f, .3f, Who.Keeper),
                        Kneels(Who.Fielder(8), -.86f, "TriumphKneel"), Kneels(Who.Bowler, 0, "TriumphKneelArms"),
                        Kneels(Who.Fielder(9), .86f, "TriumphKneelLeft"),
                    ],
                    Who.Keeper) with
                {
                    Place = place,
                    Seconds = 2.8f,
                    Takes = [AboveTheBanner(take)],
                    Next = others,
                },
            },
        };

    /// <summary>People run to a place, towards the cameras, each for joy in his own way.</summary>
    private static Staging RunIn(string name, Vector3 place, params string[] people) =>
        new(name, [.. people.Zip(Runners, static (who, from) =>
            new Actor(who, from.X, from.Z, 180 - from.X * 2, TriumphStates.Runs[from.Way]) { Pace = from.Pace })])
        {
            Place = place + new Vector3(0, 0, 10),
            Seconds = 1.8f,
            Takes = [AboveTheBanner(new(name, 12.6f, new(266, 1.1f, 17), new(272, 1.4f, 13.6f)))],
        };

    /// <summary>The two who bat have won it, and some of their side join them.</summary>
    private static Staging Win(string name, Staging.Take take, Staging others) =>
        new(name, new Actor(Who.Striker, 0, -Milestones.BatsmenSetOff, 0, "BatsmenWin") { IsRightHanded = true },
            new Actor(Who.Runner, 0, Milestones.BatsmenSetOff, 180, "WinsWithBatLow") { IsRightHanded = true })
        {
            Together = [[Who.Striker, Who.Runner]],
            Until = .92f,
            Takes = [take with { At = new Vector3(0, 1.55f, 0) }],
            Next = RunIn("BattingTeamMates", new Vector3(6, 0, 0), Mates) with
            {
                Next = new(
                    "BattingTeamTogether",
                    [
                        new(Who.Striker, -.41f, -.25f, 176, "Batsman_Celebration01") { IsRightHanded = true },
                        new(Who.Runner, .53f, -.2f, 186, "RaisesBatOnLeft") { IsRightHanded = true, Speed = .8f },
                        new(Mates[0], -1.66f, .25f, 168, TriumphStates.RightFist),
                        new(Mates[1], -1.2f, .4f, 170, TriumphStates.Row), new(Mates[2], .06f, .75f, 180, TriumphStates.Arms),
                        new(Mates[3], 1.18f, .4f, 190, TriumphStates.Row), new(Mates[4], 1.64f, .25f, 192, TriumphStates.LeftFist),
                    ])
                {
                    Rows = [[Mates[0], Mates[1]], [Mates[3], Mates[4]]],
                    Seconds = 2.8f,
                    Takes = [AboveTheBanner(new("BattingTeamTogether", 10.6f, new(259, 1.2f, 17), new(269, 1.5f, 15.4f)))],
                    Next = others,
                },
            },
        };

    /// <summary>The banner that names the winners covers legs alone.</summary>
    private static Staging.Take AboveTheBanner(Staging.Take take) => take with { At = new Vector3(0, 1.42f, 0) };

    private static Staging Posed(string name, Vector3 middle, Actor[] cast, string keeper) =>
        new(name, [.. cast.Select(actor => actor with { X = middle.X + actor.X, Z = middle.Z + actor.Z })])
        {
            Rows = [[Who.Fielder(3), Who.Fielder(2), Who.Fielder(1)], [Who.Fielder(4), Who.Fielder(5), keeper]],
            IsPosed = true,
            Takes = [],
        };

    /// <summary>Three on each side, a little turned to the middle; the outer ones have a fist for the crowd.</summary>
    private static Actor[] Standing(float inner, float back, string keeper) =>
    [
        new(Who.Fielder(1), -inner, back, 186, TriumphStates.Row), new(Who.Fielder(2), -inner - .47f, back + .10f, 166, TriumphStates.LaughsLeft),
        new(Who.Fielder(3), -inner - .95f, back - .16f, 168, TriumphStates.RightFist),
        new(Who.Fielder(4), inner, back + .06f, 184, TriumphStates.Row), new(Who.Fielder(5), inner + .48f, back - .10f, 196, TriumphStates.LaughsRight),
        new(keeper, inner + .96f, back - .02f, 192, TriumphStates.LeftFist),
    ];

    private static Actor Kneels(string who, float x, string clip) => new(who, x, -.5f, 180 - x * 6, clip);
}
