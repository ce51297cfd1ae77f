using System.Numerics;

namespace Tests;

/// <summary>Scenes between two balls, each begun as its starter would begin it.</summary>
public sealed class SceneTests : IDisposable
{
    private readonly HeadlessMatch match = new();

    private static ScenePlay Scenes => Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!;

    public void Dispose() => match.Dispose();

    /// <summary>Whatever passes the time ends in the next ball.</summary>
    [Theory]
    [InlineData(0, "Field", "IdleFielder")]
    [InlineData(1, "Bowl", null)]
    [InlineData(2, "Bat", null)]
    [InlineData(3, "Bat", null)]
    [InlineData(4, "Ground", "GroundView")]
    [InlineData(5, "Team", null)]
    public void An_interlude_leads_to_the_next_ball(int kind, string tells, string? name)
    {
        match.Step();
        match.Ground.Park();
        Scenes.ShowInterlude(kind);
        Assert.Equal((tells, name ?? Scenes.Stage.Running!.Name), (Scenes.playUpdate, Scenes.Stage.Running!.Name));

        match.PlayUntil(() => Scenes.Stage.Running is null, withinSeconds: 20);
        Assert.Equal(("", SceneAction.HandedBack, GroundAction.ZoomToBowler), (Scenes.playUpdate, Scenes.action, match.Ground.action));
        Assert.False(Scenes.Stage.CutSceneCamera!.Enabled);
    }

    /// <summary>The word of a run-out still stands there where no replay follows it.</summary>
    [Fact]
    public void No_word_lies_over_the_people_of_a_scene()
    {
        match.Step();
        AnimationManager.ChangeAndPlayAnimation(SpriteList.RunOutSprite);
        match.Wait(2.5f);
        var words = AnimationManager.Instance!.Tree.Children.OfType<Widget>().ToArray();
        Assert.Contains(words, static part => part.Alpha > 0);

        Scenes.Stage.Play(Stagings.Of("JoyWalk"), static () => { });
        match.Step();
        Assert.All(words, static part => Assert.Equal(0, part.Alpha));
    }

    /// <summary>Only before its first ball, and a click goes straight on to that.</summary>
    [Fact]
    public void An_over_has_one_interlude_at_most()
    {
        match.Step();
        var play = match.Ground.GameModelScript;
        Assert.Equal(0, Interludes(balls: 0, ballOfOver: -1));
        Assert.Equal(0, Interludes(balls: 6, ballOfOver: 0));
        Assert.InRange(Interludes(balls: 6, ballOfOver: -1), 3, 17);

        int Interludes(int balls, int ballOfOver) => Enumerable.Range(0, 20).Count(_ =>
        {
            (Sides.BattingClub.currentMatchBalls, CONTROLLER.CurrentBall) = (balls, ballOfOver);
            match.Ground.showAnimation();
            var isShown = Scenes.Stage.Running is not null;
            Assert.Equal(isShown ? MatchAction.BetweenBalls : MatchAction.NextBall, play.action);
            Devices.Press(Key.S);
            match.Step();
            Devices.Release(Key.S);
            match.Step();
            Assert.Equal((null, GroundAction.ZoomToBowler), (Scenes.Stage.Running, match.Ground.action));
            return isShown;
        });
    }

    [Theory]
    [InlineData(Key.S, false)]
    [InlineData(Key.Enter, true)]
    public void The_continue_key_ends_the_welcome_of_the_openers_with_their_walk(Key key, bool isHeardOut)
    {
        match.Step();
        var sound = new SceneObject("Sound").Add(new SoundController());
        sound.InitiateGroundAudio();
        var play = match.Ground.GameModelScript;
        play.TakeOpeners(0, 1);
        match.Wait(1);
        Assert.Equal((MatchAction.OpenersWalk, true), (play.action, sound.commentaryClips.Count > 0));

        Devices.Press(key);
        match.Step();
        Devices.Release(key);
        Assert.Equal((MatchAction.StrikerIntro, isHeardOut), (play.action, sound.commentaryClips.Count > 0));
    }

