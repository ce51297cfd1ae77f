namespace Game;

/// <summary>The bowler's heel and the line, from the side where he runs in: a no-ball.</summary>
internal sealed class FootReplay(ReplayedPlay play, ReplayCamera camera, SceneObject litCrease)
{
    /// <summary>Seconds before he lets the ball go at which his foot comes down, and later at which all of it is on the ground.</summary>
    private const float FootComesDown = .2f;
    private const float FootIsDown = .1f;

    /// <summary>For so many seconds of play, which last a second, the picture all but stands still.</summary>
    private const float HeldStill = .025f;
    private const float StillPace = .025f;
    private const float SlowPace = .25f;

    /// <summary>Degrees of the picture: the bowler, and then his heel.</summary>
    private const float BowlerView = 20;
    private const float HeelView = 9;

    public void Cut()
    {
        play.Tape.GoTo(Math.Max(0, play.Tape.Release - 2 * FootComesDown));
        var picture = new Shot(new(-7, 1, -8.7f), new(0, 90, 0), BowlerView);
        camera.Cut(play.BowlsFromLeft ? picture : picture.Mirrored);
        litCrease.On = true;
    }

    /// <returns>Whether there is more to see.</returns>
    public bool Follow()
    {
        var since = play.Tape.Now - play.Tape.Release + FootComesDown;
        if (since > 2 * FootComesDown)
        {
            End();
            return false;
        }
        var (eye, near) = (camera.Lens.Owner, Math.Clamp(since / FootIsDown, 0, 1));
        camera.Lens.FieldOfView = float.Lerp(BowlerView, HeelView, near);
        (eye.Position, eye.Angles) = (eye.Position with { Y = 1 - near * .3f }, eye.Angles with { X = near * 4.5f });
        Clock.Scale = since is > FootIsDown and < FootIsDown + HeldStill ? StillPace : SlowPace;
        return true;
    }

    public void End() => litCrease.On = false;
}
