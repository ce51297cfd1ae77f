/*
 * Plays the hints shown to a new player on a real ground scene and checks when they hold the
 * clock, what frees it again and which text is shown. Begin sets up a match in static CONTROLLER
 * state and returns a Host, which each test must dispose. PlayUntil steps that host until a
 * condition holds, and Do feeds it single mouse or key inputs. The tests then read the outcome
 * from Clock.Scale, which is 0 while a hint holds the ball and 1 while play runs, and from
 * currentTutorial, whose keys are those of Hint.
 */
namespace Tests;

public sealed class HintTests
{
    /// <summary>The first swipe of a new player hits, however long he thinks about it; who ends the hints instead faces the ball anew.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_first_ball_waits_for_its_stroke(bool swipes)
    {
        using var host = Begin(playerBats: true);
        var (ground, match) = (GroundController.instance!, GroundController.instance!.GameModelScript);
        PlayUntil(host, () => Clock.Scale == 0);
        Assert.Equal(Hint.Shot.Key, match.classicControllerTutorialScript.currentTutorial);

        // Taken once the hint is up, so that only the wait itself is measured. The lower bound of
        // long.MinValue lets memory shrink freely, while growth over the 3600 steps must stay
        // within 1 << 20, or 1,048,576 bytes.
        var (now, before) = (Clock.Now, GC.GetTotalMemory(forceFullCollection: true));
        host.RunSteps(3600);
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - before, long.MinValue, 1 << 20);
        Assert.Equal(now, Clock.Now, .02f);
        if (swipes)
        {
            // The stroke comes only after the whole wait and must still be timed as perfect, which
            // shows that the ball did not move on meanwhile.
            Do(host, "press 640 400", "move 700 200", "release");
            Assert.Equal((1, "PERFECT"), (Clock.Scale, ground.Batting.TimingWord));
            return;
        }
        // Without a stroke the delivery is taken back: play returns to ZoomToBowler, and when a
        // ball next comes near the bat none has been counted yet.
        ground.Tutorial.TutorialToggleChanged(false);
        Assert.Equal((1, GroundAction.ZoomToBowler), (Clock.Scale, ground.action));
        PlayUntil(host, () => ground.action == GroundAction.BeforeContact);
        Assert.Equal(0, Sides.BattingClub.currentMatchBalls);
    }

    /// <summary>
    /// ShowMe is called on the hints alone after HideAll has put the rest of the match's display
    /// away, so their switch, found by its text "Hints", must stay out of the tree.
    /// </summary>
    [Fact]
    public void Their_switch_comes_with_the_controls_and_not_before()
    {
        using var host = Begin(playerBats: true);
        var match = GroundController.instance!.GameModelScript;
        var hints = match.classicControllerTutorialScript;
        match.HideAll();
        hints.HideMe();
        hints.ShowMe();

        Assert.DoesNotContain("Hints", Notice.Texts(hints.Tree));
    }

    /// <summary>It came back with play for one picture, before the hints of that moment were known.</summary>
    [Fact]
    public void A_hint_of_before_a_scene_is_gone_after_it()
    {
        using var host = Begin(playerBats: false);
        var hints = GroundController.instance!.GameModelScript.classicControllerTutorialScript;
        PlayUntil(host, () => hints.currentTutorial == Hint.Pace.Key);
        // Proves that the text was there at first; without this the last check would pass even if
        // the hint had never been shown.
        Assert.Contains(Hint.Pace.Text, Notice.Texts(hints.Tree));
        hints.HideMe();
        hints.ShowMe();

        // No step runs between ShowMe and this check, so it catches a stale text in the very first
        // picture.
        Assert.DoesNotContain(Hint.Pace.Text, Notice.Texts(hints.Tree));
    }

    /// <summary>
    /// The hints stay invisible through the close-up before a ball and are back at full alpha by
    /// the run-up.
    /// </summary>
    [Fact]
    public void Their_switch_does_not_lie_on_who_is_shown_before_a_ball()
    {
        using var host = Begin(playerBats: true);
        var ground = GroundController.instance!;
        var hints = ground.GameModelScript.classicControllerTutorialScript;
        // The swipe answers whatever hint stops time on the way; otherwise play would stand still
        // and PlayUntil would run out of steps.
        PlayUntil(host, () => ground is { action: GroundAction.BowlerWaiting, ultraMotionCamera.Enabled: true }, () =>
        {
            if (Clock.Scale == 0)
            {
                Do(host, "press 640 400", "move 800 420", "release");
            }
        });
        Assert.Equal(0, hints.Tree.Alpha);
        PlayUntil(host, () => ground.action == GroundAction.RunUp);
        Assert.Equal(1, hints.Tree.Alpha);
    }

    /// <summary>A click on a button is no stroke.</summary>
    [Fact]
    public void Later_balls_wait_too_while_he_asks_for_a_loft()
    {
        using var host = Begin(playerBats: true);
        // Overrides the 0 that Begin has set, so the ball is no longer treated as the player's
        // first.
        CONTROLLER.perfectShotFreezeCount = 1;
        var hint = GroundController.instance!.GameModelScript.classicControllerTutorialScript;
        PlayUntil(host, () => hint.IsBallHeld, () =>
        {
            if (hint.currentTutorial == Hint.Position.Key)
            {
                Do(host, "click 640 400");
            }
        });
        // The button must leave time held. Only the swipe after it lets the ball go, and
        // powerKeyDown shows that the loft chosen during the wait counts for that stroke.
        Do(host, "click Loft");
        Assert.Equal(0, Clock.Scale);
        Do(host, "press 640 400", "move 640 250", "release");
        Assert.Equal((1, true), (Clock.Scale, GroundController.instance!.Batting.powerKeyDown));
    }

    /// <summary>It flashed up for three steps where he took his loft back just before the ball was bowled.</summary>
    [Theory]
    [InlineData("click Loft", "")]
    [InlineData("move 640 200", "LoftedShotTutorial")]
    public void He_is_told_of_the_loft_unless_he_has_pressed_it_on_this_ball(string input, string told)
    {
        using var host = Begin(playerBats: true);
        CONTROLLER.perfectShotFreezeCount = 1;
        var ground = GroundController.instance!;
        var hint = ground.GameModelScript.classicControllerTutorialScript;
        // Holds on the way are answered with a key and a swipe, so the loop ends at a position
        // hint that is shown while time runs on.
        PlayUntil(host, () => hint.currentTutorial == Hint.Position.Key && Clock.Scale == 1, () =>
        {
            if (Clock.Scale == 0)
            {
                Do(host, "key A", "press 640 400", "move 800 420", "release");
            }
        });
        // The same input is given twice, before and after the batsman can no longer move. Two
        // clicks switch the loft on and off again, which leaves isLoftClicked false but no hint;
        // two mere mouse moves press nothing, so the loft hint is told.
        Do(host, input);
        PlayUntil(host, () => !ground.Footwork.batsmanCanMoveLeftRight);
        Do(host, input);
        Assert.Equal((GroundAction.RunUp, false, told), (ground.action, ground.Calls.isLoftClicked, hint.currentTutorial));
    }

    /// <summary>Batsmen run only when they are called: a new player learns it at his first safe run, and does not lose it.</summary>
    [Theory]
    [InlineData("click Run")]
    [InlineData("key D")]
    public void The_first_safe_run_waits_for_its_call(string call)
    {
        using var host = Begin(playerBats: true);
        PlayUntilTheFirstRun(host);
        // Time is held before any run is counted. After the call it runs again, and the run must
        // still be completed.
        Assert.Equal((0, 0), (Clock.Scale, GroundController.instance!.currentBallNoOfRuns));

        Do(host, call);
        Assert.Equal(1, Clock.Scale);
        PlayUntil(host, () => GroundController.instance!.currentBallNoOfRuns > 0);
    }

    /// <summary>
    /// A click away from the buttons, or Enter, dismisses the run hint: time goes on, but takeRun
    /// stays false because nobody has called.
    /// </summary>
    [Theory]
    [InlineData("click 640 200")]
    [InlineData("key Enter")]
    public void Who_does_not_want_what_a_hint_tells_goes_on_without_it(string input)
    {
        using var host = Begin(playerBats: true);
        PlayUntilTheFirstRun(host);
        Do(host, input);
        Assert.Equal((1, false), (Clock.Scale, GroundController.instance!.Running.takeRun));
    }

    /// <summary>Whoever could leave the match in the middle of a ball would face it again. A hint that holds the ball shuts nobody in.</summary>
    [Fact]
    public void A_ball_on_its_way_is_played_to_its_end()
    {
        using var host = Begin(playerBats: true);
        var match = GroundController.instance!.GameModelScript;
        PlayUntil(host, () => match.classicControllerTutorialScript.IsBallHeld);
        // While the hint holds the ball, before any stroke, Escape still opens the pause.
        Do(host, "key Escape");
        Assert.True(match.Pause.isGamePaused);

        match.PauseGameScreenScript.ResumeGame();
        host.RunSteps(200);
        // Do plays these inputs one after another, so Escape comes after the stroke has set the
        // ball going, and is then refused.
        Do(host, "press 640 400", "move 800 420", "release", "key Escape");
        Assert.Equal((false, 1), (match.Pause.isGamePaused, Clock.Scale));
    }

    /// <summary>A ball that was hit could be undone: by the pause and the way out, or by way of another window.</summary>
    [Fact]
    public void While_a_hint_asks_for_a_run_the_match_cannot_be_left()
    {
        using var host = Begin(playerBats: true);
        var match = GroundController.instance!.GameModelScript;
        PlayUntilTheFirstRun(host);
        // Neither Escape nor 60 steps without the window's focus may pause the match here, and the
        // hint must still hold time afterwards.
        Do(host, "key Escape");
        host.Focus(false);
        host.RunSteps(60);
        host.Focus(true);
        Assert.Equal((false, 0), (match.Pause.isGamePaused, Clock.Scale));

        // Switching the hints off frees the clock, yet the ball is still in play, so Escape goes
        // on being refused.
        match.GroundControllerScript.Tutorial.TutorialToggleChanged(false);
        Do(host, "key Escape");
        Assert.Equal((false, 1), (match.Pause.isGamePaused, Clock.Scale));
    }

    /// <summary>Paused, left and gone on with: the hint is there again, and time is still held.</summary>
    [Fact]
    public void A_pause_in_a_hint_leads_back_into_it_and_takes_no_memory()
    {
        using var host = Begin(playerBats: false);
        var match = GroundController.instance!.GameModelScript;
        // The blocker is called before each step, so the bowler's choices are made until the hint
        // for the ball's spot stops time.
        PlayUntil(host, () => Clock.Scale == 0, match.enableBlocker);
        var hint = match.classicControllerTutorialScript;
        Assert.Equal(Hint.BallSpot.Key, hint.currentTutorial);

        match.Pause.GamePaused(true);
        host.RunSteps(10);
        var before = GC.GetTotalMemory(forceFullCollection: true);
        host.RunSteps(2000);
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - before, long.MinValue, 1 << 20);

        match.PauseGameScreenScript.ResumeGame();
        host.RunSteps(200);
        Assert.Equal((0, Hint.BallSpot.Key), (Clock.Scale, hint.currentTutorial));
        // Moving the spot and letting go is the answer to this hint: it clears the text and starts
        // the clock.
        Do(host, "hold Left", "let Left");
        Assert.Equal((1, ""), (Clock.Scale, hint.currentTutorial));

        // On the next ball it is told again, but the game goes on.
        PlayUntil(host, () => match.BowlingControlsScript.action == 0);
        // One call moves the bowling controls on by a single choice, so the next hint depends on
        // the bowler: spin for a spinner, turn for others.
        match.enableBlocker();
        PlayUntil(host, () => hint.currentTutorial.Length > 0);
        Assert.Equal(BowlingControls.IsSpinner ? Hint.Spin.Key : Hint.Turn.Key, hint.currentTutorial);
        PlayUntil(host, () => hint.currentTutorial == Hint.BallSpot.Key, match.enableBlocker);
        Assert.Equal(1, Clock.Scale);
    }

    /// <summary>The note on each of his two taps came back with every ball, over the batsman at his end.</summary>
    [Fact]
    public void A_bowler_is_only_reminded_of_a_meter_that_he_has_stopped_before()
    {
        using var host = Begin(playerBats: false);
        var match = GroundController.instance!.GameModelScript;
        var hints = match.classicControllerTutorialScript;
        PlayUntil(host, () => hints.currentTutorial == Hint.Pace.Key);
        Assert.Contains(Hint.Pace.More, Notice.Texts(hints.Tree));

        // The meter has to be stopped and the spot hint answered once before the next pace hint
        // can be the short one, with Text but without More.
        PlayUntil(host, () => Clock.Scale == 0, match.enableBlocker);
        Do(host, "key Enter");
        PlayUntil(host, () => hints.currentTutorial == Hint.Pace.Key);
        Assert.Contains(Hint.Pace.Text, Notice.Texts(hints.Tree));
        Assert.DoesNotContain(Hint.Pace.More, Notice.Texts(hints.Tree));
    }

    /// <summary>He has chosen his swing with a slow click, and the hint comes half a second after its press.</summary>
    [Fact]
    public void Whoever_lets_go_of_his_mouse_has_not_answered_a_hint_that_came_meanwhile()
    {
        using var host = Begin(playerBats: false);
        var match = GroundController.instance!.GameModelScript;
        PlayUntil(host, () => match.BowlingControlsScript.action == 1, match.enableBlocker);
        // The press must come before the hint, so that time stops with the button already down.
        // The release that follows belongs to the older click and leaves the hint standing; only a
        // whole new click answers it.
        host.RunSteps(30);
        Do(host, "press 640 400");
        PlayUntil(host, () => Clock.Scale == 0);
        host.RunSteps(5);
        Do(host, "release");
        Assert.Equal((0, Hint.BallSpot.Key), (Clock.Scale, match.classicControllerTutorialScript.currentTutorial));

        Do(host, "click 640 400");
        Assert.Equal(1, Clock.Scale);
    }

    /// <summary>
    /// Sets the match up after QuickMatch.Enter, so that its settings cannot replace these, and
    /// before the host builds the scene. The tutorial counts start at 0 with the toggle on, and the
    /// fixed seed lets every run begin alike.
    /// </summary>
    private static Host Begin(bool playerBats)
    {
        QuickMatch.Enter();
        (CONTROLLER.skipToss, CONTROLLER.meFirstBatting, CONTROLLER.perfectShotFreezeCount) = (true, playerBats ? 1 : 0, 0);
        (CONTROLLER.classicControllerTutorialStatus, CONTROLLER.bowlingTutorialStatus, CONTROLLER.TutorialToggle) = (0, 0, 1);
        return new Host("", seed: 5, window: false, ("Ground", () => new GroundScene()));
    }

    /// <summary>
    /// Hits the ball whenever the shot hint asks for it, and stops at the first run hint without
    /// answering it.
    /// </summary>
    private static void PlayUntilTheFirstRun(Host host)
    {
        var hint = GroundController.instance!.GameModelScript.classicControllerTutorialScript;
        PlayUntil(host, () => hint.currentTutorial == Hint.Run.Key, () =>
        {
            if (hint.currentTutorial == Hint.Shot.Key)
            {
                Do(host, "press 640 400", "move 800 420", "release");
            }
        });
    }

    /// <summary>
    /// Each input is a script of its own, so "key A" is played as "1 key A" and followed by two
    /// more steps. A press, a move and a release therefore reach the game at different moments, as
    /// from a real hand.
    /// </summary>
    private static void Do(Host host, params string[] inputs)
    {
        foreach (var input in inputs)
        {
            new InputScript([$"1 {input}"]).Play(1, host);
            host.RunSteps(2);
        }
    }

    /// <summary>
    /// Tests the condition before each step, so nothing is played if it already holds. It gives up
    /// after 6000 rounds, and inputs given in eachStep add steps of their own. The condition is
    /// asked once more at the end and so must change nothing.
    /// </summary>
    private static void PlayUntil(Host host, Func<bool> reached, Action? eachStep = null)
    {
        for (var step = 0; step < 6000 && !reached(); step++)
        {
            Choosing.Answer(GroundController.instance!.GameModelScript);
            eachStep?.Invoke();
            host.RunSteps(1);
        }
        Assert.True(reached());
    }
}