    /// <summary>Strip and map, which come back with play, would lie over its people.</summary>
    [Fact]
    public void Whoever_goes_to_another_window_finds_the_match_stopped_after_the_scene_before_an_over()
    {
        match.Step();
        var play = match.Ground.GameModelScript;
        (Sides.BattingClub.currentMatchBalls, CONTROLLER.CurrentBall) = (6, -1);
        do
        {
            match.Ground.showAnimation();
        }
        while (Scenes.Stage.Running is null);

        match.Minimise();
        match.Wait(1);
        Assert.Equal((false, true), (play.Pause.isGamePaused, Scenes.Stage.Running is not null));

        match.PlayUntil(() => play.Pause.isGamePaused, withinSeconds: 20);
        Assert.Null(Scenes.Stage.Running);
    }

    /// <summary>The ends have changed, and another bowler has the ball.</summary>
    [Fact]
    public void Before_an_over_one_sees_who_bowls_and_faces_it()
    {
        match.Step();
        var dress = Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!;
        dress.loadStrikerAppearance(0);
        dress.loadNonStrikerAppearance(1);
        dress.loadFieldersAppearance(CONTROLLER.BowlTeamIndex);
        var batsmen = new[] { dress.LookOf(Who.Striker), dress.LookOf(Who.Runner) };
        do
        {
            Sides.ChangeEnds();
            CONTROLLER.CurrentBowlerIndex = CONTROLLER.CurrentBowlerIndex == 7 ? 8 : 7;
            (Sides.BattingClub.currentMatchBalls, CONTROLLER.CurrentBall) = (6, -1);
            match.Ground.showAnimation();
        }
        while (Scenes.Stage.Running is null);

        Assert.Equal(batsmen[CONTROLLER.StrikerIndex], dress.LookOf(Who.Striker));
        Assert.Equal(PlayerLook.ShirtName(Sides.Bowling.PlayerList[CONTROLLER.CurrentBowlerIndex].PlayerName), dress.getFielderName(10));
    }

    /// <summary>Who backs up on a ball that has no replay would go on doing so.</summary>
    [Fact]
    public void Nobody_leaves_his_picture_because_the_last_ball_goes_on()
    {
        match.Bowl();
        (Sides.BattingClub.currentMatchBalls, CONTROLLER.CurrentBall) = (6, -1);
        do
        {
            match.Ground.OnRelease();
            match.Ground.showAnimation();
        }
        while (Scenes.Stage.Running?.Name != "RunnerIdle");
        match.Wait(2);
        Assert.InRange(GroundPlan.Distance(match.Ground.runnerTransform.Get<Motion>()!.Bone("Hips").Position, Scenes.Stage.Running!.Place), 0, .4f);
    }

    /// <summary>One picture without him would be seen before the pitch is.</summary>
    [Fact]
    public void Who_walks_in_stays_in_his_picture_to_its_end()
    {
        match.Step();
        Scenes.WalkingBatsman.BatsmanEntry();
        var batsman = Scenes.WalkingBatsman.BatsmanEnter!;
        var place = batsman.Position;
        match.Ground.GameModelScript.Wickets.batsmanEntryStopped();
        Assert.Equal(place, batsman.Position);
    }

    /// <summary>One picture of the stumps alone would flash up before the next page.</summary>
    [Fact]
    public void Who_takes_guard_stays_in_his_picture_until_there_is_another_one()
    {
        match.Step();
        Scenes.Stage.Play(Stagings.StrikerReady, () => { });
        match.Ground.GameModelScript.introCompleted();
        Assert.True(Scenes.Stage.batsmanCutScene!.On);
        match.Wait(.1f);
        Assert.False(Scenes.Stage.batsmanCutScene.On);
    }

    [Fact]
    public void Whatever_is_seen_before_the_next_ball_a_broken_wicket_stands_again()
    {
        match.Step();
        var ground = match.Ground;
        (Sides.BattingClub.currentMatchBalls, CONTROLLER.CurrentBall) = (6, -1);
        do
        {
            AssertStandsAgainIn(ground.showAnimation);
        }
        while (Scenes.Stage.Running is null);
        AssertStandsAgainIn(Scenes.WalkingBatsman.BatsmanEntry);
        AssertStandsAgainIn(ground.GameModelScript.BeginSecondInnings);

        void AssertStandsAgainIn(Action scene)
        {
            ground.Appeals.StumpAnimation(ground.stump1, 0);
            scene();
            Assert.Equal(WicketClips.Upright, ground.stump1.Get<Motion>()!.State);
        }
    }

