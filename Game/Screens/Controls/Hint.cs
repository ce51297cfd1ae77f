/*
 * Holds the fixed hints that HintNote puts into words and HintLight lights up. Both tell them
 * apart with ==, which for a record compares the values of all its members, so two hints with
 * equal members would count as the same.
 */
namespace Game;

/// <summary>How one thing is done, told at the moment when it is due.</summary>
/// <param name="Holds">Game time stands until the player does it.</param>
/// <param name="More">The same by other means, or what to heed.</param>
public sealed record Hint(string Key, string Topic, string Text, string More, bool Holds = false)
{
    /// <summary>
    /// The three that are tapped while something moves leave Holds false, and HintNote sets them
    /// aside; the others pass true and get a place above or below. HintNote puts other words for
    /// More with Pace on the easy level, and with Shot once perfectShotFreezeCount is not 0, so a
    /// change here does not reach those cases.
    /// </summary>
    public static readonly Hint
        Pace = new("PaceTutorial", "Bowling", "Tap while the meter oscillates to set the pace of the delivery",
            "Don't tap when meter is on red: that's a no-ball!"),
        Turn = new("TurnTutorial", "Bowling", "Tap while the arrows flicker to set the turn of your delivery", "Click anywhere, or press S."),
        Spin = new("SpinTutorial", "Bowling", "Tap while the ball oscillates to set the spin of your delivery", "Click anywhere, or press S."),
        BallSpot = new("BallSpotTutorial", "Bowling", "Swipe around to move the ball pitching spot",
            "Or hold the arrow keys. Where the ring turns red, the ball is a wide.", Holds: true),
        Position = new("BatsmanPositionTutorial", "Batting", "Swipe left/right to re-position the batter",
            "Or hold the arrow keys until the ball is bowled.", Holds: true),
        Loft = new("LoftedShotTutorial", "Batting", "Tap on the LOFT button for a lofted shot",
            "Or press A. Enter or a click elsewhere keeps the ball on the ground.", Holds: true),
        Run = new("RunTutorial", "Batting", "Tap on the RUN button to take a run", "Or press D. To stay, press Enter or click elsewhere.", Holds: true),
        Shot = new("ShotExecutionTutorial", "Batting", "Swipe in the direction you want to hit the ball",
            "Hold the button and swipe now, well before the ball is there. S blocks it.", Holds: true);
}
