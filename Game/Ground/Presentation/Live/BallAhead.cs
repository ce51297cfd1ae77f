namespace Game;

/// <summary>What a viewer expects of the ball: where it gets, and who gets to it.</summary>
internal sealed class BallAhead(FilmedPlay play, LiveCamera camera)
{
    /// <summary>Metres from a wicket within which who waits there for a throw is in its picture.</summary>
    public const float MetresToReceiver = 6.5f;

    /// <summary>Metres behind a wicket where he stands.</summary>
    private const float MetresBehindWicket = 2;

    /// <summary>Metres past the wicket from which on a throw is lost.</summary>
    private const float LostMetres = 7;

    /// <summary>Metres from which on a throw to the wicket leaves the picture of the camera behind the bowler.</summary>
    private const float LongThrow = 8;

    /// <summary>Seconds for which a throw is seen at the wicket before it is there.</summary>
    private const float SecondsAtWicket = .3f;

    /// <summary>Metres inside the rope at which a fielder looks after a six.</summary>
    private const float MetresInsideRope = 6;

    /// <summary>Seconds before a high ball comes to somebody from which on he is seen with it, and so many more for which the sky is worth a picture.</summary>
    private const float SecondsWithHim = .95f;
    private const float SecondsAlone = .8f;

    /// <summary>Metres from the bat at which he is far away, and how far beside the ball's way he is not in one picture with it: the cosine.</summary>
    private const float FarAway = 30;
    private const float FarAside = .5f;

    /// <summary>Metres a second of a man who runs as fast as he can.</summary>
    private const float FastestPace = 7.5f;

    /// <summary>The bearing in which it left the bat, or passed it: its own way changes with bounces and throws.</summary>
    public float Stroke { get; set; }

    private Vector3 Ball => play.Ball.Place;

    /// <summary>It was hit or missed, and nobody has it yet.</summary>
    public bool IsOnItsWay => play.Ball is { Status: BallStatus.Hit or BallStatus.OnPads or BallStatus.Bowling, IsHeld: false } && !play.IsFielded && !play.IsCaught;

    /// <summary>Seen from behind him it has gone past the batsman, and past the camera too. An overthrow of byes may run anywhere.</summary>
    public bool IsPastTheBatsman => play is { IsBattingView: true, HasMetTheBat: false, Ball.Status: not BallStatus.Throw };

    /// <summary>It flies into the stands, or has got there.</summary>
    public bool IsSix => play.IsLeaving || GroundPlan.FromCentre(Ball) > Boundary.Boards;

    /// <summary>The striker has hit a boundary, and is seen until the umpire signals it. Where nobody fields, only a six is one.</summary>
    public bool IsHisMoment => play is { IsOverTheRope: true, HasMetTheBat: true, Ball.Status: BallStatus.Hit } && (play.HasFielders || play.IsHitForSix);

    /// <summary>The stumps to which it is thrown.</summary>
    public Vector3 Wicket => play.Wickets[play.Receiver == play.Keeper ? 0 : 1].Position;

    /// <summary>A throw has passed the wicket, and somebody must run after it.</summary>
    public bool IsThrowLost => IsThrown && GroundPlan.Distance(Ball, Wicket) > LostMetres && play.Ball.HasPassed(Wicket);

    /// <summary>The man who has it or lets it go, or else the ball.</summary>
    public Vector3 Holder => play.Holder?.Position ?? Ball;

    private bool IsThrown => play.Ball is { Status: BallStatus.Throw, IsHeld: false };

    /// <summary>It is in the hand of who is going to throw it.</summary>
    private bool IsHeldAway => play.Ball.IsHeld && GroundPlan.Distance(Ball, Wicket) > MetresToReceiver;

    /// <summary>Metres that its picture shows at least.</summary>
    public float LeastMetres => IsSix ? PictureHeight.Seats : IsOnItsWay && play.Next is null ? PictureHeight.OpenField : PictureHeight.Fielder;

