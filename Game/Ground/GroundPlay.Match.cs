namespace Game;

/// <summary>The ground as the match sees it.</summary>
public abstract partial class GroundPlay : IMatchGround
{
    public BallTrace Trace { get; } = new();

    int IMatchGround.action { set => action = value; }

    string IMatchGround.bowlerSide => bowlerSide;

    bool IMatchGround.ballReleased => ballStatus.Length > 0;

    bool IMatchGround.lineFreeHit { get => lineFreeHit; set => lineFreeHit = value; }

    bool IMatchGround.isUmpireInAction => isUmpireInAction;

    Vector3[]? IMatchGround.manualFieldPosition { get => manualFieldPosition; set => manualFieldPosition = value; }

    bool IMatchGround.fieldRestriction { set => fieldRestriction = value; }

    BallFacts IMatchGround.Facts => new()
    {
        IsOverStepped = overStepBall,
        IsMissedByKeeper = isKeeperMissActionIntiated,
        HasByes = isByesBall,
        IsBeaten = isBeaten,
        WentToSlips = slipShot,
        HasDirectHit = isDirectHitDoneInThisBall,
        DirectHitRanOut = isDirectHitHitted,
        Fielder = GameModelScript.LoadCharacterAssetScript.getFielderName(ballCollectedFielderIndex),
        IsThrownToKeeper = runOutMadeBy == "keeper",
        Angle = ballAngle,
        IsRightHanded = currentBatsmanHand == "right",
        Timing = TimingWord,
        StrikerWhenCaught = zPosWhileCaught,
    };
}
