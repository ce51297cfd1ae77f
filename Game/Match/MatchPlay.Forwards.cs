/*
 * Passes what is asked of the match on to BattingInput, MatchCues and Ground and keeps no state of
 * its own, so each answer is the one those parts hold at that moment.
 */
namespace Game;

/// <summary>What the ground and the pages ask of the match's parts.</summary>
public abstract partial class MatchPlay
{
    /// <summary>See <see cref="UserAction"/>.</summary>
    public int userAction => BattingInput.userAction;

    public bool matchFinalOver => MatchCues.matchFinalOver;

    /// <summary>
    /// BeginScoring clears it for each new result, before anything is counted.
    /// </summary>
    public bool prevBallDot => MatchCues.prevBallDot;

    public void EnableMovement(bool enable) => BattingInput.EnableMovement(enable);

    public void MoveLeft(bool pressed) => Ground.MoveLeftSide(pressed);

    public void MoveRight(bool pressed) => Ground.MoveRightSide(pressed);

    public void EnableShot(bool enable) => BattingInput.EnableShot(enable);

    public void EnableShotSelection(bool enable) => BattingInput.EnableShotSelection(enable);

    public void GetShotSelected() => BattingInput.GetShotSelected();

    public void GetTheShot() => BattingInput.GetTheShot();

    public void ShotSelected(bool isPower, int sector, float swipeAngle) => BattingInput.ShotSelected(isPower, sector, swipeAngle);

    /// <summary>
    /// A kind of match may override this; Score calls BattingInput directly and passes such an
    /// override by.
    /// </summary>
    public virtual void EnableRun(bool enable) => BattingInput.EnableRun(enable);

    public void EnableCancelRun(bool enable) => BattingInput.EnableCancelRun(enable);

    public void EnableDive(bool enable) => BattingInput.EnableDive(enable);

    /// <summary>
    /// Only hands over the steps; whoever calls has to run through them.
    /// </summary>
    public IEnumerator<Wait> InitRun(bool run) => BattingInput.InitRun(run);

    public void CancelRun() => BattingInput.CancelRun();

    public void InitDive() => BattingInput.InitDive();
}
