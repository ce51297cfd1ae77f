/*
 * Drives the batsman's buttons, boosters and notices in a Ground scene without a window and
 * compares what is shown with what play offers. The constructor puts the match into static state
 * before it opens the host; the tests then call the stages of a ball by hand and let time pass
 * with RunSteps. Offers in Calls change at once, while the buttons follow some steps later, so
 * several tests depend on how many steps lie between two calls. xUnit builds a new instance for
 * each test case, which gives it a host of its own.
 */
namespace Tests;

public sealed class BattingControlsTests : IDisposable
{
    /// <summary>
    /// Not readonly, since one test disposes of it and opens another; Dispose then closes the later
    /// one.
    /// </summary>
    private Host host;

    public BattingControlsTests()
    {
        // Match state is static and has to stand before the scene opens. The three power hits are
        // the stock that the booster tests count down from.
        QuickMatch.Enter();
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BatTeamIndex, CONTROLLER.PowerHitCount) = (0, 0, 3);
        host = Open();
    }

    /// <summary>
    /// Looked up again on each use, so that after the host has been replaced it leads to the match
    /// that is live then.
    /// </summary>
    private static MatchPlay Match => MatchPlay.Live!;

    private static BattingControls Controls => Match.BattingControlsScript;

    private static Calls Calls => GroundController.instance!.Calls;

    /// <summary>The word on the button in the picture, which follows play a moment later.</summary>
    private string Shown
    {
        get
        {
            // Reading this property moves the game on by 12 steps, which gives the buttons time to
            // catch up with the last call.
            host.RunSteps(12);
            CallButton[] buttons = [Controls.LoftBtn, Controls.RunBtn, Controls.CancelBtn, Controls.DiveBtn];
            // All four are joined, so "Run" also proves that the other three are off, and an empty
            // text that none is on.
            return string.Join(' ', buttons.Where(static button => button.On).Select(static button => button.Word));
        }
    }

    public void Dispose() => host.Dispose();

    private static Host Open() => new("", seed: 7, window: false, ("Ground", () => new GroundScene()));

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Each_moment_of_a_ball_has_its_buttons(int scheme)
    {
        CONTROLLER.controllerType = scheme;
        Calls.EnableShot(true);
        Assert.Equal("Loft", Shown);
        // The loft is not withdrawn first: a newer offer takes the place of the one before. Dive
        // does the same to Cancel below, and when Dive ends, none of the earlier ones comes back.
        Calls.EnableRun(true);
        Assert.Equal("Run", Shown);
        Calls.EnableRun(false);
        Calls.EnableCancelRun(true);
        Assert.Equal("Cancel", Shown);
        Calls.EnableDive(true);
        Assert.Equal("Dive", Shown);
        Calls.EnableDive(false);
        Assert.Equal("", Shown);
        Calls.EnableShot(true);
        Assert.Equal("Loft", Shown);
        // The scheme is static and outlives the host, so it is put back for whichever test
        // follows.
        CONTROLLER.controllerType = 0;
    }

    /// <summary>Play may offer a run for a single step, or not for one between two.</summary>
    [Fact]
    public void No_button_flashes_and_who_presses_it_too_late_calls_for_nothing()
    {
        var running = GroundController.instance!.Running;
        Calls.EnableShot(true);
        Calls.EnableRun(true);
        host.RunSteps(12);
        Calls.EnableRun(false);
        // One step is too short for the button to go. It is still on and can be pressed, but the
        // offer behind it has gone, so takeRun has to stay false.
        host.RunSteps(1);
        Assert.True(Controls.RunBtn.On);
        Controls.RunBtn.Press();
        Assert.False(running.takeRun);

        // The same press while the run is on offer does count, which shows that the refusal above
        // came from the timing.
        Calls.EnableRun(true);
        host.RunSteps(12);
        Assert.True(Controls.RunBtn.On);
        Controls.RunBtn.Press();
        Assert.True(running.takeRun);

        Calls.EnableRun(false);
        host.RunSteps(12);
        Assert.False(Controls.RunBtn.On);
    }

    /// <summary>It would flash up for one picture.</summary>
    [Fact]
    public void The_loft_is_not_offered_as_the_stroke_begins()
    {
        var ground = GroundController.instance!;
        ground.BowlNextBall("user", "computer");
        Calls.EnableShot(true);
        ground.OnRelease();
        ground.Batting.touchDeviceShotInput = true;
        ground.PlayerBatting.DetectBatsmanInput();
        Calls.EnableShot(false);
        // Asks for the offer itself and not for the button: no step has run since the stroke, so
        // the button could not show the difference yet.
        Assert.Equal(Call.None, Calls.Offered);
    }

    [Fact]
    public void Whoever_pauses_after_his_stroke_can_still_call_for_a_run()
    {
        Calls.EnableShot(true);
        Calls.EnableShot(false);
        Match.Pause.GamePaused(true);
        // A second pause on top of the first must not lose the controls: one HideResumeGamePopup
        // below has to be enough to bring them back.
        Match.Pause.GamePaused(true);
        Assert.False(Controls.Owner.Visible);

        Match.Pause.HideResumeGamePopup(false);
        Calls.EnableRun(true);
        Assert.True(Controls.Owner.Visible);
        Assert.Equal("Run", Shown);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_power_hit_holds_the_loft_while_it_is_on(bool loftBefore)
    {
        Calls.EnableShot(true);
        if (loftBefore)
        {
            Controls.LoftBtn.Press();
        }

        // With loftBefore false, the loft goes from false to true with the booster, stays true
        // when pressed, and returns to false when the booster is switched off. With loftBefore
        // true it ends at true, so the earlier choice has to be remembered.
        Match.BoosterScript.ON_OFF();
        Assert.True(Calls.isLoftClicked);
        Controls.LoftBtn.Press();
        Assert.True(Calls.isLoftClicked);

        Match.BoosterScript.ON_OFF();
        Assert.Equal(loftBefore, Calls.isLoftClicked);
        // Without this wait the next press could count as the second half of a double click and be
        // ignored.
        host.RunSteps(30);
        Controls.LoftBtn.Press();
        Assert.Equal(!loftBefore, Calls.isLoftClicked);
    }

    /// <summary>Else it would go along the ground, or cost nothing.</summary>
    [Fact]
    public void A_pause_changes_nothing_about_a_power_hit()
    {
        // After an earlier pause its button is there before the bowler runs in.
        Match.BoosterScript.ON_OFF();
        Calls.EnableShot(true);
        Pause();
        // The booster still holds the loft after the pause, so this press must not take it back.
        Controls.LoftBtn.Press();
        Assert.Equal((true, true, true), (Calls.IsBoosted, Calls.isLoftClicked, IsOffered()));

        // From here the power hit is used up. Another pause must not bring its button back.
        GroundController.instance!.Batting.BallTiming(default);
        Pause();
        Assert.False(Match.BoosterScript.Owner.Visible, "He can take back what he has used.");

        // The power button is recognised by its word among the controls on offer, so this also
        // fails if it is there but cannot be used.
        static bool IsOffered() => InputScript.Offered.Any(static each => each.Control is CallButton { Word: "Power" });

        void Pause()
        {
            Match.Pause.GamePaused(true);
            Match.Pause.HideResumeGamePopup(false);
            Match.PauseGameScreenScript.HideMe();
            host.RunSteps(2);
        }
    }

    /// <summary>Past the bat the last ball takes none of them away.</summary>
    [Fact]
    public void No_button_of_the_batsman_stays_in_the_picture_of_the_winners()
    {
        Calls.EnableShot(true);
        // Makes sure that both are on beforehand; otherwise the last assertion could pass without
        // anything having been taken away.
        Assert.True(Match.BoosterScript.Owner.On && Match.InGameSFXScript.Owner.On);
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase) = (1, 0);

        // In the second innings, with a target of 0, the chase is already won, so this check leads
        // to the celebration and not to another ball.
        Match.CheckForOverComplete();

        Assert.Equal(MatchAction.Celebration, Match.action);
        Assert.False(Controls.Owner.On || Match.BoosterScript.Owner.On || Match.InGameSFXScript.Owner.On);
    }

    /// <summary>Its second half would take back what the first one has done.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_double_click_lofts_the_stroke_too(bool isPowerHit)
    {
        Calls.EnableShot(true);
        host.RunSteps(2);
        var button = isPowerHit ? InputScript.Offered.First(static each => each.Control is CallButton { Word: "Power" }).Control : Controls.LoftBtn;
        button.Press();
        // Ten steps later the second press still belongs to the first and is ignored. After 30
        // more it stands for itself and takes the loft back.
        host.RunSteps(10);
        button.Press();
        Assert.True(Calls.isLoftClicked);

        host.RunSteps(30);
        button.Press();
        Assert.False(Calls.isLoftClicked);
    }

    [Fact]
    public void The_loft_lasts_for_one_ball()
    {
        Calls.EnableShot(true);
        Controls.LoftBtn.Press();
        GroundController.instance!.BowlNextBall("user", "computer");
        Assert.False(Calls.isLoftClicked);
    }

    [Fact]
    public void What_a_ball_brought_waits_until_the_word_on_the_stroke_has_been_read()
    {
        var word = new StrokeWord();
        word.Tell("LEFT ALONE", "");
        host.RunSteps(24);
        // The result arrives after 24 steps and is held back. Told again after 54, it replaces the
        // word on the stroke.
        word.Tell("LEFT ALONE", "NO RUN");
        Assert.Equal(["LEFT ALONE"], Notice.Texts(word));

        host.RunSteps(30);
        word.Tell("LEFT ALONE", "NO RUN");
        Assert.Equal(["NO RUN"], Notice.Texts(word));
    }

    /// <summary>Between two overs, or after a wicket, they have been away.</summary>
    [Fact]
    public void Who_gets_his_controls_back_reads_nothing_of_the_ball_before()
    {
        var ground = GroundController.instance!;
        Calls.EnableShot(true);
        ground.BallEnd.EndWith(ground.BallEnd.EndBall(1));
        host.RunSteps(2);
        // The old text has to be there first, or its absence after the next ball would prove
        // nothing.
        Assert.Contains("NO RUN", Notice.Texts(Controls.Tree));

        Controls.HideMe();
        ground.BowlNextBall("user", "computer");
        Calls.EnableShot(true);
        Assert.DoesNotContain("NO RUN", Notice.Texts(Controls.Tree));
    }

    /// <summary>Another player's machine may not be ready for it yet.</summary>
    [Fact]
    public void The_timing_meter_comes_back_with_the_next_ball()
    {
        var ground = GroundController.instance!;
        ground.BowlNextBall("user", "computer");
        Calls.EnableShot(true);
        // A tuple is evaluated from left to right, so the stages run in this order, and the meter
        // has to be gone in the first two before BeginBall brings it back.
        Assert.Equal((0, 0, 1), (AlphaAt(ground.OnFielding), AlphaAt(ground.StandBy), AlphaAt(ground.BeginBall)));

        float AlphaAt(Action stage)
        {
            stage();
            // Long enough for a fade to end, so that Alpha is exactly 0 or 1.
            host.RunSteps(40);
            return Meter(Controls.Tree)!.Alpha;
        }

        // Searches depth first, the part before its children, and gives null where a branch holds
        // no meter.
        static TimingMeter? Meter(SceneObject part) =>
            part as TimingMeter ?? part.Children.Select(Meter).FirstOrDefault(static meter => meter is not null);
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(0, false)]
    public void A_booster_is_offered_while_any_are_left(int stock, bool offered)
    {
        CONTROLLER.PowerHitCount = stock;
        // The stock was changed after the scene had opened, so the booster has to be told to look
        // at it again.
        Match.BoosterScript.checkBoosterEnabled();
        Assert.Equal(offered, Match.BoosterScript.Owner.Visible);
    }

    [Theory]
    [InlineData(true, 2, 5)]
    [InlineData(false, 3, 4)]
    public void A_booster_is_taken_from_its_own_stock_and_lasts_for_one_ball(bool bats, int hits, int deliveries)
    {
        AchievementBook.InitTrophy();
        (CONTROLLER.SpecialDeliveryCount, CONTROLLER.currentBallUpdateToDateBase, CONTROLLER.meFirstBatting) = (5, false, bats ? 1 : 0);
        // Turns meFirstBatting into the two sides: with 1 the player bats, with 0 he bowls.
        Match.SetTeamIndex();
        Begin();
        Match.BoosterScript.ON_OFF();

        // The booster is paid for with the result of the ball. A batting player goes from 3 hits
        // to 2 and keeps 5 deliveries; a bowling one keeps 3 hits and goes from 5 deliveries to 4.
        Match.TakeResult(new ScoredBall(IsLegal: true, IsFaced: true, 0, 0, CONTROLLER.StrikerIndex, false, 0, CONTROLLER.CurrentBowlerIndex, 0, 0, false));
        Assert.Equal((hits, deliveries), (CONTROLLER.PowerHitCount, CONTROLLER.SpecialDeliveryCount));
        Begin();
        Assert.False(Match.BoosterScript.isOn);

        // Starts a ball and opens the controls for the player's part in it. The second call shows
        // that the booster does not carry over.
        void Begin()
        {
            GroundController.instance!.BowlNextBall(bats ? "user" : "computer", bats ? "computer" : "user");
            if (bats)
            {
                Calls.EnableShot(true);
            }
            else
            {
                Match.BowlingControlsScript.ActivateBowlingControls();
            }
        }
    }

    [Fact]
    public void The_ladder_has_no_boosters()
    {
        host.Dispose();
        // Set between the two hosts, so that the new scene opens in this mode. The constructor has
        // put power hits in stock, so it is not an empty stock that hides the booster.
        CONTROLLER.gameMode = CONTROLLER.GameMode.SuperOver;
        host = Open();
        Match.BoosterScript.checkBoosterEnabled();
        Assert.False(Match.BoosterScript.Owner.Visible);
    }
}
