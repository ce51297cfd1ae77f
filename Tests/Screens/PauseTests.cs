/*
 * Pauses a match on the ground scene by call, by key and by leaving the window, and checks what
 * stands still, what the pause page covers and what is carried over when play goes on. Each test
 * enters a quick match, starts its own host and runs 100 steps before it touches the match. Time
 * passes only through RunSteps, so the step counts are the waiting times: 60 make a second, and
 * resuming takes a countdown of about 180 before the clock moves again.
 */
using System.Numerics;

namespace Tests;

public sealed class PauseTests
{
    [Fact]
    public void A_match_stands_until_three_seconds_after_it_is_resumed()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 2, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(100);
        var match = MatchPlay.Live!;
        match.Pause.GamePaused(true);
        // One step lets the pause take hold before the time is read.
        host.RunSteps(1);
        var stopped = Clock.Now;

        host.RunSteps(100);
        match.PauseGameScreenScript.ResumeGame();
        // 170 steps are just short of three seconds and the 20 below go just past them. The page
        // is already gone while the clock still stands.
        host.RunSteps(170);
        Assert.Equal(stopped, Clock.Now);
        Assert.False(match.PauseGameScreenScript.Owner.Visible);

        host.RunSteps(20);
        Assert.True(Clock.Now > stopped && !match.Pause.isGamePaused);
    }

    /// <summary>The second stroke counted the match down to play again.</summary>
    [Theory]
    [InlineData(CONTROLLER.GameMode.QuickPlay)]
    [InlineData(CONTROLLER.GameMode.CrispBucketChallenge)]
    public void Who_strikes_the_back_key_twice_has_his_pause(CONTROLLER.GameMode mode)
    {
        QuickMatch.Enter();
        CONTROLLER.gameMode = mode;
        using var host = new Host("", seed: 2, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(100);
        var match = MatchPlay.Live!;
        match.afterCutScene();
        host.RunSteps(2);

        // The second stroke comes about 10 steps after the first and must leave the page open. The
        // third, 20 steps later, is taken as a wish to go on and closes it within a step.
        foreach (var (wait, isPaused) in new[] { (10, true), (20, true), (1, false) })
        {
            new InputScript(["1 key Escape"]).Play(1, host);
            host.RunSteps(wait);
            Assert.Equal(isPaused, match.PausePage.Owner.Visible);
        }
    }

    /// <summary>After a replay the next ball is called while they still cover the picture, and they stand still with the match.</summary>
    [Fact]
    public void No_bands_of_a_wipe_lie_over_the_page_of_a_pause()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 2, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(100);
        var match = GroundController.instance!.GameModelScript;
        match.GroundControllerScript.Wipe.startLogoTransition();
        // Far enough in for the wipe to be under way when the pause comes, so the pause itself has
        // to end it.
        host.RunSteps(50);
        match.afterCutScene();

        new InputScript(["1 key Escape"]).Play(1, host);
        host.RunSteps(2);

        Assert.Equal((true, false), (match.PauseGameScreenScript.Owner.Visible, match.GroundControllerScript.Wipe.transitionStart));
    }

    /// <summary>The one that shows leaves, and the next one waits until play goes on.</summary>
    [Fact]
    public void No_achievement_lies_over_the_page_of_a_pause()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 2, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(100);
        var match = GroundController.instance!.GameModelScript;
        AchievementNews.AddPopUpAction(0, "First", "", "");
        AchievementNews.AddPopUpAction(0, "Second", "", "");
        host.RunSteps(30);
        var toast = Scene.Current.Find("AchievementPopUp/AchievementToast")!;
        Assert.True(IsSeen());

        match.Pause.GamePaused(true);
        host.RunSteps(1);
        Assert.False(IsSeen());
        // Five seconds would be enough for the second one to come up. A count of 1 says that it
        // still waits and that the first was not put back in the queue.
        host.RunSteps(300);
        Assert.Equal(1, AchievementNews.Count);

        match.PauseGameScreenScript.ResumeGame();
        // 200 steps outlast the countdown by about 20, which leaves the second one time to appear.
        host.RunSteps(200);
        Assert.True(IsSeen());

        // A toast can be on and yet wholly transparent, so both are asked.
        bool IsSeen() => toast.On && toast.Get<Screen>()!.Tree.Alpha > 0;
    }

    /// <summary>The menu went on to say that he had almost scored fifty.</summary>
    [Fact]
    public void Who_leaves_a_match_is_told_what_he_has_earned_there_and_no_longer_what_he_was_near()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 2, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(100);
        AchievementNews.AddNear(0, "", "Almost fifty! Go on for [Raised Bat]!");
        AchievementNews.AddPopUpAction(0, "Rope Burn", "Three fours in a row!", "");
        AchievementNews.AddNear(0, "Rainy Day", "Your purse is filling up: soon [Rainy Day]!");

        GroundController.instance!.GameModelScript.GameQuitted();

        // The tuple is evaluated from left to right: two calls of Next take the two remaining
        // messages, and only then is the queue counted. Of the two near misses, the one about
        // fifty is dropped and the one about the purse stays.
        Assert.Equal(("Rope Burn", "Rainy Day", 0), (AchievementNews.Next()?.Heading, AchievementNews.Next()?.Heading, AchievementNews.Count));
    }

    /// <summary>
    /// Leaving the window does not stop the match at once: after 60 steps it still runs. The pause
    /// falls due when the scoreboard shows between two balls.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_minimises_the_window_or_turns_to_another_finds_the_match_stopped_before_the_next_ball(bool minimised)
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 2, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(100);
        var match = MatchPlay.Live!;
        if (minimised)
        {
            host.Pause(true);
        }
        else
        {
            host.Focus(false);
        }
        host.RunSteps(60);
        Assert.False(match.Pause.isGamePaused);

        match.ScoreBoardScript.ShowMe();
        host.RunSteps(60);
        Assert.True(match.Pause.isGamePaused);
    }

    /// <summary>Whoever was looked at stands where he stood, also one whose ball is on its way.</summary>
    [Fact]
    public void The_players_can_be_looked_at_and_play_goes_on_as_it_stood()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 2, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(100);
        var ground = GroundController.instance!;
        var match = ground.GameModelScript;
        ground.batsmanTransform.Position = new Vector3(.7f, 0, 8.1f);
        // The keeper is 5 steps into a walk of two seconds when the pause comes, so he has to
        // return to a place in the middle of his way.
        ground.wicketKeeperTransform.MoveTo(new Vector3(0, 0, 11), 2);
        host.RunSteps(5);
        match.Pause.GamePaused(true);
        SceneObject[] people = [.. ground.fielderTransform[1..], ground.batsmanTransform, ground.runnerTransform, ground.wicketKeeperTransform];
        var before = people.Select(Place).ToArray();

        // The second visit shows that the first one has not replaced the remembered places.
        for (var visit = 0; visit < 2; visit++)
        {
            match.PauseGameScreenScript.showCCPreview();
            for (var player = 1; player <= 13; player++)
            {
                match.GroundCCPreview.showPreview(player);
                host.RunSteps(1);
                // Whoever is looked at is brought to the origin. Exactly one person there means
                // that the one before him has already been put back.
                Assert.InRange(people.Count(each => each.Position.Length() < .5f), 1, 1);
            }
            match.GroundCCPreview.HideMe();
            Assert.Equal(before, people.Select(Place));
            Assert.True(match.PauseGameScreenScript.Owner.On);
        }

        // Three decimals let tiny rounding differences pass, while a changed place or turn still
        // shows.
        static string Place(SceneObject each) => $"{each.Position:f3} {each.Angles:f3}";
    }

    [Fact]
    public void Camera_and_controls_chosen_in_a_pause_count_from_the_next_ball()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 2, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(100);
        var match = GroundController.instance!.GameModelScript;
        match.Pause.GamePaused(true);
        // The last choice is the one already in force, so there is nothing to announce, although
        // "Pro" was chosen in between.
        Choose("Pro", "Classic");
        Assert.DoesNotContain(Notice.Texts(match.PauseGameScreenScript.Tree), TellsOfIt);
        Choose("Batter's end", "Pro");
        // The choices are only noted for now. ShowPitch, called below for the next ball, turns
        // both values from 0 to 1.
        Assert.Equal((0, 0), (CONTROLLER.cameraType, CONTROLLER.controllerType));
        Assert.Contains(Notice.Texts(match.PauseGameScreenScript.Tree), TellsOfIt);

        match.GroundControllerScript.LiveView.ShowPitch();
        Assert.Equal((1, 1), (CONTROLLER.cameraType, CONTROLLER.controllerType));

        // The next pause does not begin with what the last one has told.
        match.PausePage.HideMe();
        match.PausePage.ShowMe();
        Assert.DoesNotContain(Notice.Texts(match.PauseGameScreenScript.Tree), TellsOfIt);

        void Choose(params string[] choices)
        {
            foreach (var choice in choices)
            {
                new InputScript([$"1 click {choice}"]).Play(1, host);
                host.RunSteps(2);
            }
        }

        static bool TellsOfIt(string text) => text.Contains("counts from the next ball");
    }

    /// <summary>Only the classic controls have a map. The frame of the runners' picture is on its page and stays.</summary>
    [Fact]
    public void The_map_comes_and_goes_with_the_next_ball_as_the_controls_do()
    {
        QuickMatch.Enter();
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BatTeamIndex) = (0, 0);
        using var host = new Host("", seed: 2, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(100);
        var match = GroundController.instance!.GameModelScript;
        // First without the map and then with it, so that it has to go and also come back.
        foreach (var (controls, hasMap) in new[] { ("Pro", false), ("Classic", true) })
        {
            match.Pause.GamePaused(true);
            new InputScript([$"1 click {controls}"]).Play(1, host);
            host.RunSteps(2);
            match.PausePage.HideMe();
            // Play is taken up without the countdown, so the next ball can be called straight
            // away.
            match.Pause.HideResumeGamePopup(false);
            match.afterCutScene();
            var page = match.PreviewScreenScript;
            Assert.Equal((true, hasMap), (page.Owner.On, page.Tree.Children.OfType<MiniMap>().Single().On));
        }
    }
}
