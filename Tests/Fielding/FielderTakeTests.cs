/*
 * Checks which clip a fielder takes the ball with and at what moment it counts as taken.
 * QuickTake, WaitingTake and DivingTake each return a take or null for a described situation,
 * LateDive says whether a dive in vain is tried, and BallAtHand tells when the ball has reached
 * the hand. No match runs: the situations are plain values, varied by "with" so that one property
 * changes while the rest stays. Chase builds the view shared by the tests of men on the run.
 */
using System.Numerics;

namespace Tests;

public sealed class FielderTakeTests
{
    [Theory]
    [InlineData(.8f, .1f, "StoopLeft,StoopRight")]
    [InlineData(1.5f, .1f, "DiveLeft,DiveRight")]
    [InlineData(.1f, .1f, "Gather,Gather")]
    [InlineData(1.5f, .6f, "StretchLow,StretchLow")]
    [InlineData(.5f, .6f, "ReachLeft,ReachRight")]
    [InlineData(1.5f, 1.3f, "FumbleLeft,FumbleRight")]
    [InlineData(1, 1, "HalfVolleyLeft,HalfVolleyRight")]
    [InlineData(1.5f, 1, "LungeLeft,LungeRight")]
    [InlineData(2, 1.2f, "DiveAtChestHeight,DiveAtChestHeight")]
    [InlineData(2, 1.7f, "DiveAtHeadHeight,DiveAtHeadHeight")]
    [InlineData(1.2f, 1.5f, "StretchHigh,StretchHigh")]
    [InlineData(1.2f, 2.3f, "LeapAtFullStretch,LeapAtFullStretch")]
    [InlineData(.5f, 2, "LeapLeft,LeapRight")]
    [InlineData(.5f, 4.5f, ",")]
    public void A_close_catcher_reaches_out_by_height_and_side(float aside, float height, string takes)
    {
        var ball = new QuickTake(aside, height, Right: false, BeyondBounce: 5, BehindKeeper: false);

        // The row holds the clip for the left and then for the right. A null take prints as
        // nothing, so a lone comma means that neither side reaches the ball.
        Assert.Equal(takes, $"{ball.Choose()?.Clip},{(ball with { Right = true }).Choose()?.Clip}");
    }

    [Theory]
    [InlineData(.1f, 20, 3, "GatherAtEase,LongBarrier1,LongBarrier2")]
    [InlineData(.1f, 40, 3, "Gather,GatherCalmly,PickUpOneHanded")]
    [InlineData(.1f, 40, 0, "Gather")]
    [InlineData(.5f, 40, 0, "CatchAtKnees1,CatchAtKnees2")]
    [InlineData(1.1f, 40, 0, "CatchAtRibs")]
    [InlineData(1.6f, 40, 0, "CatchAtChin")]
    [InlineData(2.2f, 40, 0, "CatchOverhead2,CatchOverhead3,JumpForIt")]
    [InlineData(2.7f, 40, 0, "LeapForIt")]
    [InlineData(2.7f, 65, 0, "JuggleAtRope")]
    [InlineData(2.9f, 40, 0, "")]
    public void A_waiting_fielder_takes_the_ball_at_its_height(float height, float fromCentre, int bounces, string takes)
    {
        var ball = new WaitingTake { Height = height, FromCentre = fromCentre, Bounces = bounces, Speed = 9, RopeCatchAllowed = true };

        // Choose draws among the clips that fit, so 200 draws gather the whole set. Out of reach
        // they are all null, Distinct leaves one, and the joined text is empty.
        var chosen = Enumerable.Range(0, 200).Select(_ => ball.Choose()?.Clip).Distinct();

        // Sorted, because the order in which the clips first turn up is a matter of chance.
        Assert.Equal(takes, string.Join(',', chosen.Select(take => $"{take}").Order()));
    }

    [Fact]
    public void A_taller_fielder_reaches_higher()
    {
        // At 2.9 m the table above finds no take for a man of the usual size; one tenth more size
        // is enough to bring the ball within reach.
        var ball = new WaitingTake { Height = 2.9f, Size = 1.1f };

        Assert.NotNull(ball.Choose());
        Assert.Null((ball with { Size = 1 }).Choose());
    }

    /// <summary>The ball rolls from the bat at the origin towards -x; the fielder comes from the side.</summary>
    [Theory]
    [InlineData(4, 8, 30, 20, 5, TakeClip.DiveToStopRight)]
    [InlineData(4, 6, 30, 20, 5, null)]
    [InlineData(4, 6, 30, 3, 5, null)]
    [InlineData(1, 3, 50, 12, 5, TakeClip.SlideRight)]
    [InlineData(1, 3, 50, 12, 3, null)]
    [InlineData(8, 6, 30, 20, 5, null)]
    public void A_fielder_on_the_run_dives_when_he_would_be_late(
        float toPoint, float ballToPoint, float pointFromBat, float speed, int bounces, TakeClip? take)
    {
        var view = Chase(toPoint, ballToPoint, pointFromBat, speed, bounces);

        // Times decide. 4 m at pace 7 take .57 s: a ball 8 m off at 20 needs .4 s and he dives,
        // one 6 m off needs .3 s and is lost, and at speed 3 it needs 2 s, so he simply runs. At 8
        // m, more than a second away, he is too far to dive.
        Assert.Equal(take, DivingTake.Choose(view)?.Clip);
        // With Company at 2 there is no dive, even in the rows that have one otherwise.
        Assert.Null(DivingTake.Choose(view with { Company = 2 }));
    }

