namespace Game;

/// <summary>Over the shoulder of the man who has hit it, one sees the ball go all its way to the rope or into the stands.</summary>
internal sealed class FlightReplay(IReplayedPlay play, ReplayCamera camera)
{
    /// <summary>Seconds of play for which it is seen at most, and their pace.</summary>
    private const float Seconds = 1.6f;
    private const float Pace = 1;

    /// <summary>Metres behind him and beside him at which the camera stands, and above the lawn.</summary>
    private const float MetresBehind = 9;
    private const float Aside = 1.6f;
    private const float LensHeight = 1.1f;

    /// <summary>Metres from him to the edge of the picture if he runs.</summary>
    private const float BesideHim = .6f;

    /// <summary>Metres from top to bottom of the picture where he is, and how high its middle is.</summary>
    private const float High = 4.4f;
    private const float Middle = 1.75f;

    private Shot picture;

    /// <param name="end">The second of the tape at which the ball is there.</param>
    public void Cut(float end)
    {
        play.Tape.Show(end);
        var (far, later) = (play.Ball.Place, play.Striker.Position with { Y = 0 });
        play.Tape.GoTo(MathF.Max(play.Tape.Now, end - Seconds));
        var striker = play.Striker.Position with { Y = 0 };
        var way = GroundPlan.Level(far - striker);
        var side = new Vector3(way.Z, 0, -way.X);
        var beside = side * (Vector3.Dot(Facing.Ahead(play.Striker), side) > 0 ? Aside : -Aside);
        // He may run meanwhile, towards the camera or across the picture, and stays in it.
        var (along, across) = (MathF.Abs(Vector3.Dot(later - striker, way)) / 2, MathF.Abs(Vector3.Dot(later - striker, side)) / 2);
        var behind = along + MathF.Max(MetresBehind, (across + Aside + BesideHim) * 2 * MetresBehind / High * App.Size.Y / App.Size.X);
        var eye = (striker + later) / 2 - way * behind + beside + Vector3.UnitY * LensHeight;
        picture = new(eye, Aim.Angles(eye, eye + way * MetresBehind + Vector3.UnitY * (Middle - LensHeight)), LongLens.View(High, MetresBehind));
        camera.Cut(picture);
        // Nobody but him is near the lens, neither now nor later.
        camera.Lens.Without = [.. play.Everybody.Concat(play.Wickets).Where(other => other != play.Striker && GroundPlan.Distance(other.Position, eye) < 2 * MetresBehind)];
        Follow();
    }

    public void Follow()
    {
        Clock.Scale = Pace;
        (camera.Lens.Owner.Angles, camera.Lens.FieldOfView) = (picture.Angles, picture.View);
        camera.TakeIn(play.SeenBall.Position);
    }
}
