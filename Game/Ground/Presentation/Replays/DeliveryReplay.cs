namespace Game;

/// <summary>
/// A delivery, seen from the other end through a long lens: the bowler bowls towards the viewer, and both he and the striker
/// stay whole in the picture.
/// </summary>
internal sealed class DeliveryReplay(ReplayedPlay play, ReplayCamera camera)
{
    /// <summary>Seconds before the bowler lets go.</summary>
    private const float SecondsBefore = .16f;

    /// <summary>Metres beside the pitch, on the bowler's side, and above the lawn at which the camera stands.</summary>
    private const float BesideThePitch = 3;
    private const float LensHeight = 3.6f;

    /// <summary>The picture reaches from so many metres behind the stumps up to so many above the bowler's feet.</summary>
    private const float BehindStumps = 3.6f;
    private const float OverHisHand = 2.8f;

    /// <summary>The share by which it closes in during a second of play.</summary>
    private const float ClosesIn = .05f;

    /// <summary>Metres from the middle of the pitch from which on nobody behind the bowler is in it.</summary>
    private const float BehindTheBowler = 24;

    private const float Pace = .45f;

    public void Cut()
    {
        var (tape, bowler) = (play.Tape, play.Bowler.Body);
        tape.Show(tape.Release);
        var eye = new Vector3(MathF.CopySign(BesideThePitch, bowler.Position.X), LensHeight, LongLens.InsideTheBoards);
        var nearest = play.Wickets[0].Position with { Y = 0 } + Vector3.UnitZ * BehindStumps;
        var (foot, top) = (Aim.Angles(eye, nearest), Aim.Angles(eye, bowler.Position with { X = 0, Y = OverHisHand }));
        camera.Cut(new(eye, (foot + top) / 2, foot.X - top.X));
        camera.Lens.Focus = GroundPlan.Distance(eye, bowler.Position);
        // A keeper who stands up to the stumps would cover the stroke.
        camera.Lens.Without =
            [.. play.Everybody.Where(man => play.SeenPlace(man).Z > play.Wickets[0].Position.Z || play.SeenPlace(man).Z < -BehindTheBowler)];
        tape.GoTo(Math.Max(0, tape.Release - SecondsBefore));
    }

    public void Follow()
    {
        Clock.Scale = Pace;
        camera.Lens.FieldOfView *= 1 - ClosesIn * Clock.Delta;
    }
}
