using System.Numerics;
using Engine;
using People.Anatomy;

namespace Tools.Watching;

/// <summary>Finds who stands in the picture like a statue.</summary>
internal sealed class StillTrace(Motion motion)
{
    /// <summary>Seconds for which a body may hold a pose, and the share of his own height that some part of him has to move by then.</summary>
    private const float Longest = .5f, Least = .012f;

    /// <summary>Share of the picture's height from which a viewer sees whether somebody moves.</summary>
    private const float Seen = .12f;

    private static readonly Bone[] parts = [Bone.Chest, Bone.Head, Bone.LeftHand, Bone.RightHand, Bone.LeftFoot, Bone.RightFoot];

    private Vector2[] held = [];
    private float still;
    private bool wasSeen;

    /// <summary>What he did meanwhile, and for how many seconds.</summary>
    public List<(string What, float Seconds)> Stills { get; } = [];

    /// <summary>Where his trunk is, if a viewer sees him well.</summary>
    public Vector3? Trunk => wasSeen ? Place(Bone.Chest) : null;

    /// <summary>Who he is and what he does.</summary>
    public string Doing => $"{motion.Owner.Name}: {motion.State}";

    public void Step()
    {
        var state = Doing;
        if (Camera.Current is not { } camera || !motion.Owner.Visible || HeightIn(camera) is not (> Seen and var height))
        {
            End(state);
            wasSeen = false;
            return;
        }
        var now = parts.Select(part => (OnScreen(camera, part) - OnScreen(camera, Bone.Hips)) / height).ToArray();
        if (wasSeen && now.Zip(held, Vector2.Distance).Max() < Least)
        {
            still += Clock.Step;
        }
        else
        {
            End(state);
            held = now;
        }
        wasSeen = true;
    }

    private void End(string state)
    {
        if (still > Longest)
        {
            Stills.Add((state, still));
        }
        still = 0;
    }

    private float HeightIn(Camera camera)
    {
        var (head, foot) = (camera.OnScreen(Place(Bone.Head)), camera.OnScreen(motion.Owner.Position));
        var isInside = head.Z > 0 && head.X > 0 && head.X < App.Size.X && head.Y > 0 && head.Y < App.Size.Y;
        return isInside ? MathF.Abs(head.Y - foot.Y) / App.Size.Y : 0;
    }

    private Vector2 OnScreen(Camera camera, Bone bone)
    {
        var place = camera.OnScreen(Place(bone));
        return new Vector2(place.X, place.Y) / App.Size.Y;
    }

    private Vector3 Place(Bone bone) => motion.Owner.ToWorld(motion.Player.PoseOf((int)bone).Place);
}
