namespace Game;

/// <summary>From near the ground: broken stumps, who has caught or taken the ball, or the striker who has hit a boundary.</summary>
internal sealed class CloseShot(FilmedPlay play, BallAhead ahead, LiveCamera camera) : FollowingShot
{
    private const float Height = 1.2f;

    /// <summary>Metres from the camera to the stumps, to the striker and to a catcher.</summary>
    private const float MetresToStumps = 32;
    private const float MetresToStriker = 26;
    private const float MetresToCatcher = 28;

    /// <summary>Metres by which it looks past him to the right, where the banner is.</summary>
    private const float RoomForBanner = .8f;

    /// <summary>Somebody or the ball has come so near to the camera that it shows nothing else.</summary>
    public override bool IsLost
    {
        get
        {
            var place = ahead.IsHisMoment ? play.Striker.Position : play.Ball.Place;
            return ClearView.IsLost(camera.Place, place, play.PeopleBeside(place));
        }
    }

    private SceneObject WhoHasIt => play.Everybody.Except([play.Striker, play.Partner, .. play.Umpires]).MinBy(man => GroundPlan.Distance(man.Position, play.Ball.Place))!;

    public override void Cut(Subject subject)
    {
        if (play.Ball.Status == BallStatus.Bowled)
        {
            var stumps = play.Wickets[0].Position;
            // From the side that the striker faces, a little behind him: he looks back at them.
            var behind = stumps + new Vector3(play.IsRightHander ? 18 : -18, 0, -9);
            Cut(subject, ClearView.Of(stumps, behind, MetresToStumps, Height, play.PeopleBeside(stumps)));
            return;
        }
        var (place, metres) = ahead.IsHisMoment ? (play.Striker.Position, MetresToStriker) : (subject.Place, MetresToCatcher);
        var eye = play is { IsSafeInHand: true, IsCaught: false }
            ? ClearView.Of(place, place - Facing.Front(WhoHasIt), metres, Height, play.PeopleBeside(place))
            : ClearView.BeforeTheStands(place, metres, Height, play.PeopleBeside(place));
        camera.LeaveOut(camera.NearTo(eye, GroundPlan.Distance(eye, place) - 1));
        Cut(subject, eye);
    }

    public override void Follow(Subject subject) => camera.Hand.Follow(Middle(subject, camera.Place), subject.Beside, subject.Metres, subject.Most);

    private void Cut(Subject subject, Vector3 eye) => camera.Hand.Cut(eye, Middle(subject, eye), subject.Beside, subject.Metres, subject.Most);

    /// <summary>What happens stands left of the middle, and the banner on its right; a boundary has none there.</summary>
    private Vector3 Middle(Subject subject, Vector3 eye)
    {
        var way = Vector3.Normalize((subject.Place - eye) with { Y = 0 });
        return ahead.IsHisMoment ? subject.Place : subject.Place + new Vector3(way.Z, 0, -way.X) * RoomForBanner;
    }
}
