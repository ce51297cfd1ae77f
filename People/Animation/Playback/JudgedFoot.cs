using System.Numerics;

namespace People.Animation;

/// <summary>
/// Play counts on it: where it is by some centimetres as the bails come off decides whether a batsman is out. So it goes as it
/// always did, though it slides as it sets off.
/// </summary>
internal sealed class JudgedFoot : Foot
{
    private const float SecondsToLetGo = .05f;

    private Vector3 from, to;

    protected override Vector3 Follow(Vector3 place, in Matrix4x4 fromGround, float seconds)
    {
        var left = Vector3.TransformNormal(Behind, fromGround) * MathF.Exp(-seconds / SecondsToLetGo);
        return left with { Y = MathF.Min(Way.Y + QuickestLift * seconds, MathF.Min(left.Length() * LiftForWay, HighestStep)) };
    }

    protected override void SetOff(Vector3 carried) => (from, to) = ((Stands - Target) with { Y = 0 }, Ahead(carried));

    protected override Vector3 Step(Vector3 place, in Matrix4x4 fromGround, float passed)
    {
        var part = passed / SecondsOfStep;
        return Vector3.TransformNormal(Vector3.Lerp(from, to, part * part * (3 - 2 * part)), fromGround);
    }
}
