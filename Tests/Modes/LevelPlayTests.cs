/*
 * Plays levels of the ladder in the match scene. LevelTrial goes through whole levels and returns
 * its faults; the other tests make a host whose "Ground" scene comes from MakeGround, let it run
 * until the scene stands, find LadderMatch in it and then work its pages directly. Time passes
 * only by RunSteps, so a number of steps is either a wait for something to appear or the proof
 * that nothing happens meanwhile.
 */
using Tools.Levels;

namespace Tests;

/// <summary>Levels of the ladder in the real match scene, by the buttons that a player has; "Tools levels" plays all of them.</summary>
public sealed class LevelPlayTests
{
    /// <summary>
    /// The first level, one in the middle and the last, which has none above it.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(9)]
    [InlineData(17)]
    public void A_level_is_passed_failed_left_and_begun_again(int level) => Faults.AssertNone(LevelTrial.Play(level, seed: 1));

    /// <summary>
    /// From 16 the way leads to 17, the last level.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(16)]
    public void The_next_level_is_the_one_above(int level) => Faults.AssertNone(LevelTrial.GoUp(level, seed: 1));

    /// <summary>The first ball waits for him.</summary>
    [Fact]
    public void Whoever_turns_to_another_window_while_a_level_is_counted_down_finds_it_stopped()
    {
        using var host = new Host("", seed: 1, window: false, ("Ground", MakeGround));
        host.RunSteps(100);
        var match = Scene.Current.Find("GameModelScript")!.Get<LadderMatch>()!;
        match._SOLevelSelectionPage.LevelOnStart(0, shouldChargeCoin: false);
        // The limit keeps a countdown that never shows from hanging the test; the assertion behind
        // the loop then fails instead.
        for (var step = 0; step < 600 && !match.superOverStartPlayScript.Owner.Visible; step++)
        {
            host.RunSteps(1);
        }
        Assert.True(match.superOverStartPlayScript.Owner.Visible);

        host.Focus(false);
        // These steps let the pause take hold. The clock is read only afterwards and must not move
        // during the next 600.
        host.RunSteps(600);
        var stopped = Clock.Now;
        host.RunSteps(600);

        Assert.True(match.superoverPause.Owner.Visible);
        Assert.Equal(stopped, Clock.Now);

        // The level goes on through the resume of its pause. After that the clock runs and the
        // pause button can be used again.
        host.Focus(true);
        match.PauseGameScreenScript.ResumeGame();
        host.RunSteps(190);
        Assert.True(Clock.Now > stopped && match.ScoreBoardScript.isPauseBtnActive());
    }

    /// <summary>The bowler ran in behind the numbers.</summary>
    [Fact]
    public void Who_left_a_level_after_a_wicket_is_counted_down_to_play()
    {
        var isLeft = false;
        // The first load prepares teams and ladder. The second, after the level was left, makes
        // the bare scene, so that what it shows comes from the save and not from a new
        // preparation.
        using var host = new Host("", seed: 1, window: false, ("Ground", () => isLeft ? new GroundScene() : MakeGround()));
        host.RunSteps(100);
        Scene.Current.Find("GameModelScript")!.Get<LadderMatch>()!._SOLevelSelectionPage.LevelOnStart(0, shouldChargeCoin: false);
        host.RunSteps(600);
        (Sides.BattingClub.currentMatchWickets, AutoSave.isBatsmanDue) = (1, true);
        AutoSave.SaveNow();

        // Both are set before the scene is loaded: one chooses the bare scene above, the other
        // tells the game to start from its save.
        isLeft = CONTROLLER.GameStartsFromSave = true;
        Scene.Load("Ground");
        // One step is run before the first look at the flag, so that the loading can begin.
        do
        {
            host.RunSteps(1);
        }
        while (CONTROLLER.isLoadingpage);
        host.RunSteps(60);

        // With the clock's scale at 0 nothing can move behind the numbers.
        Assert.Equal((true, 0), (Scene.Current.Find("GameModelScript")!.Get<LadderMatch>()!.superOverStartPlayScript.Owner.Visible, Clock.Scale));
    }

    /// <summary>The pause holds what is being said of the last ball.</summary>
    [Fact]
    public void Who_begins_a_level_again_hears_no_more_of_the_balls_before()
    {
        using var host = new Host("", seed: 1, window: false, ("Ground", MakeGround));
        host.RunSteps(100);
        var match = Scene.Current.Find("GameModelScript")!.Get<LadderMatch>()!;
        var sound = new SceneObject("Sound").Add(new SoundController());
        sound.InitiateGroundAudio();
        match._SOLevelSelectionPage.LevelOnStart(0, shouldChargeCoin: false);
        new Cue(CueEvent.FourByes).Say();
        host.RunSteps(60);
        // Exactly one clip is playing, and this one is looked for after the new beginning.
        var told = Assert.Single(sound.commentaryClips);

        // Under the pause the clip does not run out by itself, so if it is gone below, the new
        // beginning has removed it.
        match.Pause.GamePaused(true);
        match._SOLevelSelectionPage.LevelOnStart(0, shouldChargeCoin: false);
        host.RunSteps(30);

        Assert.DoesNotContain(told, sound.commentaryClips);
    }

