namespace Game;

/// <summary>The wicket-keeper: his takes, his misses and his work at the stumps.</summary>
public abstract partial class GroundPlay
{
    public bool wicketKeeperIsActive, wicketKeeperCatchingAnimationSelected, WicketKeeperReachedToStump;
    public bool doesKeeperReachedTheStumps, isStumped, stumped, keeperCaughtDiffCatch;
    public string wicketKeeperAnimationClip = "";

    private void WicketKeeperPreBattingActions()
    {
    }

    private void wicketKeeperCatchMissActions()
    {
    }

    private void WicketKeeperPostBattingActions()
    {
    }

    private void ResetKeeper()
    {
        wicketKeeperIsActive = wicketKeeperCatchingAnimationSelected = WicketKeeperReachedToStump = false;
        doesKeeperReachedTheStumps = isStumped = stumped = keeperCaughtDiffCatch = false;
        canKeeperCollectBall = isKeeperMissActionIntiated = false;
        wicketKeeperAnimationClip = wicketKeeperStatus = "";
    }

    private void ActivateWicketKeeper()
    {
    }

    private void MoveWicketKeeperToStumps()
    {
    }
}
