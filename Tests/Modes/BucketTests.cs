/*
 * Plays the sixes challenge in a headless match and through the menu. Most tests choose the game
 * mode, bowl, replace the flight of the ball by a set one and step on until the ground has a
 * report, which stands for a decided ball; the next ball clears it again. The score lies in static
 * fields of BucketChallenge, where CrispNoOfLives counts lives lost, upward from 0, and not lives
 * left. Checks passed as eachStep run while the match goes on, so they also catch what is wrong
 * for a moment only. The last tests click through the menu instead, with Bat as their player.
 */
using System.Numerics;

namespace Tests;

/// <summary>The challenge of sixes.</summary>
public sealed class BucketTests
{
    /// <summary>Straight back past the bowler, to the side, and behind the wicket.</summary>
    [Theory]
    [InlineData(262, 28, 91, 14, 22, 0)]
    [InlineData(190, 26, 75, 14, 18, 0)]
    [InlineData(200, 20, 40, 8, 0, 1)]
    [InlineData(280, 40, 10, .6f, 0, 1)]
    [InlineData(80, 22, 50, 12, 0, 1)]
    public void Only_a_ball_over_the_rope_costs_no_life(float angle, float speed, float landing, float height, int points, int lives)
    {
        // The mode is handed over as a callback, because the ground and its game model depend on
        // it: later tests cast GameModelScript to BucketMatch.
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        match.Bowl();
        match.Hit(BallFlight.Arc(angle, speed, landing, height, contactHeight: .5f));
        match.PlayUntil(() => match.Ground.report is not null);
        // The report comes before the score. Points and lives are counted as the banner goes, so
        // reading them at once would find the old values.
        match.Wait(4);

        // One ball gives either a six or a lost life, hence 1 - lives for the sixes. The first row
        // expects 22 points, 0 lives lost and 1 six, the last one 0 points, 1 life lost and no
        // six.
        Assert.Equal((points, lives, 1 - lives), (BucketChallenge.CrispTotalPoint, BucketChallenge.CrispNoOfLives, BucketChallenge.CrispNoOfsixes));
        // The range takes the indices 1 to 9. These men still exist as objects, and count as
        // absent because they stand more than 100 from the centre.
        Assert.All(match.Ground.fielderTransform[1..10], fielder => Assert.True(fielder.Position.Length() > 100));
    }

