using System.Numerics;

namespace Tests;

public sealed class FielderTakeTests
{
    [Theory]
    [InlineData(.8f, .1f, "51,52")]
    [InlineData(1.5f, .1f, "53,54")]
    [InlineData(.1f, .1f, "1,1")]
    [InlineData(1.5f, .6f, "83,83")]
    [InlineData(.5f, .6f, "55,56")]
    [InlineData(1.5f, 1.3f, "301,302")]
    [InlineData(1, 1, "303,304")]
    [InlineData(1.5f, 1, "57,58")]
    [InlineData(2, 1.2f, "404,404")]
    [InlineData(2, 1.7f, "403,403")]
    [InlineData(1.2f, 1.5f, "81,81")]
    [InlineData(1.2f, 2.3f, "84,84")]
    [InlineData(.5f, 2, "61,62")]
    [InlineData(.5f, 4.5f, ",")]
    public void A_close_catcher_reaches_out_by_height_and_side(float aside, float height, string ids)
    {
        var ball = new QuickBall(aside, height, Right: false, BeyondBounce: 5, BehindKeeper: false);

        Assert.Equal(ids, $"{ball.Choose()?.Id},{(ball with { Right = true }).Choose()?.Id}");
    }

    [Theory]
    [InlineData(.1f, 20, 3, "6,7,8")]
    [InlineData(.1f, 40, 3, "1,108,402")]
    [InlineData(.1f, 40, 0, "1")]
    [InlineData(.5f, 40, 0, "11,12")]
    [InlineData(1.1f, 40, 0, "22")]
    [InlineData(1.6f, 40, 0, "33")]
    [InlineData(2.2f, 40, 0, "401,42,43")]
    [InlineData(2.7f, 40, 0, "44")]
    [InlineData(2.7f, 65, 0, "305")]
    [InlineData(2.9f, 40, 0, "")]
    public void A_waiting_fielder_takes_the_ball_at_its_height(float height, float fromCentre, int bounces, string ids)
    {
        var ball = new WaitingTake { Height = height, FromCentre = fromCentre, Bounces = bounces, Speed = 9, RopeCatchAllowed = true };

        var chosen = Enumerable.Range(0, 200).Select(_ => ball.Choose()?.Id).Distinct();

        Assert.Equal(ids, string.Join(',', chosen.Select(id => $"{id}").Order()));
    }

    [Fact]
    public void A_taller_fielder_reaches_higher()
    {
        var ball = new WaitingTake { Height = 2.9f, Size = 1.1f };

        Assert.NotNull(ball.Choose());
        Assert.Null((ball with { Size = 1 }).Choose());
    }

    /// <summary>The ball rolls from the bat at the origin towards -x; the fielder comes from the side.</summary>
    [Theory]
    [InlineData(4, 8, 30, 20, 5, 9)]
    [InlineData(4, 6, 30, 20, 5, null)]
    [InlineData(4, 6, 30, 3, 5, null)]
    [InlineData(1, 3, 50, 12, 5, 101)]
    [InlineData(1, 3, 50, 12, 3, null)]
    [InlineData(8, 6, 30, 20, 5, null)]
    public void A_fielder_on_the_run_dives_when_he_would_be_late(
        float toPoint, float ballToPoint, float pointFromBat, float speed, int bounces, int? id)
    {
        var view = Chase(toPoint, ballToPoint, pointFromBat, speed, bounces);

        Assert.Equal(id, DivingTake.Choose(view)?.Id);
        Assert.Null(DivingTake.Choose(view with { Company = 2 }));
    }

    /// <summary>It bounces 30 m from the bat, 4.2 m beside him.</summary>
    [Theory]
    [InlineData(30, 103)]
    [InlineData(33, null)]
    public void Who_dives_to_where_the_ball_bounces_means_to_meet_it_there(float pointFromBat, int? id)
    {
        var view = Chase(toPoint: 4.2f, ballToPoint: 0, pointFromBat: 30, speed: 20, bounces: 0);
        var ball = view.Ball with { FirstBounce = 30, NextBounce = 30 };
        view = view with { Ball = ball, BallPlace = ball.At(30 - ball.Travel(10)), ChasePoint = ball.At(pointFromBat), Company = 20 };

        Assert.Equal(id, DivingTake.Choose(view)?.Id);
    }

    /// <summary>The ball is 5 m before the place where their ways cross.</summary>
    [Theory]
    [InlineData(4, 20, true)]
    [InlineData(1.5f, 20, false)]
    [InlineData(6, 20, false)]
    [InlineData(4, 8, false)]
    public void Who_comes_a_step_too_late_dives_and_his_fingers_stay_short_of_the_ball(float toPoint, float speed, bool dives) =>
        Assert.Equal(dives, LateDive.Choose(Chase(toPoint, ballToPoint: 5, pointFromBat: 30, speed, bounces: 2)) is not null);

    [Theory]
    [InlineData("normalCatch", 1, 20.5f, false, true)]
    [InlineData("normalCatch", 1, 19.5f, false, false)]
    [InlineData("normalCatch", 1, 22, false, false)]
    [InlineData("normalCatch", 108, 19.5f, false, true)]
    [InlineData("diveCatch", 87, 18.6f, false, true)]
    [InlineData("diveCatch", 9, 19.9f, false, false)]
    [InlineData("diveCatch", 9, 25, false, true)]
    [InlineData("quickCatch", 55, 20.1f, false, true)]
    public void The_ball_is_taken_when_it_has_come_to_the_hand(string kind, int id, float ball, bool gathers, bool taken)
    {
        var place = new Vector3(-20, 0, 0);
        var hand = new BallAtHand(kind, id)
        {
            Ball = new HitBall { Bearing = 180, Speed = 10 },
            BallPlace = new Vector3(-ball, 0, 0),
            Fielder = place,
            Hand = place,
            ChasePoint = place,
            Gathers = gathers,
        };

        Assert.Equal(taken, hand.Has());
        Assert.Equal(ball < 21.5f, (hand with { Gathers = true, Ball = default }).Has());
    }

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
