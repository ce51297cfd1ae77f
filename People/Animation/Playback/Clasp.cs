using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>
/// Lays the hands round a ball where its way passes them: both, or the one that the clip has at it. Body and shoulders go
/// along, so that it comes into the palm itself. Two hands make a cup that stays closed round it for a moment.
/// </summary>
public sealed class Clasp(Reach reach, BallGrip grip)
{
    /// <summary>Seconds before the ball in which the hands go out to it, and in which they go back to the clip with it.</summary>
    private const float Before = .3f, After = .35f;

    /// <summary>Seconds before the ball in which the fingers of a cup begin to close.</summary>
    private const float Closes = .06f;

    /// <summary>Seconds for which both hands keep it, if the clip has them together for so long.</summary>
    private const float Kept = .8f;

    /// <summary>Slower than this a ball lies, in metres a second.</summary>
    private const float Lying = .3f;

    /// <summary>No hand gets through the ground.</summary>
    private const float OnTheGround = .045f;

    /// <summary>Metres between two palms that hold one ball, and from which on it lies in one of them.</summary>
    private const float Together = .03f, Parted = .09f;

    /// <summary>From the wrist along the hand, and out of it, to the middle of a ball in the palm; and to the place that a hand is led to.</summary>
    private const float AlongHand = .064f, OffHand = .041f, OffPlace = .03f;

    /// <summary>How much the palms of a cup look at each other, and how much at the ball as it comes.</summary>
    private const float Inwards = .78f, Ahead = .62f;

    /// <summary>Fingers point up round a ball from this height on, in metres, and down round a lower one.</summary>
    private const float Breast = 1.2f;

    /// <summary>How fast fingers that point up, as 1, come to point down, as -1.</summary>
    private const float Turning = 8;

    /// <summary>Seconds in which the hands come together to pass the ball on, and in which it gets from one into the other.</summary>
    private const float Meeting = .13f, Passing = .06f;

    /// <summary>Metres a second in which the hand that has it gets there.</summary>
    private const float Bringing = 4;

    /// <summary>From the middle of his chest to where they meet.</summary>
    private static readonly Vector3 beforeHim = new(0, -.1f, .3f);

    /// <summary>A ball that comes so many metres beyond the middle of his chest is not for the hand of the other side alone.</summary>
    private const float Across = .15f;

    /// <summary>Metres from the joint of his chest to a ball that he holds before it, and how soon they get less to the sides and above it.</summary>
    private const float OffChest = .32f, Rounded = 4;

    /// <summary>Metres above the ground below which a hand is down there for the ball.</summary>
    private const float Low = .4f;

    private bool reaches, isCup;
    private float kept, upwards;

    /// <summary>Seconds for which the hands have been on their way to pass it on.</summary>
    private float meeting;

    /// <summary>How far it has got into the hand that has it now, as a share.</summary>
    private float passed = 1;

    private Vector3 ahead, aside;

    /// <summary>Where the ball lay in his hands last.</summary>
    private Vector3 lay;

    /// <summary>The hand that the clip has at a ball, the one that goes for this ball, and the one in which it is seen; null for both.</summary>
    private BodySide? planned, taking, holding;

    /// <summary>Where it was seen last.</summary>
    private BodySide? seen;

    /// <summary>Where the ball is and how it moves, in the figure's own space; null once he has it, or does not go for it.</summary>
    public (Vector3 Place, Vector3 Way)? Ball { get; set; }

    /// <summary>He is seen to have the ball.</summary>
    public bool HasBall { get; set; }

    /// <summary>The hand that has it for play. It is seen in the one that took it until both come together.</summary>
    public BodySide? Hand { get; set; }

    /// <summary>He throws the ball now, and so must have it in the hand that does that.</summary>
    public bool Throws { get; set; }

    /// <summary>Somebody leads his hands elsewhere: they take the ball there as soon as he has it.</summary>
    public bool IsLed { get; set; }

    /// <summary>Where a ball lies in a hand.</summary>
    public static Vector3 PalmOf(BodySide side, Pose pose) => pose.PlaceOf(Bone.LeftHand.On(side)) + InHand(side, pose, AlongHand, OffHand);

