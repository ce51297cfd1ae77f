namespace Game;

/// <summary>
/// What is shown of a ball once it is over: its moment, then the ball again or the third umpire's pictures. A tap ends what plays by
/// itself, charts too.
/// </summary>
/// <remarks>
/// A wicket or a boundary goes this way. Where the ball is not shown again, ReplayIsNotShown leaves out the third step.
/// <code>
/// InitAnimation          it has its moment, unless the third umpire has looked at it
/// AnimationCompleted     whether it is shown again
/// callForReplay          Playback.ShowReplay shows it; it ends by itself or by a tap, in Playback.SkipReplay
/// ReplayCompleted        the picture is wiped
/// proceedToNextScreen    Playback.resetReplayValues gives the ground back, and MatchPlay.GoOnAfterReplay goes on
/// </code>
/// </remarks>
public sealed class Replays(MatchDay match)
{
    private const string ThirdUmpire = "3rd Umpire Replay";

    /// <summary>Seconds before a replay can be skipped: a tap right at its start was meant for what came before.</summary>
    private const float LeastOfAReplay = .5f;

    /// <summary>The replay has ended, or was left out. True where the match itself had asked for it.</summary>
    public event Action<bool>? IsOver;

    private float replayBegan;

    /// <summary>The match itself asked for the step that is ending; only then does it go on from there.</summary>
    private bool ReplayCompletedCalledFromMe;

    private Action? skip;

    /// <summary>The last wicket's kind; see <see cref="WicketType"/>.</summary>
    private int savedWicketType = -1;

    /// <summary>What the skip button ends; see <see cref="SkipStatus"/>.</summary>
    public string skipStatus { get; private set; } = SkipStatus.Nothing;

    /// <summary>A side has asked for a review, and its pictures are shown.</summary>
    public bool askedForReview { get; private set; }

    /// <summary>Who asks for a review, "battingTeam" or "bowlingTeam", and who plays that side, "user" or "computer".</summary>
    public string drsAppealBy { get; private set; } = "";

    public string drsAppealTeam { get; private set; } = "";

    /// <summary>-1 while the commentary of a skipped replay goes on; 1 after the side in the field has asked for no review.</summary>
    public int noReviewSkip { get; private set; } = -1;

    /// <summary>The player wants to see balls again, and this kind of match shows them.</summary>
    public bool HasReplays => CONTROLLER.ActionReplayToggle == 1 && match.Rules.HasReplays;

    private bool IsPlaying => CONTROLLER.ReplayShowing || SkipStatus.IsChart(skipStatus) || skipStatus == SkipStatus.StumpingReplay;

    /// <summary>The ball has been looked at for long enough already, as by the third umpire.</summary>
    private bool HasMomentPassed => !match.Rules.HasMoments || CONTROLLER.stumpingAttempted || CONTROLLER.runoutThirdUmpireAppeal;

    public void BeginInnings() => ReplayCompletedCalledFromMe = false;

    public void OnResult(ScoredBall ball) => savedWicketType = ball.WicketType;

    /// <summary>The player leaves a decision as it is.</summary>
    public void OnNoReview(bool isGivenOut) => noReviewSkip = isGivenOut ? -1 : 1;

    /// <param name="side">See <see cref="drsAppealBy"/>.</param>
    public void OnReviewAsked(string side, string player) => (noReviewSkip, drsAppealBy, drsAppealTeam) = (-1, side, player);

    public void OnReview(bool isShown) => askedForReview = isShown;

    /// <summary>Gives a boundary or a wicket its moment; then comes the replay, if there is one.</summary>
    /// <param name="type">-1, or the banner that is shown; see <see cref="AnimationScreen"/>.</param>
    public void InitAnimation(int type)
    {
        match.ScoreBoardScript.HidePause(true);
        match.BattingControlsScript.HideBattingMeter();
        if (HasMomentPassed)
        {
            match.Play?.Wipe.stopTransition = true;
            ReplayCompletedCalledFromMe = true;
            match.After(0, ReplayIsNotShown);
            return;
        }
        match.ScoreBoardScript.HideMe();
        if (type >= 1)
        {
            match.AnimationScreenScript.StartAnimation(type);
        }
        else
        {
            match.After(SecondsOfWicket(savedWicketType), AnimationCompleted);
        }
    }

    /// <summary>
    /// How long a ball is looked at before its replay; one without a wicket is a boundary, whose word has gone as the replay begins.
    /// Without a replay the batsman is shown leaving instead, and sooner.
    /// </summary>
    private float SecondsOfWicket(int type) => HasReplays
        ? type switch { WicketType.Bowled => 4.2f, WicketType.Caught => 6, WicketType.CaughtBehind => 4.4f, WicketType.Lbw => 3, _ => 1.15f }
        : type switch { WicketType.Bowled or WicketType.CaughtBehind => 3.5f, WicketType.Caught => 4, _ => 2 };

