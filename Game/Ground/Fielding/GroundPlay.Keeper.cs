/*
 * Drives the wicket-keeper through wicketKeeperStatus, which is empty until something happens. A
 * ball that passes the bat leads to "bowledEnd" or "catchEnd". Otherwise the run to the stumps
 * ends in "waitToCollect", from which a return leads to "runOutAppeal", or through "end" to
 * "loopEnd". The status changes before a closing routine starts, so repeated calls do not start it
 * twice.
 */
namespace Game;

/// <summary>The wicket-keeper: his takes, his misses and his work at the stumps.</summary>
public abstract partial class GroundPlay
{
    public bool wicketKeeperIsActive, wicketKeeperCatchingAnimationSelected, WicketKeeperReachedToStump;
    public bool doesKeeperReachedTheStumps, isStumped, stumped, keeperCaughtDiffCatch;
    public string wicketKeeperAnimationClip = "";

    private SceneObject KeeperHand => field ??= At("WicketKeeper/RightHand");

    /// <summary>Takes the ball that passes the bat.</summary>
    private void WicketKeeperPreBattingActions()
    {
        if (wicketKeeperStatus.Length > 0)
        {
            return;
        }
        if (ballStatus == "bowled")
        {
            wicketKeeperStatus = "bowledEnd";
            // The ball is not put in his hand here; the stumps decide.
            _ = Run(EndBowled());
        }
        else if (wicketKeeperIsActive && ballStatus != "onPads" && ballTransform.Position.Z > wicketKeeperTransform.Position.Z - .5f)
        {
            HoldBall(KeeperHand);
            wicketKeeperStatus = "catchEnd";
            _ = Run(edgeCatch && IsCatchAllowed ? EndCaughtBehind() : EndBall(1, "beatenball"));
        }
    }

    private void wicketKeeperCatchMissActions() => WicketKeeperPostBattingActions();

    /// <summary>Waits at the stumps for the return.</summary>
    private void WicketKeeperPostBattingActions()
    {
        // HasThrowArrived stays last because each call overwrites nearestThrow. It then measures
        // only throws meant for him: distances 4, 2.5, 3 count as arrived on the third, since the
        // ball is moving away.
        var hasBall = wicketKeeperStatus == "waitToCollect" && ballStatus == "throw" && !isDirectHitHitted
            && savedThrowTo == "WicketKeeper" && HasThrowArrived(wicketKeeperTransform.Position);
        if (hasBall && carryingHand is null)
        {
            HoldBall(KeeperHand);
            runOutMadeBy = "keeper";
            // The wicket is broken if a batsman still runs, even when nobody is out at that
            // moment; BreakWicket then judges it.
            if (IsAnybodyRunning || isBatsmanRunOut())
            {
                wicketKeeperStatus = "runOutAppeal";
                BreakWicket(stump1, "keeper");
            }
            else
            {
                wicketKeeperStatus = "end";
            }
        }
        // Also reached in the same call that has just set "end" above.
        if (wicketKeeperStatus == "end")
        {
            wicketKeeperStatus = "loopEnd";
            _ = Run(EndBall(1, "keepercollectstheball"));
        }
    }

    private IEnumerator<Wait> EndBowled()
    {
        yield return 1.5f;
        // Checked before the free hit, so a no-ball is scored as one and never as bowled.
        if (overStepBall)
        {
            yield return Run(EndBall(0, "cleanbowled"));
            yield break;
        }
        ReportBall(lineFreeHit ? new BallReport() : new BallReport(Wicket: WicketType.Bowled, Out: CONTROLLER.StrikerIndex));
    }

    private IEnumerator<Wait> EndCaughtBehind()
    {
        // Set before the wait, so the ball already counts as a wicket during the celebration.
        ballResult = "wicket";
        makeFieldersToCelebrate();
        yield return 1.75f;
        SignalOut();
        ReportBall(new BallReport(Wicket: WicketType.CaughtBehind, Out: CONTROLLER.StrikerIndex));
    }

    private void ResetKeeper()
    {
        wicketKeeperIsActive = wicketKeeperCatchingAnimationSelected = WicketKeeperReachedToStump = false;
        doesKeeperReachedTheStumps = isStumped = stumped = keeperCaughtDiffCatch = false;
        canKeeperCollectBall = isKeeperMissActionIntiated = false;
        // An empty status is what lets him take the next ball or start waiting at the stumps.
        wicketKeeperAnimationClip = wicketKeeperStatus = "";
    }

    private void ActivateWicketKeeper() => wicketKeeperIsActive = true;

    public void MoveWicketKeeperToStumps()
    {
        wicketKeeperAnimation.crossFadeCatch("Run", .02f);
        wicketKeeperTransform.MoveTo(wicketKeeperStraightBallStumping.Position, 1).Then(EnableWicketKeeperToCollectBall);
    }

    private void EnableWicketKeeperToCollectBall()
    {
        WicketKeeperReachedToStump = true;
        wicketKeeperAnimation.crossFadeCatch("Idle", .1f);
        // Keeps a status set during his run, so a finished ball is not opened again.
        if (wicketKeeperStatus.Length == 0)
        {
            wicketKeeperStatus = "waitToCollect";
        }
    }
}
