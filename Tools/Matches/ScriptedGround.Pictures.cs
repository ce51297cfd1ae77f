/*
 * Answers calls for pictures, replays, sound, staging and the player's controls without carrying
 * any of them out. The methods without a result have empty bodies: they return at once, ignore
 * their arguments and report nothing back. Those with a result give a fixed answer, except
 * getLineFreeHitBall, which reads the match's state. The settable properties merely keep what was
 * last written to them.
 */
using Game;

namespace Tools.Matches;

/// <summary>What there is nothing to see or hear of.</summary>
internal sealed partial class ScriptedGround
{
    public bool lineFreeHit { get; set; }

    public bool transitionStart => false;

    /// <summary>
    /// Starts as true, unlike the other settable flags here, which start as false.
    /// </summary>
    public bool stopTransition { get; set; } = true;

    public float transitionTime => .8f;

    public bool fieldRestriction { get; set; }

    public bool oneBounceCommentaryPlayed { get; set; }

    /// <summary>
    /// Asks CONTROLLER each time, so the answer does not depend on what was written to lineFreeHit.
    /// </summary>
    public bool getLineFreeHitBall() => CONTROLLER.isFreeHitBall;

    public float ReturnAngle() => 0;

    /// <summary>
    /// Leaves even the settable properties above untouched; whoever needs them back at their first
    /// values must write them.
    /// </summary>
    public void ResetAll()
    {
    }

    public void resetNoBallVairables()
    {
    }

    public void ResetFielders()
    {
    }

    public void RestartBowlerSide(string side)
    {
    }

    public void BlockBowlerSideChange()
    {
    }

    /// <summary>
    /// Skipping a replay triggers no follow-up from here, so a caller that waits for a report must
    /// get it elsewhere.
    /// </summary>
    public void SkipStumpingReplay()
    {
    }

    public void SkipThirdUmpireRunoutReplay()
    {
    }

    public void resetReplayValues()
    {
    }

    /// <summary>
    /// This and the following controls drop what is asked, so a stroke, a step aside, a run or a
    /// dive called for here changes nothing.
    /// </summary>
    public void ShotSelected(bool isPower, int SelectedAngle, float swipeAngle)
    {
    }

    public void MoveLeftSide(bool held)
    {
    }

    public void MoveRightSide(bool held)
    {
    }

    public void InitRun(bool run)
    {
    }

    public void touchCancelRun()
    {
    }

    public void InitTakeDive()
    {
    }

    public bool boundaryActionStatus() => false;

    public void startLogoTransition()
    {
    }

    public void endScreenTransition()
    {
    }

    /// <summary>
    /// The answer is no in every mode, as it is for checkspecialButton.
    /// </summary>
    public bool BoosterEnableModeDependency() => false;

    public bool checkspecialButton() => false;

    public void introCompleted()
    {
    }

    public void showPlayers(bool shown)
    {
    }

    public void hideBatsmen()
    {
    }

    public void hideBatsmenAndUmpires(bool shown)
    {
    }

    public void activateCutSceneGO(bool shown)
    {
    }

    public void turnOffAllCameraForCutScenes()
    {
    }

    public void ShowBall(bool shown)
    {
    }

    public void forTeamCelebration(bool shown)
    {
    }

    public void hideFieldersForCelebration()
    {
    }

    public void AlphaBlendWicketKeeper(bool seeThrough)
    {
    }

    public void switchOffLedLights()
    {
    }

    public void SetDefaultDigitalDisplayContent(bool newInnings)
    {
    }

    public void setUmpireTexture()
    {
    }

    public void resetUmpireAction()
    {
    }

    public void makeUmpireBucketVisible(bool shown)
    {
    }

    public void ShowPitch()
    {
    }

    public void resetUmpirePosAfterToss()
    {
    }

    public void setFieldersAfterEntry()
    {
    }

    public void DestroyFielder11()
    {
    }

    public void HideBowlingSpot()
    {
    }

    public void DestroyStadium()
    {
    }

    public void setAIFieldChange()
    {
    }

    public void batsmanCelebration(string name, int batsman)
    {
    }

    /// <summary>
    /// The same length each time, whoever celebrates, though batsmanCelebration shows nothing.
    /// </summary>
    public float setcelebration_time() => 3.15f;

    public void destroyCelebrationBatsman()
    {
    }

    public void TurnOffSkins(bool hide)
    {
    }

    public void FilmWagonWheel()
    {
    }

    public void FilmBowlingSimulation()
    {
    }

    public void hideAllCamera()
    {
    }

    /// <summary>
    /// From here down the calls are for commentary and crowd; runs, angle and batsman are ignored
    /// and no sound is started.
    /// </summary>
    public void CrowdAmbienceOutScenarios(int runs)
    {
    }

    public void PlayDriveShotCommentary(float angle)
    {
    }

    public void PlayEndOfOverCommentary(int runs)
    {
    }

    public void CheckLostScenario()
    {
    }

    public void PlayCenturyCommentary(int batsman)
    {
    }

    public void PlayHundredFiftyCommentary(int batsman)
    {
    }

    public void PlayTwoHundredCommentary(int batsman)
    {
    }

    public void PlayTripleHundredCommentary(int batsman)
    {
    }

    public void PlayGenericCenturyCommentary(int batsman)
    {
    }
}
