/*
 * Checks when the hints for batting and bowling appear, give way, come back after a pause and stay
 * off, and which cue a lost match gets. The hint tests make a match first and then write the
 * progress and the toggle into static fields of CONTROLLER through Set. After that they either ask
 * the ground's Tutorial directly or play on until a moment in the delivery and look at what is on
 * the screen.
 */
namespace Tests;

public sealed class TutorialTests
{
    /// <summary>Statuses are those of classic batting, pro batting and bowling.</summary>
    [Theory]
    [InlineData(true, 0, "011", 0, 1, 1)]
    [InlineData(true, 1, "011", 1, -1, 1)]
    [InlineData(true, 0, "110", 0, 0, 0)]
    [InlineData(true, 0, "110", 1, 0, 1)]
    [InlineData(false, 0, "110", 0, 1, 1)]
    [InlineData(false, 1, "011", 0, 0, 0)]
    [InlineData(true, 1, "111", 0, 0, 0)]
    [InlineData(true, 1, "111", 1, 1, 1)]
    public void Hints_are_due_until_the_side_at_play_is_learnt(bool bats, int controls, string done, int toggle, int shows, int toggleThen)
    {
        using var match = new HeadlessMatch(playerBats: bats);
        Set(done, toggle);
        CONTROLLER.controllerType = controls;

        // The tuple is evaluated from left to right, so the toggle is read after ShowTutorial may
        // have changed it. In the first case "011" leaves classic batting unlearnt: the call gives
        // 1 and turns the toggle from 0 to 1.
        Assert.Equal((shows, toggleThen), (match.Ground.Tutorial.ShowTutorial(), CONTROLLER.TutorialToggle));
    }

    [Fact]
    public void Who_switches_the_hints_off_never_sees_them_again_while_he_bats()
    {
        using var match = new HeadlessMatch();
        Set("010", 1);
        match.Bowl();
        Assert.True(Hints.Owner.On);

        match.Ground.Tutorial.TutorialToggleChanged(false);
        match.Bowl();
        Assert.False(Hints.Owner.On);

        (CONTROLLER.classicControllerTutorialStatus, CONTROLLER.TutorialToggle) = (0, 1);
        // The fields were just overwritten with 0 and 1, so the 1 and 0 expected below can only
        // come from what switching off has stored. Bowling stays at 0, and its hints remain due.
        new LoadPlayerPrefs().GetTutorialParameters();
        new LoadPlayerPrefs().GetSettingsList();
        Assert.Equal((1, 0, 0), (CONTROLLER.classicControllerTutorialStatus, CONTROLLER.bowlingTutorialStatus, CONTROLLER.TutorialToggle));
    }

    /// <summary>Only who owned special deliveries had a button before the words.</summary>
    [Fact]
    public void Nothing_lies_over_the_hint_on_the_balls_spot()
    {
        using var match = new HeadlessMatch(playerBats: false);
        Set("110", 1);
        CONTROLLER.SpecialDeliveryCount = 5;
        var play = match.Ground.GameModelScript;
        play.BowlNextBall();
        match.PlayUntil(() => play.BowlingControlsScript.action == 0);
        match.Step();
        Assert.True(HasBooster());

        play.BowlingControlsScript.LockSpeed();
        play.BowlingControlsScript.LockAngle();
        match.PlayUntil(() => Hints.IsClassTutorialMadeTimeFreeze);
        match.Step();
        Assert.False(HasBooster());

        // Enter ends the hint that has stopped time, and the button must then return.
        Devices.Press(Key.Enter);
        match.Wait(.1f);
        Assert.True(HasBooster());

        bool HasBooster() => play.BoosterScript.Tree.Children.Single().Visible;
    }

    /// <summary>Whoever pauses just before the spot is settled would see it for a few pictures.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(.1f, false)]
    public void A_hint_comes_back_after_a_pause_if_it_can_still_be_read(float secondsLeft, bool comes)
    {
        using var match = new HeadlessMatch(playerBats: false);
        Set("110", 1);
        var (play, bowler) = (match.Ground.GameModelScript, match.Ground.fielder10Transform.Get<Motion>()!);
        play.ScoreBoardScript.ShowMe();
        // On the second ball he is only reminded.
        for (var ball = 0; ball < 2; ball++)
        {
            match.Ground.BowlNextBall("computer", "user");
            match.Ground.StartBowling();
            // Enter is pressed at each step so that no earlier hint holds up the run-up. The loop
            // ends when the bowler's motion has less than the given time left before the spot is
            // settled.
            match.PlayUntil(() => bowler.Until("freezeTheSpotCurve") < secondsLeft, eachStep: static () => Devices.Press(Key.Enter));
        }

        play.Pause.GamePaused(true);
        match.Step();
        play.Pause.HideResumeGamePopup(false);
        match.Step();
        match.Step();

        Assert.Equal(comes, Notice.Texts(Hints.Tree).Contains(Hint.BallSpot.Text));
    }

    /// <summary>
    /// For the side that bats, the cue changes between 49 and 50. NaN gives no cue, and the ?.
    /// turns that into the expected null.
    /// </summary>
    [Theory]
    [InlineData(true, 9.9f, CueEvent.NarrowLoss)]
    [InlineData(true, 49, CueEvent.ClearLoss)]
    [InlineData(true, 50, CueEvent.LossWithTheBat)]
    [InlineData(false, 40, CueEvent.ClearLoss)]
    [InlineData(false, 95, CueEvent.LossWithTheBall)]
    [InlineData(false, float.NaN, null)]
    public void A_loss_is_told_by_what_was_missing(bool bats, float percentage, CueEvent? told) =>
        Assert.Equal(told, LossCue.Of(bats, percentage)?.Event);

    /// <summary>
    /// Looked up afresh at each use, so it belongs to the match now in the scene. Without one the
    /// lookup throws.
    /// </summary>
    private static ClassicControllerTutorial Hints =>
        Scene.Current.Find("GameModelScript")!.Get<GameModel>()!.classicControllerTutorialScript;

    /// <summary>
    /// The digits stand in the order classic, pro, bowling: "011" sets 0, 1 and 1.
    /// </summary>
    private static void Set(string done, int toggle)
    {
        (CONTROLLER.classicControllerTutorialStatus, CONTROLLER.proControllerTutorialStatus, CONTROLLER.bowlingTutorialStatus) =
            (done[0] - '0', done[1] - '0', done[2] - '0');
        CONTROLLER.TutorialToggle = toggle;
    }
}
