namespace Game;

/// <summary>Over the shoulder of the man who has hit it, one sees the ball go all its way to the rope or into the stands.</summary>
internal sealed class FlightReplay(ReplayedPlay play, ReplayCamera camera)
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

    /// <summary>Metres from the lens within which the lower edge of the picture cuts people off, and within which they are large before him.</summary>
    private const float CutOff = MetresBehind * LensHeight / (High / 2 - Middle + LensHeight);
    private const float Large = 2 * MetresBehind;

    /// <summary>How many moments are looked at for who comes in the way.</summary>
    private const int Moments = 8;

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
        // The striker may run meanwhile, towards the camera or across the picture, and stays in it.
        var (along, across) = (MathF.Abs(Vector3.Dot(later - striker, way)) / 2, MathF.Abs(Vector3.Dot(later - striker, side)) / 2);
        var behind = along + MathF.Max(MetresBehind, (across + Aside + BesideHim) * 2 * MetresBehind / High * App.Size.Y / App.Size.X);
        var eye = (striker + later) / 2 - way * behind + beside + Vector3.UnitY * LensHeight;
        picture = new(eye, Aim.Angles(eye, eye + way * MetresBehind + Vector3.UnitY * (Middle - LensHeight)), LongLens.View(High, MetresBehind));
        camera.Cut(picture);
        camera.Lens.Without = [.. InTheWay(eye, end)];
        Follow();
    }

    /// <summary>Who hides him or the ball at any time is never there, nor whoever would be cut off: nobody vanishes while one looks.</summary>
    private HashSet<SceneObject> InTheWay(Vector3 eye, float end)
    {
        var (start, people) = (play.Tape.Now, play.Everybody.Where(other => other != play.Striker).ToArray());
        var hidden = play.Wickets.Where(wicket => GroundPlan.Distance(wicket.Position, eye) < CutOff).ToHashSet();
        for (var moment = 0; moment < Moments; moment++)
        {
            play.Tape.Show(float.Lerp(start, end, moment / (Moments - 1f)));
            hidden.UnionWith(people.Where(other => IsInTheWay(play.SeenPlace(other))));
        }
        play.Tape.GoTo(start);
        return hidden;

        bool IsInTheWay(Vector3 man) => GroundPlan.Distance(man, eye) is var away
            && (away < CutOff || (away < Large && ClearView.Hides(man, eye, play.Striker.Position) + ClearView.Hides(man, eye, play.Ball.Place) > 0));
    }

    public void Follow()
    {
        Clock.Scale = Pace;
        (camera.Lens.Owner.Angles, camera.Lens.FieldOfView) = (picture.Angles, picture.View);
        camera.TakeIn(play.SeenBall.Position);
    }
}