    /// <summary>It flies so high that whoever waits for it would be tiny beside it, or runs where nobody is.</summary>
    /// <param name="isSeen">It is already seen so.</param>
    public bool IsFarFromAll(bool isSeen)
    {
        // A flat six is no longer high as it comes down over the rope.
        var isSix = IsSix || (isSeen && GroundPlan.FromCentre(play.Landing) > Boundary.Rope);
        if (!IsOnItsWay || isSix || play.Next is not { } man)
        {
            return IsOnItsWay && isSix;
        }
        if (IsLostTo(man, isSeen))
        {
            return true;
        }
        var least = (SecondsWithHim + (isSeen ? 0 : SecondsAlone)) * play.Ball.Flight.Speed;
        var isAside = Vector3.Dot(GroundPlan.Level(man.Place - Ball), GroundPlan.Direction(play.Ball.Flight.Angle)) < FarAside;
        return (play is { IsLofted: true, IsHigh: true } || isAside)
            && GroundPlan.Distance(man.ChasePoint, play.Striker.Position) > FarAway && GroundPlan.Distance(man.ChasePoint, Ball) > least;
    }

    /// <summary>Nobody has touched it, and it is over the rope long before he could be there, or at last only just.</summary>
    private bool IsLostTo(Fielder man, bool isSeen) => !play.HasMetTheBat && play.Ball.Status == BallStatus.Bowling
        && GroundPlan.Distance(man.Place, man.ChasePoint) / FastestPace > GroundPlan.Distance(Ball, man.ChasePoint) / play.Ball.Flight.Speed + (isSeen ? 0 : SecondsWithHim);

    /// <summary>A throw on its way leaves the picture: one must see the wicket. From behind the ball nobody is seen there.</summary>
    public bool NeedsItsWicket(bool isChased) => IsThrown && !IsThrowLost && (isChased || GroundPlan.Distance(Ball, Wicket) > LongThrow);

    /// <summary>From near the pitch a throw is there before its thrower has been seen for long, and one must see it arrive.</summary>
    public bool IsAllButAtItsWicket => GroundPlan.Distance(Ball, Wicket) < SecondsAtWicket * play.Ball.Flight.Speed;

    /// <summary>Where it gets: to somebody, to the pitch, or over the last lawn into the stands.</summary>
    /// <param name="isChased">The camera is behind the ball.</param>
    public Vector3? Goal(bool isChased) => play.Ball.Status == BallStatus.Throw && !IsThrowLost ? (IsHeldAway ? null : NearEndOfThePitch)
        : !IsOnItsWay ? null : IsSix ? LastLawn(isChased) : play.Next?.Place;

    /// <summary>The last lawn on a six's way. The camera behind the bowler, which turns with the ball, goes over all the lawn below it.</summary>
    private Vector3 LastLawn(bool isChased) => LawnBelow(play.IsLeaving && isChased ? play.Landing : Ball);

    /// <summary>The lawn there, or the last before the rope.</summary>
    public static Vector3 LawnBelow(Vector3 place)
    {
        var away = GroundPlan.FromCentre(place);
        return place with { Y = 0 } * (MathF.Min(away, Boundary.Rope - MetresInsideRope) / away);
    }

    /// <summary>What is in one picture: the ball and where it gets, or a thrower until the picture cuts to the wicket.</summary>
    public (Vector3 Ball, Vector3 Goal, float Metres) Pair(Subject subject, bool isChased) => NeedsItsWicket(isChased)
        ? (Holder, Holder, PictureHeight.Fielder)
        : (subject.Place, Goal(isChased) ?? subject.Beside ?? subject.Place with { Y = 0 }, LeastMetres);

    /// <summary>With who waits there: from here on both wickets are in the picture, and who runs between them.</summary>
    private Vector3 NearEndOfThePitch
    {
        get
        {
            var wicket = play.Wickets.Select(static stumps => stumps.Position).MinBy(place => GroundPlan.Distance(place, camera.Place));
            return wicket with { Y = 0, Z = wicket.Z + MathF.CopySign(MetresBehindWicket, wicket.Z) };
        }
    }
}
