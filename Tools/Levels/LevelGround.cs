using System.Numerics;
using Engine;
using Game;

namespace Tools.Levels;

/// <summary>The real ground, on which the player hits what he wants to.</summary>
internal sealed class LevelGround : GroundPlay
{
    /// <summary>Places along the pitch.</summary>
    private const float Bat = 8.2f, Stumps = 9.6f;

    /// <summary>What the next ball brings: 6, 4, 0 for one that is left alone, or a wicket.</summary>
    public static int Runs { get; set; }

    public const int Wicket = -1;

    public override Vector3 ChooseSpot() => Runs != 0 ? new(.05f, .02f, 4.2f) : base.ChooseSpot();

    /// <summary>At the stumps, so that a ball that is left alone bowls him, or beside them.</summary>
    public override ChosenStroke? ChooseStroke() => Runs > 0 ? new("StraightDrive", IsLofted: Runs == 6, 0) : null;

    /// <summary>The bat or the stumps, as soon as the ball is there.</summary>
    public override SceneObject? ChooseContact()
    {
        if (Runs == 0)
        {
            return base.ChooseContact();
        }
        var (met, place) = Runs == Wicket ? ("Stump1Collider", Stumps) : ("Batsman/FreeBat/BatColliderHolder/BatCollider", Bat);
        return ballTransform.Position.Z > place ? Scene.Current.Find(met) : null;
    }

    public override BatHit ChooseHit(Vector3 place)
    {
        FieldScan.GetFieldersAngle();
        return base.ChooseHit(place) with
        {
            Flight = Runs == 6 ? BallFlight.Arc(90, 28, 95, 14, place.Y) : BallFlight.Arc(WidestGap(), 60, 40, 5, place.Y),
            Kind = HitKind.Lofted,
            ToSlips = false,
            ToKeeper = false,
        };
    }

    private float WidestGap()
    {
        float[] angles = [.. FieldScan.fielderAngle.Skip(1).Order()];
        var (from, to) = angles.Zip([.. angles.Skip(1), angles[0] + 360]).MaxBy(pair => pair.Second - pair.First);
        return (from + to) / 2 % 360;
    }
}

internal sealed class LevelScene : GroundScene
{
    protected override GroundPlay MakeGround() => new LevelGround();
}
