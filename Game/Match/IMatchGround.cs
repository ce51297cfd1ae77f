namespace Game;

/// <summary>What the match asks of the ground. A ground without pictures plays the same match.</summary>
public interface IMatchGround
{
    /// <summary>What happened in the ball that is being scored.</summary>
    BallFacts Facts { get; }

    /// <summary>The ball's way, for the charts between overs.</summary>
    BallTrace Trace { get; }

    /// <summary>What the ground does in each step; see <see cref="GroundAction"/>.</summary>
    int action { set; }

    /// <summary>"left" or "right": the side from which the bowler runs in.</summary>
    string bowlerSide { get; }

    bool ballReleased { get; }

    /// <summary>A saved match goes on with a free hit.</summary>
    bool lineFreeHit { set; }

    bool isUmpireInAction { get; }

    /// <summary>The ball is a front-foot no-ball.</summary>
    bool getOverStepBall();

    /// <summary>The next ball, or the present one, is a free hit.</summary>
    bool getLineFreeHitBall();

    /// <summary>Direction of the struck ball in degrees.</summary>
    float ReturnAngle();

    /// <summary>Where the striker stood along the pitch when he was caught: above 0 he had not crossed.</summary>
    float GetStrikerZPos();

    /// <summary>The picture wipes from a replay back to play.</summary>
    bool transitionStart { get; }

    /// <summary>No wipe follows this replay.</summary>
    bool stopTransition { get; set; }

    float transitionTime { get; }

    /// <summary>Where the player has put his fielders; null for one of the known fields.</summary>
    Vector3[]? manualFieldPosition { get; set; }

    /// <summary>Null where an older match does not tell it.</summary>
    Learned? Learned { get; set; }

    bool fieldRestriction { set; }

    bool oneBounceCommentaryPlayed { set; }

    // One ball after the other.

    /// <param name="batting">Who bats, "user" or "computer".</param>
    /// <param name="bowling">Who bowls.</param>
    void BowlNextBall(string batting, string bowling);

    void StartBowling();

    /// <summary>Ends the scene before a ball and goes on to it.</summary>
    void showAnimation();

    /// <summary>Gets everything ready for the next ball, whatever became of the last one.</summary>
    void ResetAll();

    void NewInnings();

    void NewOver();

    void resetNoBallVairables();

    void ResetFielders();

    void RestartBowlerSide(string side);

    void BlockBowlerSideChange();

    // Replays and reviews.

    void ShowReplay();

    void SkipReplay();

    void SkipStumpingReplay();

    void SkipThirdUmpireRunoutReplay();

    void resetReplayValues();

    // The player's hands.

    void ShotSelected(bool isPower, int SelectedAngle, float swipeAngle);

    /// <summary>The swipe came far too early, and there is still time for another.</summary>
    bool MaySwipeAgain => false;

    /// <summary>A swipe while the bowler still runs in.</summary>
    void SwipeTooSoon()
    {
    }

    void MoveLeftSide(bool held);

    void MoveRightSide(bool held);

    void InitRun(bool run);

    void touchCancelRun();

    void InitTakeDive();

    bool boundaryActionStatus();

    /// <summary>The picture changes behind a wipe.</summary>
    void startLogoTransition();

    /// <summary>Ends the wipe from or to a replay.</summary>
    void endScreenTransition();

    bool BoosterEnableModeDependency();

    bool checkspecialButton();

    // What is to be seen.

    void GameIsPaused(bool pause);

    void introCompleted();

    void showPlayers(bool shown);

    void hideBatsmen();

    void hideBatsmenAndUmpires(bool shown);

    void activateCutSceneGO(bool shown);

    void turnOffAllCameraForCutScenes();

    void ShowBall(bool shown);

    void forTeamCelebration(bool shown);

    void hideFieldersForCelebration();

    void AlphaBlendWicketKeeper(bool seeThrough);

    void switchOffLedLights();

    void SetDefaultDigitalDisplayContent(bool newInnings);

    void setUmpireTexture();

    void resetUmpireAction();

    /// <summary>Both umpires wear a yellow hat for a free hit.</summary>
    void makeUmpireBucketVisible(bool shown);

    /// <summary>The picture leaves the last ball and shows the pitch again.</summary>
    void ShowPitch();

    void resetUmpirePosAfterToss();

    void setFieldersAfterEntry();

    void DestroyFielder11();

    void HideBowlingSpot();

    void DestroyStadium();

    void setAIFieldChange();

    /// <param name="name">"halfcentury" or "century".</param>
    /// <param name="batsman">His place in the side.</param>
    void batsmanCelebration(string name, int batsman);

    float setcelebration_time();

    void destroyCelebrationBatsman();

    // Charts between overs.

    /// <summary>The ground stands empty for a chart, or everybody is back.</summary>
    void TurnOffSkins(bool hide);

    void FilmWagonWheel();

    void FilmBowlingSimulation();

    void hideAllCamera();

    // What is to be heard.

    void CrowdAmbienceOutScenarios(int runs);

    void PlayDriveShotCommentary(float angle);

    void PlayEndOfOverCommentary(int runs);

    /// <summary>The player's side has lost.</summary>
    void CheckLostScenario();

    void PlayCenturyCommentary(int batsman);

    void PlayHundredFiftyCommentary(int batsman);

    void PlayTwoHundredCommentary(int batsman);

    void PlayTripleHundredCommentary(int batsman);

    void PlayGenericCenturyCommentary(int batsman);
}
