/*
 * Checks that the ball as it is shown, which may differ from the ball as play has it, passes into
 * and out of hands without a leap. Some tests drive BallInHands or a FigurePlayer directly with
 * made-up places, one call a step, and measure how far the result moves. Others play matches and
 * compare the object "Ball/Seen" with the hands and bodies of the players. Several of those share
 * PlayBalls, which bowls twelve balls and calls the test back in each step. BallInHands remembers
 * earlier steps, so the order of its calls is part of each case.
 */
namespace Tests;

public sealed class HandTests
{
    /// <summary>Wherever the last ball has ended.</summary>
    [Fact]
    public void A_bowler_runs_in_with_the_ball_in_his_hand()
    {
        using var match = new HeadlessMatch();
        var (ground, seen, steps, loosest) = (match.Ground, Scene.Current.Find("Ball/Seen")!, 0, 0f);
        match.Bowl(eachStep: () =>
        {
            if (ground.Ball.Hand is { } hand)
            {
                steps++;
                Assert.InRange(System.Numerics.Vector3.Distance(hand.Position, seen.Position), 0, .4f);
                // The first 15 steps need just meet the looser bound of .4 to the hand; after them
                // the worst distance to the fingers is kept.
                loosest = Math.Max(loosest, steps > 15 ? FromFingers(hand.Parent!.Name == FigurePlayer.FreeLeftHand ? "Left" : "Right") : 0);
            }
        });
        // Without a hand in the callback nothing above would have been checked.
        Assert.True(steps > 20);
        // The lower bound matters as well: a ball whose middle came much nearer would lie inside
        // the fingers.
        Assert.InRange(loosest, .03f, .07f);

        // From the middle of the ball to the middle of the fingers that lie round it.
        float FromFingers(string side) =>
            System.Numerics.Vector3.Distance(seen.Position, ground.fielder10Transform.Get<Motion>()!.Bone(side + "Fingers2").Position);
    }

    [Fact]
    public void A_ball_that_is_put_into_a_hand_does_not_fly_there()
    {
        var (hands, hand) = (new BallInHands(), System.Numerics.Vector3.UnitY);
        // The ball is first shown two metres beside the hand, so there is a place from which it
        // could fly.
        hands.Step(hand + 2 * System.Numerics.Vector3.UnitX, palm: null, isHeld: false);

        hands.Forget();

        // After Forget the first held step must give the hand exactly, with nothing left of the
        // old place.
        Assert.Equal(hand, hands.Step(hand, hand, isHeld: true));
    }

    [Fact]
    public void A_ball_does_not_leap_to_hands_that_come_near_it_late()
    {
        using var host = new Host("", seed: 1, window: false);
        host.RunSteps(1);
        var (hands, aside, most) = (new BallInHands(), 0f, 0f);
        for (var steps = 30; steps > 0; steps--)
        {
            // The ball comes in along X by .35 a step, and the palm moves from 1 to .4 aside when
            // 1.75 are left. The right side of the tuple below is worked out first, so most
            // compares with the place of the step before.
            var seen = hands.Step(new(.35f * steps, 1, 0), new System.Numerics.Vector3(0, 1, steps > 5 ? 1 : .4f), isHeld: false);
            (aside, most) = (seen.Z, Math.Max(most, seen.Z - aside));
        }
        // The ball must get at least halfway to the palm at .4, yet by no more than .15 in one
        // step.
        Assert.InRange(aside, .2f, .4f);
        Assert.InRange(most, 0, .15f);
    }

