/*
 * Answers questions about the state of a ball by reading it from the class that keeps it. Nothing
 * is stored here, so each read gives the owner's present value, and a change or a reset belongs in
 * the owner; ResetAll calls those resets before a ball.
 */
namespace Game;

/// <summary>Who keeps what all others see.</summary>
public abstract partial class GroundPlay
{
    /// <summary>
    /// Null until the ball is reported; ScoreDecidedBall reports a referred ball only while it is.
    /// </summary>
    public override BallReport? report => BallEnd.report;

    public override string savedSummary => Contact.savedSummary;

    public override bool moveMainUmpire => Running.moveMainUmpire;
    public override bool takingRun => Running.takingRun;
    public override bool CancelRun => Running.CancelRun;

    public override bool isRunOut => Appeals.isRunOut;
    public override bool fielderAppealForRunOut => Appeals.fielderAppealForRunOut;
    public override string scanThePlayer => Appeals.scanThePlayer;

    public override bool isDirectHitMissed => Throwing.isDirectHitMissed;
    public override bool isDirectHitHitted => Throwing.isDirectHitHitted;
    /// <summary>
    /// This and isDirectHitHitted also go to the match, in ChooseFacts.
    /// </summary>
    public override bool isDirectHitDoneInThisBall => Throwing.isDirectHitDoneInThisBall;
    public override bool isFielderthrown => Throwing.isFielderthrown;
    public override SceneObject throwToGO => Throwing.throwToGO;
    public override int PrimaryDiveSelector => Throwing.PrimaryDiveSelector;
    public override string savedThrowTo => Throwing.savedThrowTo;

    public override bool wideBall => Umpiring.wideBall;

    public override DeliveryFlight? delivery => Bowling.delivery;
    public override float ballReleasedTime => Bowling.ballReleasedTime;
    public override bool userBowlerCanMoveBowlingSpot => Bowling.userBowlerCanMoveBowlingSpot;
    public override float ballSpotHeight => Bowling.ballSpotHeight;
    public override float ballHeightAtStump => Bowling.ballHeightAtStump;

    public override bool isStumpingAppeal => Stumping.isStumpingAppeal;

    public override bool canKeeperCollectBall => Keeping.canKeeperCollectBall;
    public override bool isKeeperMissActionIntiated => Keeping.isKeeperMissActionIntiated;

    /// <summary>
    /// Decides whose free hit counts for AreHatsWorn: the replayed ball's or the present one's.
    /// </summary>
    public override bool replayModeValue => Playback.replayModeValue;
}
