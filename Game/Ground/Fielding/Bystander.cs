namespace Game;

/// <summary>
/// Where a fielder is seen. Play reckons with him where his body is. While it has no use for him, he is seen somewhere else:
/// he runs, walks and turns as people do, and no ball depends on it. When play moves him again, both places come together.
/// </summary>
public sealed class Bystander(SceneObject body, IWanderer script)
{
    // Metres a second.
    private const float Acceleration = 7; // gained or lost in each second
    private const float ReturningPace = 2.5f; // at which he gets back to where play has him
    private const float StretchingPace = 4.5f; // by which a dive can be longer or shorter
    private const float SideSteppingPace = 5;
    private const float Sideways = 14; // by which his feet pull him round in each second: the faster he runs, the wider he turns

    // Degrees a second.
    private const float TurningPace = 300;
    private const float WatchersTurningPace = 170;

    // Degrees between his face and the ball at which a watcher begins to turn, and stops.
    private const float AngleToTurnAt = 50;
    private const float AngleToStopAt = 8;

    // Metres.
    private const float NearEnough = .4f; // so near to a place he has got there
    private const float Elbowroom = 1.7f; // he keeps so far from others

    /// <summary>Where he was shown last, and how far that was from where play has him.</summary>
    private Vector3 seen, beside;
    private float yaw, pace;
    private bool isAway, turnsToWatch;

    /// <summary>He is on his way to the man who took the wicket, or with him.</summary>
    public bool IsCelebrating { get; set; }

    /// <summary>The side on which he leaves room for others, 1 or -1; 0 as long as he need not.</summary>
    public int Side { get; set; }

    /// <summary>Where he is seen; play may have carried him on since he was shown.</summary>
    public Vector3 Place => isAway ? body.Position + beside : body.Position;

    /// <summary>He is not on the run.</summary>
    public bool Stands => pace == 0;

    /// <summary>He stands some metres farther out, and will walk in from there.</summary>
    public void StandBack(float metres)
    {
        (yaw, pace, isAway) = (body.Angles.Y, 0, true);
        ShowAt(body.Position - GroundPlan.Direction(90 - yaw) * metres);
    }

    /// <summary>One step towards a place, or of watching there.</summary>
    /// <param name="wanted">Metres a second.</param>
    /// <returns>Whether he is on his way.</returns>
    public bool Go(Vector3 target, float wanted, Vector3 ball)
    {
        GoByHimself();
        var left = GroundPlan.Distance(Place, target);
        wanted = left < NearEnough ? 0 : Math.Min(wanted, PaceToStopIn(left));
        var ahead = wanted > 0 || pace > 1 ? Turn(target, Math.Min(TurningPace, float.RadiansToDegrees(Sideways / pace))) : Watch(ball);
        pace += Math.Clamp(wanted * Math.Max(ahead, .3f) - pace, -Acceleration * Clock.Delta, Acceleration * Clock.Delta);
        ShowAt(GroundPlan.BesideStumps(Place + GroundPlan.Direction(90 - yaw) * pace * Clock.Delta));
        return wanted > 0 || pace > 0;
    }

    /// <summary>One step towards a place with his face to the ball, whichever way he has to go.</summary>
    public void Sidle(Vector3 target, float quickest, Vector3 ball)
    {
        GoByHimself();
        _ = Turn(ball, TurningPace);
        var way = (target - Place) with { Y = 0 };
        var step = Math.Min(way.Length(), Math.Min(quickest, PaceToStopIn(way.Length())) * Clock.Delta);
        pace = 0;
        ShowAt(GroundPlan.BesideStumps(step > 0 ? Place + Vector3.Normalize(way) * step : Place));
    }

    /// <summary>Metres a second at which he can still come to a stand within so many metres.</summary>
    public static float PaceToStopIn(float metres) => MathF.Sqrt(Acceleration * metres);

    /// <summary>
    /// Where he heads for so that he goes round somebody, on the side on which he has most of his way before him already. To a place
    /// on his own side of him he goes straight.
    /// </summary>
    public static Vector3 Around(Vector3 place, Vector3 other, Vector3 target, float room)
    {
        var way = place - other;
        var apart = way.Length();
        if (apart >= room || apart <= .01f || Vector3.Dot(way, target - other) >= 0)
        {
            return target;
        }
        var aside = new Vector3(way.Z, 0, -way.X);
        return place + aside * (Vector3.Dot(aside, target - place) < 0 ? -1 : 1) * 3 + way;
    }

