using Engine;
using People.Anatomy;

namespace Tools.Views;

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

    private readonly Queue<float> heights = [];
    private string before = "", state = "";
    private int afloat;

    public List<(string What, float Metres)> Lifts { get; } = [];

    public List<(string What, float Metres)> Hovers { get; } = [];

    public void Step()
    {
        if (motion.State != state)
        {
            (before, state) = (state, motion.State);
        }
        if (!motion.Owner.Visible)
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
        if (afloat > Hovering)
        {
            Hovers.Add((what, air));
        }
    }

    private float HeightOf(Bone bone) => motion.Owner.ToWorld(motion.Player.PoseOf((int)bone).Place).Y;
}