    /// <summary>Its way begins beside the hand that is seen to throw it, and the hands that wait are near.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_ball_thrown_from_close_by_does_not_leap_out_of_the_hand(int stepsAlone)
    {
        using var host = new Host("", seed: 1, window: false);
        host.RunSteps(1);
        // The throwing hand is .8 beside the line on which play has the ball.
        var (hands, thrower, stride) = (new BallInHands(), new System.Numerics.Vector3(.8f, 1, 0), .3f);
        hands.Forget();
        var (last, most) = (hands.Step(new(0, 1, 0), thrower, isHeld: true), 0f);
        for (var steps = 1; steps < 12; steps++)
        {
            // The waiting palm is twelve strides away, and for the first stepsAlone steps nobody
            // waits at all.
            System.Numerics.Vector3? palm = steps <= stepsAlone ? null : new System.Numerics.Vector3(0, 1, 3.6f);
            var seen = hands.Step(new(0, 1, stride * steps), palm, isHeld: false);
            (last, most) = (seen, Math.Max(most, System.Numerics.Vector3.Distance(last, seen)));
        }
        Assert.InRange(last.X, 0, .1f);
        // Play moves the ball by .3 a step, so the shown one may go at most .45. Dropping the .8
        // aside at once would make a leap of about .85.
        Assert.InRange(most, stride, 1.5f * stride);
    }

    /// <summary>His hand comes up to it from behind or from ahead, and is above it before he bends.</summary>
    [Theory]
    [InlineData(5, -.05f)]
    [InlineData(2, .05f)]
    public void A_slow_ball_stays_on_the_lawn_until_somebody_has_it(float pace, float beyond)
    {
        using var host = new Host("", seed: 1, window: false);
        host.RunSteps(1);
        var hands = new BallInHands();
        for (var steps = 30; steps > -5; steps--)
        {
            // The ball rolls towards the origin, gets there at step 0 and goes on for four more
            // steps.
            var ball = new System.Numerics.Vector3(0, .05f, -pace * Clock.Step * steps);
            // The palm is .1 aside and .5 above. Along the way it starts far behind for a negative
            // beyond, or ahead for a positive one, and is level with the ball at step -1. In the
            // first two steps there is no palm.
            System.Numerics.Vector3? palm = steps < 29 ? ball + new System.Numerics.Vector3(.1f, .5f, beyond * (steps + 1)) : null;
            // The equality is exact: the palm may not draw the ball at all while nobody holds it.
            Assert.Equal(ball, hands.Step(ball, palm, isHeld: false));
        }
    }

    /// <summary>Else it would leap after the arm as he lets it go.</summary>
    [Fact]
    public void A_slow_ball_is_in_the_hand_that_swings_back_to_throw_it()
    {
        using var host = new Host("", seed: 1, window: false);
        host.RunSteps(1);
        var (hands, ball) = (new BallInHands(), new System.Numerics.Vector3(0, .05f, 0));
        // The ball is first seen lying free, so that it has a way to go to the hand.
        hands.Step(ball, palm: null, isHeld: false);
        for (var steps = 1; steps <= 20; steps++)
        {
            // It swings at six metres a second.
            var palm = ball + new System.Numerics.Vector3(0, .3f + 6 * Clock.Step * steps, 0);
            // From now on play has the ball in the hand, which goes on rising; within twenty steps
            // the shown ball must have caught up with it.
            hands.Step(palm, palm, isHeld: true);
        }
        Assert.True(hands.IsIn);
    }

    /// <summary>Play has it a step before the eye, in the other hand, and there the throw begins.</summary>
    [Theory]
    [InlineData("Collect SlideLeft", "LeftHand", FigurePlayer.FreeRightHand)]
    [InlineData("Collect SlideRight", "RightHand", FigurePlayer.FreeLeftHand)]
    public void Who_throws_as_he_takes_the_ball_has_it_in_the_hand_that_took_it(string take, string hand, string thrower)
    {
        const int Before = 25;
        var (figure, slide, way) = (new FigurePlayer(), CricketClips.Fielders.For(take), new System.Numerics.Vector3(0, 0, -10));
        var taken = slide.Marks["pickCurve"];
        figure.Start(slide, taken, fade: 0, mirrored: false, turned: null);
        // The clip is set to the moment of the take just to read where the hand is then. Starting
        // it again 25 steps earlier lets the figure play up to that moment.
        var place = figure.PoseOf(figure.FindBone(hand)).Place;
        figure.Start(slide, taken - Before * Clock.Step, fade: 0, mirrored: false, turned: null);
        for (var step = -Before; step < 5; step++)
        {
            // The ball flies at ten metres a second along -Z and is at the place of the hand at
            // step 0; from step 2 the figure gets no flight any more.
            figure.Take(step < 2 ? (place + way * (step * Clock.Step), way) : null);
            // Play names the throwing hand from step 0, while the ball is seen to be held from
            // step 2. In between, the figure must not change hands.
            figure.Hold(isSeen: step >= 2, step < 0 ? null : thrower);
            if (step == 0)
            {
                // The throw starts in the step of the take and fades in over the slide.
                figure.Start(CricketClips.Fielders.For("Throw1"), 0, fade: .1f, mirrored: false, turned: 0);
            }
            figure.Advance(Clock.Step, pace: 0);
            var palm = figure.PalmAt(place);
            // From step 0 on, the palm must be within .15 of the hand that took the ball, not of
            // the one that play names.
            Assert.True(step < 0 || System.Numerics.Vector3.Distance(palm, figure.PoseOf(figure.FindBone(hand)).Place) < .15f, $"step {step}");
        }
    }