    [Fact]
    public void Who_goes_back_to_the_levels_no_longer_hears_the_last_one_cheered()
    {
        // Declared before the host and therefore disposed after it.
        using var recorder = new Recorder();
        using var host = new Host("", seed: 1, window: false, ("Ground", MakeGround));
        host.RunSteps(100);
        var sound = new SceneObject("Sound").Add(new SoundController());
        sound.InitiateGroundAudio();
        sound.SwitchToCrowdAmbience(2, .03f);
        // Shows that there was a crowd to hear; otherwise the silence below would prove nothing.
        Assert.True(Loudest() > .1f);

        Scene.Current.Find("GameModelScript")!.Get<LadderMatch>()!._SuperOverResult.Continue();
        // The first hundred steps may still hold the end of the sound and are thrown away. The
        // next hundred must be quite silent.
        _ = Loudest();
        Assert.Equal(0, Loudest());

        // Measuring moves the game on: a call runs a hundred steps and gives the loudest of them.
        float Loudest() => Enumerable.Range(0, 100).Max(_ =>
        {
            host.RunSteps(1);
            return recorder.TakeStep();
        });
    }

    [Fact]
    public void The_balls_of_an_over_with_extras_do_not_lie_on_the_pause()
    {
        using var host = new Host("", seed: 1, window: false, ("Ground", MakeGround));
        host.RunSteps(100);
        var match = Scene.Current.Find("GameModelScript")!.Get<LadderMatch>()!;
        match._SOLevelSelectionPage.HideMe();
        // Five marks for two counted balls: wides and no-balls take room on the strip but do not
        // use up the over.
        var club = Sides.BattingClub;
        (club.actualOvers, club.currentMatchBalls, club.ballByBallUpdate) = (1, 2, ["Wd-", "6", "Nb-", "Wd-", "1"]);
        match.ScoreBoardScript.ShowMe();
        // Asking what is offered lays out the page, and without that the boxes measured below
        // would have no places yet.
        _ = InputScript.Offered.Count();

        var strip = (SuperOverScoreboard)match.ScoreBoardScript.ModeStrip!;
        // The last mark must end left of the only button. The lower limit of 1 rules out a mark
        // that was never laid out.
        Assert.InRange(Parts<BallMark>(strip.Tree).Last().Box.Right, 1, Parts<Button>(strip.Tree).Single().Box.Left);

        // Goes down the whole tree, giving the parts inside the children before the children
        // themselves; the root is not among them.
        static IEnumerable<T> Parts<T>(SceneObject whole) => whole.Children.SelectMany(Parts<T>).Concat(whole.Children.OfType<T>());
    }

    [Fact]
    public void Whoever_has_failed_tries_again_by_enter()
    {
        using var host = new Host("", seed: 1, window: false, ("Ground", MakeGround));
        host.RunSteps(100);
        var match = Scene.Current.Find("GameModelScript")!.Get<LadderMatch>()!;
        match._SOLevelSelectionPage.HideMe();
        // Just enough for one more try, so Enter begins the level and is not held up by a lack of
        // coins.
        CONTROLLER.Coins = Ladder.SuperOverChargeCoin;
        match._SuperOverResult.ShowSuperOverResultScreen(passed: false);
        host.RunSteps(120);
        Assert.True(match._SuperOverResult.Owner.On);

        new InputScript(["1 key Enter"]).Play(1, host);
        host.RunSteps(5);
        Assert.Equal((false, "Retry"), (match._SuperOverResult.Owner.On, match._SOLevelSelectionPage.levelStartState));
    }

    [Fact]
    public void The_last_wicket_can_still_be_won_back_by_whoever_comes_back_to_the_window()
    {
        using var host = new Host("", seed: 1, window: false, ("Ground", MakeGround));
        host.RunSteps(100);
        var (offer, hasLapsed) = (Scene.Current.Find("GameModelScript")!.Get<LadderMatch>()!.SuperVideo, false);
        // The second action is called when the time runs out. A thousand steps away from the
        // window do not count; after the return it takes more than 400 and at most 500.
        offer.StartVideoCountDown(static () => { }, () => hasLapsed = true);
        host.Focus(false);
        host.RunSteps(1000);
        Assert.False(hasLapsed);

        host.Focus(true);
        host.RunSteps(400);
        Assert.False(hasLapsed);
        host.RunSteps(100);
        Assert.True(hasLapsed);
    }

    /// <summary>It is offered only where the goal was in reach before: six sixes were not.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(16)]
    public void A_wicket_that_a_film_brings_back_leaves_the_innings_as_before_the_ball(int level) => Faults.AssertNone(LevelTrial.RegainWicket(level, seed: 1));

    /// <summary>
    /// Called by the host when "Ground" is loaded. Mode, gender and club are set first, then
    /// players, teams and ladder are prepared, and the scene is made last so that it finds them
    /// ready.
    /// </summary>
    private static GroundScene MakeGround()
    {
        (CONTROLLER.gameMode, CONTROLLER.genderState, CONTROLLER.myTeamIndex) = (CONTROLLER.GameMode.SuperOver, CONTROLLER.GenderState.Men, 3);
        JSONReader.LoadAllBios();
        JSONReader.GetTarvoTeams();
        SuperOverManager.Prepare();
        return new GroundScene();
    }
}