    /// <summary>It bounces 30 m from the bat, 4.2 m beside him.</summary>
    [Theory]
    [InlineData(30, TakeClip.DiveBeforeItBounces)]
    [InlineData(33, null)]
    public void Who_dives_to_where_the_ball_bounces_means_to_meet_it_there(float pointFromBat, TakeClip? take)
    {
        var view = Chase(toPoint: 4.2f, ballToPoint: 0, pointFromBat: 30, speed: 20, bounces: 0);
        var ball = view.Ball with { FirstBounce = 30, NextBounce = 30 };
        // The ball is changed first because its places are computed from it. It is put Travel(10)
        // short of the bounce, which replaces the place that Chase gave it. A chase point at 30 is
        // the bounce itself; at 33 it lies 3 m beyond, and he does not dive.
        view = view with { Ball = ball, BallPlace = ball.At(30 - ball.Travel(10)), ChasePoint = ball.At(pointFromBat), Company = 20 };

        Assert.Equal(take, DivingTake.Choose(view)?.Clip);
    }

    /// <summary>The ball is 5 m before the place where their ways cross.</summary>
    [Theory]
    [InlineData(4, 20, true)]
    [InlineData(1.5f, 20, false)]
    [InlineData(6, 20, false)]
    [InlineData(4, 8, false)]
    public void Who_comes_a_step_too_late_dives_and_his_fingers_stay_short_of_the_ball(float toPoint, float speed, bool dives) =>
        Assert.Equal(dives, LateDive.IsTried(Chase(toPoint, ballToPoint: 5, pointFromBat: 30, speed, bounces: 2)));

    [Theory]
    [InlineData("normalCatch", TakeClip.Gather, 20.5f, false, true)]
    [InlineData("normalCatch", TakeClip.Gather, 19.5f, false, false)]
    [InlineData("normalCatch", TakeClip.Gather, 22, false, false)]
    [InlineData("normalCatch", TakeClip.PickUpOneHanded, 19.5f, false, true)]
    [InlineData("diveCatch", TakeClip.DiveAcross1, 18.6f, false, true)]
    [InlineData("diveCatch", TakeClip.DiveToStopRight, 19.9f, false, false)]
    [InlineData("diveCatch", TakeClip.DiveToStopRight, 25, false, true)]
    [InlineData("quickCatch", TakeClip.ReachLeft, 20.1f, false, true)]
    public void The_ball_is_taken_when_it_has_come_to_the_hand(string kind, TakeClip take, float ball, bool gathers, bool taken)
    {
        // Man, hand and chase point coincide 20 m out, so the ball's place alone decides: 20.5 is
        // half a metre past him, 19.5 half a metre before.
        var place = new Vector3(-20, 0, 0);
        var hand = new BallAtHand(kind, take)
        {
            Ball = new HitBall { Bearing = 180, Speed = 10 },
            BallPlace = new Vector3(-ball, 0, 0),
            Fielder = place,
            Hand = place,
            ChasePoint = place,
            Gathers = gathers,
        };

        // The clip shifts the moment. Half a metre before him the one-handed pickup has the ball
        // and Gather does not; DiveAcross1 has it 1.4 m before. At 2 m past him Gather has missed
        // it, while DiveToStopRight still has it at 5 m.
        Assert.Equal(taken, hand.Has());
        // For a man who gathers a ball without speed only nearness counts: the rows from 18.6 to
        // 20.5 are taken whatever the clip, those at 22 and 25 are not.
        Assert.Equal(ball < 21.5f, (hand with { Gathers = true, Ball = default }).Has());
    }

    /// <summary>
    /// Lays the chase out on the x axis: with 8 m to the point and the point 30 m from the bat, the
    /// ball is at x -22, the point at -30 and the man toPoint metres beside it. For the late dive,
    /// 4 m at pace 7 take .57 s against .25 s for a ball 5 m off at speed 20, so he is late; at
    /// speed 8 it needs .63 s and he is in time.
    /// </summary>
    private static ChaseView Chase(float toPoint, float ballToPoint, float pointFromBat, float speed, int bounces) => new()
    {
        Ball = new HitBall { Bearing = 180, Speed = speed, Bounces = bounces, FirstBounce = 5, NextBounce = 5, PhaseRate = 200 },
        BallPlace = new Vector3(ballToPoint - pointFromBat, .05f, 0),
        Fielder = new Vector3(-pointFromBat, 0, toPoint),
        ChasePoint = new Vector3(-pointFromBat, 0, 0),
        Pace = 7,
        Aside = toPoint,
        Right = true,
    };
}
