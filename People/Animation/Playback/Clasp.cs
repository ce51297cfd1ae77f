using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>
/// Lays the hands round a ball where its way passes them: both if they are together, else the nearer one. Body and shoulders
/// go along, so that it comes into the palm itself.
/// </summary>
public sealed class Clasp(Reach reach)
{
    /// <summary>Seconds before the ball in which the hands go out to it, and in which they go back to the clip with it.</summary>
    private const float Before = .3f, After = .35f;

    /// <summary>Slower than this a ball lies, in metres a second.</summary>
    private const float Lying = .3f;

    /// <summary>No hand gets through the ground.</summary>
    private const float OnTheGround = .045f;

    /// <summary>Metres between two palms that hold one ball, and from which on it lies in one of them.</summary>
    private const float Together = .10f, Parted = .17f;

    private bool reaches;

    /// <summary>Where the ball is and how it moves, in the figure's own space; null once he has it, or does not go for it.</summary>
    public (Vector3 Place, Vector3 Way)? Ball { get; set; }

    /// <summary>Where a ball lies in a hand.</summary>
    public static Vector3 PalmOf(Side side, Pose pose) =>
        pose.PlaceOf(Bone.LeftHand.On(side)) + Vector3.Transform(new Vector3(side.Sign() * .020f, -.090f, 0), pose.TurnOf(Bone.LeftHand.On(side)));

    /// <summary>Where a ball lies in the hands: between them while they are together, else in the one that has it or is nearer.</summary>
    public static Vector3 PalmAt(Vector3 ball, Side? hand, Pose pose)
    {
        var (left, right) = (PalmOf(Side.Left, pose), PalmOf(Side.Right, pose));
        var one = (hand ?? (Vector3.Distance(left, ball) < Vector3.Distance(right, ball) ? Side.Left : Side.Right)) == Side.Left ? left : right;
        var parted = Math.Clamp((Vector3.Distance(left, right) - Together) / (Parted - Together), 0, 1);
        return Vector3.Lerp((left + right) / 2, one, parted);
    }

    public void Apply(Pose pose)
    {
        if (Ball is not { } ball)
        {
            Rest();
            return;
        }
        var (left, right) = (PalmOf(Side.Left, pose), PalmOf(Side.Right, pose));
        var both = Vector3.Distance(left, right) < Grasp.BetweenTwoHands;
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
        }
        var aside = both ? (left - hand) * Math.Min(1, Together / Vector3.Distance(left, right)) : default;
        reach.Left = both || usesLeft ? HandPlace.Round(place + aside) : null;
        reach.Right = both || !usesLeft ? HandPlace.Round(place - aside) : null;
    }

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
            (reaches, reach.Left, reach.Right, reach.Seconds) = (false, null, null, After);
        }
    }
}
