namespace Game;

/// <summary>
/// What another kind of ground may decide otherwise: it overrides one of these. What happens by itself is told where the
/// line leads to, but whoever needs it asks <c>play</c>, also in that class: between two machines the other one may decide.
/// </summary>
public abstract partial class GroundPlay
{
    /// <summary>From where an innings' first bowler comes.</summary>
    protected virtual string ChooseFirstSide() => Dice.Below(0, 2) == 0 ? "left" : "right";

    /// <summary>The computer's bowler keeps to the side away from the striker's bat.</summary>
    protected virtual string ChooseBowlerSide() => currentBatsmanHand == "left" ? "right" : "left";

    /// <summary>Before anybody is put in his place for a ball.</summary>
    protected virtual void OnNextBall()
    {
    }

    /// <summary>All have seen that the keeper has the ball, and that nothing more comes of it.</summary>
    protected virtual void OnTaken()
    {
    }

    /// <summary>How this ball will count, as soon as that is certain and until it is scored. It may be shown.</summary>
    public override BallReport? CertainBall => BallEnd.CertainBall;

    public virtual string RunsWord => BallEnd.RunsWord;

    /// <summary>How the ball counts that has ended so; null where its end is yet to come.</summary>
    public override BallReport? ChooseReport(BallReport ball) => ball;

    /// <summary>A ball is over, before it is scored.</summary>
    public override void OnReported(BallReport ball)
    {
    }

    /// <summary>A ball that was hit or missed has come down in the field, or behind the rope.</summary>
    public override void OnLanded()
    {
    }

    public override void PlaceFielders() => Placement.PlaceFielders();

    public override int ChooseField() => Placement.ChooseField();

    public virtual void setAIFieldChange() => Placement.setAIFieldChange();

    public override Take ChooseTake(int slot, Take suits) => Taking.ChooseTake(slot, suits);

    public override bool ChooseVainDives() => Taking.ChooseVainDives();

    public override bool MayMisfield => Taking.MayMisfield;

    public override float ChoosePace() => Fielding.ChoosePace();

    public override ChosenStroke? ChooseStroke() => Batting.ChooseStroke(PlayerBatting.HoldsLoft);

    public virtual int ChooseStep() => PlayerBatting.ChooseStep();

    public override BatHit ChooseHit(Vector3 place) => Batting.ChooseHit(place);

    public override IEnumerator<Wait> SignalBoundary() => OverTheRope.SignalBoundary();

    public override void ReactToBoundary() => OverTheRope.ReactToBoundary();

    public override SceneObject? ChooseContact() => Contact.ChooseContact();

    public override BallFlight? ChooseGlance() => Contact.ChooseGlance();

    public override bool ChooseLegBefore(float height, float across) => Appeals.ChooseLegBefore(height, across);

    public override BallFlight ChooseDeflection() => Contact.ChooseDeflection();

    public override bool HidesSpot => Bowling.HidesSpot;

    /// <summary>The bowler is so near his crease that his spot stays where it is.</summary>
    public override bool IsSpotSettled => fielderScript[10].CanFreezeTheBowlingSpot();

    public override Vector3 ChooseSpot() => Bowling.ChooseSpot();

    public virtual void StartBowling() => Bowling.StartBowling();

    public override BallTurn ChooseTurn() => Bowling.ChooseTurn();

    public override void ForgetSix() => Bowling.ForgetSix();

    public override ChosenDelivery ChooseDelivery() => Bowling.ChooseDelivery();

    public override bool AreShiesUsedUp => Throwing.AreShiesUsedUp;

    public override Shy ChooseShy(ShyChance chance) => Throwing.ChooseShy(chance);

    public override ThrowClip ChooseThrowClip(int slot, float distance) => Throwing.ChooseThrowClip(slot, distance);

    public override bool ChooseBowlersEnd(int slot) => Throwing.ChooseBowlersEnd(slot);

    public override ChosenThrow ChooseThrow(int slot, bool toBowlersEnd) => Throwing.ChooseThrow(slot, toBowlersEnd);

    public override (int Main, int Side) ChooseUmpires() => Umpiring.ChooseUmpires();

    public override void FilmSignal() => Umpiring.FilmSignal();

    /// <summary>The keeper has the ball, or goes for it and will hold it.</summary>
    public virtual bool IsTheKeepers => wicketKeeperStatus != KeeperStatus.None && Keeping.holdsTheBall;

    /// <summary>Where the crowd throws a six back to.</summary>
    public virtual Vector3? ThrownBackTo => null;

    /// <summary>Somebody goes for what is hit.</summary>
    public virtual bool HasFielders => true;

    public override bool AreHatsWorn => replayModeValue ? Playback.WasFreeHit : lineFreeHit;

    public override bool ChooseWide(Vector3 ball) => Umpiring.ChooseWide(ball);

    public override int? ChooseRunOut() => Appeals.ChooseRunOut();

    public override bool AppealForEdge() => Reviews.AppealForEdge();

    public override IEnumerator<Wait> AskThirdUmpire(bool isOut, float seconds) => ThirdUmpire.AskThirdUmpire(isOut, seconds);

    public override bool CanReview => Reviews.CanReview;

    public override IEnumerator<Wait> ReviewDecision() => Reviews.ReviewDecision();

    public virtual void LookPastKeeper() => Keeping.LookPastKeeper();

    public override bool ChooseHold(KeeperReach reach) => Keeping.ChooseHold(reach);

    public override string ChooseKeepersTake(KeeperReach reach) => Keeping.ChooseKeepersTake(reach);

    public override bool CanStump() => Stumping.CanStump();

    public override bool ChooseStumped() => Stumping.ChooseStumped();

    public override KeeperStance ChooseStance() => KeeperAtStumps.ChooseStance();

    public override bool ChooseDive() => Running.ChooseDive();

    public override void touchCancelRun() => Running.touchCancelRun();

    public override bool ChooseRun() => Running.ChooseRun();
}
