namespace Game;

/// <summary>Throws at the stumps, and who backs them up.</summary>
public abstract partial class GroundPlay
{
    public bool isDirectHitDoneinThisDelivery, unsuccessfulBoundaryDive, oneUnsuccessfulBoundaryDiveTriggered;
    public int directHitcurrentBallNoOfRuns;

    private void ResetDirectHits()
    {
        isDirectHitDoneinThisDelivery = oneUnsuccessfulBoundaryDiveTriggered = false;
        isDirectHitDoneInThisBall = isDirectHitHitted = isDirectHitMissed = false;
        directHitcurrentBallNoOfRuns = 0;
    }
}
