/*
 * Holds ready-made descriptions of short scenes as static data: who stands where, which clip each
 * plays, and how the cameras look on. Most scenes are written out in the Interludes table, while
 * FieldChange builds three joggers that differ only in start and heading, and Ring with InRing
 * builds the huddle. HeadsHigh and UnderTheSky pass over finished takes and set what the camera
 * aims at. An actor's X and Z count from the scene's Place, and a scene can lead on to another
 * through Next. Static fields are filled from top to bottom, so headsHigh has to stay above
 * Interludes, whose takes read it.
 */
using static Game.Staging;

namespace Game;

/// <summary>What can pass the time before a new over, or while the field changes.</summary>
public static partial class Stagings
{
    /// <summary>What a camera looks at that shows people from their heads to their knees.</summary>
    private static readonly Vector3 headsHigh = new(0, 1.38f, 0);

    /// <summary>
    /// Built once, and the same array is handed to all who read it, so treat its elements as fixed.
    /// Yaw 0 looks along +Z, 90 along +X and 180 along -Z; the striker at Z -.65 with yaw 0 thus
    /// faces the runner at +.65 with yaw 180. A property that an entry leaves out keeps what
    /// Staging itself gives it.
    /// </summary>
    public static readonly Staging[] Interludes =
    [
        new("IdleFielder", new Actor(Who.Fielder(3), 0, 0, 137, "ArmStretch"))
        {
            // A take goes from its first camera pose to its second, each an angle, a height and a
            // distance. Camera angles start at +X and turn towards +Z, against the sense of yaw,
            // so somebody with yaw y is seen from the front at 90 - y. Here 90 - 137 is -47, and
            // the first take swings from -57 to -43, across his face.
            Place = new Vector3(-24, 0, 26), Room = 4, Seconds = 4, IsFollowed = true,
            Takes = HeadsHigh(
            [
                new("IdleFielder", 7.8f, new(-57, 1.5f, 16.5f), new(-43, 1.4f, 13.2f)),
                new("IdleFielder2", 8.3f, new(-30, .8f, 17), new(-45, 1.2f, 13.4f)),
            ]),
        },
        new("BowlerWalkingtoSpot", new Actor(Who.Bowler, 0, 0, 180, "BowlerWalkingtoSpot") { Pace = 1.4f })
        {
            // He walks 1.4 metres a second for 4.5 seconds, so 6.3 metres along -Z, from -15 to
            // about -21.3. A change of Pace, Seconds or Place moves the spot where he ends.
            Place = new Vector3(0, 0, -15), Seconds = 4.5f,
            Takes = HeadsHigh(
            [
                new("BowlerWalkingtoSpot_Camera", 7.8f, new(262, 1.5f, 16.5f), new(273, 1.3f, 12.6f)),
                new("BowlerWalkingtoSpot_Left", 8.1f, new(235, 1.3f, 16.2f), new(243, 1.5f, 13.2f)),
            ]),
        },
        new("BowlerWarmupDrills", new Actor(Who.Bowler, 0, 0, 190, "Bowler_WarmupDrill"))
        {
            Place = new Vector3(0, 0, -24),
            Takes = HeadsHigh([new("BowlerWarmupDrills_Camera", 8.1f, new(275, 1.2f, 15), new(265, 1.5f, 12.6f))]),
        },
        new("BowlerWarmupDrill02", new Actor(Who.Bowler, 0, 0, 230, "BowlingDrill_02"))
        {
            Place = new Vector3(0, 0, -24),
            Takes = HeadsHigh([new("BowlerWarmupDrill02", 7.5f, new(208, 1.5f, 17), new(217, 1.4f, 13))]),
        },
        new("BowlerMarkUp", new Actor(Who.Bowler, 0, 0, 0, "BowlerRunUpMark"))
        {
            Place = new Vector3(1.37f, 0, -21),
            Takes =
            [
                new("BowlerMarkUp1", 15.3f, new(245, .5f, 9), new(235, 1.1f, 10.2f)),
                new("BowlerMarkUp2", 11.6f, new(188, 1.3f, 15), new(177, 1.5f, 13.8f)),
            ],
        },
        new("RunnerIdle", new Actor(Who.Runner, 0, 0, 270, "RunnerIdle_CutScene"))
        {
            Place = new Vector3(2.5f, 0, -9.25f), Room = 3,
            Takes = HeadsHigh(
            [
                new("RunnnerIdleCam1", 8.1f, new(187, 1.5f, 13.8f), new(173, 1.4f, 12)),
                new("RunnnerIdleCam2", 7.1f, new(158, .8f, 16.5f), new(167, 1.3f, 14.4f)),
            ]),
        },
        new("BatsmanIdle_Crease", new Actor(Who.Striker, 0, 0, 180, "BatsmanIdle_CreaseAnimation"))
        {
            Place = new Vector3(0, 0, 8.7f), Room = 9, IsAtTheStumps = true,
            Takes = HeadsHigh([new("BatsmanIdle_Crease", 7.8f, new(238, 1.4f, 16.5f), new(227, 1.3f, 13.2f))]),
        },
        new("GenericBatsman", new Actor(Who.Striker, 0, 0, 180, "2_IdleLoop"))
        {
            Place = new Vector3(0, 0, 8.7f), Room = 9, Seconds = 4, IsAtTheStumps = true,
            Takes = HeadsHigh(
            [
                new("GenericBatsman1", 7.8f, new(240, 1.2f, 16.8f), new(245, 1.3f, 14.4f)),
                new("GenericBatsman2", 7.7f, new(279, .7f, 17), new(271, 1.2f, 14.4f)),
            ]),
        },
        new("BatsmanStretch", new Actor(Who.Striker, 0, 0, 220, "BatsmanStretch"))
        {
            Place = new Vector3(1, 0, 9.2f), Room = 9, Until = .8f,
            Takes = HeadsHigh([new("BatsmanStretch1", 8.8f, new(240, 1.4f, 15), new(230, 1.2f, 13.2f))]),
        },
        new("BatsmanWarmUp", new Actor(Who.Striker, 0, 0, 180, "BatsmanWarmUp"))
        {
            Place = new Vector3(0, 0, 6),
            Takes = HeadsHigh([new("BatsmanWarmUp_Cam1", 8.8f, new(262, 1.2f, 15), new(273, 1.5f, 12.6f))]),
        },
        new(
            "BatsmenSpeaking",
            new Actor(Who.Striker, 0, -.65f, 0, "Speaking1"), new Actor(Who.Runner, 0, .65f, 180, "Speaking2"))
        {
            Together = [[Who.Striker, Who.Runner]],
            Talking = [[Who.Striker, Who.Runner]],
            Takes = HeadsHigh(
            [
                new("BatsmenSpeaking1", 8.1f, new(12, 1.5f, 16.5f), new(8, 1.5f, 12.6f)),
                new("BatsmenSpeaking2", 8.1f, new(188, 1.3f, 15), new(177, 1.5f, 15)),
            ]),
        },
        new(
            "BatsmanBetweenOvers",
            new Actor(Who.Striker, 0, -Meet, 0, "BatsmanBetweenOvers"), Coming(Who.Runner, "RunnerBetweenOvers"))
        {
            Together = [[Who.Striker, Who.Runner]],
            Takes = HeadsHigh(
            [
                new("BatsmanOversCam1", 8.9f, new(25, 1.5f, 17), new(20, 1.5f, 12.5f), Share: 4),
                new("BatsmanOversCam2", 11.3f, new(207, .7f, 11.4f), new(198, 1.4f, 12), Share: 3),
                new("BatsmanOversCam3", 8.1f, new(170, 1.7f, 17), new(175, 1.5f, 15.7f), Share: 3),
            ]),
        },
        // Bowler and captain talk as they go, and others pass behind them.
        new(
            "BowlerAndCaptain",
            new Actor(Who.Captain, -.28f, 0, 180, "WalkTalk") { Pace = 1.4f }, new Actor(Who.Bowler, .28f, .05f, 180, "WalkListen") { Pace = 1.4f },
            new Actor(Who.Fielder(2), -7, 4.5f, 98, "Jog") { Pace = 2.8f }, new Actor(Who.Fielder(3), 5.5f, 9, 200, "Walk2") { Pace = 1.4f })
        {
            // Captain and bowler need the same Pace, or the pair would drift apart: both cover
            // about 4.5 metres. In that time Fielder(2), at 2.8 metres a second, goes 9 metres
            // from X -7 to about +2 and so crosses behind them, as the cameras look from the -Z
            // side.
            Place = new Vector3(6, 0, -12), Seconds = 3.2f,
            Rows = [[Who.Captain, Who.Bowler]], Talking = [[Who.Captain, Who.Bowler]],
            Takes =
            [
                new("Capt_Bowler_Cam1", 8.8f, new(253, 1.2f, 15), new(261, 1.5f, 12.3f)) { At = headsHigh },
                new("Capt_Bowler_Cam2", 8.8f, new(299, 1.4f, 14.7f), new(291, 1.2f, 12.6f)) { At = headsHigh },
            ],
        },
        new(
            "BowlerCaptainKeeper",
            new Actor(Who.Captain, -.85f, -.1f, 108, "Capt_Bowler_WK"), new Actor(Who.Bowler, .85f, -.15f, 248, "Bowler_Capt"),
            new Actor(Who.Keeper, .1f, .8f, 198, "WK_Capt_Bowler") { Speed = .75f })
        {
            // Captain and bowler don't quite face each other: yaws of 90 and 270 would do that,
            // but 108 and 248 turn both about 20 degrees towards -Z, where the camera stands, so
            // that their faces show. The keeper, behind them at Z .8, looks the same way between
            // the two.
            Place = new Vector3(6, 0, 9), Seconds = 3.2f,
            Talking = [[Who.Captain, Who.Bowler, Who.Keeper]],
            Takes = [new("Capt_Bowler_WK_Cam1", 9.5f, new(282, 1.3f, 15.6f), new(272, 1.5f, 12.6f)) { At = headsHigh }],
        },
        // He waves a mate over to another place, and claps the others on.
        new("KeeperFieldChanges", new Actor(Who.Keeper, 0, 0, 180, "KeeperFieldChanges"))
        {
            Place = new Vector3(0, 0, 20), Until = .6f,
            Takes = HeadsHigh(
            [
                new("Cam01_KeeperFieldChanges", 8.4f, new(250, 1.4f, 16.5f), new(257, 1.3f, 14)),
                new("Cam02_KeeperFieldChanges", 8.4f, new(292, .9f, 16.5f), new(285, 1.3f, 14.4f)),
            ]),
        },
        FieldChange(0, new Vector3(30, 0, 30), 250),
        FieldChange(1, new Vector3(-30, 0, 30), 110),
        FieldChange(2, new Vector3(30, 0, -30), 290),
        // The fielders change sides below a camera that flies towards them, and the bowler waits with the ball.
        new(
            "GroundView",
            new Actor(Who.Keeper, 1, 6, 180, "Run") { Pace = 3.4f }, new Actor(Who.Fielder(1), 14, 10, 200, "Jog") { Pace = 2.8f },
            new Actor(Who.Fielder(2), -18, 4, 60, "Walk2") { Pace = 1.3f }, new Actor(Who.Fielder(3), -8, 17, 160, "Jog") { Pace = 2.8f },
            new Actor(Who.Fielder(4), 20, -8, 320, "Jog") { Pace = 2.8f }, new Actor(Who.Fielder(5), -19, -16, 20, "Jog") { Pace = 2.8f },
            new Actor(Who.Fielder(6), 9, 26, 200, "CheckGroundView"), new Actor(Who.Fielder(7), -29, 12, 90, "ArmStretch"))
        {
            // The cameras start 54 to 56 metres off and end at 27 or 28, so each take halves its
            // distance. Next makes the bowler's scene follow this one; it has a Place and a cast
            // of its own, and nobody's position is carried over.
            Room = 0, Seconds = 2.8f,
            Takes = UnderTheSky(
                new("Ground0", 40, new(190, 8, 56), new(214, 2.4f, 28)), new("Ground1", 42, new(226, 10, 54), new(196, 3, 28)),
                new("Ground2", 42, new(135, 8, 54), new(108, 2.4f, 27)), new("Ground3", 40, new(70, 8, 56), new(96, 2.4f, 28)),
                new("Ground4", 40, new(290, 8, 56), new(262, 2.4f, 28))),
            Next = new(
                "BowlerWithBall",
                new Actor(Who.Bowler, 0, 0, 190, "BallShining1"), new Actor(Who.Fielder(1), 5, 13, 165, "Jog") { Pace = 2.8f },
                new Actor(Who.Fielder(3), -4, 12, 200, "Jog") { Pace = 2.8f })
            {
                // Both joggers stay behind the bowler until the end: 2.8 metres a second for 2.8
                // seconds is 7.8 metres, and they start 13 and 12 metres behind him, so some 5
                // metres remain. A longer scene or a faster Pace would bring them up to him.
                Place = new Vector3(0, 0, -22), Room = 7, Seconds = 2.8f, HasBall = true,
                Takes = [new("BowlerWithBall", 9.5f, new(274, 1.5f, 13.8f), new(263, 1.4f, 10.2f))],
            },
        },
        new(
            "TeamGroup",
            new Actor(Who.Fielder(1), -.3f, 0, 180, "WalkTalk") { Pace = 1.45f }, new Actor(Who.Keeper, .58f, .25f, 180, "Talk_Walk") { Pace = 1.45f },
            new Actor(Who.Fielder(2), -1.7f, 1.3f, 177, "WalkClap") { Pace = 1.5f }, new Actor(Who.Fielder(3), 1.9f, 1.9f, 184, "WalkLook") { Pace = 1.45f },
            new Actor(Who.Fielder(4), -5.8f, 5.5f, 170, "Jog") { Pace = 2.8f }, new Actor(Who.Fielder(5), 9, 6.5f, 265, "Jog") { Pace = 2.9f })
        {
            // The walkers in front differ by at most .05 metres a second, which is .17 metres over
            // 3.4 seconds, so the group keeps its shape. Fielder(5) runs almost straight along -X,
            // from 9 to about -.8, and passes behind them. Fielder(4) nearly catches up, but ends
            // about a metre short of the front pair.
            Place = new Vector3(-6, 0, 10), Seconds = 3.4f, Talking = [[Who.Fielder(1), Who.Keeper]],
            Takes =
            [
                new("TeamGroup", 9.5f, new(284, 1.1f, 16.8f), new(276, 1.4f, 14.1f)) { At = headsHigh },
                new("TeamGroupLow", 9.5f, new(247, .8f, 16.8f), new(255, 1.3f, 14.4f)) { At = headsHigh },
            ],
        },
    ];

