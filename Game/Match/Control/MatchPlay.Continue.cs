namespace Game;

/// <summary>One tap, or the continue key, goes on from wherever the match is; enter and space end scenes too. The back key pauses.</summary>
public abstract partial class MatchPlay
{
    private const Key ContinueKey = Key.S;

    /// <summary>A second press so soon after the first counts for nothing: the player has not yet seen what the first one led to.</summary>
    private const float DoubleStrokeSeconds = .4f;

    /// <summary>When the continue key last ended a scene, closed a card or named a bowler.</summary>
    private float wentOnAt = float.NegativeInfinity;

    /// <summary>A tap counts once, however long the finger stays.</summary>
    private bool isTouched;

    public void GetKeyBoardInput()
    {
        if (Pause.isGamePaused)
        {
            return;
        }
        if (!FreeHitValidationScript.Owner.Visible)
        {
            if (Input.Pressed(Key.Enter) || Input.Pressed(Key.Space))
            {
                LeaveScene();
            }
            else if (Input.Pressed(ContinueKey))
            {
                var isWelcome = action == MatchAction.OpenersWalk;
                if (LeaveScene())
                {
                    wentOnAt = Clock.Real;
                    // A tap lets the commentators end their welcome.
                    if (isWelcome)
                    {
                        CONTROLLER.sndController?.SkipCommentary();
                    }
                }
                else
                {
                    LeavePage();
                }
            }
        }
        // A press on a button is meant for that button alone.
        var held = Input.Touch is { Phase: not TouchPhase.Ended } && !Widget.HasTouch;
        if (held && !isTouched)
        {
            LeaveScene();
        }
        isTouched = held;
    }

    /// <summary>The back key: closes what is open, else pauses.</summary>
    public void KeyBoardInput()
    {
        if (CONTROLLER.ReplayShowing || CONTROLLER.isLoadingpage || Replays.skipStatus == SkipStatus.DrawingBarChart || SkipStatus.IsChart(Replays.skipStatus))
        {
            return;
        }
        if (FreeHitValidationScript.Owner.Visible)
        {
            FreeHitValidationScript.HideMe();
        }
        else if (BattingScoreCardScript.BackKeyEnable)
        {
            BattingScoreCardScript.NavigateToNextPage();
        }
        else if (BowlingScoreCardScript.BackKeyEnable)
        {
            BowlingScoreCardScript.NavigateToNextPage();
        }
        else if (MatchSummaryScript.BackKeyEnable)
        {
            MatchSummaryScript.BackSelected();
        }
        else if (GameOverScreenScript.Owner.On)
        {
            GameOverScreenScript.GameQuit();
        }
        else
        {
            Halt();
        }
    }

    /// <summary>The back key in play: the match stands still, as after a click on the strip.</summary>
    protected virtual void Halt()
    {
        if (Pause.CanPauseGame)
        {
            ScoreBoardScript.pauseGame();
        }
    }

    /// <summary>Ends a replay, a chart or a scene that plays by itself.</summary>
    protected virtual bool LeaveScene()
    {
        if (Replays.Leave() is { } hasLeft)
        {
            return hasLeft;
        }
        switch (action)
        {
            case MatchAction.StrikerIntro:
                introCompleted();
                CONTROLLER.sndController?.SkipCommentary();
                return true;
            case MatchAction.GroundPreview when CONTROLLER.currentInnings == 1: IntroScript.skipIntro2(); return true;
            case MatchAction.OpenersWalk: showOpenersRecord(); return true;
            case MatchAction.BatsmanRecord: IntroScript.batsmanEntryStopped(); return true;
            case MatchAction.BatsmanInfo: IntroScript.batsmanExitStopped(); return true;
            case MatchAction.BetweenBalls: CutScenesScript.bowlNextBall(); return true;
            case MatchAction.CutScene: CutScenesScript.fieldersEntryNextScene(); return true;
            case MatchAction.ManualField:
                action = MatchAction.None;
                CutScenesScript.afterManualFieldCutScenes();
                return true;
            case MatchAction.Celebration: CutScenesScript.EndCeremony(); return true;
            case MatchAction.GenericBoundary: CutScenesScript.TapBatsmanGenericFourSix(); return true;
            case MatchAction.FullBodyBoundary: CutScenesScript.TapBatsmanHumanoidFourSix(); return true;
            default: return false;
        }
    }

    /// <summary>Goes on from a page or control, which has its own button for the mouse.</summary>
    protected virtual void LeavePage()
    {
        switch (action)
        {
            case MatchAction.MatchOver when MatchSummaryScript.BackKeyEnable: MatchSummaryScript.BackSelected(); break;
            case MatchAction.BattingCard:
                BattingScoreCardScript.NavigateToNextPage();
                wentOnAt = Clock.Real;
                break;
            // Neither a bowler nor his pace is chosen unseen.
            case MatchAction.BowlingCard or MatchAction.Bowling when Sides.UserBowls && !inningsCompleted && Clock.Real < wentOnAt + DoubleStrokeSeconds:
                break;
            case MatchAction.BowlingCard when Sides.UserBowls && !inningsCompleted:
                BowlerSelectionScript.NavigateToNextPage();
                wentOnAt = Clock.Real;
                break;
            case MatchAction.BowlingCard:
                BowlingScoreCardScript.NavigateToNextPage();
                break;
            case MatchAction.Bowling when BowlingControlsScript is { Owner.Visible: true, HasBeenSeen: true }: enableBlocker(); break;
            case MatchAction.Target:
                action = MatchAction.None;
                MatchRecordScript.onContinue();
                break;
        }
    }

    /// <summary>Tells that a tap goes on, wherever it does.</summary>
    private void ShowCaptions()
    {
        var isScene = action is MatchAction.StrikerIntro or MatchAction.OpenersWalk or MatchAction.BatsmanRecord or MatchAction.BatsmanInfo
            or MatchAction.BetweenBalls or MatchAction.CutScene or MatchAction.Replay or MatchAction.WicketCelebration
            or MatchAction.CreaseMark or MatchAction.Celebration or MatchAction.ManualField or MatchAction.GenericBoundary or MatchAction.FullBodyBoundary;
        var isGathering = action == MatchAction.GroundPreview && CONTROLLER.currentInnings == 1;
        var canSkip = Replays.skipStatus is not (SkipStatus.Nothing or SkipStatus.DrawingBarChart);
        var isReplay = action == MatchAction.None && CONTROLLER.ReplayShowing;
        // While the picture is wiped, a tap has nothing left to skip.
        Caption.CanContinue = (isScene || isGathering || canSkip || isReplay) && !Replays.askedForReview && !IsWiped;
    }

    // The director of scenes tells that one runs, so that a tap can end it.

    public void setActionForCutscene() => action = MatchAction.CutScene;

    public void resetActionFromCutScene() => action = MatchAction.GroundPreview;

    public void manualFieldAction() => action = MatchAction.ManualField;

    public void BatsmanGenericFourSix() => action = MatchAction.GenericBoundary;

    public void BatsmanHumanoidFourSix() => action = MatchAction.FullBodyBoundary;

    public void resetActionAfterManualFieldCutscenes() => action = MatchAction.Bowling;

    public void afterManualFieldCutScene() => action = MatchAction.Bowling;
}
