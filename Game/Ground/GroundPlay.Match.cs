namespace Game;

/// <summary>The ground as the match sees it.</summary>
public abstract partial class GroundPlay : IMatchGround
{
    string IMatchGround.bowlerSide => bowlerSide;

    bool IMatchGround.ballReleased => ballStatus.Length > 0;

    bool IMatchGround.lineFreeHit { set => lineFreeHit = value; }

    bool IMatchGround.isUmpireInAction => Umpiring.isUmpireInAction;

    Vector3[]? IMatchGround.manualFieldPosition { get => Placement.manualFieldPosition; set => Placement.manualFieldPosition = value; }

    Learned? IMatchGround.Learned
    {
        get => new(LoftAnswer.Lofts, GapAnswer.Ways, BallMemory.Seen);
        set
        {
            if (value is not null)
            {
                (LoftAnswer.Lofts, GapAnswer.Ways, BallMemory.Seen) = value;
            }
        }
    }

    void IMatchGround.ShowReplay() => Playback.ShowReplay();

    void IMatchGround.SkipReplay() => Playback.SkipReplay();

    BallFacts IMatchGround.Facts => ChooseFacts();

    /// <summary>What the match is told of a ball beside its report.</summary>
    protected virtual BallFacts ChooseFacts() => new()
    {
        IsMissedByKeeper = isKeeperMissActionIntiated,
        HasByes = Umpiring.isByesBall,
        IsBeaten = Contact.isBeaten,
        WentToSlips = Batting.slipShot,
        HasDirectHit = Throwing.isDirectHitDoneInThisBall,
        DirectHitRanOut = Throwing.isDirectHitHitted,
        Fielder = GameModelScript.LoadCharacterAssetScript.getFielderName(Holding.ballCollectedFielderIndex),
        IsThrownToKeeper = Appeals.runOutMadeBy == "keeper",
        IsRightHanded = IsRightHander,
        Timing = Batting.TimingWord,
    };

    /// <summary>
    /// Scores a ball that is decided without the rest of its replay: the player may not come back. As the game ends, nobody waits
    /// for the third umpire either.
    /// </summary>
    public void ScoreDecidedBall()
    {
        if (BallEnd.IsHeldBack)
        {
            Playback.SkipReplay();
        }
        else if (App.Ends && BallEnd.IsReferred && report is null)
        {
            BallEnd.ReportBall(CONTROLLER.stumpingAttempted ? Stumping.Verdict : Appeals.Verdict);
        }
    }

    public bool getOverStepBall() => overStepBall;

    public bool getLineFreeHitBall() => lineFreeHit;

    public float ReturnAngle() => BallInPlay.savedBallAngle;

    public virtual float GetStrikerZPos() => Holding.zPosWhileCaught;

    /// <summary>Balls left in the innings.</summary>
    public static int RemainingBallsLeftSession() => CONTROLLER.totalOvers * RunRate.BallsOfAnOver - Sides.BattingClub.currentMatchBalls;
}
