/*
 * Plays single balls in a HeadlessMatch and checks what the batting makes of the player's input:
 * stroke, timing word, direction, map, and how bat, ball and body move. A test usually bowls, lets
 * PlayUntil step the match to a certain Ball.Z, then swipes, drives Devices or calls ShotSelected,
 * and reads the state of match.Ground. Ball.Z grows towards the striker, and a swipe at 0 is
 * perfect; below that it is early, above it late. Settings such as CONTROLLER, Sides, Clock and
 * Devices are static, so those that must hold from the start go in through the choose callback.
 * Where a test needs a miss, it tries one seed after another until chance gives one.
 */
using System.Numerics;

namespace Tests;

public sealed class BattingTests
{
    /// <summary>
    /// The spot where the ball pitches. Tests that want the striker to leave the ball alone keep
    /// the length and move X out to -.6.
    /// </summary>
    private static readonly Vector3 driveable = new(-.25f, 0, 5);

    /// <summary>Swipes on the player's screen: right is the on side and up is behind the striker.</summary>
    [Theory]
    [InlineData(0, -100, "StraightDrive")]
    [InlineData(-60, -80, "MidOffDrive,DownTheTrackMidOff")]
    [InlineData(-100, -20, "CoverDrive2,ExtraCoverDrive,SquarePush,OffDrive3")]
    [InlineData(100, -30, "OnDrive,OnDrive2,FrontFootPush")]
    [InlineData(100, 40, "OnSidePush")]
    public void The_ball_goes_where_the_player_swipes(int right, int up, string strokes)
    {
        using var match = new HeadlessMatch();
        match.Bowl(driveable);
        // At 0 the timing is perfect, so the direction is not disturbed by a bad stroke.
        match.Swipe(right, up, whenBallIsAt: 0);
        match.PlayUntil(() => match.Ground.ballStatus == "shotSuccess");

        // Atan2 gives -180 to 180 while ballAngle is compared on a scale from 0 to 360. A swipe of
        // (0, -100) gives -90 and so 270, straight back past the bowler; (100, 40) stays at about
        // 21.8.
        var swiped = (MathF.Atan2(up, right) * GroundPlay.RAD2DEG + 360) % 360;
        Assert.Contains(match.Ground.Batting.shotPlayed, strokes.Split(','));
        Assert.Equal("PERFECT", match.Ground.Batting.TimingWord);
        Assert.Equal(swiped, match.Ground.ballAngle, 1f);

        // The scorer is told of the stroke, not of the throw.
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);
        Assert.Equal(swiped, match.Ground.ReturnAngle(), 1f);
    }

    [Theory]
    [InlineData("HeadInjury1", "R")]
    [InlineData("HeadInjury2", "R")]
    [InlineData("HeadInjury2", "L")]
    [InlineData("StomachInjury", "L")]
    public void Whom_the_ball_hurts_stays_side_on_with_the_bat_in_his_hand(string blow, string hand)
    {
        using var match = new HeadlessMatch();
        match.Step();
        // The hand is changed between Park and ResetGroundElements, before the clip starts, so
        // that the striker is set up anew with the hand of the row.
        match.Ground.Park();
        Sides.Striker.BattingHand = hand;
        match.Ground.ResetGroundElements();
        match.Ground.strikerScript.crossFadeAnimation(blow);
        match.Wait(1);

        var motion = match.Ground.batsmanTransform.Get<Motion>()!;
        // Z runs along the pitch, so the thighs differ in it when he stands side on and hardly at
        // all when he faces the bowler.
        var (left, right) = (motion.Bone("LeftThigh").Position.Z, motion.Bone("RightThigh").Position.Z);
        Assert.Equal((blow, hand), (motion.State, HeadlessMatch.HandWithBat(motion.Owner)));
        // A right-hander has his left thigh nearer to the bowler and so at the smaller Z; for a
        // left-hander the difference is turned round to stay positive.
        Assert.InRange(hand == "L" ? left - right : right - left, .1f, .5f);
    }

    /// <summary>
    /// Wherever the ball pitches and whatever stroke is asked for. It is seen to come to the blade at its own pace, and turns there;
    /// the bat does not wait for it.
    /// </summary>
    [Theory]
    [InlineData("right", 0)]
    [InlineData("left", 1)]
    public void A_perfect_swipe_always_meets_the_ball(string hand, int bowlerType)
    {
        // The seed fixes the dice, and with them the 80 spots drawn below.
        using var match = new HeadlessMatch(seed: 6);
        // This is the ball as it is drawn, which is measured apart from match.Ball, the ball of
        // the play.
        var (seen, last, longest) = (Scene.Current.Find("Ball/Seen")!, default(Vector3), 0f);
        // Here left is the time that the clip still had until contact at the last look, and swung
        // is how much of it the latest step used up.
        var (striker, left, swung, paces) = (match.Ground.batsmanTransform.Get<Motion>()!, 0f, 0f, new List<float>());
        (CONTROLLER.StrikerHand, CONTROLLER.BowlerType) = (hand, bowlerType);
        // Ten directions in turn, eight balls for each. Ball 0 is lofted towards 1 and ball 13 is
        // kept down towards 4, so odd directions are the lofted ones and even ones stay on the
        // ground.
        for (var ball = 0; ball < 80; ball++)
        {
            // X is mirrored for a left-hander, so both hands get the same spread from the off side
            // to just past the middle.
            var spot = new Vector3(Dice.Real(-.45f, .1f) * (hand == "right" ? 1 : -1), 0, Dice.Real(1, 8));
            match.Bowl(spot);
            match.PlayUntil(() => match.Ball.Z > 0);
            match.Ground.Batting.ShotSelected(ball % 2 == 0, ball % 10 + 1, ComputerDirection.Angle(ball % 10 + 1));
            // How far the ball comes in one step. It must be read before the hit, since
            // horizontalSpeed afterwards is that of the struck ball.
            var stride = match.Ground.horizontalSpeed * Clock.Step;
            (last, longest) = (seen.Position, 0);
            // The limit on Z ends the wait for a ball that was missed, so that the assertion below
            // can name the stroke and the spot.
            match.PlayUntil(() => match.Ground.ballStatus != "bowling" || match.Ball.Z > 10.3f, eachStep: Look);

            Assert.True(match.Ground.ballStatus == "shotSuccess", $"{match.Ground.Batting.shotPlayed} at {spot}: {match.Ground.ballStatus}");
            // The play may count the hit a little before the drawn ball gets to the bat, so the
            // picture has up to a tenth of a second to catch up.
            match.PlayUntil(() => match.Ground.seenBall.IsHit, withinSeconds: .1f, Look);
            Assert.InRange(FromTheBlade(seen.Position), 0, .12f);
            // At least one drawn step is as long as the ball's own stride, and none is longer than
            // 1.6 of them: it neither dawdles nor leaps to the blade.
            Assert.InRange(longest, stride, 1.6f * stride);
            // Seconds of the clip used up in the last step, divided by the length of a step: 1
            // means that the bat swings at its natural pace, 0 that it stands still.
            paces.Add(swung / Clock.Step);
        }
        // A single swing may be hurried or held back a little; it is the average over all the
        // balls that must be near 1.
        Assert.InRange(paces.Average(), .75f, 1.25f);

        // Runs after each step. The right side of a tuple is worked out before anything is
        // assigned, so last and left still hold the values of the step before.
        void Look()
        {
            (last, longest) = (seen.Position, Math.Max(longest, Vector3.Distance(last, seen.Position)));
            // With no time left to give, Until returns null, which counts as 0.
            var now = striker.Until("contact") ?? 0;
            (left, swung) = (now, left - now);
        }
    }

    /// <summary>Every third one passed it, and came off the air before the stumps.</summary>
    [Theory]
    [InlineData(1.3f)]
    [InlineData(2)]
    [InlineData(2.7f)]
    public void A_short_ball_that_is_driven_back_turns_at_the_bat(float length)
    {
        using var match = new HeadlessMatch();
        match.Bowl(new Vector3(0, 0, length));
        match.PlayUntil(() => match.Ball.Z > 0);
        // ShotSelected wants both the number of the segment and the angle, so the one is worked
        // out from the other.
        match.Ground.Batting.ShotSelected(isPower: false, GroundPlan.Segment(Batting.StraightBack), Batting.StraightBack);
        match.PlayUntil(() => match.Ground.seenBall.IsHit);

        // All three lengths must bring out this stroke, otherwise the distance below would be
        // measured for another one.
        Assert.Equal("BackFootStraightDrive", match.Ground.Batting.shotPlayed);
        Assert.InRange(FromTheBlade(match.Ground.seenBall.Place), 0, .12f);
    }

    /// <summary>It comes a little before the ball, or after it, and all but stood still for two or three steps before they met.</summary>
    [Theory]
    [InlineData(-4, "EARLY")]
    [InlineData(3, "LATE")]
    public void A_mistimed_bat_does_not_wait_for_the_ball(float swipedAt, string timing)
    {
        using var match = new HeadlessMatch(seed: 6);
        var (striker, last, hits) = (match.Ground.batsmanTransform.Get<Motion>()!, 0f, 0);
        for (var ball = 0; ball < 20; ball++)
        {
            match.Bowl(new Vector3(Dice.Real(-.45f, .1f), 0, Dice.Real(1, 8)));
            // The stroke is chosen four units before the perfect moment or three after it, which
            // gives EARLY and LATE.
            match.PlayUntil(() => match.Ball.Z > swipedAt);
            match.Ground.Batting.ShotSelected(ball % 2 == 0, ball % 10 + 1, ComputerDirection.Angle(ball % 10 + 1));
            // A mistimed ball may also be missed, and then the limit on Z ends the wait.
            match.PlayUntil(() => match.Ground.seenBall.IsHit || match.Ball.Z > 10.3f, eachStep: Look);
            // Misses are allowed here but counted, because Look checks the bat only once the ball
            // is hit.
            hits += match.Ground.ballHitTheBall ? 1 : 0;

            Assert.Equal(timing, match.Ground.Batting.TimingWord);
        }
        // With fewer than five hits the check in Look would have had too little to look at to
        // prove anything.
        Assert.InRange(hits, 5, 20);

        void Look()
        {
            var now = striker.Until("contact") ?? 0;
            // From the hit on, the clip must get at least .4 of a step nearer to contact in each
            // step. A bat that waited for the ball would show a difference near 0.
            Assert.True(!match.Ground.ballHitTheBall || last - now > .4f * Clock.Step, $"{match.Ground.Batting.shotPlayed} goes on by {last - now:0.000} s.");
            last = now;
        }
    }

    /// <summary>
    /// Distance from the ball to the nearest point on the line through the blade, not to its
    /// middle, so a hit near the toe counts as well as one in the centre.
    /// </summary>
    private static float FromTheBlade(Vector3 ball)
    {
        var (middle, toe) = (Scene.Current.Find("Batsman/Bat/Middle")!.Position, Scene.Current.Find("Batsman/Bat/Toe")!.Position);
        var half = toe - middle;
        // The dot product tells how far along the blade the ball lies: 0 is the middle, 1 the toe
        // and -1 the other end. With a half of .3 and a ball .15 towards the toe it is .5; at .6
        // it would be 2 and is clamped to the toe.
        return Vector3.Distance(ball, middle + half * Math.Clamp(Vector3.Dot(ball - middle, half) / half.LengthSquared(), -1, 1));
    }

    /// <summary>A ball at his head, one that he would run at if he had the time, one far outside the off stump.</summary>
    [Theory]
    [InlineData(-.2f, 1, 9, 1, false)]
    [InlineData(-.2f, 5, 5, 1, true)]
    [InlineData(-.9f, 5, 5, 3, false)]
    public void The_striker_stays_on_his_feet(float across, float length, int pace, int direction, bool lofts)
    {
        using var match = new HeadlessMatch();
        match.Bowl(new Vector3(across, 0, length), pace);
        match.PlayUntil(() => match.Ball.Z > 0);
        match.Ground.Batting.ShotSelected(lofts, direction, ComputerDirection.Angle(direction));
        // The hips stand for the whole body: a leap or a sudden slide of the figure shows in them
        // first.
        var hips = match.Ground.batsmanTransform.Get<Motion>()!.Bone("hips");
        var (last, quickest, highest) = (hips.Position, 0f, 0f);
        // Goes on for .3 seconds after the contact, so the follow-through is measured too.
        match.PlayUntil(() => match.Ground.ballHitTheBall && Clock.Now > match.Ground.BallInPlay.ballConnectedTiming + .3f, eachStep: () =>
        {
            // Distance in one step divided by the length of the step gives a speed, which does not
            // depend on how fine the steps are.
            quickest = Math.Max(quickest, Vector3.Distance(last, hips.Position) / Clock.Step);
            (last, highest) = (hips.Position, Math.Max(highest, hips.Position.Y));
        });

        Assert.InRange(quickest, 0, 5);
        // A striker who is lifted off his feet would have his hips above this height.
        Assert.InRange(highest, 0, 1.1f);
    }

    /// <summary>The ball goes so far in a step that two equal swipes got different verdicts, as chance had it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(.012f)]
    [InlineData(-.012f)]
    public void A_swipe_is_judged_by_its_own_moment_and_not_by_that_of_its_step(float secondsAgo)
    {
        using var match = new HeadlessMatch();
        match.Bowl(driveable);
        match.Swipe(0, -100, whenBallIsAt: 0, secondsAgo);

        // Takes the ball back to where it was at the swipe: by the step that has been played
        // since, and by secondsAgo. At a speed of 30, .012 seconds make .36 units; a negative
        // value puts the swipe later than the start of that step.
        var ball = match.Ball.Z - (Clock.Step + secondsAgo) * match.Ground.horizontalSpeed;
        Assert.Equal(TimingBands.At(ball), match.Ground.Batting.battingTimingMeter, .1f);
    }

    [Fact]
    public void A_press_on_the_loft_is_no_swipe_and_lofts_the_next_one()
    {
        using var match = new HeadlessMatch();
        match.Bowl(driveable);
        match.Ground.GameModelScript.BattingControlsScript.LoftBtn.Press();
        // A press without any movement, as the tap on the button is. It must not use up the
        // stroke.
        match.Swipe(0, 0, whenBallIsAt: -5);
        match.Swipe(0, -100, whenBallIsAt: 0);
        match.PlayUntil(() => match.Ground.ballStatus == "shotSuccess");

        Assert.True(match.Ground.Batting.powerShot);
        // The second swipe goes straight, so 270 shows that the angle was taken from it and not
        // from the tap.
        Assert.Equal(270, match.Ground.ballAngle, 1f);
        // A first bounce this far away means that the ball really went into the air; powerShot
        // alone would not show it.
        Assert.InRange(match.Ground.BallInPlay.ballTimingFirstBounceDistance, 90, 145);
    }

    [Theory]
    [InlineData("easy", "PERFECT")]
    [InlineData("hard", "TOO EARLY")]
    public void On_the_easiest_level_a_swipe_that_came_much_too_early_can_be_mended(string difficulty, string verdict)
    {
        // The callback sets the level for the match from its start, not after it has been set up.
        using var match = new HeadlessMatch(choose: () => CONTROLLER.difficultyMode = difficulty);
        var preview = match.Ground.GameModelScript.PreviewScreenScript;
        preview.ShowMe();
        match.Bowl(driveable);
        match.Swipe(0, -100, whenBallIsAt: -7);
        Assert.Equal("TOO EARLY", match.Ground.Batting.SwipeVerdict);

        // Another direction than the first swipe, so the map can show which of the two is in
        // force.
        match.Swipe(100, -30, whenBallIsAt: 0);

        Assert.Equal(verdict, match.Ground.Batting.SwipeVerdict);
        // The map counts its degrees from another line and the other way round: a Shotangle of 270
        // becomes -180. On the hard level the first swipe stands, on the easy one the second.
        Assert.Equal(90 - match.Ground.Batting.Shotangle, preview.Tree.Children.OfType<MiniMap>().Single().Aim?.Degrees);
    }

    /// <summary>After a wicket or a boundary the map has been away, and its first picture would still show the stroke.</summary>
    [Fact]
    public void The_map_comes_back_without_the_stroke_of_the_ball_before()
    {
        using var match = new HeadlessMatch();
        var preview = match.Ground.GameModelScript.PreviewScreenScript;
        var map = preview.Tree.Children.OfType<MiniMap>().Single();
        preview.ShowMe();
        match.Bowl(driveable);
        match.Swipe(0, -100, whenBallIsAt: 0);
        // The map takes up the stroke when the match is stepped, not at the swipe itself.
        match.Step();
        // Makes sure that there was an aim to be cleared, or the last assertion would prove
        // nothing.
        Assert.NotNull(map.Aim);

        preview.HideMe();
        match.Ground.BowlNextBall("user", "computer");
        preview.ShowMe();
        // No step is played after ShowMe, so this is what the very first picture would show.
        Assert.Null(map.Aim);
    }

    /// <summary>The map's page has such a word too, for who bowls, and it stands at the same place.</summary>
    [Fact]
    public void Only_one_word_at_a_time_tells_of_a_ball()
    {
        using var match = new HeadlessMatch();
        var play = match.Ground.GameModelScript;
        play.PreviewScreenScript.ShowMe();
        var told = new List<string>();
        // Moved far enough outside that he lets it go, and no swipe is made.
        match.Bowl(driveable with { X = -.6f });
        match.PlayUntil(() => match.Ground.report is not null, eachStep: () =>
        {
            // Gathers the words of both pages, since two words at once would most likely come from
            // one page each.
            string[] words = [.. new MatchPage[] { play.BattingControlsScript, play.PreviewScreenScript }
                .SelectMany(static page => page.Tree.Children.OfType<StrokeWord>()).SelectMany(Notice.Texts)];
            Assert.InRange(words.Length, 0, 1);
            // Except leaves out what was told before, so the list holds each word once, in the
            // order in which it first appeared.
            told.AddRange(words.Except(told));
        });

        Assert.Equal(["LEFT ALONE", "NO RUN"], told);
    }

    [Fact]
    public void Who_bats_can_read_a_no_ball_as_soon_as_the_umpire_calls_it_and_then_how_he_played_it()
    {
        using var match = new HeadlessMatch();
        match.Bowl(driveable with { X = -.6f }, noBall: true);
        // One step is enough: the call must be readable while the ball is still on its way.
        match.Step();
        Assert.Contains("NO BALL", Told());
        match.PlayUntil(() => match.Ball.Z > 13);
        Assert.Contains("LEFT ALONE", Told());

        // Reads the page anew at each call, so the two assertions see different moments.
        IEnumerable<string> Told() => Notice.Texts(match.Ground.GameModelScript.BattingControlsScript.Tree);
    }

    [Fact]
    public void No_frame_is_left_of_the_runners_picture_as_the_next_ball_begins()
    {
        using var match = new HeadlessMatch();
        var preview = match.Ground.GameModelScript.PreviewScreenScript;
        // The frame is known by its width alone. Single throws if the page ever gets a second
        // Plate as wide as this, so such a change would show here.
        var frame = preview.Tree.Children.OfType<Plate>().Single(static part => part.Width == LiveDirector.RunningBox.Width);
        preview.ShowMe();
        match.Bowl(driveable);
        match.Hit(BallFlight.Down(200, 20, 4, .5f));
        match.Ground.Running.InitRun(true);
        // The frame must have been up once before its absence means anything.
        match.PlayUntil(() => frame.On);

        preview.HideMe();
        match.Ground.BowlNextBall("user", "computer");
        preview.ShowMe();
        // Asked for without a step in between, as any step could hide the frame and with it the
        // fault.
        Assert.False(frame.On);
    }

    [Fact]
    public void A_swipe_that_comes_too_late_to_mend_the_first_one_does_not_turn_the_ball()
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.difficultyMode = "easy");
        match.Bowl(driveable);
        match.Swipe(-100, -20, whenBallIsAt: -7);
        // By now the ball is past the perfect moment, where even the easy level takes no second
        // swipe.
        match.Swipe(100, 40, whenBallIsAt: 3);

        // (-100, -20) makes 191.3 degrees, the first swipe; the second would have made about 21.8.
        Assert.Equal(191, match.Ground.Batting.Shotangle, 1f);
    }

    /// <summary>Also as he is seen from behind the bat.</summary>
    [Theory]
    [InlineData(0, "right")]
    [InlineData(0, "left")]
    [InlineData(1, "right")]
    [InlineData(1, "left")]
    public void The_left_key_takes_the_striker_to_the_left_of_the_picture(int camera, string hand)
    {
        using var match = new HeadlessMatch(choose: () => (CONTROLLER.cameraType, CONTROLLER.StrikerHand) = (camera, hand));
        // The key is held for as long as Bowl runs, which is when the striker can still move
        // about.
        Devices.Press(Key.Left);
        match.Bowl(driveable);
        Devices.Release(Key.Left);

        var (ground, striker) = (match.Ground, match.Ground.batsmanTransform.Position);
        // Where he would stand without the key. ToLeg turns the sign for a left-hander, so both
        // hands are measured from their own guard.
        var guard = striker with { X = ground.ToLeg(ground.strikerPlace.X) };
        // At least ten pixels to the left of his guard and still inside the picture. Screen places
        // are compared because the camera behind the bat sees left and right the other way round.
        Assert.InRange(ground.mainCamera.OnScreen(striker).X, 0, ground.mainCamera.OnScreen(guard).X - 10);
    }

    /// <summary>With 15 pictures a second the mouse moves in every fourth step only, and he began to walk each time anew.</summary>
    [Fact]
    public void Whoever_is_dragged_aside_walks_on_between_two_slow_pictures()
    {
        using var match = new HeadlessMatch();
        var (step, clips) = (0, new List<string>());
        match.Bowl(driveable, eachStep: () =>
        {
            // The mouse moves in steps 0, 4, 8 and so on, eight pixels to the left each time; in
            // the three steps between, it rests though the button stays down.
            if (step % 4 == 0)
            {
                Devices.Move(1200 - 2 * step, 360);
            }
            // The button goes down after the first move, so the drag starts from 1200 and not from
            // where the mouse was before.
            if (step++ == 0)
            {
                Devices.Press();
            }
            clips.Add(match.Ground.strikerScript.currentAnimPlaying);
        });
        Devices.Release();

        // Counts the places where Forward begins, which must be one. The first clip in the list
        // must not be Forward itself, as there is none before it to compare with.
        Assert.Single(clips.Where((clip, place) => clip == "Forward" && clips[place - 1] != clip));
    }

    /// <summary>Such as the list of a scorecard.</summary>
    [Fact]
    public void What_is_dragged_in_a_pause_is_no_swipe()
    {
        using var match = new HeadlessMatch();
        var model = match.Ground.GameModelScript;
        match.Bowl(driveable, eachStep: () =>
        {
            // Steps in which the game can be resumed are passed over, so the drag below happens in
            // a pause that this test has opened.
            if (model.Pause.CanResumeGame)
            {
                return;
            }
            model.Pause.GamePaused(true);
            Devices.Press();
            match.Step();
            Devices.Move(0, 100);
            Devices.Release();
            // The release has to be seen while the pause still lasts; after it, it would be a
            // matter for the other pause test.
            match.Step();
            model.Pause.HideResumeGamePopup(false);
        });
        Assert.Equal("", match.Ground.Batting.SwipeVerdict);
    }

    /// <summary>So late he can only pause while a hint holds the ball. What he let go after it was played from where he had begun before.</summary>
    [Fact]
    public void A_swipe_that_a_pause_cuts_off_is_none()
    {
        using var match = new HeadlessMatch();
        (CONTROLLER.classicControllerTutorialStatus, CONTROLLER.TutorialToggle) = (0, 1);
        var model = match.Ground.GameModelScript;
        model.ScoreBoardScript.ShowMe();
        match.Bowl(driveable);
        // The hint stops the ball, which leaves time to pause after the button has gone down.
        match.PlayUntil(() => model.classicControllerTutorialScript.IsBallHeld);
        PressAt(640);
        model.Pause.GamePaused(true);
        // The first press ends inside the pause, so the game gets no release for it in play.
        Devices.Release();
        match.Step();
        // A new press, also in the pause. If the start at 640 were still remembered, letting go at
        // 300 would look like a swipe of 340 to the left.
        PressAt(300);
        model.Pause.HideResumeGamePopup(false);
        Devices.Release();
        match.Step();
        Assert.Equal("", match.Ground.Batting.SwipeVerdict);

        // Plays a step after the press, so that each press is noticed before the next thing
        // happens.
        void PressAt(float x)
        {
            Devices.Move(x, 360);
            Devices.Press();
            match.Step();
        }
    }

    /// <summary>Chance has a part in the speed of the fastest.</summary>
    [Fact]
    public void A_ball_that_is_let_go_has_one_speed()
    {
        using var match = new HeadlessMatch();
        var speed = match.Ground.GameModelScript.ScoreBoardScript.BallSpeedLabel;
        // Chance has a part in the speed, so one ball could show the same figure twice by luck.
        for (var ball = 0; ball < 8; ball++)
        {
            match.Bowl(new Vector3(-.6f, 0, 4), pace: 10);
            match.PlayUntil(() => match.Ground.Batting.batsmanMadeShot);
            // The figure as it stands when the ball is let go, to be compared once it is past him.
            var told = speed.Value;
            match.PlayUntil(() => match.Ball.Z > 10);

            Assert.Equal(told, speed.Value);
        }
    }

    [Theory]
    [InlineData(false, 0, 10)]
    [InlineData(true, 80, 200)]
    public void Only_a_power_hit_gets_a_special_delivery_into_the_air_and_it_is_named(bool isPowerHit, float nearest, float farthest)
    {
        using var match = new HeadlessMatch();
        match.Bowl(driveable);
        (CONTROLLER.isSpecialDelivery, CONTROLLER.isReverseSwing) = (true, true);
        match.PlayUntil(() => match.Ball.Z > 0);
        // Nobody has swiped yet, so the special delivery alone must not bring up a verdict.
        Assert.Equal("", match.Ground.Batting.SwipeVerdict);

        match.Ground.Calls.Boost(isPowerHit);
        // Both rows ask for a lofted stroke, so the difference in length comes from the boost and
        // not from isPower.
        match.Ground.Batting.ShotSelected(isPower: true, ComputerDirection.Straight, ComputerDirection.Angle(ComputerDirection.Straight));
        match.PlayUntil(() => match.Ground.ballStatus == BallStatus.Hit);

        // The word follows from the two flags set above.
        Assert.Equal("LATE SWING", Batting.SpecialWord);
        Assert.InRange(match.Ground.BallInPlay.ballTimingFirstBounceDistance, nearest, farthest);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void On_the_hardest_level_a_late_stroke_misses_a_yorker_unless_it_is_a_power_hit(bool isPowerHit)
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.difficultyMode = "hard");
        // Pitched right up at his feet and at the greatest pace used in these tests.
        match.Bowl(new Vector3(-.1f, 0, 8.7f), pace: 10);
        match.Ground.Calls.Boost(isPowerHit);
        // Two units after the perfect moment, so the stroke is late in both rows.
        match.PlayUntil(() => match.Ball.Z > 2);
        match.Ground.Batting.ShotSelected(isPower: true, ComputerDirection.Straight, ComputerDirection.Angle(ComputerDirection.Straight));
        // Waits for the ball to pass the bat or be hit in passing, when the outcome can no longer
        // change.
        match.PlayUntil(() => match.Ground.Batting.HasPassedTheBat);

        Assert.Equal(isPowerHit, match.Ground.ballHitTheBall);
    }

    /// <summary>A long step aside seldom goes straight across, and who has pressed the loft by mistake draws the mouse off it.</summary>
    [Theory]
    [InlineData(640, 360, 0, 100, "TOO EARLY")]
    [InlineData(640, 360, -300, 90, "")]
    [InlineData(1164, 158, 0, 100, "")]
    public void Who_swipes_before_the_ball_is_bowled_is_told_so(int x, int y, int right, int up, string word)
    {
        using var match = new HeadlessMatch();
        var isHeld = false;
        // The swipe is made while Bowl still runs, one action to a step: first the press, then the
        // move and the release, repeated until there is a verdict.
        match.Bowl(driveable, eachStep: () =>
        {
            if (!isHeld)
            {
                Devices.Move(x, y);
                Devices.Press();
                isHeld = true;
            }
            else if (match.Ground.Batting.SwipeVerdict.Length == 0)
            {
                Devices.Move(x + right, y + up);
                Devices.Release();
            }
        });
        // Row one is a clear swipe upwards. Row two goes 300 aside and 90 up, so it is a step
        // across, and row three begins on the loft.
        Assert.Equal(word, match.Ground.Batting.SwipeVerdict);

        // Whatever came before, the swipe for the ball itself must still be judged on its own.
        match.Swipe(0, -100, whenBallIsAt: 0);
        Assert.Equal("PERFECT", match.Ground.Batting.SwipeVerdict);
    }

    [Fact]
    public void Who_taps_a_scene_away_has_not_swiped_too_early()
    {
        using var match = new HeadlessMatch();
        Devices.Move(640, 360);
        // The button goes down before the ball is bowled and comes up during it, without any
        // movement in between.
        Devices.Press();
        match.Step();
        match.Bowl(driveable, eachStep: Devices.Release);
        Assert.Equal("", match.Ground.Batting.SwipeVerdict);
    }

    [Theory]
    [InlineData(-6, 7, true)]
    [InlineData(5.2f, 8.8f, false)]
    public void A_mistimed_bat_that_misses_comes_before_the_ball_or_after_it(float swipeAt, float ballZ, bool isThrough)
    {
        // Whether a mistimed stroke misses is left to chance, so seeds are tried until one does.
        // The test fails if none of the 40 gives a miss.
        for (var seed = 0; seed < 40; seed++)
        {
            using var match = new HeadlessMatch(seed);
            match.Bowl(driveable);
            match.Swipe(-60, -80, swipeAt);
            match.PlayUntil(() => match.Ground.ballStatus != "bowling" || match.Ball.Z > ballZ);
            // A radius of 0 is how a miss is told here; matches with a hit are thrown away.
            if (match.Ground.Batting.batRadius == 0)
            {
                // After an early swipe the bat has gone through the point of contact by the time
                // the ball is at 7; after a late one it has not, even with the ball at 8.8.
                Assert.Equal(isThrough, match.Ground.batsmanTransform.Get<Motion>()!.Passed("contact"));
                return;
            }
        }
        Assert.Fail("He always hits it.");
    }

    /// <summary>Play decides only as the ball is at his pads, when the bat already comes down on it.</summary>
    [Theory]
    [InlineData("right", .1f, -4.5f)]
    [InlineData("right", -.3f, 3.5f)]
    [InlineData("left", -.1f, 4.5f)]
    [InlineData("left", -.3f, -4.5f)]
    public void A_ball_on_the_pads_of_who_played_at_it_has_passed_his_bat(string hand, float toLeg, float swipeAt)
    {
        // The blade as a box in the bat's own space: its centre, and half its width, length and
        // thickness.
        Vector3 middle = new(0, -.52f, -.013f), half = new(.054f, .285f, .027f);
        using var match = new HeadlessMatch(choose: () => CONTROLLER.StrikerHand = hand);
        match.Bowl(new Vector3(match.Ground.ToLeg(toLeg), 0, 6.5f));
        // ToLeg mirrors the swipe as it does the spot, so both hands play the same stroke seen
        // from their own side.
        match.Swipe(match.Ground.ToLeg(-60), -80, swipeAt);
        var (last, nearest) = (SeenFromBat(), float.MaxValue);
        // Waits until the pads are decided on and the drawn ball has turned off them, so the whole
        // way past the bat has been measured.
        match.PlayUntil(() => match.Ground.Contact.savedSummary.Length > 0 && match.Ground.seenBall.Turns, eachStep: () =>
        {
            var ball = SeenFromBat();
            // Ten points on the way from the last place to this one, because a fast ball could
            // jump over the thin blade between two steps. The end point is left out; it is the
            // start of the next step.
            for (var part = 0f; part < 1; part += .1f)
            {
                // How far the point lies outside the box on each axis, below 0 where it is within.
                // A ball .1 to the side gives .1 - .054 = .046 for X.
                var beside = Vector3.Abs(Vector3.Lerp(last, ball, part) - middle) - half;
                // One axis outside is enough to be clear of the bat, so the largest of the three
                // counts, and the smallest of those over the whole way is kept.
                nearest = Math.Min(nearest, Math.Max(beside.X, Math.Max(beside.Y, beside.Z)));
            }
            last = ball;
        });

        Assert.Equal("onPads", match.Ground.Contact.savedSummary);
        // The centre must stay at least a radius away, or the ball would be seen going through the
        // bat; the upper limit keeps the miss a near one.
        Assert.InRange(nearest, BallLook.Radius, .2f);

        // Measured from the bat, so its swing between two steps is in the path as well as the
        // ball's flight.
        Vector3 SeenFromBat() => match.Ground.batSeen.Parent!.ToLocal(match.Ground.seenBall.Place);
    }

    /// <summary>The computer's batsmen would not run.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_off_a_players_pads_some_balls_run_on_for_leg_byes(bool playerBats)
    {
        using var match = new HeadlessMatch(playerBats: playerBats);
        match.Bowl();
        match.Ground.Batting.shotPlayed = "OffDrive";

        // Glances are drawn by chance. For the player one in 200 tries is enough; for the computer
        // all 200 must give null.
        Assert.Equal(playerBats, Enumerable.Range(0, 200).Any(_ => match.Ground.ChooseGlance() is not null));
    }

    /// <summary>Who swipes late has his bat so near his pads that it may look for a moment as if the ball got past it.</summary>
    [Theory]
    [InlineData("left", -.06f, -60, 3.6f)]
    [InlineData("left", -.06f, 20, 4f)]
    [InlineData("left", -.3f, -60, 3.6f)]
    [InlineData("right", -.06f, -60, 4f)]
    public void A_bat_does_not_swerve_from_a_ball_that_it_hits(string hand, float toLeg, float right, float swipeAt)
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.StrikerHand = hand);
        var (bat, farthest) = ((FigurePlayer)match.Ground.batsmanTransform.Get<Motion>()!.Player, 0f);
        match.Bowl(new Vector3(match.Ground.ToLeg(toLeg), 0, 6.5f));
        match.Swipe(match.Ground.ToLeg(right), -80, swipeAt);
        // Keeps the farthest swerve on the way, since a bat that went aside and came back would
        // look right at the end.
        match.PlayUntil(() => match.Ground.seenBall.IsHit, eachStep: () => farthest = Math.Max(farthest, Math.Abs(bat.BatAside)));

        Assert.InRange(farthest, 0, .08f);
        // At the hit the bat must be all but back on its line; the .08 above allows for a moment's
        // doubt before that.
        Assert.InRange(Math.Abs(bat.BatAside), 0, .01f);
    }

    /// <summary>He makes room for a ball that goes off his bat to fine leg. For one that he misses he would get into its way so.</summary>
    [Fact]
    public void A_ball_that_is_missed_passes_his_body()
    {
        // Half the thickness of his body, to which the radius of the ball is added below.
        const float trunk = .12f;
        for (var seed = 0; seed < 40; seed++)
        {
            using var match = new HeadlessMatch(seed);
            match.Bowl(new Vector3(.2f, 0, 4));
            match.PlayUntil(() => match.Ball.Z > -6);
            // A stroke to the leg side behind him for a ball on the leg side, the one for which he
            // moves aside.
            match.Ground.Batting.ShotSelected(isPower: false, SelectedAngle: 7, swipeAngle: 72);
            var striker = match.Ground.batsmanTransform.Get<Motion>()!;
            var (hips, chest, beside) = (striker.Bone("Hips"), striker.Bone("Chest"), 0f);
            match.PlayUntil(() => match.Ground.ballStatus != "bowling" || match.Ball.Z > 10, eachStep: () =>
            {
                var (ball, low, high) = (match.Ground.seenBall.Place, hips.Position, chest.Position);
                // The point of the trunk at the height of the ball. With hips at .9, chest at 1.3
                // and a ball at 1.1 it lies halfway; balls above or below are held to the ends.
                var body = Vector3.Lerp(low, high, Math.Clamp((ball.Y - low.Y) / (high.Y - low.Y), 0, 1));
                // Renewed while the ball is still in front of him, so what remains is the gap in
                // the last step before it went by.
                beside = ball.Z < body.Z ? MathF.Abs(ball.X - body.X) : beside;
            });
            // The status still says bowling when the ball was not hit; other seeds are passed
            // over.
            if (match.Ground.ballStatus == "bowling")
            {
                // Less would mean that the ball goes through him, more than .5 that he jumps out
                // of its way.
                Assert.InRange(beside, trunk + BallLook.Radius, .5f);
                return;
            }
        }
        Assert.Fail("He always hits it.");
    }

    [Fact]
    public void A_missed_ball_is_named_and_nothing_more_is_offered_for_it()
    {
        for (var seed = 0; seed < 40; seed++)
        {
            using var match = new HeadlessMatch(seed);
            match.Bowl(driveable);
            // The loft is on offer before the swipe, so its going away below is the work of the
            // swipe.
            Assert.Equal(Call.Loft, match.Ground.Calls.Offered);
            match.Swipe(-60, -80, -6);
            match.Step();
            // Checked for each seed before it is known whether the ball is hit, so the offer does
            // not betray a miss.
            Assert.Equal(Call.None, match.Ground.Calls.Offered);
            match.PlayUntil(() => match.Ground.ballStatus != "bowling" || match.Ball.Z > 10);
            if (match.Ground.Batting.batRadius == 0)
            {
                // The timing and the miss stand in one text, not one after the other.
                Assert.Equal("TOO EARLY - MISSED", match.Ground.Batting.StrokeVerdict);
                return;
            }
        }
        Assert.Fail("He always hits it.");
    }

    /// <summary>A swipe may begin when the striker already lifts his bat out of the way. A mouse that is only held may slip a little.</summary>
    [Theory]
    [InlineData(-100, "TOO LATE - MISSED")]
    [InlineData(100, "TOO LATE - MISSED")]
    [InlineData(-2, "LEFT ALONE")]
    [InlineData(0, "LEFT ALONE")]
    public void One_word_alone_tells_of_a_ball_that_nobody_plays_at_in_time(int way, string word)
    {
        using var match = new HeadlessMatch();
        var batting = match.Ground.Batting;
        var words = new List<string>();
        match.Bowl(new Vector3(-.5f, 0, 4));
        // No swipe has been made, so this is the striker starting his own movement for a ball that
        // he leaves.
        match.PlayUntil(() => batting.batsmanTriggeredShot);
        Devices.Move(640, 360);
        Devices.Press();
        match.PlayUntil(() => match.Ball.Z > 12, eachStep: () =>
        {
            // The word is taken before the mouse moves, so the list starts with the empty text.
            // The mouse goes to one fixed place each time, and the way does not add up over the
            // steps.
            words.Add(batting.StrokeVerdict);
            Devices.Move(640 + way, 360);
        });

        // Distinct keeps the order, so this also rules out a first word that is later replaced by
        // another.
        Assert.Equal(["", word], words.Distinct());
    }

    /// <summary>In both schemes of controls.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_swipe_that_is_not_let_go_is_played_too_late(int scheme)
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.controllerType = scheme);
        match.Bowl(driveable);
        Devices.Move(640, 360);
        Devices.Press();
        match.Step();
        // A move of (-100, -20) with the button still down, which makes 191.3 degrees.
        Devices.Move(540, 340);
        // The stroke must start though no release ever came.
        match.PlayUntil(() => match.Ground.Batting.batsmanTriggeredShot);

        Assert.Equal("TOO LATE", match.Ground.Batting.TimingWord);
        Assert.Equal(191, match.Ground.Batting.Shotangle, 1f);
        Assert.False(match.Ground.Batting.shotPlayed.Contains("Left", StringComparison.Ordinal));
        Devices.Release();
    }

    /// <summary>Where pictures come slowly, a whole flick falls between two steps.</summary>
    [Fact]
    public void A_flick_counts_from_where_the_mouse_was_pressed()
    {
        using var match = new HeadlessMatch();
        match.Bowl(driveable);
        match.PlayUntil(() => match.Ball.Z > 0);
        Devices.Move(640, 360);
        Devices.Press();
        // Press, move and release all come before the next step, so the match gets them in one go
        // and has to keep the place of the press.
        Devices.Move(540, 340);
        Devices.Release();
        match.Step();
        match.Step();

        Assert.Equal(191, match.Ground.Batting.Shotangle, 1f);
    }

    [Fact]
    public void A_struck_key_lofts_the_stroke_also_when_it_is_let_go_at_once()
    {
        using var match = new HeadlessMatch();
        match.Bowl(driveable);
        Devices.Press(Key.A);
        // Let go before a step was played: whoever asks just whether the key is down at that
        // moment would miss it.
        Devices.Release(Key.A);
        match.PlayUntil(() => match.Ball.Z > 0);
        Devices.Move(640, 360);
        Devices.Press();
        Devices.Move(640, 260);
        Devices.Release();
        // The flick is straight and by itself no loft, so powerShot below can come from the key
        // alone.
        match.PlayUntil(() => match.Ground.Batting.batsmanTriggeredShot);

        Assert.True(match.Ground.Batting.powerShot);
    }

    /// <summary>It would be spent for nothing, right beside the call for a bye.</summary>
    [Fact]
    public void No_power_hit_is_offered_for_a_ball_that_is_past_the_bat()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.PowerHitCount = 3);
        var booster = match.Ground.GameModelScript.BoosterScript.Owner;
        match.Bowl(driveable);
        // With three power hits left the button is on at first, so its going away is due to the
        // ball being past.
        Assert.True(booster.On);

        match.PlayUntil(() => match.Ball.Z > 12);
        Assert.False(booster.On);
    }

    /// <summary>With the pro controls a click does the same, also while the loft is on, and where the hand slips: it went for six to square leg.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [InlineData(true, -4)]
    public void The_key_for_a_block_drops_the_ball_dead(bool clicks, int slip = 0)
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.controllerType = clicks ? 1 : 0);
        var preview = match.Ground.GameModelScript.PreviewScreenScript;
        preview.ShowMe();
        match.Bowl(driveable);
        if (clicks)
        {
            // The loft is on, and the click must be a block all the same. The slip of -4 is too
            // short to count as a swipe.
            match.Ground.Calls.EnabledLoft();
            match.Swipe(slip, 0, whenBallIsAt: 0);
        }
        else
        {
            match.PlayUntil(() => match.Ball.Z > 0);
            Devices.Press(Key.S);
        }
        match.PlayUntil(() => match.Ground.ballStatus == "shotSuccess");

        Assert.True(match.Ground.Batting.defensePlayed);
        // Slow beside the 34 or so of a perfect drive in the test of timing, so the ball does not
        // run far.
        Assert.InRange(match.Ground.horizontalSpeed, 7, 9);
        // 90 - 270 = -180: the map shows a block as played straight.
        Assert.Equal(-180, preview.Tree.Children.OfType<MiniMap>().Single().Aim?.Degrees);
    }

    [Theory]
    [InlineData(-6, "TOO EARLY", 15, .33f)]
    [InlineData(-2.2f, "EARLY", 29, .13f)]
    [InlineData(0, "PERFECT", 34, 0)]
    [InlineData(2.7f, "LATE", 25.5f, .13f)]
    [InlineData(5.4f, "TOO LATE", 16, .33f)]
    public void The_moment_of_the_swipe_decides_how_well_the_ball_is_hit(float ballZ, string word, float speed, float missed)
    {
        const int balls = 30;
        var speeds = new List<float>();
        for (var ball = 0; ball < balls; ball++)
        {
            // A new match with its own seed for each ball, so the sample is the same in each run.
            using var match = new HeadlessMatch(seed: ball);
            match.Bowl(driveable);
            match.Swipe(-60, -80, ballZ);
            match.PlayUntil(() => match.Ground.ballStatus != "bowling" || match.Ball.Z > 10);

            Assert.Equal(word, match.Ground.Batting.TimingWord);
            // A missed ball has no speed off the bat, so it enters the share of misses and not the
            // speeds.
            if (match.Ground.ballStatus == "shotSuccess")
            {
                speeds.Add(match.Ground.horizontalSpeed);
            }
        }

        // The cast keeps the division from dropping the fraction: 20 hits in 30 make a share of
        // .33 missed. With the tolerance of .2, anything from 4 to 15 misses passes for that row.
        Assert.Equal(missed, 1 - speeds.Count / (float)balls, .2f);
        // Each hit is held to the speed by itself, not the average, so timing and not luck decides
        // how hard the ball goes.
        Assert.All(speeds, hit => Assert.Equal(speed, hit, 3f));
    }
}
