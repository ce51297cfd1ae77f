namespace Game;

/// <summary>
/// From behind a ball that leaves the square, and from behind everybody whom it has left: it runs away from the viewer to whom
/// it comes to.
/// </summary>
internal sealed class ChaseShot(FilmedPlay play, BallAhead ahead, LiveCamera camera) : FollowingShot
{
    /// <summary>Metres behind the ball: so many that a long lens draws ball and man together.</summary>
    private const float MetresBehind = 46;

    /// <summary>The camera stays behind a fast ball as much farther as the ball runs in these seconds.</summary>
    private const float SecondsBehind = .5f;

    /// <summary>Metres above the lawn: lawn is behind everybody's head.</summary>
    private const float Height = 4.2f;

    /// <summary>Metres higher for each one that the ball is high: so little that roofs and sky are behind it.</summary>
    private const float HeightWithBall = .15f;

    /// <summary>Metres before the ball up to which everybody counts as behind it when its chase begins.</summary>
    private const float OvertakenMetres = 1;

    /// <summary>Metres before whom it comes to within which others are seen too.</summary>
    private const float CompanyMetres = 12;

    /// <summary>Degrees by which it looks past the line of the stroke, at least and at most.</summary>
    private const float LeastAside = 6;
    private const float MostAside = 45;

    /// <summary>Metres behind a man who runs after the ball at which the camera stays: he is between them.</summary>
    private const float MetresBehindHim = 15;

    /// <summary>Metres before the rope at which the camera stays behind and lets a six go.</summary>
    private const float LetsSixGo = 12;

    /// <summary>Seconds in which it turns to somebody else who goes for the ball.</summary>
    private const float TurnSeconds = .5f;

    /// <summary>Degrees by which it looks past somebody between it and the ball, and seconds ahead for which it does so: it needs as long to get there.</summary>
    private const float PastHim = 16;
    private const float SecondsAhead = 1;

    /// <summary>Metres from the ball within which somebody is hardly larger in the picture than who takes it.</summary>
    private const float WithTheBall = 3;

    /// <summary>The bearing in which the camera looks.</summary>
    private float bearing;

    /// <summary>Where it goes.</summary>
    private Vector3 target;

    /// <summary>The ball and whom it comes to are sharp, whoever else is nearer.</summary>
    public override float? Focus => ahead.IsOnItsWay && !ahead.IsSix && ahead.Goal(isChased: true) is { } goal
        ? MathF.Max(GroundPlan.Distance(camera.Place, goal), GroundPlan.Distance(camera.Place, play.Ball.Place))
        : null;

    /// <summary>The ball has passed him, and he runs after it.</summary>
    private Fielder? Pursuer => play.Next is { } man && !ahead.IsSix && play.Ball.Status == BallStatus.Hit && play.Ball.HasPassed(man.Place) ? man : null;

    private Vector3 SpeedOfTheBall => ahead.IsOnItsWay ? GroundPlan.Direction(play.Ball.Flight.Angle) * play.Ball.Flight.Speed : default;

    public override bool IsLost => camera.LacksWhoComes;

    public override void Cut(Subject subject)
    {
        var ball = subject.Place;
        var goal = ahead.Goal(isChased: true) ?? ball;
        bearing = ChooseBearing();
        camera.Rig.SetOut(SpeedOfTheBall);
        target = Behind(ball);
        var reach = MathF.Max(GroundPlan.Distance(target, ball) + OvertakenMetres, GroundPlan.Distance(target, goal) - CompanyMetres);
        camera.LeaveOut(play.Everybody.Concat(play.Wickets).Where(one => GroundPlan.Distance(target, one.Position) < reach).Except(play.Hopefuls));
        camera.ShowWhoComes();
        camera.Hand.CutToBoth(target, ball, goal, ahead.LeastMetres);
    }

    public override void Follow(Subject subject)
    {
        camera.LeaveUmpiresBehind();
        GoWithTheBall();
        camera.LeaveOutWhoIsNear();
        camera.ShowWhoComes();
        var (ball, goal, metres) = ahead.Pair(subject, isChased: true);
        camera.Hand.FollowBoth(ball, goal, metres);
    }