    /// <summary>The side that has come out for the second innings, arms round each other.</summary>
    public static readonly Staging Huddle =
        Ring("TeamHuddle", new Vector3(0, 0, 18),
            [Who.Captain, Who.Fielder(2), Who.Fielder(3), Who.Keeper, .. Enumerable.Range(4, 7).Select(Who.Fielder)], 1.06f);

    /// <summary>
    /// Copies each take and replaces its At, so an aim set on a take before it comes here is lost.
    /// Order and number stay as they were. It runs while Interludes is being filled; were headsHigh
    /// not yet set by then, it would be zero and the cameras would aim at the grass.
    /// </summary>
    private static Staging.Take[] HeadsHigh(Staging.Take[] takes) => [.. takes.Select(static take => take with { At = headsHigh })];

    /// <summary>
    /// The aim lies 5.5 metres up. The ground takes begin 8 or 10 metres high and sink to 3 or
    /// less, so the view tilts from slightly down to slightly up and the sky comes into the
    /// picture.
    /// </summary>
    private static Staging.Take[] UnderTheSky(params Staging.Take[] takes) => [.. takes.Select(static take => take with { At = new Vector3(0, 5.5f, 0) })];

    /// <summary>A fielder jogs to his new place.</summary>
    private static Staging FieldChange(int run, Vector3 from, float yaw) =>
        new($"FieldChange_{run}", new Actor(Who.Fielder(1), 0, 0, yaw, $"FieldChange_{run}") { Pace = 3 })
        {
            // At 3 metres a second for 3.5 seconds he covers 10.5 metres, and the three headings
            // all lead from a far corner towards the middle. The takes subtract yaw from their
            // angles, so the camera keeps the same place relative to him whichever way he runs:
            // 111 - yaw is always 21 degrees off his path, in front of him.
            Place = from,
            Room = 4,
            Seconds = 3.5f,
            Takes = HeadsHigh(
            [
                new($"FieldChange_{run}_0", 9, new(111 - yaw, 1.4f, 17), new(99 - yaw, 1.3f, 13)),
                new($"FieldChange_{run}_1", 8.3f, new(47 - yaw, 1.2f, 17), new(58 - yaw, 1.5f, 14.6f)),
            ]),
        };

