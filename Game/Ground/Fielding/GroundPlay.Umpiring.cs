/*
 * Holds umpiring flags for a ball and clears them together in ResetUmpiring, along with shared
 * ones such as overStepBall, on which EndBall and EndBowled branch.
 */
namespace Game;

/// <summary>Wides, no-balls, appeals and the umpires' signals.</summary>
public abstract partial class GroundPlay
{
    public bool isLBW_Appealled, isByesBall, justMissesTheStump, isBouncerBallBowled;

    /// <summary>"straightumpire" or "legumpire": who asked the third umpire.</summary>
    public string umpireDecisionFrom = "";

    private void SideUmpireBackToIdlePosition()
    {
    }

    private void ResetUmpiring()
    {
        isLBW_Appealled = isByesBall = justMissesTheStump = isBouncerBallBowled = false;
        wideBall = wideBallChecked = bouncerBall = lbwAppeal = LBW = false;
        // Left set, overStepBall would send the next ball down the no-ball path in EndBall.
        overStepBall = isUmpireInAction = sideUmpireMovedAway = false;
        noBallRunUpdateStatus = umpireDecisionFrom = "";
        noBallActionWaitTime = 0;
    }

    private void isWideBall()
    {
    }

    private void CanMadeLBWAppeal()
    {
    }

    private void showUmpireBoundaryAction(int runs)
    {
    }

    private void showMainUmpireForNoBallAction()
    {
    }
}
