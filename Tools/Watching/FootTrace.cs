using System.Numerics;
using Engine;
using People.Anatomy;

namespace Tools.Watching;

/// <summary>Follows a foot from landing to landing.</summary>
internal sealed class FootTrace(Motion motion, Bone toe)
{
    /// <summary>The toe joint of a standing foot is this high; a runner is quicker than this, and who is quicker still was put elsewhere.</summary>
    private const float Standing = .036f, Running = 3, Placed = 15;

    private Vector3? stood;
    private Vector3 place;
    private float way;
    private bool runs;
    private string landedIn = "";
    private long looked;

    public List<(float Metres, bool Runs, string What)> Slides { get; } = [];

    public void Step()
    {
        // Who is seen beside his place in play moves where he is seen.
        var seen = motion.Owner.ToWorld(motion.Player.PoseOf((int)Bone.Hips).Place) with { Y = 0 };
        var pace = Vector3.Distance(seen, place) / Clock.Step;
        place = seen;
        if (looked != Clock.Steps - 1)
        {
            // Between two balls people are put elsewhere while nobody looks.
            (stood, way, runs) = (null, 0, false);
        }
        looked = Clock.Steps;
        var now = motion.Owner.ToWorld(motion.Player.PoseOf((int)toe).Place);
        if (now.Y > Standing || pace > Placed || !motion.Owner.Visible)
        {
            if (stood is not null)
            {
                Slides.Add((way, runs, $"{motion.Owner.Name}: {landedIn} to {motion.State}"));
            }
            (stood, way, runs) = (null, 0, false);
            return;
        }
        landedIn = stood is null ? motion.State : landedIn;
        way += stood is { } before ? Vector3.Distance(before with { Y = 0 }, now with { Y = 0 }) : 0;
        (stood, runs) = (now, runs || pace > Running);
    }
}