    /// <summary>Play has him at the stumps already, where he takes the throw.</summary>
    [Fact]
    public void A_throw_flies_on_to_a_keeper_who_is_still_on_his_way()
    {
        using var host = new Host("", seed: 1, window: false);
        host.RunSteps(1);
        var (hands, palm, last, most) = (new BallInHands(), new System.Numerics.Vector3(0, 1, 14), 8f, 0f);
        for (var steps = 0; steps < 40; steps++)
        {
            // Play moves the ball by .33 a step and stops it at 9.8, where it is held from step 6
            // on, while the palm is seen at 14.
            var place = new System.Numerics.Vector3(0, 1, MathF.Min(9.8f, 8 + .33f * steps));
            var seen = hands.Step(place, steps > 5 ? palm : null, isHeld: steps > 5).Z;
            (last, most) = (seen, Math.Max(most, seen - last));
        }
        Assert.Equal(palm.Z, last);
        // The 4 or so that are left must be flown in steps of at most .8; going straight to the
        // palm would show as one leap.
        Assert.InRange(most, 0, .8f);
    }

    /// <summary>Play has it in a hand a step or two before the eye would; then it must be there, with keeper, bowler and fielder alike.</summary>
    [Fact]
    public void A_taken_ball_lies_between_the_palms()
    {
        var (held, takes) = (0, 0);
        PlayBalls(rolls: false, (ground, seen) =>
        {
            held = ground.Ball.Hand is null ? 0 : held + 1;
            // The fourth step of a hold is looked at, once for each hold, which leaves the shown
            // ball three steps to get there.
            if (held == 4)
            {
                takes++;
                var body = ground.Ball.Hand!.Parent!.Parent!;
                // PalmAt works in the space of the body, so the ball is taken into it and the
                // answer back out.
                Assert.InRange(System.Numerics.Vector3.Distance(body.ToWorld(Figure(body).PalmAt(body.ToLocal(seen.Position))), seen.Position), 0, .03f);
            }
        });
        Assert.InRange(takes, 8, 100);
    }

    /// <summary>Else it hops up to a hand that swings over it, half a second before he bends.</summary>
    [Fact]
    public void A_ball_stays_on_the_lawn_until_who_runs_after_it_has_it()
    {
        using var match = new HeadlessMatch(seed: 3);
        var (ground, pickUps) = (match.Ground, 0);
        foreach (var (angle, speed) in ((float, float)[])[(60, 8), (30, 10), (15, 12), (45, 14)])
        {
            match.Bowl();
            // The hit waits until the delivery has come as far as 7 along the pitch.
            match.PlayUntil(() => ground.ballTransform.Position.Z > 7);
            match.Hit(BallFlight.Down(angle, speed, 4, .5f));
            // The check runs in each step: as long as play has the ball in no hand, it may not be
            // shown in one.
            match.PlayUntil(() => ground.Ball.Hand is not null, withinSeconds: 30, () => Assert.True(ground.Ball.Hand is not null || !ground.seenBall.IsInHand, $"{speed} m/s to {angle} degrees"));
            pickUps += ground.Fielding.ActiveFielders.Any(static man => man is { Chases: true, Take.Clip: TakeClip.PickUpInStride }) ? 1 : 0;
            match.PlayUntil(() => ground.report is not null, withinSeconds: 40);
        }
        // Every one of the four balls must be picked up by a running man, or the case in question
        // was not played.
        Assert.Equal(4, pickUps);
    }

