using System.Numerics;

namespace Engine;

public partial class SceneObject
{
    private readonly bool isRoot;
    private Vector3 localPosition;
    private Vector3 localScale = Vector3.One;
    private Quaternion turn = Quaternion.Identity;

    // Worked out when asked for. While an object is disturbed, so are all below it.
    private bool disturbed = true;
    private Matrix4x4 placing;
    private Quaternion fullTurn;
    private Func<BonePose>? bone;

    public Vector3 Position
    {
        get => Placing.Translation;
        set => LocalPosition = IsPlain(Parent) ? value : Parent!.ToLocal(value);
    }

    /// <summary>Pitch, yaw and roll in degrees, 0 to 360. Yaw turns +z towards +x, positive pitch looks down.</summary>
    public Vector3 Angles
    {
        get => Rotation.Angles(FullTurn);
        set => FullTurn = Rotation.From(value);
    }

    public Vector3 LocalPosition
    {
        get
        {
            Settle();
            return localPosition;
        }
        set
        {
            localPosition = value;
            Disturb();
        }
    }

    public Vector3 LocalAngles
    {
        get => Rotation.Angles(turn);
        set => LocalTurn = Rotation.From(value);
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            Disturb();
        }
    }

    /// <summary>Takes a point of the object's own space into the world, as a row vector.</summary>
    public Matrix4x4 Placing
    {
        get
        {
            Settle();
            return placing;
        }
    }

    private Quaternion LocalTurn
    {
        get
        {
            Settle();
            return turn;
        }
        set
        {
            turn = value;
            Disturb();
        }
    }

    internal Quaternion FullTurn
    {
        get
        {
            Settle();
            return fullTurn;
        }
        set => LocalTurn = IsPlain(Parent) ? value : Quaternion.Inverse(Parent!.FullTurn) * value;
    }

    private Vector3 FullScale
    {
        get
        {
            var axes = Placing;
            return new Vector3(axes.X.AsVector3().Length(), axes.Y.AsVector3().Length(), axes.Z.AsVector3().Length());
        }
        set
        {
            var outer = IsPlain(Parent) ? Vector3.One : Parent!.FullScale;
            LocalScale = value / Vector3.Max(outer, new Vector3(1e-6f));
        }
    }

    public Vector3 ToLocal(Vector3 point) =>
        Matrix4x4.Invert(Placing, out var inverse) ? Vector3.Transform(point, inverse) : default;

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, Placing);

    /// <summary>The bone has moved. Its pose is worked out when somebody wants to know.</summary>
    internal void Follow(Func<BonePose> moved)
    {
        bone = moved;
        Disturb();
    }

    /// <summary>True where a parent changes nothing.</summary>
    private static bool IsPlain(SceneObject? parent) => parent is null or { isRoot: true };

    private void Disturb()
    {
        if (disturbed)
        {
            return;
        }
        disturbed = true;
        foreach (var child in children)
        {
            child.Disturb();
        }
    }

    private void Settle()
    {
        if (!disturbed)
        {
            return;
        }
        disturbed = false;
        if (bone?.Invoke() is { } pose)
        {
            (localPosition, turn) = (pose.Place, pose.Turn);
        }
        placing = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(turn);
        placing.Translation = localPosition;
        fullTurn = turn;
        if (!IsPlain(Parent))
        {
            placing *= Parent!.Placing;
            fullTurn = Parent.FullTurn * turn;
        }
    }
}
