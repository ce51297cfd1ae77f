namespace Game;

/// <summary>Two who go for the same ball do not run into each other.</summary>
public sealed partial class Chasing
{
    /// <summary>
    /// Close in front of the bat nobody runs after a hard hit: he only saves his skin. He goes by what he sees: a batsman who steps out
    /// startles him even with a block, and one who stays and blocks does not, even where he is beaten (<c>FrontFootDefense05</c>).
    /// </summary>
    private bool StopsAtHardHit(Fielder fielder)
    {
        var isHardHit = play.horizontalSpeed >= LiveBall.DyingSpeed && batting.shotPlayed is not ("" or "WellLeftNormalHeight" or "LeaveTheBallBouncer")
            && !batting.shotPlayed.Contains("FootDefense", StringComparison.Ordinal);
        if (!isHardHit || fielder.IsBowler || fielder.Is(FielderAction.StopImmediately)
            || placement.fielderName[fielder.Slot]?.StartsWith("CustomShort", StringComparison.Ordinal) != true)
        {
            return false;
        }
        fielder.activeFielderAction = FielderAction.StopImmediately;
        fielder.Script.CrossFadeAnimation($"Close_Fielders0{Dice.ForShow.UpTo(1, 4)}");
        return true;
    }

    private void GiveWay(Fielder first, Fielder second)
    {
        var apart = GroundPlan.Distance(first.Place, second.Place);
        switch (PairRule.Settle(Seen(first), Seen(second), apart, isBallSlow: play.horizontalSpeed < fielding.fielderSpeed - 1))
        {
            case Yielding.FirstStops or Yielding.FirstGivesWay: Stop(first); break;
            case Yielding.SecondStops or Yielding.SecondGivesWay: Stop(second); break;
            case Yielding.FirstReacts: React(first, second); break;
            case Yielding.SecondReacts: React(second, first); break;
        }
    }

    private Chaser Seen(Fielder fielder) => new(
        fielder.activeFielderAction, fielder.Chases, GroundPlan.Distance(fielder.Place, play.ballTransform.Position), fielder.ToPoint);

    /// <summary>Play has him stand still; he is seen to back up the other.</summary>
    private static void Stop(Fielder fielder)
    {
        fielder.activeFielderAction = FielderAction.StopAndWatchOtherFielder;
        fielder.SetPace(0);
    }

    /// <summary>Applauds a fine stop.</summary>
    private void React(Fielder fielder, Fielder other)
    {
        if (holding.ballCollected && !taking.missFieldHappened && other.Take.IsFullLength)
        {
            fielder.activeFielderAction = FielderAction.SuddenStop;
            fielder.Script.CustomCrossFadeAnimation("Clapping14", .15f);
            fielder.TurnTo(other.Place, .2f);
        }
    }
}
