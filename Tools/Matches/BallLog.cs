using Engine;
using Game;

namespace Tools.Matches;

/// <summary>Writes a line for each ball: how it came, how it was hit, when somebody ran or had it, and what became of it.</summary>
internal sealed class BallLog
{
    private readonly List<string> told = [];
    private BallReport? last;
    private bool isHit, isHeld, isThrown, isRunOn;
    private int runs;

    private static GroundPlay Ground => GroundPlay.Live!;

    /// <summary>How far the ball is from where it was hit.</summary>
    private static float Way => GroundPlan.Distance(Ground.BallInPlay.ballTimingOriginTransform.Position, Ground.ballTransform.Position);

    public void Look()
    {
        if (Ground.report is { } ball && ball != last)
        {
            Console.WriteLine($"ball {(Sides.UserBats ? "player" : "computer")} {string.Join(' ', told)} {ball}");
        }
        last = Ground.report;
        if (Ground is { action: GroundAction.BeforeContact, ballStatus: BallStatus.Bowling })
        {
            told.Clear();
            told.Add(Delivery());
        }
        Note(ref isHit, Ground.ballHitTheBall, Hit);
        Note(ref isRunOn, Ground.Running.takingRun, () => "sets off");
        Note(ref isHeld, Ground.Holding.ballCollected, () => $"held by {Ground.Holding.CutSceneFielder?.Name} at {Way:0}");
        Note(ref isThrown, Ground.Throwing.isFielderthrown, () => "thrown");
        if (Ground.currentBallNoOfRuns > runs)
        {
            told.Add($"run {Ground.currentBallNoOfRuns}{Moment()}");
        }
        runs = Ground.currentBallNoOfRuns;
    }

    private void Note(ref bool before, bool now, Func<string> what)
    {
        if (now && !before)
        {
            told.Add(what() + Moment());
        }
        before = now;
    }

    private static string Moment() => $" ({Clock.Now - Ground.BallInPlay.ballConnectedTiming:0.0} s)";

    private static string Delivery() =>
        $"{Ground.currentBowlerType} to {Ground.currentBatsmanHand}-hander field {Ground.ChooseField()} pitch {Ground.bowlingSpotTransform.Position.Z:0.0} "
        + $"line {Ground.ballSpotAtCreaseLine.Position.X:0.00} height {Ground.Bowling.ballSpotHeight:0.00}";

    private static string Hit()
    {
        var way = Ground.Batting.powerShot ? "lofted" : Ground.Batting.playSafeShot ? "safe" : "ground";
        var edge = Ground.Batting.slipShot ? " slip" : Ground.edgeCatch ? " edge" : "";
        return $"{Ground.Batting.shotPlayed} {way}{edge} {Ground.Batting.TimingWord.Replace(' ', '_')} meter {Ground.Batting.battingTimingMeter:0} "
            + $"angle {Ground.ballAngle:0} speed {Ground.horizontalSpeed:0.0} carry {Ground.BallInPlay.ballTimingFirstBounceDistance:0}";
    }
}
