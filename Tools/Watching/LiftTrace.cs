using System.Numerics;
using Engine;
using People.Anatomy;

namespace Tools.Watching;

/// <summary>Finds where hips shoot up or drop faster than legs can bring them, and who is off the lawn though he neither runs nor leaps.</summary>
internal sealed class LiftTrace(Motion motion)
{
    /// <summary>Steps in which the hips are compared, and steps in the air that no stride lasts.</summary>
    private const int Steps = 6, Hovering = 9;

    /// <summary>Metres from a bone down to the skin below it: who lies or sits is on the ground too.</summary>
    private static readonly (Bone Bone, float Deep)[] parts =
    [
        (Bone.LeftToe, .035f), (Bone.RightToe, .035f), (Bone.LeftFoot, .09f), (Bone.RightFoot, .09f), (Bone.LeftShin, .07f), (Bone.RightShin, .07f),
        (Bone.Hips, .14f), (Bone.Chest, .15f), (Bone.LeftHand, .05f), (Bone.RightHand, .05f), (Bone.LeftForearm, .06f), (Bone.RightForearm, .06f),
    ];

    /// <summary>Metres of air below him that a viewer sees.</summary>
    private const float Air = .05f;

    /// <summary>Metres of a toe joint on the ground at most, and of the hips of who is on his feet at least.</summary>
    private const float Standing = .05f, Upright = .7f;

    private readonly Queue<float> heights = [];
    private string before = "", state = "";
    private int afloat;

    public List<(string What, float Metres)> Lifts { get; } = [];

    public List<(string What, float Metres)> Hovers { get; } = [];

    /// <summary>By how much hips are beside both feet on the ground: nobody stands like that.</summary>
    public List<(string What, float Metres)> Topples { get; } = [];

    /// <param name="isOn">A ball is played: between two of them people are put elsewhere.</param>
    public void Step(bool isOn)
    {
        if (motion.State != state)
        {
            (before, state) = (state, motion.State);
        }
        if (!motion.Owner.Visible || !isOn)
        {
            heights.Clear();
            return;
        }
        var what = $"{motion.Owner.Name}: {before} to {state}";
        var now = HeightOf(Bone.Hips);
        heights.Enqueue(now);
        if (heights.Count > Steps)
        {
            Lifts.Add((what, now - heights.Dequeue()));
        }
        var air = parts.Min(part => HeightOf(part.Bone) - part.Deep);
        afloat = air > Air ? afloat + 1 : 0;
        Topples.Add((what, Beside()));
        if (afloat > Hovering)
        {
            Hovers.Add((what, air));
        }
    }

    private float Beside()
    {
        var (left, right, hips) = (PlaceOf(Bone.LeftToe), PlaceOf(Bone.RightToe), PlaceOf(Bone.Hips));
        if (MathF.Max(left.Y, right.Y) > Standing || hips.Y < Upright)
        {
            return 0;
        }
        var (foot, step) = (new Vector2(left.X, left.Z), new Vector2(right.X - left.X, right.Z - left.Z));
        var over = new Vector2(hips.X, hips.Z) - foot;
        return (over - step * Math.Clamp(Vector2.Dot(over, step) / MathF.Max(step.LengthSquared(), .0001f), 0, 1)).Length();
    }

    private Vector3 PlaceOf(Bone bone) => motion.Owner.ToWorld(motion.Player.PoseOf((int)bone).Place);

    private float HeightOf(Bone bone) => PlaceOf(bone).Y;
}
