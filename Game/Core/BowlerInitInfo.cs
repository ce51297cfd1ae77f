namespace Game;

/// <summary>Where a bowler's run-up starts and how long it takes.</summary>
public sealed class BowlerInitInfo
{
    public Vector3 initialOTWPos, initialATWPos, camInitPos, initialOTWPosHL, initialATWPosHL;
    public float timeToReachCrease, noBallPos;
}
