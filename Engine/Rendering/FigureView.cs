using System.Numerics;

namespace Engine;

/// <summary>Shows a body that moves by a <see cref="Motion"/>. Its bones have the numbers of the clip player's.</summary>
public sealed class FigureView(Motion motion) : Visual
{
    private const int RowsPerBone = 3;

    private readonly Vector4[] rows = new Vector4[FigureModel.MostBones * RowsPerBone];
    private Stance[] before = [];
    private Stance[] now = [];
    private SceneObject? parent;
    private int jumps;
    private long remembered;

    /// <summary>The body as it is dressed now; without one nothing shows.</summary>
    public FigureModel? Model { get; set; }

    /// <summary>How each bone takes a point of the resting body into the world: three rows a bone.</summary>
    internal ReadOnlySpan<Vector4> Rows(float between)
    {
        var joints = Model!.Joints;
        for (var bone = 0; bone < now.Length; bone++)
        {
            var stance = Stance.Between(before[bone], now[bone], between);
            var turn = Matrix4x4.CreateScale(stance.Size) * Matrix4x4.CreateFromQuaternion(stance.Turn);
            var joint = joints[bone];
            var place = stance.Place - Vector3.TransformNormal(joint with { X = -joint.X }, turn);
            // The body is modelled with its left at +x, where the world has the right.
            rows[bone * RowsPerBone] = new Vector4(-turn.M11, turn.M21, turn.M31, place.X);
            rows[bone * RowsPerBone + 1] = new Vector4(-turn.M12, turn.M22, turn.M32, place.Y);
            rows[bone * RowsPerBone + 2] = new Vector4(-turn.M13, turn.M23, turn.M33, place.Z);
        }
        return rows.AsSpan(0, now.Length * RowsPerBone);
    }

    internal override void Remember()
    {
        if (Model is null)
        {
            return;
        }
        if (now.Length != Model.Joints.Count)
        {
            (before, now, remembered) = (new Stance[Model.Joints.Count], new Stance[Model.Joints.Count], 0);
        }
        (before, now) = (now, before);
        var figure = Stance.Of(Owner);
        for (var bone = 0; bone < now.Length; bone++)
        {
            var pose = motion.Player.PoseOf(bone);
            now[bone] = new Stance(Owner.ToWorld(pose.Place), figure.Turn * pose.Turn, figure.Size);
        }
        if (HasJumped())
        {
            now.CopyTo(before, 0);
        }
        (parent, jumps, remembered) = (Owner.Parent, motion.Jumps, Clock.Steps);
    }

    /// <summary>The hips decide: the figure's own place may shift by a metre at once when clips change.</summary>
    private bool HasJumped()
    {
        var hips = Math.Max(0, motion.Player.FindBone("hips"));
        return remembered != Clock.Steps - 1 || parent != Owner.Parent || jumps != motion.Jumps
            || now[hips].IsFarFrom(before[hips]);
    }
}
