using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>
/// Lays the hands round a ball where its way passes them: both if they are together, else the nearer one. Body and shoulders
/// go along, so that it comes into the palm itself. Two hands make a cup that stays closed round it for a moment.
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

    private bool reaches, isCup;
    private float kept;
    private Vector3 ahead, aside;

    /// <summary>Where the ball is and how it moves, in the figure's own space; null once he has it, or does not go for it.</summary>
    public (Vector3 Place, Vector3 Way)? Ball { get; set; }

    /// <summary>Where a ball lies in a hand.</summary>
    public static Vector3 PalmOf(Side side, Pose pose) =>
        pose.PlaceOf(Bone.LeftHand.On(side)) + Fingers(side, pose) * AlongHand
        + Vector3.Transform(Vector3.Cross(Skeleton.RestArmOn(side), Vector3.UnitZ) * side.Sign(), pose.TurnOf(Bone.LeftHand.On(side))) * OffHand;

    /// <summary>Where a ball lies in the hands: between them while they are together, else in the one that has it or is nearer.</summary>
    public static Vector3 PalmAt(Vector3 ball, Side? hand, Pose pose)
    {
        var (left, right) = (PalmOf(Side.Left, pose), PalmOf(Side.Right, pose));
        var one = (hand ?? (Vector3.Distance(left, ball) < Vector3.Distance(right, ball) ? Side.Left : Side.Right)) == Side.Left ? left : right;
        var parted = Math.Clamp((Vector3.Distance(left, right) - Together) / (Parted - Together), 0, 1);
        return Vector3.Lerp((left + right) / 2, one, parted);
    }

    public void Apply(Pose pose, float seconds)
    {
        var (left, right) = (PalmOf(Side.Left, pose), PalmOf(Side.Right, pose));
        var both = Vector3.Distance(left, right) < Grasp.BetweenTwoHands;
        if (Ball is { } ball)
        {
            GoTo(ball, left, right, both, pose);
        }
        else if (isCup && both && grip.Hand is not null && kept < Kept)
        {
            kept += seconds;
            // From where he took it he brings it where the clip has his hands.
            var part = Math.Min(1, kept / After);
            Cup((left + right) / 2 + aside * (1 - part * part * (3 - 2 * part)), isClosed: true, pose);
        }
        else
        {
            Rest();
        }
    }

    private void GoTo((Vector3 Place, Vector3 Way) ball, Vector3 left, Vector3 right, bool both, Pose pose)
    {
        var usesLeft = Vector3.Distance(left, Met(ball, left).Place) < Vector3.Distance(right, Met(ball, right).Place);
        var hand = both ? (left + right) / 2 : usesLeft ? left : right;
        var (place, seconds) = Met(ball, hand);
        if (seconds > Before)
        {
            Rest();
            return;
        }
        if (!reaches)
        {
            (reaches, reach.Seconds) = (true, Math.Max(seconds, .05f));
            ahead = ball.Way.Length() < Lying ? Vector3.UnitY : -Vector3.Normalize(ball.Way);
        }
        (isCup, kept, aside) = (both, 0, place - hand);
        if (both)
        {
            Cup(place, seconds < Closes, pose);
            return;
        }
        grip.IsCup = false;
        reach.Left = usesLeft ? HandPlace.Round(place) : null;
        reach.Right = usesLeft ? null : HandPlace.Round(place);
    }

    /// <summary>The palms lie at both sides of the ball and behind it.</summary>
    private void Cup(Vector3 place, bool isClosed, Pose pose)
    {
        grip.IsCup = isClosed;
        (reach.Left, reach.Right) = (Half(Side.Left), Half(Side.Right));

        HandPlace Half(Side side)
        {
            var palm = Vector3.Normalize(new Vector3(-side.Sign() * Inwards, 0, 0) + ahead * Ahead);
            return new HandPlace(place - palm * (OffHand - OffPlace), palm, Fingers: Fingers(side, pose) + (place.Y < Breast ? -Vector3.UnitY : Vector3.UnitY));
        }
    }

    private static Vector3 Fingers(Side side, Pose pose) => Vector3.Transform(Skeleton.RestArmOn(side), pose.TurnOf(Bone.LeftHand.On(side)));

    /// <summary>Where a ball comes nearest to a hand, and in how many seconds.</summary>
    private static (Vector3 Place, float Seconds) Met((Vector3 Place, Vector3 Way) ball, Vector3 hand)
    {
        var pace = ball.Way.Length();
        var seconds = pace < Lying ? 0 : Math.Max(Vector3.Dot(hand - ball.Place, ball.Way) / (pace * pace), 0);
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
            reach.Seconds = After;
        }
    }
}