    /// <summary>A boundary or wicket has had its moment.</summary>
    public void AnimationCompleted()
    {
        ReplayCompletedCalledFromMe = true;
        if (!match.Rules.HasReplaysOfMoments)
        {
            ReplayIsNotShown();
            return;
        }
        if (HasReplays && !askedForReview)
        {
            callForReplay();
        }
        else if (!HasReplays && drsAppealBy == "battingTeam")
        {
            callForReplay();
            drsAppealTeam = drsAppealBy = "";
        }
        else
        {
            ReplayIsNotShown();
        }
    }

    /// <summary>A replay of a ball that is already scored, or the step after it where none is wanted.</summary>
    public void ShowBallAgain()
    {
        ReplayCompletedCalledFromMe = true;
        if (HasReplays)
        {
            callForReplay();
        }
        else
        {
            match.Next(ReplayIsNotShown);
        }
    }

    public void callForReplay()
    {
        GameIsOnReplay();
        match.Ground.ShowReplay();
    }

    public void GameIsOnReplay()
    {
        match.action = MatchAction.Replay;
        ShowOnlyReplay("ACTION REPLAY", SkipStatus.Replay, SkipShown);
    }

    /// <summary>Takes the way of a replay that is skipped at once.</summary>
    public void ReplayIsNotShown()
    {
        Offer(SkipStatus.Replay, SkipShown);
        askedForReview = false;
        CONTROLLER.ReplayShowing = true;
        SkipReplay();
        match.BattingControlsScript.HideMe();
    }

    /// <summary>Something plays by itself.</summary>
    /// <param name="skip">Ends it; null where nothing can.</param>
    public void Offer(string status, Action? skip) => (skipStatus, this.skip) = (status, skip);

    /// <summary>Ends whatever is to be skipped.</summary>
    public void SkipReplay()
    {
        var skipped = skipStatus;
        skip?.Invoke();
        if (skipped != SkipStatus.RunOutReplay && CONTROLLER.ActionReplayToggle == 1 && noReviewSkip != -1)
        {
            CONTROLLER.sndController?.SkipCommentary();
        }
    }

    /// <summary>A tap ends what plays by itself, unless it has only begun.</summary>
    /// <returns>Whether it did; null where nothing plays.</returns>
    public bool? Leave()
    {
        if (!IsPlaying)
        {
            return null;
        }
        if (Clock.Real < replayBegan + LeastOfAReplay)
        {
            return false;
        }
        if (!askedForReview)
        {
            SkipReplay();
        }
        return true;
    }

    private void SkipShown()
    {
        if (!askedForReview)
        {
            match.Ground.SkipReplay();
        }
    }

    public void setReplayCompletedVariable() => ReplayCompletedCalledFromMe = true;

    /// <summary>The ground has taken the replay off the screen.</summary>
    public void ReplayCompleted()
    {
        if (!CONTROLLER.ReplayShowing)
        {
            return;
        }
        CONTROLLER.ReplayShowing = false;
        ClearSkip();
        if (match is { IsWiped: true, Play.Wipe.stopTransition: false })
        {
            match.ScoreBoardScript.HideMe();
            match.PreviewScreenScript.HideMe();
            match.Next(proceedToNextScreen, PictureWipe.CoveredAfter);
        }
        else
        {
            // Strip and map come back with the next ball.
            proceedToNextScreen();
        }
    }

    public void proceedToNextScreen()
    {
        match.Play?.Playback.resetReplayValues();
        var isOurs = ReplayCompletedCalledFromMe;
        ReplayCompletedCalledFromMe = false;
        IsOver?.Invoke(isOurs);
    }

    /// <summary>Where replays are switched off, the third umpire's board comes at once.</summary>
    public void GameIsOnStumpingReplay()
    {
        if (!HasReplays)
        {
            return;
        }
        match.ScoreBoardScript.HideMe();
        match.PreviewScreenScript.HideMe();
        match.Caption.Show(ThirdUmpire);
        Offer(SkipStatus.StumpingReplay, match.GroundControllerScript.ThirdUmpire.SkipStumpingReplay);
        replayBegan = Clock.Real;
    }

    public void GameIsOnThirdUmpireRunoutReplay()
    {
        if (HasReplays)
        {
            ShowOnlyReplay(ThirdUmpire, SkipStatus.RunOutReplay, match.GroundControllerScript.ThirdUmpire.SkipThirdUmpireRunoutReplay);
        }
    }

    /// <summary>The third umpire's board takes over the screen.</summary>
    public void GameIsNotOnStumpingReplay()
    {
        ClearSkip();
        match.HideAll();
        match.PauseGameScreenScript.HideMe();
    }

    public void drsReplayCompleted()
    {
        match.action = MatchAction.ReviewOver;
        CONTROLLER.ReplayShowing = false;
        ClearSkip();
    }

    private void ShowOnlyReplay(string caption, string status, Action skip)
    {
        CONTROLLER.ReplayShowing = true;
        match.HideAll();
        match.PauseGameScreenScript.HideMe();
        match.Caption.Show(caption);
        Offer(status, skip);
        replayBegan = Clock.Real;
    }

    private void ClearSkip()
    {
        Offer(SkipStatus.Nothing, null);
        match.Caption.Clear();
    }

    /// <summary>The interface of play is back, and nothing is left to skip.</summary>
    public void SpaceTextValue()
    {
        match.HideUIMenu(false);
        ClearSkip();
    }
}