    /// <summary>The last view stays on until the next scene begins.</summary>
    [Fact]
    public void Who_opens_a_second_innings_in_the_field_stays_in_his_picture_to_its_end()
    {
        match.Step();
        CONTROLLER.currentInnings = 1;
        var fielder = match.Ground.fielderTransform[3];
        var place = fielder.Position = new Vector3(0, 0, 18);
        match.Ground.GameModelScript.IntroScript.skipIntro2();
        Assert.Equal(place, fielder.Position);

        match.Step();
        Assert.NotEqual(place, fielder.Position);
    }

    [Fact]
    public void The_batsmen_talk_once_when_they_have_stood_for_a_while()
    {
        match.Step();
        var play = match.Ground.GameModelScript;
        (Scenes.Occasions.showNewBatsmanCutscene, Scenes.Occasions.showBatsmenSpeakingCutscene, Sides.Striker.BallsPlayed) = (true, true, 0);
        Assert.Equal("BatsmanIdle_Crease", NameOfNext());

        play.MatchRewards.currentPartnership = 24;
        Assert.NotEqual("BatsmenSpeaking", NameOfNext());
        play.MatchRewards.currentPartnership = 25;
        Assert.Equal("BatsmenSpeaking", NameOfNext());
        Assert.NotEqual("BatsmenSpeaking", NameOfNext());

        string NameOfNext()
        {
            Scenes.ShowInterlude(3);
            return Scenes.Stage.Running!.Name;
        }
    }

    [Theory]
    [InlineData(5, 3, 26)]
    [InlineData(6, 0, 0)]
    public void One_in_three_who_come_in_early_is_to_be_seen_again_at_his_crease(int wickets, int fewest, int most)
    {
        match.Step();
        Sides.BattingClub.currentMatchWickets = wickets;
        var seen = Enumerable.Range(0, 40).Count(_ =>
        {
            Scenes.Occasions.showNewBatsmanCutscene = false;
            Scenes.WalkingBatsman.BatsmanEntry();
            return Scenes.Occasions.showNewBatsmanCutscene;
        });
        Assert.InRange(seen, fewest, most);
    }

    /// <summary>Nobody stands before the others, and who missed the ball is angry about it once.</summary>
    [Fact]
    public void An_idle_fielder_is_seen_away_from_the_pitch()
    {
        match.Step();
        var fielder = Scenes.fielderGO = match.Ground.fielderTransform[3];
        Scenes.Occasions.showFielderFrustrationCutScene = true;
        var clips = new List<string>();
        for (var scene = 0; scene < 9; scene++)
        {
            fielder.Position = new Vector3(-4, 0, 3);
            Scenes.ShowInterlude(0);
            Assert.Equal(new Vector3(-14, 0, 13), fielder.Position);
            Assert.InRange(Vector3.Dot(Vector3.Normalize(-fielder.Position), fielder.Placing.Z.AsVector3()), .999f, 1.001f);
            clips.Add(fielder.Get<Motion>()!.State);
        }
        Assert.Equal(("Disappointed3", 9), (clips[0], clips.Distinct().Count()));

        // One who walks away is followed.
        while (fielder.Get<Motion>()!.State != "ForwardWalk")
        {
            Scenes.ShowInterlude(0);
        }
        match.Wait(3);
        var seen = Scenes.Stage.CutSceneCamera!.OnScreen(fielder.Position + Vector3.UnitY);
        Assert.True(seen.Z > 0 && Math.Abs(seen.X - 640) < 80, seen.ToString());
    }

