namespace Game;

/// <summary>With the ball and who goes for it, still from where the delivery was seen.</summary>
internal sealed class BallShot(FilmedPlay play, BallAhead ahead, LiveCamera camera) : FollowingShot
{
    /// <summary>Metres of lawn that are always seen before the ball.</summary>
    private const float MetresAhead = 7;

    /// <summary>Metres from who waits for it from which on the picture is as wide as over the open field.</summary>
    private const float OpenFieldMetres = 22;

    /// <summary>From here, seen from the keeper, the batting view shows him take a ball that was missed.</summary>
    private static readonly Vector3 behindTheKeeper = new(3, 3.2f, 8);

    private Vector3 BehindTheKeeper =>
        play.Keeper.Position + (play.IsRightHander ? behindTheKeeper : behindTheKeeper with { X = -behindTheKeeper.X });

    private Vector3 AtTheStumps => play.Wickets[0].Position + Vector3.UnitY;

    public override void Cut(Subject subject)
    {
        if (ahead.IsPastTheBatsman)
        {
            camera.Hand.CutToBoth(BehindTheKeeper, AtTheStumps, play.Keeper.Position, subject.Metres);
            return;
        }
        camera.Hand.Cut(CameraSystem.Gantry, subject.Place, subject.Beside, subject.Metres, subject.Most);
    }

    public override void Follow(Subject subject)
    {
        if (ahead.IsPastTheBatsman)
        {
            camera.Rig.SlerpTheMainCam(BehindTheKeeper);
            camera.Hand.FollowBoth(AtTheStumps, play.Keeper.Position, subject.Metres);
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

    /// <summary>The picture has room where the ball runs to, and closes in on who waits there as it comes to him.</summary>
    private void LeadTheBall(Vector3 ball, Vector3 goal)
    {
        var way = (goal - ball) with { Y = 0 };
        var far = Math.Clamp((way.Length() - MetresAhead) / (OpenFieldMetres - MetresAhead), 0, 1);
        camera.Hand.FollowBoth(
            ball, (ball with { Y = 0 }) + way * MathF.Min(1, MetresAhead / MathF.Max(way.Length(), .01f)),
            float.Lerp(PictureHeight.Arrival, PictureHeight.OpenField, far), runner: goal);
    }
}
