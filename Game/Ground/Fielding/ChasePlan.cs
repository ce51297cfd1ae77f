namespace Game;

/// <summary>Where a running fielder meets the ball.</summary>
/// <param name="Distance">Along the ball's line, from the bat.</param>
/// <param name="Catchable">He hopes to take it before it bounces.</param>
/// <param name="BallTime">When the ball is there, in seconds.</param>
public readonly record struct ChasePlan(float Distance, string Pickup, bool Catchable, float BallTime)
{
    // Metres.
    private const float ReachForward = 1;
    private const float ReachOverhead = 2.2f;
    private const float RoomBeforeBounce = 1.5f; // he keeps so far before the place where the ball bounces
    private const int LongestSearch = 69;

    /// <param name="fielder">Where he stands.</param>
    /// <param name="pace">How fast he runs.</param>
    public static ChasePlan For(HitBall ball, Vector3 fielder, float pace)
    {
        var distance = GroundPlan.Distance(ball.Origin, fielder);
        var aside = float.DegreesToRadians(GroundPlan.Between(ball.Bearing, GroundPlan.Bearing(ball.Origin, fielder)));
        var foot = distance * MathF.Cos(aside);
        var tooFarAside = foot / ball.Speed < distance * MathF.Sin(aside) / pace && ball.FirstBounce < foot - 2;
        if (ball.FirstBounce >= distance / 2 && !tooFarAside
            && SearchCatch(ball, fielder, pace, distance / 2, foot) is { } taken)
        {
            return taken;
        }
        return Gather(ball, fielder, pace, foot);
    }

    /// <summary>Steps along the line until he gets there before the ball and can reach it.</summary>
    private static ChasePlan? SearchCatch(HitBall ball, Vector3 fielder, float pace, float from, float foot)
    {
        var lead = ball.Travel(11);
        for (var place = from + 1; place <= from + LongestSearch + 1; place++)
        {
            var reach = place < foot ? ReachForward : 0;
            var ballTime = (place - lead - reach) / ball.Speed;
            var first = GroundPlan.Distance(fielder, ball.At(place)) / pace < ballTime;
            if (first && Height(ball, place - reach) < ReachOverhead)
            {
                return new(place, PickupDirection.Chase, true, ballTime);
            }
            if (place > ball.FirstBounce && foot < ball.FirstBounce)
            {
                return new(ball.FirstBounce - 1, PickupDirection.Chase, true, ballTime);
            }
            if (GroundPlan.FromCentre(ball.At(place)) > GroundPlan.Rope - 3)
            {
                return new(place, PickupDirection.Chase, true, ballTime);
            }
            if (place > ball.FirstBounce)
            {
                return null;
            }
        }
        return null;
    }

    private static float Height(HitBall ball, float place) =>
        Math.Abs(ball.ArcHeight * MathF.Sin(float.DegreesToRadians(ball.PhaseRate * (ball.FirstBounce - place) / ball.Speed)));

    /// <summary>Meets it on the ground: nearer to the bat if there is time, else where he can cut it off.</summary>
    private static ChasePlan Gather(HitBall ball, Vector3 fielder, float pace, float foot)
    {
        var lead = ball.Travel(11);
        var place = Math.Max(foot, 0);
        if (IsFirst(place))
        {
            while (place > 0 && IsFirst(place))
            {
                place--;
            }
            place++;
            if (place - ball.FirstBounce is > 0 and < RoomBeforeBounce)
            {
                place = ball.FirstBounce - RoomBeforeBounce;
            }
            return new(place, PickupDirection.Forward, false, BallTime(place));
        }
        if (GroundPlan.FromCentre(fielder) > GroundPlan.Rope - 10)
        {
            while (!IsFirst(place) && GroundPlan.FromCentre(ball.At(place)) < GroundPlan.Rope - 3)
            {
                place++;
            }
        }
        return new(place, PickupDirection.FromBehind, false, BallTime(place));

        float BallTime(float there) => (there - lead) / ball.Speed;

        bool IsFirst(float there) => GroundPlan.Distance(fielder, ball.At(there)) / pace < BallTime(there);
    }
}