    /// <summary>All six ways come before any of them again. A click ends it once, and the player goes on bowling.</summary>
    [Fact]
    public void A_fielder_is_seen_on_the_way_to_his_new_place()
    {
        match.Step();
        var play = match.Ground.GameModelScript;
        var seen = new HashSet<string>();
        for (var scene = 0; scene < 6; scene++)
        {
            Scenes.showManualFieldCutScene();
            Assert.Equal((MatchAction.ManualField, false), (play.action, play.Pause.CanPauseGame));
            seen.Add(Scenes.Stage.Running!.Takes.Single().Name);
            match.Wait(.3f);
            Scenes.afterManualFieldCutScenes();
            Scenes.afterManualFieldCutScenes();
            Assert.Equal((MatchAction.Bowling, true, null), (play.action, play.Pause.CanPauseGame, Scenes.Stage.Running));
            Assert.True(match.Ground.mainCamera.Enabled && play.PreviewScreenScript.Owner.On);
        }
        Assert.Equal(6, seen.Count);
    }

    /// <summary>Who has thought already only asks. No click ends it, and a leader without his clip does not hold it up.</summary>
    [Theory]
    [InlineData("battingTeam", "computer", "Striker", false)]
    [InlineData("battingTeam", "user", "Batsman1_DRSAppeal", false)]
    [InlineData("bowlingTeam", "computer", "CaptainDiscuss", false)]
    [InlineData("bowlingTeam", "computer", "KeeperDiscuss", true)]
    [InlineData("bowlingTeam", "user", "DRS_CaptainAppeal", false)]
    public void A_side_is_seen_asking_for_a_review_once(string side, string player, string first, bool keeperLeads)
    {
        match.Step();
        match.Ground.Park();
        foreach (var fielder in Sides.Bowling.PlayerList)
        {
            fielder.isCaptain = fielder.isKeeper == keeperLeads;
        }
        match.Ground.GameModelScript.Replays.OnReviewAsked(side, player);
        var asked = 0;
        Scenes.showBatsmanForDRS(() => asked++);
        Assert.Equal(first, Scenes.Stage.Running!.Name);

        match.PlayUntil(() => Scenes.Stage.Running!.Next is null, withinSeconds: 12);
        match.Ground.mainUmpireAnimation.Owner.Get<Motion>()!.Speed = 0;
        match.PlayUntil(() => asked > 0, withinSeconds: 6);

        match.Wait(5);
        Assert.Equal((1, null), (asked, Scenes.Stage.Running));
    }

    /// <summary>The ball has hit the pads, and the non-striker was on his way down the pitch with it.</summary>
    [Fact]
    public void Batsmen_who_talk_over_a_review_stand_apart()
    {
        match.Bowl();
        match.PlayUntil(() => match.Ball.Z > 5);
        match.Ground.Ball.Hold();
        match.Ground.GameModelScript.Replays.OnReviewAsked("battingTeam", "computer");
        Scenes.showBatsmanForDRS(static () => { });
        match.Wait(2);

        var (striker, partner) = (match.Ground.batsmanTransform.Get<Motion>()!, match.Ground.runnerTransform.Get<Motion>()!);
        Assert.Equal((GroundAction.BeforeContact, "Striker"), (match.Ground.action, Scenes.Stage.Running!.Name));
        Assert.InRange(Vector3.Distance(striker.Bone("Hips").Position, partner.Bone("Hips").Position), 1, 2);
    }

    [Theory]
    [InlineData(0, true, false)]
    [InlineData(1, false, true)]
    [InlineData(2, true, true)]
    [InlineData(3, false, false)]
    public void Stand_ins_are_shown_one_by_one_and_leave_together(int which, bool batsman, bool runner)
    {
        match.Step();
        Scenes.Stage.hideBatsmanCutScene(which, true);
        Assert.Equal((batsman, runner), (Scenes.Stage.batsmanCutScene!.On, Scenes.Stage.runnerCutScene!.On));

        Scenes.Stage.batsmanCutScene.Position = default;
        Scenes.Stage.hideBatsmanCutScene(3, false);
        Assert.Equal((batsman, new Vector3(5000)), (Scenes.Stage.batsmanCutScene.On, Scenes.Stage.batsmanCutScene.Position));
    }
}
