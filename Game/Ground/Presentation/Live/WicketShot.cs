namespace Game;

/// <summary>
/// From behind a throw: it flies away from the viewer to who waits for it at the wicket, and one sees how far from the crease the
/// batsman is who runs there.
/// </summary>
internal sealed class WicketShot(FilmedPlay play, BallAhead ahead, LiveCamera camera) : FollowingShot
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

    /// <summary>
    /// Degrees by which the camera may stand beside the line of the throw, and how much may be hidden to save a metre: from
    /// far aside a long throw would come from outside the picture.
    /// </summary>
    private static readonly float[] besideTheThrow = [4, -4, 8, -8, 13, -13, 19, -19, 26, -26, 34, -34, 42, -42];
    private const float HarmOfAMetre = .045f;

    /// <summary>How much may be hidden so that the ball flies on as it left the last picture, to the left or to the right.</summary>
    private const float HarmOfTurning = .35f;

    /// <summary>How much it harms that who waits for the ball hides somebody behind him, who would seem to stand on his shoulders.</summary>
    private const float HarmOfATower = 1.2f;
    private const float HarmOfABatsman = .6f;

    /// <summary>Seconds after the ball has arrived at which one still looks, and at which no batsman should stroll past who has it.</summary>
    private const float SecondsSeen = .5f;
    private static readonly float[] afterIt = [.4f, .8f, 1.2f];

    /// <summary>Metres before the wicket at which one wants to see the ball come.</summary>
    private const float BallsWay = 4;

    /// <summary>Metres that a batsman runs in a second, and from the middle of the pitch up to which he runs.</summary>
    private const float RunningPace = 6.2f;
    private const float RunsUpTo = 12.2f;

    /// <summary>Metres beside the middle of the pitch from which on he does not run any more.</summary>
    private const float HasRunBeside = 2.5f;

    /// <summary>Metres by which he then comes back in a second, and walks away from the pitch.</summary>
    private static readonly Vector2 strollingPace = new(1.1f, .6f);

    /// <summary>Seconds before and after the ball arrives at which nobody should stand before the wicket.</summary>
    private static readonly float[] aroundIt = [-.15f, 0, .15f];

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

    /// <summary>From where the batsmen hide least of the stumps, of who waits there and of the ball as it comes to him.</summary>
    private Vector3 BehindTheThrow()
    {
        var (ball, wicket) = (play.Ball.Place, ahead.Wicket);
        var (way, seconds) = (GroundPlan.Distance(ball, wicket), GroundPlan.Distance(ball, wicket) / MathF.Max(play.Ball.Flight.Speed, 1));
        var toBall = GroundPlan.Level(ball - wicket);
        Vector3[] seen = [wicket, play.ReceiversPlace, wicket + toBall * BallsWay, wicket + toBall * BallsWay / 2];
        var men = aroundIt.SelectMany(beside => Batsmen.Select(man => PlaceAfter(man, MathF.Max(0, seconds + beside)))).ToList();
        var strollers = afterIt.SelectMany(after => Batsmen.Select(man => PlaceAfter(man, seconds + after))).ToList();
        var side = LiveCamera.SideOf(camera.Place, wicket, -toBall);
        var behind = Batsmen.Select(man => (Place: PlaceAfter(man, seconds + SecondsSeen), Harm: HarmOfABatsman)).ToList();
        if (play.PlaceBehindReceiver is { } place)
        {
            behind.Add((place, HarmOfATower));
        }
        return besideTheThrow.Select(aside => (Eye: Eye(aside), Harm: HarmOfAMetre * way * MathF.Sin(MathF.Abs(aside) / GroundPlay.RAD2DEG)))
            .MinBy(one => one.Harm + (LiveCamera.SideOf(one.Eye, wicket, -toBall) == side ? 0 : HarmOfTurning)
                + seen.Sum(place => men.Sum(man => ClearView.Hides(man, one.Eye, place))) / aroundIt.Length
                + strollers.Sum(man => ClearView.Hides(man, one.Eye, play.ReceiversPlace)) / afterIt.Length
                + behind.Sum(man => man.Harm * ClearView.Hides(play.ReceiversPlace, one.Eye, man.Place))).Eye;

        Vector3 Eye(float aside)
        {
            var eye = LongLens.Behind(wicket, GroundPlan.Direction(GroundPlan.Bearing(wicket, ball) + aside), MathF.Max(LeastDistance, way + MetresBehind));
            return eye with { Y = GroundPlan.Distance(eye, wicket) * HeightPerMetre };
        }
    }

    /// <summary>Where a batsman will have got to.</summary>
    private Vector3 PlaceAfter(SceneObject man, float seconds)
    {
        if (play.StrikersGoal is not { } goal)
        {
            return man.Position;
        }
        var (place, side) = (man.Position, man == play.Striker ? MathF.Sign(goal.Position.Z) : -MathF.Sign(goal.Position.Z));
        var isHome = MathF.Abs(place.X) > HasRunBeside;
        var runs = isHome ? 0 : MathF.Min(seconds, MathF.Max(0, RunsUpTo - side * place.Z) / RunningPace);
        var strolls = seconds - runs;
        return place with
        {
            X = place.X + MathF.CopySign(strollingPace.X * strolls, place.X),
            Z = place.Z + side * (RunningPace * runs - strollingPace.Y * strolls),
        };
    }
}