    /// <summary>
    /// What went to the left of the picture goes on to the left, and away. If whom it comes to is on that side of its line, the
    /// camera looks from the ball to him: they meet, and so stay behind each other all the way.
    /// </summary>
    private float ChooseBearing()
    {
        var stroke = ahead.Stroke;
        var side = LiveCamera.SideOf(camera.Place, play.Ball.Place, GroundPlan.Direction(stroke));
        var toHim = play.Next is { } man ? Turn(stroke, GroundPlan.Bearing(play.Ball.Place, man.Place)) : 0;
        return stroke + side * Math.Clamp(side * toHim, LeastAside, MostAside);
    }

    /// <summary>Looks by and by from the ball to whom it comes to now, past everybody else.</summary>
    private void GoWithTheBall()
    {
        var ball = ahead.IsOnItsWay ? play.Ball.Place : ahead.Holder;
        var isLeft = ahead.IsSix && GroundPlan.FromCentre(ball) > Boundary.Rope - LetsSixGo;
        if (!ahead.IsSix)
        {
            bearing += Turn(bearing, PastWhoIsBehind(ball, ToWhomItComes(ball))) * (1 - MathF.Exp(-Clock.Delta / TurnSeconds));
        }
        target = isLeft ? target : Behind(ball);
        camera.Rig.GoTo(target, isLeft ? default : SpeedOfTheBall);
    }

    private float ToWhomItComes(Vector3 ball)
    {
        if (!ahead.IsOnItsWay || play.IsOverTheRope || play.Next is not { } man || GroundPlan.Distance(ball, man.Place) < CompanyMetres)
        {
            return bearing;
        }
        // In line with ball and man, but less and less as it comes level with him: then it would be the other way round at once.
        var way = play.Ball.Flight.Angle;
        var line = MathF.IEEERemainder(GroundPlan.Bearing(ball, man.Place) - way, 180);
        return way + MathF.CopySign(MathF.Min(MathF.Abs(line), 90 - MathF.Abs(line)), line);
    }

    /// <summary>Who runs behind the ball would soon be the largest in the picture: the camera turns until he is beside it.</summary>
    private float PastWhoIsBehind(Vector3 ball, float wanted)
    {
        var taker = play.Holder ?? play.Next?.Body;
        var left = ahead.IsOnItsWay && play.Next is { } man ? GroundPlan.Distance(ball, man.ChasePoint) : 0;
        var soon = ball + GroundPlan.Direction(play.Ball.Flight.Angle) * MathF.Min(left, SecondsAhead * play.Ball.Flight.Speed);
        foreach (var place in play.Everybody.Except(camera.Lens.Without).Where(other => other != taker).Select(play.SeenPlace))
        {
            var toBall = GroundPlan.Bearing(place, soon);
            if (GroundPlan.Distance(place, soon) is > WithTheBall and < MetresBehind && MathF.Abs(Turn(toBall, wanted)) < PastHim)
            {
                wanted = toBall + MathF.CopySign(PastHim, Turn(toBall, bearing));
            }
        }
        return wanted;
    }

    private Vector3 Behind(Vector3 ball)
    {
        var flight = play.Ball.Flight;
        var rises = play.IsLofted && flight.Phase < BallArc.Top;
        var height = !ahead.IsOnItsWay ? 0 : rises ? (ball.Y + flight.Height) / 2 : ball.Y;
        var metres = MathF.Max(MetresBehind + SecondsBehind * SpeedOfTheBall.Length(), Pursuer is { } man ? GroundPlan.Distance(ball, man.Place) + MetresBehindHim : 0);
        return LongLens.Behind(ball with { Y = Height + HeightWithBall * height }, -GroundPlan.Direction(bearing), metres);
    }

    /// <summary>Degrees from one bearing to another, the shorter way.</summary>
    private static float Turn(float from, float to) => MathF.IEEERemainder(to - from, 360);
}
