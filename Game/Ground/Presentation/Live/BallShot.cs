namespace Game;

/// <summary>With the ball and who goes for it, still from where the delivery was seen.</summary>
internal sealed class BallShot(IFilmedPlay play, BallAhead ahead, LiveCamera camera) : FollowingShot
{
    /// <summary>Metres of lawn that are always seen before the ball.</summary>
    private const float MetresAhead = 7;

    /// <summary>Metres from who waits for it from which on the picture is as wide as over the open field.</summary>
    private const float OpenFieldMetres = 22;

    /// <summary>From here the batting view sees the keeper take a ball that was missed.</summary>
    private static readonly Vector3 behindTheKeeper = new(-3, 3.2f, 27);

    public override void Cut(Subject subject) => camera.Hand.Cut(CameraSystem.Gantry, subject.Place, subject.Beside, subject.Metres, subject.Most);

    public override void Follow(Subject subject)
    {
        if (play.IsBattingView && !play.HasMetTheBat)
        {
            // The ball is past the camera, which does not turn after it but draws back behind the keeper.
            camera.Rig.SlerpTheMainCam(behindTheKeeper);
            camera.Hand.Follow(play.Wickets[0].Position + Vector3.UnitY, null, subject.Metres, subject.Most);
            return;
        }
        var isBowled = play.Ball.Status == BallStatus.Bowled;
        if ((isBowled || play.IsCaught) && camera.Hand.Holds(subject.Place))
        {
            // The picture is about to cut to it.
            return;
        }
        if (isBowled)
        {
            camera.Hand.Follow(subject.Place, subject.Beside, subject.Metres, subject.Most);
            return;
        }
        camera.ShowWhoComes();
        camera.LeaveUmpiresBehind();
        if (!play.IsBattingView && ahead.IsOnItsWay && !play.IsHigh && ahead.Goal(isChased: false) is { } goal)
        {
            LeadTheBall(subject.Place, goal);
            return;
        }
        var (ball, end, metres) = ahead.Pair(subject, isChased: false);
        camera.Hand.FollowBoth(ball, end, metres);
    }

    /// <summary>There is room where it runs to, and the picture closes in on who waits there as it comes to him.</summary>
    private void LeadTheBall(Vector3 ball, Vector3 goal)
    {
        var way = (goal - ball) with { Y = 0 };
        var far = Math.Clamp((way.Length() - MetresAhead) / (OpenFieldMetres - MetresAhead), 0, 1);
        camera.Hand.FollowBoth(
            ball, (ball with { Y = 0 }) + way * MathF.Min(1, MetresAhead / MathF.Max(way.Length(), .01f)),
            float.Lerp(PictureHeight.Arrival, PictureHeight.OpenField, far), runner: goal);
    }
}
