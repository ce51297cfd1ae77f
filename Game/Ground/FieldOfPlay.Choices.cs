namespace Game;

/// <summary>
/// What play asks of the ground, for another kind of ground may decide it otherwise. <see cref="GroundPlay"/> tells who decides it by
/// himself.
/// </summary>
public abstract partial class FieldOfPlay
{
    public abstract BallReport? CertainBall { get; }

    public abstract BallReport? ChooseReport(BallReport ball);

    public abstract void OnReported(BallReport ball);

    public abstract void OnLanded();

    public abstract void ReactToBoundary();

    public abstract IEnumerator<Wait> SignalBoundary();

    public abstract (int Main, int Side) ChooseUmpires();

    public abstract void FilmSignal();

    public abstract SceneObject? ChooseContact();

    public abstract BatHit ChooseHit(Vector3 place);

    public abstract BallFlight? ChooseGlance();

    public abstract BallFlight ChooseDeflection();

    public abstract bool ChooseWide(Vector3 ball);

    public abstract int? ChooseRunOut();

    public abstract bool ChooseLegBefore(float height, float across);

    public abstract bool AppealForEdge();

    /// <param name="seconds">The closer it was, the longer he looks.</param>
    public abstract IEnumerator<Wait> AskThirdUmpire(bool isOut, float seconds);

    public abstract bool CanReview { get; }

    public abstract IEnumerator<Wait> ReviewDecision();

    public abstract int ChooseField();

    public abstract void PlaceFielders();

    public abstract bool AreHatsWorn { get; }

    public abstract float ChoosePace();

    public abstract ChosenStroke? ChooseStroke();

    public abstract bool ChooseRun();

    public abstract bool ChooseDive();

    public abstract void touchCancelRun();

    public abstract bool HidesSpot { get; }

    public abstract bool IsSpotSettled { get; }

    public abstract Vector3 ChooseSpot();

    public abstract BallTurn ChooseTurn();

    public abstract ChosenDelivery ChooseDelivery();

    public abstract void ForgetSix();

    public abstract Take ChooseTake(int slot, Take suits);

    public abstract bool ChooseVainDives();

    public abstract bool MayMisfield { get; }

    public abstract ThrowClip ChooseThrowClip(int slot, float distance);

    public abstract bool ChooseBowlersEnd(int slot);

    public abstract ChosenThrow ChooseThrow(int slot, bool toBowlersEnd);

    public abstract bool AreShiesUsedUp { get; }

    public abstract Shy ChooseShy(ShyChance chance);

    public abstract bool ChooseHold(KeeperReach reach);

    public abstract string ChooseKeepersTake(KeeperReach reach);

    public abstract KeeperStance ChooseStance();

    public abstract bool CanStump();

    public abstract bool ChooseStumped();
}
