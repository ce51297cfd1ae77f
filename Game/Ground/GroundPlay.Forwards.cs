/*
 * Passes requests from outside the ground to the class that does the work, so that callers need to
 * know GroundPlay alone. Each method hands its arguments on unchanged and adds no check or state.
 * Unlike the choices, these are not virtual: another kind of ground cannot decide them otherwise,
 * and a change in behaviour belongs in the class that is called.
 */
namespace Game;

/// <summary>What the match asks of those who play.</summary>
public abstract partial class GroundPlay
{
    public void FilmWagonWheel() => ChartCamera.FilmWagonWheel();

    public void FilmBowlingSimulation() => ChartCamera.FilmBowlingSimulation();

    public void hideAllCamera() => Cameras.hideAllCamera();

    public void turnOffAllCameraForCutScenes() => Cameras.turnOffAllCameraForCutScenes();

    /// <summary>
    /// Goes to Cameras. The reset before a ball asks LiveView instead, and the end of the
    /// introduction asks Director, so a change in one does not reach the others.
    /// </summary>
    public void ShowPitch() => Cameras.ShowPitch();

    public void DestroyFielder11() => Formations.DestroyFielder11();

    public void resetUmpirePosAfterToss() => Formations.resetUmpirePosAfterToss();

    /// <summary>
    /// The same placing is done before each ball and for a new batsman, where PutEverybodyInPlace
    /// calls Placement itself.
    /// </summary>
    public void ResetFielders() => Placement.ResetFielders();

    public bool MaySwipeAgain => Batting.MaySwipeAgain;

    public void SwipeTooSoon() => Batting.SwipeTooSoon();

    public void ShotSelected(bool isPower, int SelectedAngle, float swipeAngle) => Batting.ShotSelected(isPower, SelectedAngle, swipeAngle);

    public bool BoosterEnableModeDependency() => Batting.BoosterEnableModeDependency();

    public bool checkspecialButton() => Batting.checkspecialButton();

    public void MoveLeftSide(bool held) => Batting.MoveLeftSide(held);

    public void MoveRightSide(bool held) => Batting.MoveRightSide(held);

    public bool boundaryActionStatus() => BallInPlay.boundaryActionStatus();

    /// <summary>
    /// The ground itself writes sides as "left" and "right".
    /// </summary>
    public void RestartBowlerSide(string side) => Bowling.RestartBowlerSide(side);

    public void BlockBowlerSideChange() => Bowling.BlockBowlerSideChange();

    public void HideBowlingSpot() => Bowling.HideBowlingSpot();

    /// <summary>
    /// Apart from this, NewOver has Umpiring exchange the umpires' textures.
    /// </summary>
    public void setUmpireTexture() => Umpiring.setUmpireTexture();

    /// <summary>
    /// This and the next go to Reviews; an ordinary replay is skipped through Playback, by way of
    /// IMatchGround.
    /// </summary>
    public void SkipStumpingReplay() => Reviews.SkipStumpingReplay();

    public void SkipThirdUmpireRunoutReplay() => Reviews.SkipThirdUmpireRunoutReplay();

    public void AlphaBlendWicketKeeper(bool seeThrough) => Keeping.AlphaBlendWicketKeeper(seeThrough);

    public void InitTakeDive() => Running.InitTakeDive();

    public void InitRun(bool run) => Running.InitRun(run);

    public void PlayDriveShotCommentary(float angle) => GroundCues.PlayDriveShotCommentary(angle);

    public void PlayEndOfOverCommentary(int runs) => GroundCues.PlayEndOfOverCommentary(runs);

    public void CrowdAmbienceOutScenarios(int runs) => GroundCues.CrowdAmbienceOutScenarios(runs);

    public void showPlayers(bool shown) => Formations.showPlayers(shown);

    public void hideBatsmen() => Formations.hideBatsmen();

    /// <summary>
    /// The flag is handed on as it comes, not negated. It is called shown here although the
    /// method's name speaks of hiding; TurnOffSkins calls its own flag hide.
    /// </summary>
    public void hideBatsmenAndUmpires(bool shown) => Formations.hideBatsmenAndUmpires(shown);

    public void hideFieldersForCelebration() => Formations.hideFieldersForCelebration();

    public void TurnOffSkins(bool hide) => Formations.TurnOffSkins(hide);

    public void activateCutSceneGO(bool shown) => Formations.activateCutSceneGO(shown);

    public void forTeamCelebration(bool shown) => Formations.forTeamCelebration(shown);

    /// <summary>
    /// Also part of PutEverybodyInPlace, so it must bear being called repeatedly between balls.
    /// </summary>
    public void resetUmpireAction() => Formations.resetUmpireAction();

    public void ShowBall(bool shown) => Formations.ShowBall(shown);

    public void batsmanCelebration(string name, int batsman) => Milestones.batsmanCelebration(name, batsman);

    /// <summary>
    /// Gives back a number of its own from Milestones and takes none, whatever its name suggests.
    /// </summary>
    public float setcelebration_time() => Milestones.setcelebration_time();

    public void PlayCenturyCommentary(int batsman) => Milestones.PlayCenturyCommentary(batsman);

    public void PlayHundredFiftyCommentary(int batsman) => Milestones.PlayHundredFiftyCommentary(batsman);

    public void PlayTwoHundredCommentary(int batsman) => Milestones.PlayTwoHundredCommentary(batsman);

    public void PlayTripleHundredCommentary(int batsman) => Milestones.PlayTripleHundredCommentary(batsman);

    public void PlayGenericCenturyCommentary(int batsman) => Milestones.PlayGenericCenturyCommentary(batsman);

    public void destroyCelebrationBatsman() => Milestones.destroyCelebrationBatsman();

    /// <summary>
    /// Distinct from ResetFielders, which goes to Placement: this one is left to Formations.
    /// </summary>
    public void setFieldersAfterEntry() => Formations.setFieldersAfterEntry();

    public void DestroyStadium() => Dressing.DestroyStadium();

    /// <summary>
    /// The stumps are not included: NewInnings resets those through Dressing.ResetStumps.
    /// </summary>
    public void SetDefaultDigitalDisplayContent(bool newInnings) => Dressing.SetDefaultDigitalDisplayContent(newInnings);

    public void switchOffLedLights() => Dressing.switchOffLedLights();

    public void makeUmpireBucketVisible(bool shown) => Dressing.makeUmpireBucketVisible(shown);
}