    [Fact]
    public void Hands_go_down_to_a_rolling_ball()
    {
        var (heights, rolls, wasIn) = (new List<float>(), 0, false);
        PlayBalls(rolls: true, (ground, seen) =>
        {
            // This holds in the first step in which the ball is shown in a hand, if it had rolled
            // for more than 15 steps before.
            if (ground.seenBall.IsInHand && !wasIn && rolls > 15)
            {
                heights.Add(seen.Position.Y);
            }
            wasIn = ground.seenBall.IsInHand;
            // The count stands still while play has the ball in a hand, as it is shown there a
            // little later and the count is still needed then. A ball that rises to .1 starts
            // again from 0.
            rolls = ground.Ball.Hand is not null ? rolls : ground.ballTransform.Position.Y < .1f ? rolls + 1 : 0;
        });
        Assert.InRange(heights.Count, 5, 12);
        // The middle height is judged, so a single odd take does not decide: of nine heights it is
        // the fifth.
        Assert.InRange(heights.Order().ElementAt(heights.Count / 2), .03f, .12f);
    }

    /// <summary>Else his arms would go across his face, or through him.</summary>
    [Fact]
    public void Who_takes_a_throw_faces_it()
    {
        var (aside, wasThrown, before) = (new List<float>(), false, default(System.Numerics.Vector3));
        PlayBalls(rolls: true, (ground, seen) =>
        {
            // The ball was in flight as a throw in the step before and is in a hand now, so this
            // is the step of the take.
            if (wasThrown && ground.Ball.Hand?.Parent?.Parent is { } body)
            {
                var chest = Figure(body).PoseOf((int)People.Anatomy.Bone.Chest);
                var ahead = System.Numerics.Vector3.Transform(System.Numerics.Vector3.UnitZ, chest.Turn);
                aside.Add(GroundPlan.Bearing(default, ahead) - GroundPlan.Bearing(chest.Place, body.ToLocal(before)));
            }
            wasThrown = ground.ballStatus == BallStatus.Throw && ground.Ball.Hand is null;
            // Within 2 of the target of the throw the place is frozen, since the direction to a
            // ball that is almost at the chest says little about where it came from.
            before = wasThrown && GroundPlan.Distance(seen.Position, ground.Throwing.throwToGO!.Position) < 2 ? before : seen.Position;
        });
        Assert.InRange(aside.Count, 5, 24);
        Assert.All(aside, static degrees => Assert.InRange(MathF.IEEERemainder(degrees, 360), -60, 60));
    }

    private static FigurePlayer Figure(SceneObject body) => (FigurePlayer)body.Get<Motion>()!.Player;

    /// <param name="rolls">All are hit along the ground, each to another side; else they come as they do.</param>
    /// <param name="look">Sees the ground and the ball, as it is shown, in each step.</param>
    private static void PlayBalls(bool rolls, Action<GroundPlay, SceneObject> look)
    {
        using var match = new HeadlessMatch(seed: 3);
        var (ground, seen) = (match.Ground, Scene.Current.Find("Ball/Seen")!);
        for (var ball = 0; ball < 12; ball++)
        {
            CONTROLLER.BowlerType = ball % 3;
            match.Bowl(pace: 1 + ball % 10);
            if (rolls)
            {
                match.PlayUntil(() => ground.ballTransform.Position.Z > 7);
                match.Hit(BallFlight.Arc(30 * ball + 10, 22, 5, .3f, .5f));
            }
            else if (ball % 2 == 0)
            {
                match.PlayUntil(() => ground.ballTransform.Position.Z > .4f);
                ground.Batting.ShotSelected(false, 6, 210 + 10 * ball);
            }
            // The callback sits in the condition, before the report is asked for, so it sees the
            // step that ends the ball as well. Look returns true so as not to decide anything
            // itself.
            match.PlayUntil(() => Look() && ground.report is not null, withinSeconds: 60);
        }

        bool Look()
        {
            look(ground, seen);
            return true;
        }
    }
}
