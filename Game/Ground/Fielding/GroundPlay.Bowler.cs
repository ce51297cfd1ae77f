namespace Game;

/// <summary>The bowler as a fielder, once he has bowled.</summary>
public abstract partial class GroundPlay
{
    public string postBattingStumpFielderDirection = "";
    public float distanceBtwBallAndCollectingPlayerWhileThrowing;
    public bool fielderAppealForRunOut, tightRunoutCall, veryTightRunoutCall;

    private void ActivateBowler()
    {
    }

    private void ResetBowlerFielding()
    {
        fielder10Action = postBattingStumpFielderDirection = "";
        canActivateBowler = bowlerCanField = false;
        fielderAppealForRunOut = tightRunoutCall = veryTightRunoutCall = false;
    }
}
