using System.Numerics;

namespace Engine;

/// <summary>Where each bone of the body lies that is drawn.</summary>
public sealed partial class FigureView
{
    /// <summary>How far each limb of <see cref="FigureModel.Lifts"/> is raised: 1 is straight up.</summary>
    private readonly float[] raised = new float[2];

    /// <summary>How much larger than the body its head is drawn: that of a small person is hardly smaller. The shader knows it too.</summary>
    public float HeadScale => 1.04f * MathF.Pow(Owner.LocalScale.X, -.6f);

    /// <summary>How the body is bent after the last step; it needs a model that has stood for a step.</summary>
    public Posture Posture
    {
        get
        {
            FillRows(1);
            FillLimbs(1);
            return new Posture([.. rows], Pull(1), Hang(Model!.Drape?.Share ?? 0));
        }
    }

    /// <summary>Works out how each bone takes a point of the resting body into the world.</summary>
    private void FillRows(float between)
    {
        this.between = between;
        var carrier = Model!.Shifts is { Carrier: var chest } ? Stance.Between(before[chest], now[chest], between).Turn : Quaternion.Identity;
        for (var limb = 0; limb < Model.Lifts.Count; limb++)
        {
            raised[limb] = Raised(Model.Lifts[limb].From, Model.Lifts[limb].To, Vector3.Transform(Vector3.UnitY, carrier));
        }
        for (var bone = 0; bone < now.Length; bone++)
        {
            var stance = Stance.Between(before[bone], now[bone], between);
            var shift = ShiftOf(bone);
            if (shift != Vector3.Zero)
            {
                stance = stance with { Place = stance.Place + Vector3.Transform(shift * new Vector3(-1, 1, 1) * stance.Size, carrier) };
            }
            // The body is modelled with its left at +x, where the world has the right.
            var joint = Model!.Joints[bone] * new Vector3(-1, 1, 1) * stance.Size;
            var way = stance.Place - Vector3.Transform(joint, stance.Turn);
            rows[bone * RowsPerBone] = stance.Turn.AsVector4();
            rows[bone * RowsPerBone + 1] = (new Quaternion(way * .5f, 0) * stance.Turn).AsVector4();
        }
    }

    private Vector3 ShiftOf(int bone)
    {
        var shift = Model!.Shifts?.Ways[bone] ?? default;
        for (var limb = 0; limb < Model.Lifts.Count; limb++)
        {
            shift += Model.Lifts[limb].Ways[bone] * raised[limb];
        }
        return shift;
    }

    /// <summary>A level limb sinks a little instead: clips raise the joint too early.</summary>
    private float Raised(int from, int to, Vector3 up)
    {
        var way = Vector3.Lerp(before[to].Place - before[from].Place, now[to].Place - now[from].Place, between);
        var height = Vector3.Dot(way, up) / MathF.Max(way.Length(), 1e-4f);
        var (share, level) = (Math.Clamp(height, 0, 1), MathF.Max(1 - 3 * height * height, 0));
        return share * share * (3 - 2 * share) - .5f * level * level;
    }
}

/// <summary>What bends a resting body.</summary>
/// <param name="Bones">For each bone its turn, then half its way times its turn.</param>
/// <param name="Pull">How far the left arm and the right one pull the shirt up, and how far the chest turns over the hips.</param>
/// <param name="Hang">How much cloth hangs each way.</param>
public sealed record Posture(IReadOnlyList<Vector4> Bones, Vector3 Pull, Vector2 Hang);
