namespace Game;

/// <summary>
/// From behind a throw: it flies away from the viewer to who waits for it at the wicket, and one sees how far from the crease the
/// batsman is who runs there.
/// </summary>
internal sealed class WicketShot(IFilmedPlay play, BallAhead ahead, LiveCamera camera) : FollowingShot
{
    /// <summary>Metres behind the ball, and from the wicket at least, at which the camera stands.</summary>
    private const float MetresBehind = 26;
    private const float LeastDistance = 42;

    /// <summary>Metres that it is high for each one that it is away: heads stay below the boards.</summary>
    private const float HeightPerMetre = .07f;

    /// <summary>Metres before the wicket up to which the picture makes room for a batsman, and behind it for who waits for the ball.</summary>
    private const float RoomBefore = 7;
    private const float RoomBehind = .8f;

    /// <summary>Metres from the wicket within which a batsman keeps the picture, wherever he might run next.</summary>
    private const float AtThisEnd = 5;

    /// <summary>Metres beside each other from which on stumps, batsman and who waits for the ball do not hide each other.</summary>
    private const float Apart = .6f;

    /// <summary>Metres by which the camera may stand beside the line of the throw.</summary>
    private static readonly float[] besideTheThrow = [2, -2, 3.5f, -3.5f, 5, -5];

    /// <summary>Behind the stumps, where he stands who waits for the throw.</summary>
    private Vector3 WhoWaits => ahead.Wicket with { Z = ahead.Wicket.Z + MathF.CopySign(RoomBehind, ahead.Wicket.Z) };

    private SceneObject[] Batsmen => [play.Striker, play.Partner];

    /// <summary>The batsman beside this wicket, or where he will come into its picture.</summary>
    private Vector3 WhoComesIn
    {
        get
        {
            var wicket = ahead.Wicket;
            var isStrikers = play.StrikersGoal is { } goal ? goal.Position.Z * wicket.Z > 0 : ToWicket(play.Striker) < ToWicket(play.Partner);
            var man = Batsmen.FirstOrDefault(man => ToWicket(man) < AtThisEnd) ?? (isStrikers ? play.Striker : play.Partner);
            var way = man.Position - wicket;
            return wicket + way * MathF.Min(1, RoomBefore / MathF.Max(way.Length(), .01f));

            float ToWicket(SceneObject man) => GroundPlan.Distance(man.Position, wicket);
        }
    }

    public override void Cut(Subject subject)
    {
        var eye = BehindTheThrow();
        var near = camera.NearTo(eye, GroundPlan.Distance(eye, ahead.Wicket) - BallAhead.MetresToReceiver);
        camera.LeaveOut([.. play.Umpires, .. near.Except([.. Batsmen, play.Receiver, .. play.Wickets])]);
        camera.Hand.CutToBoth(eye, WhoComesIn, WhoWaits, PictureHeight.Wicket, subject.Place);
    }

    public override void Follow(Subject subject)
    {
        camera.LeaveOutWhoIsNear();
        camera.Hand.FollowBoth(WhoComesIn, WhoWaits, PictureHeight.Wicket, subject.Place);
    }

    /// <summary>From where stumps, batsman and who waits for the ball hide each other least.</summary>
    private Vector3 BehindTheThrow()
    {
        var (ball, wicket) = (play.Ball.Place, ahead.Wicket);
        var (way, batsman) = (GroundPlan.Distance(ball, wicket), WhoComesIn);
        Vector3[] pairs = [play.ReceiversPlace - wicket, play.ReceiversPlace - batsman, batsman - wicket];
        var bearing = besideTheThrow.Select(aside => GroundPlan.Bearing(wicket, ball) + MathF.Atan2(aside, way) * GroundPlay.RAD2DEG)
            .MaxBy(bearing => pairs.Sum(pair => MathF.Min(Apart, MathF.Abs(Vector3.Dot(pair, GroundPlan.Direction(bearing + 90))))));
        var eye = LongLens.Behind(wicket, GroundPlan.Direction(bearing), MathF.Max(LeastDistance, way + MetresBehind));
        return eye with { Y = GroundPlan.Distance(eye, wicket) * HeightPerMetre };
    }
}