    /// <summary>Tells how a clip has him as it takes a ball. The hand that it has there goes for it: down to a low one, else stretched out.</summary>
    public void Plan(Pose taken)
    {
        var (left, right) = (PalmOf(BodySide.Left, taken), PalmOf(BodySide.Right, taken));
        var chest = taken.PlaceOf(Bone.Chest);
        var isLeft = Math.Min(left.Y, right.Y) < Low ? left.Y < right.Y : Vector3.Distance(left, chest) > Vector3.Distance(right, chest);
        planned = Vector3.Distance(left, right) < Grasp.BetweenTwoHands ? null : isLeft ? BodySide.Left : BodySide.Right;
    }

    /// <summary>Where a ball lies in the hands: between them while they are together, else in the one that has it or goes for it.</summary>
    public Vector3 PalmAt(Vector3 ball, Pose pose)
    {
        var (left, right) = (PalmOf(BodySide.Left, pose), PalmOf(BodySide.Right, pose));
        var nearer = Vector3.Distance(left, ball) < Vector3.Distance(right, ball) ? BodySide.Left : BodySide.Right;
        seen = (HasBall ? holding ?? taking ?? seen : taking) ?? Hand ?? nearer;
        var (other, one) = seen == BodySide.Left ? (right, left) : (left, right);
        var parted = Math.Clamp((Vector3.Distance(left, right) - Together) / (Parted - Together), 0, 1);
        return lay = Vector3.Lerp((left + right) / 2, Vector3.Lerp(other, one, passed), parted);
    }

    public void Apply(Pose pose, float seconds)
    {
        var (left, right) = (PalmOf(BodySide.Left, pose), PalmOf(BodySide.Right, pose));
        var apart = Vector3.Distance(left, right);
        var isInOther = HasBall && !IsLed && holding is not null && Hand is not null && holding != Hand;
        meeting = isInOther && (Throws || meeting > 0 || apart < Grasp.BetweenTwoHands) ? meeting + seconds : 0;
        holding = !HasBall ? null : meeting > Meeting ? Hand : holding ?? taking ?? Hand;
        passed = holding is not null && seen is not null && holding != seen ? 0 : Math.Min(1, passed + seconds / Passing);
        grip.Hand = holding;
        if (Ball is { } ball)
        {
            GoTo(ball, seconds, pose);
        }
        else if (IsLed)
        {
            reaches = isCup = grip.IsCup = false;
        }
        else if (meeting > 0)
        {
            Meet(seconds, pose);
        }
        else if (isCup && apart < Grasp.BetweenTwoHands && HasBall && kept < Kept)
        {
            kept += seconds;
            // From where he took it he brings it where the clip has his hands.
            var part = Math.Min(1, kept / After);
            Cup(OffHisBody((left + right) / 2 + aside * (1 - part * part * (3 - 2 * part)), pose), isClosed: true, seconds, pose);
        }
        else
        {
            (taking, seen) = HasBall ? (taking, seen) : (null, null);
            Rest();
        }
    }

    private void GoTo((Vector3 Place, Vector3 Way) ball, float passed, Pose pose)
    {
        taking = reaches ? taking : planned;
        var (left, right) = (PalmOf(BodySide.Left, pose), PalmOf(BodySide.Right, pose));
        var hand = taking switch { BodySide.Left => left, BodySide.Right => right, _ => (left + right) / 2 };
        var (place, seconds) = Met(ball, hand);
        if (!reaches && taking is { } far && IsAcross(far, place, pose))
        {
            // One arm alone would have to go past the other.
            (taking, hand) = (null, (left + right) / 2);
            (place, seconds) = Met(ball, hand);
        }
        if (seconds > Before)
        {
            Rest();
            return;
        }
        place = OffHisBody(place, pose);
        if (!reaches)
        {
            (reaches, reach.Seconds) = (true, Math.Max(seconds, .05f));
            ahead = ball.Way.Length() < Lying ? Vector3.UnitY : -Vector3.Normalize(ball.Way);
            upwards = UpwardsAt(place);
        }
        (isCup, kept, aside) = (taking is null, 0, place - hand);
        if (taking is not { } side)
        {
            Cup(place, seconds < Closes, passed, pose);
            return;
        }
        grip.IsCup = false;
        // A hand that closes round something has it farther from the palm than a ball lies.
        var round = place.Y < Low
            ? Scoop(side, place, inwards: 0, pose)
            : HandPlace.Round(place + InHand(side, pose, Reach.AlongGrip - AlongHand, Reach.OffGrip - OffHand));
        reach.Left = side == BodySide.Left ? round : null;
        reach.Right = side == BodySide.Left ? null : round;
    }

