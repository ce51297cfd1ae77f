namespace Game;

/// <summary>Over the shoulder of the man who has hit it high: he looks after a ball that flies into the stands, or to somebody far away.</summary>
internal sealed class ShoulderShot(FilmedPlay play, BallAhead ahead, LiveCamera camera) : FollowingShot
{
    /// <summary>Metres behind him and beside him at which the camera stands, and above the lawn.</summary>
    private const float MetresBehind = 9;
    private const float Aside = 2.2f;
    private const float Height = 1.7f;

    /// <summary>Metres from the camera in which nobody but him is seen.</summary>
    private const float ClearMetres = 24;

    /// <summary>From him to the ball, along the ground.</summary>
    private Vector3 way;

    /// <summary>A ball that went to the left is on the left of him.</summary>
    private float side;

    private Vector3 Eye => play.Striker.Position with { Y = Height } - way * MetresBehind + new Vector3(way.Z, 0, -way.X) * side * Aside;

    /// <summary>The nearest lawn in the picture: where the ball comes down, or at his feet for one that he has missed.</summary>
    private Vector3 LawnFrom(Vector3 eye) => play.HasMetTheBat ? BallAhead.LawnBelow(play.Landing) : (eye + way * MetresBehind) with { Y = 0 };

    public override void Cut(Subject subject)
    {
        way = GroundPlan.Direction(ahead.Stroke);
        side = LiveCamera.SideOf(camera.Place, play.Ball.Place, way);
        camera.Rig.SetOut(default);
        // The striker's partner would run into the lens.
        camera.LeaveOut(camera.NearTo(Eye, ClearMetres).Append(play.Partner).Where(other => other != play.Striker).Except(play.Hopefuls));
        camera.ShowWhoComes();
        camera.Hand.CutToASix(Eye, subject.Place, LawnFrom(Eye));
    }

    public override void Follow(Subject subject)
    {
        // The striker begins to run.
        camera.Rig.GoTo(Eye, default);
        // Several may run in vain, and for a moment another one is nearest. Nobody gets the ball before the picture changes.
        if (!camera.LacksWhoComes)
        {
            camera.ShowWhoComes();
        }
        camera.Hand.FollowASix(subject.Place, LawnFrom(camera.Place));
    }
}
