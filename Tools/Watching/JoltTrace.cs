using System.Numerics;
using Engine;
using People.Anatomy;

namespace Tools.Watching;

/// <summary>Finds where a body jumps as one motion takes over from another.</summary>
internal sealed class JoltTrace(Motion motion)
{
    /// <summary>Metres in a step by which a part changes its pace: no muscle does that.</summary>
    private const float Jolt = .05f;

    /// <summary>Who gets so far in a step has been put somewhere else, and steps that pass until he can be judged again.</summary>
    private const float Placed = .5f;
    private const int Settling = 3;

    /// <summary>Limbs may well be that quick.</summary>
    private static readonly Bone[] parts = [Bone.Hips, Bone.Chest, Bone.Head];

    private readonly Vector3[] places = new Vector3[parts.Length], ways = new Vector3[parts.Length];
    private string state = "", before = "";
    private int steps;

    /// <summary>What it was, and by how many metres.</summary>
    public List<(string What, float Metres)> Jolts { get; } = [];

    public void Step()
    {
        if (motion.State != state)
        {
            (before, state) = (state, motion.State);
        }
        steps = motion.Owner.Visible ? steps + 1 : 0;
        for (var part = 0; part < parts.Length; part++)
        {
            var now = motion.Owner.ToWorld(motion.Player.PoseOf((int)parts[part]).Place);
            var way = now - places[part];
            var change = Vector3.Distance(way, ways[part]);
            (places[part], ways[part]) = (now, way);
            steps = way.Length() > Placed ? 0 : steps;
            if (steps >= Settling && change > Jolt)
            {
                Jolts.Add(($"{motion.Owner.Name}: {before} to {state} {parts[part]}", change));
            }
        }
    }
}