    /// <summary>One hand brings the ball before him, and the other one comes to it there.</summary>
    private void Meet(float seconds, Pose pose)
    {
        (reaches, reach.Seconds) = (true, Meeting);
        var way = pose.PlaceOf(Bone.Chest) + Vector3.Transform(beforeHim, pose.TurnOf(Bone.Chest)) - lay;
        Cup(lay + way * Math.Min(1, Bringing * seconds / way.Length()), isClosed: true, seconds, pose);
    }

    /// <summary>The palms lie at both sides of the ball and behind it.</summary>
    private void Cup(Vector3 place, bool isClosed, float seconds, Pose pose)
    {
        grip.IsCup = isClosed;
        upwards += Math.Clamp(UpwardsAt(place) - upwards, -Turning * seconds, Turning * seconds);
        (reach.Left, reach.Right) = (Scoop(BodySide.Left, place, Inwards, pose), Scoop(BodySide.Right, place, Inwards, pose));
    }

    /// <summary>
    /// One hand round a ball. On the ground it lies under and behind it, fingers along the lawn; higher up they point up or down.
    /// </summary>
    /// <param name="inwards">How much its palm looks at the other hand.</param>
    private HandPlace Scoop(BodySide side, Vector3 place, float inwards, Pose pose)
    {
        var low = Math.Clamp((Low - place.Y) / (Low - OnTheGround), 0, 1);
        var coming = Vector3.Normalize(ahead with { Y = 0 } + Vector3.UnitZ * .01f);
        var behind = Vector3.Lerp(ahead, Vector3.Normalize(coming * .4f + Vector3.UnitY), low) * Ahead;
        var palm = Vector3.Normalize(new Vector3(-side.Sign() * inwards, 0, 0) + behind);
        var fingers = Vector3.Lerp(Fingers(side, pose) + Vector3.UnitY * upwards, coming - Vector3.UnitY * .1f, low);
        return new HandPlace(place - palm * (OffHand - OffPlace), palm, Fingers: fingers);
    }

    private static bool IsAcross(BodySide side, Vector3 place, Pose pose) =>
        Vector3.Dot(place - pose.PlaceOf(Bone.Chest), Vector3.Transform(Vector3.UnitX, pose.TurnOf(Bone.Chest))) * side.Sign() < -Across;

    /// <summary>A ball that would fly on through him is taken before it gets there.</summary>
    private static Vector3 OffHisBody(Vector3 place, Pose pose)
    {
        var turn = pose.TurnOf(Bone.Chest);
        var seen = Vector3.Transform(place - pose.PlaceOf(Bone.Chest), Quaternion.Conjugate(turn));
        var least = OffChest - Rounded * new Vector2(seen.X, MathF.Max(seen.Y, 0)).LengthSquared();
        return place + Vector3.Transform(Vector3.UnitZ, turn) * MathF.Max(0, least - seen.Z);
    }

    private static float UpwardsAt(Vector3 place) => place.Y < Breast ? -1 : 1;

    /// <summary>So many metres along a hand, and out of its palm.</summary>
    private static Vector3 InHand(BodySide side, Pose pose, float along, float off) => Fingers(side, pose) * along
        + Vector3.Transform(Vector3.Cross(Skeleton.RestArmOn(side), Vector3.UnitZ) * side.Sign(), pose.TurnOf(Bone.LeftHand.On(side))) * off;

    private static Vector3 Fingers(BodySide side, Pose pose) => Vector3.Transform(Skeleton.RestArmOn(side), pose.TurnOf(Bone.LeftHand.On(side)));

    /// <summary>Where a ball comes nearest to a hand, and in how many seconds. No hand flies along with one that has passed.</summary>
    private static (Vector3 Place, float Seconds) Met((Vector3 Place, Vector3 Way) ball, Vector3 hand)
    {
        var pace = ball.Way.Length();
        var seconds = pace < Lying ? 0 : Vector3.Dot(hand - ball.Place, ball.Way) / (pace * pace);
        var place = ball.Place + ball.Way * seconds;
        return (place with { Y = Math.Max(place.Y, OnTheGround) }, seconds);
    }

    private void Rest()
    {
        if (reaches)
        {
            reaches = false;
            isCup = false;
            grip.IsCup = false;
            reach.Left = null;
            reach.Right = null;
            // Who has just passed the ball on throws it.
            reach.Seconds = passed < 1 ? Meeting : After;
        }
    }
}
