using System.Numerics;

namespace People.Animation;

/// <summary>A foot as it is seen: it sets off from rest and has stopped before it comes down, however fast the body above it goes.</summary>
internal sealed class SeenFoot : Foot
{
    /// <summary>How soon it is back with its clip in the air, in radians a second, without overshoot.</summary>
    private const float Hurry = 25;

    /// <summary>Seconds of a step in which it is on its way; then it only comes down.</summary>
    private const float SecondsOnItsWay = .18f;

    /// <summary>Where a step leads follows the way of the body within this time: some are pushed about.</summary>
    private const float SecondsOfCourse = .07f;

    /// <summary>Metres a second. Where a motion begins at once its feet are elsewhere at once, and that is no pace of theirs.</summary>
    private const float QuickestDrift = 9;

    private Vector3 from, course, drift;
    private bool isOnItsWay;

    protected override Vector3 Follow(Vector3 place, in Matrix4x4 fromGround, float seconds)
    {
        drift = (drift - Behind * (Hurry * Hurry * seconds)) / ((1 + Hurry * seconds) * (1 + Hurry * seconds));
        var offset = Behind + drift * seconds;
        var clear = ToeJointOfStandingFoot + MathF.Min(offset.Length() * LiftForWay, HighestStep);
        return Vector3.TransformNormal(offset, fromGround) with { Y = MathF.Min(Way.Y + QuickestLift * seconds, MathF.Max(0, clear - place.Y)) };
    }

    protected override void SetOff(Vector3 carried) => (from, isOnItsWay) = (Stands, true);

    protected override Vector3 Step(Vector3 place, in Matrix4x4 fromGround, float passed)
    {
        var there = Stands;
        if (isOnItsWay)
        {
            // Who is drawn seldom may get there between two pictures.
            var part = MathF.Min(1, passed / SecondsOnItsWay);
            there = Vector3.Lerp(from, Target + Ahead(course, SecondsOnItsWay * (1 - part) + SecondsAhead), part * part * (3 - 2 * part));
            isOnItsWay = part < 1;
        }
        return (Vector3.Transform(there, fromGround) - place) with { Y = 0 };
    }

    protected override void Note(Vector3 before, float seconds)
    {
        if (seconds > 0)
        {
            course += (Pace - course) * MathF.Min(1, seconds / SecondsOfCourse);
            var moved = (Stands - before) with { Y = 0 };
            drift = moved.Length() < Elsewhere ? moved / seconds - Pace : default;
            drift *= QuickestDrift / MathF.Max(drift.Length(), QuickestDrift);
        }
    }
}