    /// <summary>Steps aside for somebody who comes too near.</summary>
    /// <param name="room">Metres that he leaves him.</param>
    public void MakeWay(Vector3 other, float room = Elbowroom)
    {
        var apart = GroundPlan.Distance(Place, other);
        if (isAway && apart > 0 && apart < room)
        {
            ShowAt(Place + ((Place - other) with { Y = 0 }) / apart * Math.Min(room - apart, SideSteppingPace * Clock.Delta));
        }
    }

    /// <summary>Play needs him no more for this ball: it has him where he is seen.</summary>
    public void Settle()
    {
        (body.Position, body.Angles, isAway) = (Place, new Vector3(0, yaw, 0), false);
        script.ShowAt(body.Position, yaw, 0);
    }

    /// <summary>He is first seen here, on the run.</summary>
    public void ComeFrom(Vector3 place, Vector3 towards, float running)
    {
        (yaw, pace, isAway) = (90 - GroundPlan.Bearing(place, towards), running, true);
        ShowAt(place);
    }

    /// <summary>A cut: from now on he stands here.</summary>
    public void StandAt(Vector3 place, float facing)
    {
        (yaw, pace, isAway) = (facing, 0, true);
        ShowAt(place);
        Settle();
    }

    /// <summary>Throws himself farther or less far than play has him, as the ball wants it.</summary>
    /// <param name="seconds">Until he has to be there.</param>
    public void Reach(Vector3 aside, float seconds)
    {
        (yaw, beside, isAway) = (body.Angles.Y, isAway ? beside : default, true);
        var left = aside with { Y = 0 } - beside;
        var step = Math.Min(left.Length() * Clock.Delta / Math.Max(seconds, Clock.Delta), StretchingPace * Clock.Delta);
        ShowAt(Place + (left.Length() > .001f ? Vector3.Normalize(left) * step : default));
    }

    /// <summary>Stays where he is seen, whatever he does there.</summary>
    public void Stay()
    {
        pace = isAway ? 0 : pace;
        if (isAway)
        {
            ShowAt(Place);
        }
    }

    /// <summary>Play has moved and turned him before his legs move: they keep to the pace and way at which he is seen.</summary>
    public void GoOn()
    {
        if (isAway)
        {
            ShowAt(seen);
        }
    }

    /// <summary>Play moves him: by and by he is seen where it has him.</summary>
    public void ComeBack()
    {
        (pace, Side) = (script.Pace, 0);
        if (isAway)
        {
            var left = beside.Length();
            var step = Math.Min(ReturningPace * Clock.Delta, left);
            var turn = MathF.IEEERemainder(body.Angles.Y - yaw, 360);
            isAway = left > step || Math.Abs(turn) > TurningPace * Clock.Delta;
            beside = left > step ? beside * (1 - step / left) : default;
            yaw += Math.Clamp(turn, -TurningPace * Clock.Delta, TurningPace * Clock.Delta);
            seen = Place;
            script.ShowAt(seen, yaw, pace);
        }
    }

    /// <summary>A cut: from now on he is seen where play has him.</summary>
    public void BeBack()
    {
        if (isAway)
        {
            Reset();
            script.ShowAt(body.Position, body.Angles.Y, script.Pace);
        }
    }

    /// <summary>Everybody is put in his place for another ball.</summary>
    public void Reset() => (isAway, IsCelebrating, pace, Side) = (false, false, 0, 0);

    /// <summary>He goes on his own feet, whatever play does with him meanwhile.</summary>
    private void GoByHimself()
    {
        (yaw, seen, isAway) = isAway ? (yaw, seen, true) : (body.Angles.Y, body.Position, true);
        beside = seen - body.Position;
    }

    private void ShowAt(Vector3 place)
    {
        (seen, beside) = (place, place - body.Position);
        script.ShowAt(place, yaw, pace);
    }

    /// <returns>1 when he faces it, -1 when it is behind him.</returns>
    private float Turn(Vector3 target, float quickest)
    {
        var turn = Aside(target);
        var step = Math.Clamp(turn, -quickest * Clock.Delta, quickest * Clock.Delta);
        yaw += step;
        return MathF.Cos(float.DegreesToRadians(turn - step));
    }

    /// <summary>Turns where a neck is not enough.</summary>
    private float Watch(Vector3 ball)
    {
        turnsToWatch = MathF.Abs(Aside(ball)) > (turnsToWatch ? AngleToStopAt : AngleToTurnAt);
        return turnsToWatch ? Turn(ball, WatchersTurningPace) : 1;
    }

    /// <summary>Nothing lies aside of where he stands himself.</summary>
    private float Aside(Vector3 point) =>
        GroundPlan.Distance(Place, point) < .01f ? 0 : MathF.IEEERemainder(90 - GroundPlan.Bearing(Place, point) - yaw, 360);
}