    /// <summary>A high ball that comes down short of the rope runs on, and nobody fetches it.</summary>
    [Fact]
    public void The_picture_stays_with_the_batsman_while_a_lost_life_is_told()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        match.Bowl();
        match.Hit(BallFlight.Arc(230, 22, 62, 24, contactHeight: .5f));
        // The view needs a moment to change after the hit. Without this first wait the check below
        // would fail on the steps before the change.
        match.PlayUntil(() => match.Ground.Director.Shot == LiveShot.Shoulder);
        // From the change of view until the ball is decided, the shot must hold and the striker
        // must not rejoice, though his ball went high.
        match.PlayUntil(() => match.Ground.report is not null, eachStep: () =>
        {
            Assert.Equal(LiveShot.Shoulder, match.Ground.Director.Shot);
            Assert.False(match.Ground.strikerScript.IsRejoicing);
        });
        // Shows that the ball ran on to the rope after landing at 62, so the steps checked above
        // cover its whole way.
        Assert.True(match.Ground.ballOnboundaryLine);
    }

    /// <summary>There are no fielders, and yet the bowler's mates came to him, behind the banner of the lost life.</summary>
    [Fact]
    public void Nobody_celebrates_a_bowled_batsman_in_a_picture_of_his_own()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        var ground = match.Ground;
        // Aimed at the middle line, x = 0, where the stumps are hit if nothing is in the way.
        match.Bowl(new Vector3(0, 0, 7.5f));
        // Bat and batsman are taken out of the way on each step and not once, so that whatever the
        // game writes to them in between cannot bring them back before the ball arrives.
        match.PlayUntil(() => ground.report is not null, eachStep: () =>
        {
            (ground.batColliderHolder.On, ground.Batting.batRadius) = (false, 0);
            // At x = -1.6 he stands well beside the line of the ball, so it cannot strike his
            // pads.
            ground.batsmanTransform.Position = new Vector3(-1.6f, 0, 8.9f);
            Assert.Equal(ground.mainCamera, Camera.Current);
        });

        // Without this the test would also pass for a ball that missed the stumps, where there is
        // nothing to celebrate.
        Assert.Equal("bowled", ground.Contact.savedSummary);
    }

    /// <summary>His mates ran up out of nowhere, and the way of the ball went round and round with his hand.</summary>
    [Fact]
    public void A_bowler_who_catches_the_ball_is_alone_with_it()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        var (ground, arc) = (match.Ground, Scene.Current.Find("Ball/Arc")!);
        match.Bowl();
        // Switched on by hand, so that finding it off at the end proves that the catch has put it
        // out.
        arc.On = true;
        // The bearing runs from a point near the bat to where the bowler stands after his
        // delivery, so it has to be worked out after Bowl. Low and slow, the ball then comes
        // straight to him.
        match.Hit(BallFlight.Arc(GroundPlan.Bearing(new(.1f, 0, 8.8f), ground.fielder10Transform.Position), 12, 17, 5, contactHeight: .5f));
        // Measures where the men are seen, and on each step, since a man who appears for one
        // picture would be gone again by the time of the report.
        match.PlayUntil(() => ground.report is not null, eachStep: () =>
            Assert.All(ground.fielderTransform[1..10], man => Assert.True(GroundPlan.FromCentre(ground.SeenPlace(man)) > 100)));

        Assert.Equal("catch", ground.Contact.savedSummary);
        Assert.False(arc.On);
    }

    /// <summary>It has landed, and the life is lost, before he has it: the way of the ball hung from his hand.</summary>
    [Fact]
    public void A_bowler_who_fields_the_ball_swings_no_line_round()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        var (ground, arc) = (match.Ground, Scene.Current.Find("Ball/Arc")!);
        match.Bowl();
        arc.On = true;
        // The same direction as for a catch, but the ball is sent down to the ground in front of
        // him, so he fields it after it has landed.
        match.Hit(BallFlight.Down(GroundPlan.Bearing(new(.1f, 0, 8.8f), ground.fielder10Transform.Position), 14, 4, .5f));
        // The line may go out only when a hand has the ball. The second half of the condition
        // admits the very step in which he takes it, when the line is already off.
        match.PlayUntil(() => ground.Ball.Hand is not null, eachStep: () => Assert.True(arc.On || ground.Ball.Hand is not null));
        // The life is told later than he takes the ball, and through that whole time the line must
        // stay off.
        match.PlayUntil(() => ground.report is not null, eachStep: () => Assert.False(arc.On));
    }

    /// <summary>The camera looked for captain and keeper, who are not there, and showed an empty sky.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(15)]
    public void The_striker_is_seen_before_a_ball_where_others_would_show_the_captain_or_the_keeper(int balls)
    {
        using var match = new HeadlessMatch(choose: static () => (CONTROLLER.gameMode, CONTROLLER.opponentTeamIndex) = (CONTROLLER.GameMode.CrispBucketChallenge, 1));
        var (ground, eye) = (match.Ground, match.Ground.ultraMotionCamera.Owner);
        // The cutaway is asked for only when the batsman waits for the ball, the moment at which
        // the game itself would show one.
        match.PlayUntil(() => ground.action == GroundAction.BatsmanWaiting);
        ground.Cutaways.ShowBeforeBall(balls);
        match.PlayUntil(() => ground.ultraMotionCamera.Enabled);

        // Compares two bearings from the camera: to the batsman, and to a point one unit ahead of
        // it along its own z axis. If they differ by no more than 1, the camera looks at him.
        Assert.Equal(GroundPlan.Bearing(eye.Position, ground.batsmanTransform.Position), GroundPlan.Bearing(eye.Position, eye.ToWorld(Vector3.UnitZ)), 1f);
    }

    /// <summary>The next ball follows at once, also after an over.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void Sixes_points_and_lives_stay_in_the_picture_between_two_balls(int balls)
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        var play = (BucketMatch)match.Ground.GameModelScript;
        // The game bowls this ball by itself, so there is no call to Bowl, and the wait allows for
        // all that comes before a first ball.
        match.PlayUntil(() => match.Ground.ballStatus == "bowling", withinSeconds: 60);
        // Set while the ball is on its way and not yet counted. The row 0 stores -1, as before a
        // first ball, and the row 5 stores 4, so that this ball ends the over.
        play.Scorer.currentBall = balls - 1;
        match.Hit(BallFlight.Arc(262, 28, 91, 14, contactHeight: .5f));
        match.PlayUntil(() => match.Ground.report is not null);

        // The report becomes null again as the next ball is prepared. The board has to be on in
        // each step until then.
        match.PlayUntil(() => match.Ground.report is null, eachStep: () => Assert.True(play.CrispScoreBoardScript.Owner.On));
    }

    /// <summary>The picture stood still for as long as the umpire warned the bowler, whom nobody saw.</summary>
    [Fact]
    public void A_missed_bouncer_costs_its_life_as_soon_as_any_other_ball()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        var ground = match.Ground;
        // The ball travels towards greater z and the batsman stands near 9, so a ball pitched at
        // -2 is very short and rises.
        match.Bowl(new Vector3(-.6f, 0, -2));
        // With the bat put out of action on each step the ball passes him and ends in a hand.
        match.PlayUntil(() => ground.Ball.Hand is not null, eachStep: () => (ground.batColliderHolder.On, ground.Batting.batRadius) = (false, 0));
        // Makes sure that the umpire did count it as a bouncer; otherwise the wait below would
        // only time an ordinary ball.
        Assert.True(ground.Umpiring.bouncerBall);

        // The limit of two seconds is the test itself: the banner has to come within it, with no
        // time left for a warning.
        match.PlayUntil(() => ((BucketMatch)ground.GameModelScript).CrispLivesTweenScript.Owner.On, withinSeconds: 2);
    }

    /// <summary>He leaves the ball, and the next one begins in the same view.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_is_seen_to_hop_back_to_his_place(bool isWide)
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        var (ground, viewer) = (match.Ground, new Viewer());
        // The viewer looks from the start, so that it knows where everybody stood before the ball
        // came.
        match.PlayUntil(() => ground.ballStatus == BallStatus.Bowling, withinSeconds: 60, viewer.Look);
        // The umpire's finding is forced on each step, with the mark that it has been checked, so
        // the row alone decides whether the ball is a wide.
        match.PlayUntil(() => ground.report is not null, eachStep: () =>
        {
            (ground.Umpiring.wideBall, ground.Umpiring.wideBallChecked) = (isWide, true);
            viewer.Look();
        });
        // A wide does not count as faced. This confirms that the forced finding has reached the
        // report.
        Assert.Equal(!isWide, ground.report!.IsFaced);
        // A hop would come between the report and the next delivery, so the viewer goes on looking
        // until that ball is on its way.
        match.PlayUntil(() => ground.ballStatus == BallStatus.Bowling, eachStep: viewer.Look);
        Faults.AssertNone(viewer.Faults);
    }

    /// <summary>The umpire has answered an appeal: "NOT OUT" stood over the lives that are left.</summary>
    [Theory]
    [InlineData(false, "That was no six")]
    [InlineData(true, SpriteList.LBWSprite)]
    public void A_ball_on_the_pads_tells_why_it_has_cost_a_life(bool isOut, string reason)
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        var banner = ((BucketMatch)match.Ground.GameModelScript).CrispLivesTweenScript;
        match.Bowl();
        // The answer is laid down before the appeal is made, so that the umpire finds it when he
        // is asked.
        match.Ground.Appeals.LBW = isOut;
        match.Ground.Appeals.CanMadeLBWAppeal();
        match.PlayUntil(() => banner.Owner.On);
        match.Wait(.5f);

        // Searches the texts drawn within the banner. Given not out, it must say that the ball was
        // no six; given out, it must carry the word for leg before.
        Assert.Contains(reason, Notice.Texts(banner.Tree));
    }

    /// <summary>For one picture CAUGHT flew across the lives that are left, before they told it themselves.</summary>
    [Fact]
    public void No_word_shows_beside_the_banner_of_a_lost_life()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        var banner = ((BucketMatch)match.Ground.GameModelScript).CrispLivesTweenScript;
        banner.ShowMe();
        match.Step();
        // Queued on the ground's own clock with no delay, so the word is called for within the
        // next step, while the banner is already up.
        match.Ground.After(0, static () => AnimationManager.ChangeAndPlayAnimation(SpriteList.CaughtSprite));
        match.Step();

        // The word is not lost: the banner takes it into its own texts, and the animation that
        // would fly across the picture does not play.
        Assert.Contains(SpriteList.CaughtSprite, Notice.Texts(banner.Tree));
        Assert.False(AnimationManager.Instance!.IsPlaying);
    }

    /// <summary>
    /// Looks at the banner after ShowMe and before any step, which is the state a first picture
    /// would show.
    /// </summary>
    [Fact]
    public void The_banner_of_a_lost_life_does_not_flash_up_before_it_comes()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        var banner = ((BucketMatch)match.Ground.GameModelScript).CrispLivesTweenScript;
        banner.ShowMe();

        // Alpha 0 means that it starts fully transparent. Single also demands that the banner has
        // exactly one widget at its root, so no other can show through.
        Assert.Equal(0, banner.Tree.Children.OfType<Widget>().Single().Alpha);
    }

    /// <summary>However loud the crowd was before.</summary>
    [Fact]
    public void The_crowd_groans_deeply_at_a_lost_life()
    {
        // Created before the match and therefore disposed after it, so it outlives whatever the
        // match still plays while closing.
        using var recorder = new Recorder();
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        var heard = new List<string>();
        var sound = new SceneObject("Sound").Add(new SoundController());
        recorder.Began += heard.Add;
        // Gives the crowd a state from before, which must not change the choice: the groan
        // expected below is the same clip regardless.
        sound.weightageValue = 3;
        ((BucketMatch)match.Ground.GameModelScript).CrispLivesTweenScript.ShowMe();

        Assert.Contains(heard, static clip => clip.EndsWith("DisAppoint5", StringComparison.Ordinal));
    }

    /// <summary>It is counted as the banner goes, which is long after the groan. Then the next man stands there, a star as they all are.</summary>
    [Fact]
    public void No_crowd_cheers_a_lost_life()
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        var heard = new List<string>();
        new SceneObject("Sound").Add(new SoundController());
        // All men of the batting side are made stars, so whoever comes in next would give the
        // crowd a reason to cheer.
        Array.ForEach(CONTROLLER.PlayingTeamList[0].PlayerList, static man => man.BatsmanList.battingSkill = 80);
        match.Bowl();
        match.Hit(BallFlight.Arc(280, 40, 10, .6f, contactHeight: .5f));
        // Listens only from here on, since a cheer at the delivery or the stroke would say nothing
        // about the lost life.
        recorder.Began += heard.Add;
        match.PlayUntil(() => match.Ground.report is not null);
        // The count and the arrival of the next man both fall after the report, so the listening
        // goes on until the next ball is bowled.
        match.PlayUntil(() => match.Ground.ballStatus == BallStatus.Bowling);

        // A groan must be among the clips; otherwise the missing cheer below could just mean that
        // no sound was played at all.
        Assert.Contains(heard, static clip => clip.Contains("/DisAppoint", StringComparison.Ordinal));
        Assert.DoesNotContain(heard, static clip => clip.Contains("/Cheer", StringComparison.Ordinal));
    }

    /// <summary>Off a good length and off a short one.</summary>
    [Theory]
    [InlineData(CONTROLLER.GameMode.None, 4, "WellLeftNormalHeight", true)]
    [InlineData(CONTROLLER.GameMode.None, 0, "LeaveTheBallBouncer", true)]
    [InlineData(CONTROLLER.GameMode.CrispBucketChallenge, 4, "WellLeftNormalHeight", false)]
    [InlineData(CONTROLLER.GameMode.CrispBucketChallenge, 0, "LeaveTheBallBouncer", false)]
    public void Nobody_praises_a_leave_that_costs_a_life(CONTROLLER.GameMode mode, float length, string leave, bool isPraised)
    {
        // The same two balls are bowled in both modes. The rows without the challenge show that
        // the praise does come elsewhere, which gives its absence in the challenge a meaning.
        using var recorder = new Recorder();
        using var match = new HeadlessMatch(choose: () => CONTROLLER.gameMode = mode);
        var heard = new List<string>();
        new SceneObject("Sound").Add(new SoundController()).InitiateGroundAudio();
        recorder.Began += heard.Add;
        match.Bowl(new Vector3(-.4f, 0, length), pace: 10);
        match.Wait(2);

        // The kind of leave depends on the length: pitched at 4 it is left at normal height, at 0
        // as a bouncer. If he played a stroke instead, the praise would prove nothing.
        Assert.Equal(leave, match.Ground.Batting.shotPlayed);
        Assert.Equal(isPraised, heard.Any(static clip => clip.Contains("WellLeft", StringComparison.Ordinal)));
    }

    /// <summary>
    /// Both rows report a wicket to the commentary. Only the type tells them apart: None is a life
    /// lost without a dismissal, Bowled a real one that is still called.
    /// </summary>
    [Theory]
    [InlineData(WicketType.None, false)]
    [InlineData(WicketType.Bowled, true)]
    public void A_lost_life_is_not_told_as_a_wicket(int type, bool isTold)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        var heard = new List<string>();
        new SceneObject("Sound").Add(new SoundController()).InitiateGroundAudio();
        recorder.Began += heard.Add;
        // The scored ball is passed in directly, so the commentary is tested without bowling, and
        // the type is the one value that differs.
        match.Ground.GameModelScript.MatchCues.DetermineFollowUpCommentary(
            new ScoredBall(IsLegal: true, IsFaced: true, 0, 0, 0, IsWicket: true, type, Bowler: 6, 0, Out: 0, IsBoundary: false));
        match.Wait(2);

        Assert.Equal(isTold, heard.Any(static sound => sound.Contains("Wicket", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData(CONTROLLER.GameMode.QuickPlay, true)]
    [InlineData(CONTROLLER.GameMode.CrispBucketChallenge, false)]
    public void Openers_are_greeted_where_they_walk_in(CONTROLLER.GameMode mode, bool isTold)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch(choose: () => CONTROLLER.gameMode = mode);
        var sound = new SceneObject("Sound").Add(new SoundController());
        sound.InitiateGroundAudio();
        List<string> heard = [];
        // Attached after the ground's audio has started, so that the sounds of the start are not
        // taken for a greeting.
        recorder.Began += heard.Add;
        match.Ground.GameModelScript.TakeOpeners(0, 1);

        // The spoken intro is looked for among the clips the controller holds, the cheer among
        // those that have begun to play. In the challenge both must be missing.
        Assert.Equal(isTold, sound.commentaryClips.Any(static clip => clip.Contains("intro_opening_", StringComparison.Ordinal)));
        Assert.Equal(isTold, heard.Any(static clip => clip.Contains("/Cheer", StringComparison.Ordinal)));
    }

    /// <summary>Nobody fetches a ball, whatever becomes of it: he leaves some, and plays at the others in time or not.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Every_ball_ends_soon(int seed)
    {
        using var match = new HeadlessMatch(seed, choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        // Lives lost are set back to 0 before each ball, so the challenge does not end within the
        // 150. The type of bowler runs through 0 to 3, and he plays at each third ball: at ball 0
        // with power, at ball 3 without, while balls 1 and 2 are left.
        for (var ball = 0; ball < 150; ball++)
        {
            (BucketChallenge.CrispNoOfLives, CONTROLLER.BowlerType) = (0, ball % 4);
            match.Bowl(pace: Dice.UpTo(1, 10), swing: Dice.UpTo(0, 4), spin: Dice.Real(0, 12.5f));
            // The stroke starts once the ball has passed this z. Near 0 that is early, near 9 the
            // ball is already with the batsman and he is late.
            var (plays, from) = (ball % 3 == 0, Dice.Real(0, 9));
            // Nine seconds are the rule under test: whatever the ball does, it must be decided by
            // then.
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 9, eachStep: () =>
            {
                if (plays && match.Ball.Z > from)
                {
                    // Cleared at once, so that one ball gets one stroke and not another on each
                    // step after it.
                    plays = false;
                    match.Ground.Batting.ShotSelected(isPower: ball % 2 == 0, Dice.UpTo(1, 10), Dice.Real(0, 360));
                }
            });
        }
    }

    /// <summary>Behind the result the camera comes closer to the beaten batsman, however long the player reads.</summary>
    [Fact]
    public void The_result_can_be_read_for_as_long_as_one_likes()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        // The field counts lives lost, so with one less than Lives the next loss ends the
        // challenge.
        BucketChallenge.CrispNoOfLives = BucketChallenge.Lives - 1;
        match.Bowl(new Vector3(0, 0, 7.5f));
        match.PlayUntil(() => match.Ground.ballStatus == BallStatus.Bowled, eachStep: () => match.Ground.batsmanTransform.Position = new Vector3(-1.6f, 0, 8.9f));
        // The camera goes on moving in behind the result. After so long a wait an approach without
        // an end would have taken the field of view below 1.
        match.Wait(40);
        Assert.InRange(Camera.Current!.FieldOfView, 1, 60);
    }

    [Fact]
    public void Who_closes_the_window_as_his_last_life_is_lost_keeps_his_best()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        (BucketChallenge.CrispNoOfLives, BucketChallenge.CrispTotalPoint) = (BucketChallenge.Lives - 1, 70);
        match.Bowl(new Vector3(0, 0, 7.5f));
        // Stops as soon as he is bowled, before the loss is counted and the result shown, so the
        // best has to be kept by the closing itself.
        match.PlayUntil(() => match.Ground.ballStatus == BallStatus.Bowled);

        match.Close();

        Assert.Equal(70, BucketChallenge.Best);
    }

    /// <summary>By mouse alone, after a match of his own eleven: he meets some balls and leaves the others.</summary>
    [Theory]
    [InlineData("Men", 3, CONTROLLER.GenderState.Men)]
    [InlineData("Women", 2, CONTROLLER.GenderState.Women)]
    public void It_is_played_to_its_end_and_begins_anew_against_the_same_side(string league, int club, CONTROLLER.GenderState side)
    {
        // This button belongs to the result, so its being offered tells the loop below that a
        // round is over.
        const string again = "Empty it and go again";
        using var menu = new MenuWalk();
        // One past the last club is the index that a match of the own eleven leaves behind. The
        // challenge must replace it by the chosen club.
        CONTROLLER.BattingTeamIndex = CONTROLLER.TeamList.Length;
        menu.Press("CrispBucketChallenge", league, "Play");
        var (opponents, best) = (new List<(int, string)>(), 0);
        for (var round = 0; round < 2; round++)
        {
            menu.WaitUntil(static () => GroundController.instance is { ballStatus: "bowling" });
            // Run at the start of both rounds, so the second one proves that sixes and lives have
            // been set back to 0.
            Assert.Equal((club, side, 0, 0), (CONTROLLER.BattingTeamIndex, CONTROLLER.genderState, BucketChallenge.CrispNoOfsixes, BucketChallenge.CrispNoOfLives));
            opponents.Add((CONTROLLER.opponentTeamIndex, CONTROLLER.selectedGround));
            // Bat takes at least one step a turn, and 12,000 turns are the limit for a round. The
            // offered buttons are searched on each sixtieth turn only, which keeps the loop quick.
            for (var step = 0; step < 12_000 && !(step % 60 == 0 && MenuWalk.Offered().Contains(again)); step++)
            {
                Bat(menu);
            }
            Assert.Equal(3, BucketChallenge.CrispNoOfLives);
            // A six brings between 15 and 30 points, so two of them must give a total from 30 to
            // 60.
            Assert.InRange(BucketChallenge.CrispTotalPoint, BucketChallenge.CrispNoOfsixes * 15, BucketChallenge.CrispNoOfsixes * 30);
            // Only the first three balls are met, so there can be no more than three sixes, and at
            // least one of them has to succeed.
            Assert.InRange(BucketChallenge.CrispNoOfsixes, 1, 3);
            best = Math.Max(best, BucketChallenge.CrispTotalPoint);
            Assert.Equal(best, BucketChallenge.Best);
            menu.Press(again);
        }
        // Opponent and ground are compared as a pair, so the second round must repeat both.
        Assert.Single(opponents.Distinct());
        Assert.NotEqual(club, opponents[0].Item1);
    }

    [Fact]
    public void Who_has_no_club_chooses_one_before_he_bats()
    {
        using var menu = new MenuWalk();
        // With -1 he has no club, and Play must lead to the choice of one before any match.
        CONTROLLER.totalUserData.userData.Tarvo.Hid = -1;
        menu.Press("CrispBucketChallenge", "Play", "Club5", "This is home", "Claim");
        Assert.Equal(5, CONTROLLER.totalUserData.userData.Tarvo.Hid);
        menu.Strike("Escape");
        Assert.Contains("CrispBucketChallenge", MenuWalk.Offered());
        // The club is stored by now, so the same button leads straight into the match without
        // asking again.
        menu.Press("CrispBucketChallenge", "Play");
        menu.WaitUntil(static () => GroundController.instance is not null);
        Assert.Equal(5, CONTROLLER.myTeamIndex);
    }

    /// <summary>The first three balls go back over the bowler.</summary>
    private static void Bat(MenuWalk menu)
    {
        var ground = GroundController.instance!;
        // A ball ends as a six or a lost life, so the sum is the number of balls counted. From the
        // third on he leaves them, which loses the lives needed to end the round.
        var isMet = BucketChallenge.CrispNoOfsixes + BucketChallenge.CrispNoOfLives < 3;
        // The stroke is drawn up the screen while the ball is between -2 and -1 and let go once it
        // has passed 0. Between the two he holds the button and waits.
        if (isMet && ground.ballStatus == "bowling" && ground.ballTransform.Position.Z is > -2 and < -1)
        {
            menu.Do("press 640 400", 1);
            menu.Do("move 640 200", 1);
        }
        else if (isMet && ground.ballStatus == "bowling" && ground.ballTransform.Position.Z > 0)
        {
            menu.Do("release", 1);
        }
        else
        {
            // Time has to pass here as well, or the ball would not move on and the caller would
            // use up its turns.
            menu.Wait(1);
        }
    }
}
