/*
 * Keeps six further scenes as static fields and offers them together through Unasked. None of them
 * has a Next, so each stands alone. Their cameras are only 4 to 5.5 metres away, and no take sets
 * At, so the aim is the one that Staging.Take itself gives.
 */
using static Game.Staging;

namespace Game;

/// <summary>Scenes that stand ready although no match begins them.</summary>
public static partial class Stagings
{
    /// <summary>The two who bat have won it.</summary>
    private static readonly Staging
        BattingTeamCelebration = new(
            "BattingTeamCelebration",
            new Actor(Who.Striker, 0, -.42f, 0, "Batting0_0"), new Actor(Who.Runner, 0, .42f, 180, "Batting0_1"))
        {
            Takes = [new("BattingTeamCelebration", 34, new(-40, 1.5f, 4.2f), new(30, 1.4f, 4.2f))],
        },
        FieldingTeamLose = new(
            "FieldingTeamLose",
            new Actor(Who.Fielder(1), 0, 0, 180, "Fielder01_Lose_01"), new Actor(Who.Fielder(2), -1.3f, .5f, 165, "Fielder02_Lose_01"),
            new Actor(Who.Fielder(3), 1.2f, .8f, 195, "Fielder03_Lose_01"))
        {
            // The two outer fielders are turned 15 degrees inwards: the one at X -1.3 has yaw 165
            // and the one at 1.2 has 195, so both lean towards the man in the middle while facing
            // the camera on the -Z side.
            Place = new Vector3(-40, 0, 0),
            Takes = [new("01_FieldingTeamLose", 32, new(255, 1.5f, 5.5f), new(280, 1.4f, 4.4f))],
        },
        BatsmenSpeaking = new(
            "BatsmenSpeaking",
            new Actor(Who.Striker, 0, -.65f, 0, "Speaking1"), new Actor(Who.Runner, 0, .65f, 180, "Speaking2"))
        {
            Takes = [new("BatsmanOversCam1", 30, new(15, 1.5f, 5.5f), new(5, 1.5f, 4.2f)), new("BatsmanOversCam2", 30, new(200, 1.3f, 5), new(165, 1.5f, 5))],
        },
        BatsmanWarmUp = new("BatsmanWarmUp", new Actor(Who.Striker, 0, 0, 180, "BatsmanWarmUp"))
        {
            Place = new Vector3(0, 0, 6),
            Takes = [new("BatsmanWarmUp_Cam1", 34, new(250, 1.2f, 5), new(285, 1.5f, 4.2f))],
        },
        BowlerAndCaptain = new(
            "BowlerAndCaptain",
            new Actor(Who.Captain, -.8f, 0, 65, "Capt_Bowler"), new Actor(Who.Bowler, .8f, 0, 295, "Bowler_Capt"))
        {
            Place = new Vector3(0, 0, -30),
            Takes = [new("BowlerCapt_Cam1", 30, new(285, 1.5f, 5.2f), new(275, 1.5f, 4)), new("BowlerCapt_Cam2", 30, new(75, 1.4f, 5), new(105, 1.5f, 5))],
        },
        BowlerCaptainKeeper = new(
            "BowlerCaptainKeeper",
            new Actor(Who.Captain, -.95f, 0, 70, "Capt_Bowler_WK"), new Actor(Who.Bowler, .75f, -.6f, 320, "Bowler_Capt_WK"),
            new Actor(Who.Keeper, .55f, .9f, 225, "WK_Capt_Bowler"))
        {
            Place = new Vector3(6, 0, 9),
            Takes = [new("Capt_Bowler_WK_Cam1", 32, new(280, 1.6f, 5.5f), new(255, 1.5f, 4.6f))],
        };

    /// <summary>
    /// A new scene has to be added here as well as above to be offered. Four of these share their
    /// Name with an entry of Interludes, such as BatsmenSpeaking and BowlerAndCaptain, but have
    /// other places or cameras, so a name alone doesn't tell which staging is meant.
    /// </summary>
    public static IReadOnlyList<Staging> Unasked =>
        [BattingTeamCelebration, FieldingTeamLose, BatsmenSpeaking, BatsmanWarmUp, BowlerAndCaptain, BowlerCaptainKeeper];
}