    /// <summary>Where one of so many stands in a ring, from its middle, and the way that he looks: inwards.</summary>
    private static (Vector3 Away, float Yaw) InRing(int place, int people, float radius)
    {
        // The 360f makes this a float division, so the places are spaced evenly even when the
        // number doesn't divide 360: eleven people stand 32.7 degrees apart, and place 3 is at
        // 98.2.
        var angle = place * 360f / people;
        // Yaw turns the other way round from the angle and starts a quarter turn from it, hence
        // 270 - angle for looking at the middle. Place 0 at angle 0 gets 270, and place 3 of
        // eleven gets 171.8. Later places go below zero, such as -57.3 for the last of eleven.
        return (GroundPlan.Direction(angle) * radius, 270 - angle);
    }

    /// <summary>
    /// The order of people matters twice: it fixes each one's place in the ring and, below, the
    /// clip he plays. The same array becomes the one group in Together, so cast and group can't
    /// differ.
    /// </summary>
    private static Staging Ring(string name, Vector3 place, string[] people, float radius) => new(name, [.. people.Select((who, i) =>
    {
        // The gap between neighbours follows from number and radius: eleven people at 1.06 metres
        // stand about .6 metres apart. Whoever changes the number should adjust the radius too, or
        // arms no longer meet shoulders.
        var (away, yaw) = InRing(i, people.Length, radius);
        // The keeper is tested first and so has his own clip at any index; after him index 0 gets
        // the captain's clip, whoever stands there. The rest are numbered by index, not by
        // fielder: in the huddle the keeper is at 3, so 03 is skipped. Math.Min keeps the number
        // to one digit after the 0, so indexes 9 and 10 share TH_Fielder_09.
        return new Actor(who, away.X, away.Z, yaw, who == Who.Keeper ? "TH_Keeper" : i == 0 ? "TH_Captain" : $"TH_Fielder_0{Math.Min(i, 9)}");
    })])
    {
        // The second take looks up from .7 or .8 metres to an aim at 1.65. Its distances of 5.2
        // and 4.6 keep the camera well outside the ring.
        Place = place,
        Together = [people],
        Takes =
        [
            new(name, 11.8f, new(263, 2.2f, 15), new(277, 1.6f, 13.2f)),
            new(name + "Low", 46, new(33, .7f, 5.2f), new(47, .8f, 4.6f)) { At = new Vector3(0, 1.65f, 0) },
        ],
    };
}
