namespace Game;

/// <summary>What the match asks of those who play.</summary>
public abstract partial class GroundPlay
{
    public void ResetFielders() => Fielding.ResetFielders();

    public void setAIFieldChange() => Fielding.setAIFieldChange();

    public bool MaySwipeAgain => Batting.MaySwipeAgain;

    public void SwipeTooSoon() => Batting.SwipeTooSoon();

    public void ShotSelected(bool isPower, int SelectedAngle, float swipeAngle) => Batting.ShotSelected(isPower, SelectedAngle, swipeAngle);

    public bool BoosterEnableModeDependency() => Batting.BoosterEnableModeDependency();

    public bool checkspecialButton() => Batting.checkspecialButton();

    public void MoveLeftSide(bool held) => Batting.MoveLeftSide(held);

    public void MoveRightSide(bool held) => Batting.MoveRightSide(held);

    public bool boundaryActionStatus() => BallInPlay.boundaryActionStatus();

    public void RestartBowlerSide(string side) => Bowling.RestartBowlerSide(side);

    public void BlockBowlerSideChange() => Bowling.BlockBowlerSideChange();

    public void HideBowlingSpot() => Bowling.HideBowlingSpot();

    public void setUmpireTexture() => Umpiring.setUmpireTexture();

    public void SkipStumpingReplay() => Reviews.SkipStumpingReplay();

    public void SkipThirdUmpireRunoutReplay() => Reviews.SkipThirdUmpireRunoutReplay();

    public void AlphaBlendWicketKeeper(bool seeThrough) => Keeping.AlphaBlendWicketKeeper(seeThrough);

    public void InitTakeDive() => Running.InitTakeDive();

    public void InitRun(bool run) => Running.InitRun(run);

    public void PlayDriveShotCommentary(float angle) => GroundCues.PlayDriveShotCommentary(angle);

    public void PlayEndOfOverCommentary(int runs) => GroundCues.PlayEndOfOverCommentary(runs);

    public void CrowdAmbienceOutScenarios(int runs) => GroundCues.CrowdAmbienceOutScenarios(runs);
}
