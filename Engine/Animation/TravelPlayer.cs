/*
 * Start sets the clip and its time; Advance moves that time on and returns the clip's travel,
 * scaled by what Share makes of the step.
 */
using System.Numerics;

namespace Engine;

/// <summary>Moves a figure that has no bones as its clips travel.</summary>
public sealed class TravelPlayer : IClipPlayer
{
    private ClipFacts? clip;
    private bool mirrored;
    private double passed;

    public bool Travels { get; set; } = true;

    public void Start(ClipFacts clip, float from, float fade, bool mirrored, float? turned) =>
        (this.clip, passed, this.mirrored) = (clip, from, mirrored);

    public Vector3 Advance(float seconds, float pace)
    {
        if (clip is null)
        {
            return default;
        }
        var before = passed;
        // Time counts even while Travels is false, so a clip that does not loop later yields only
        // what is left.
        passed += seconds;
        if (!Travels || clip.Travel == default)
        {
            return default;
        }
        var way = clip.Travel * Share(clip, before, seconds, pace);
        return mirrored ? way with { X = -way.X } : way;
    }

    public int Bones => 0;

    public int FindBone(string name) => -1;

    public BonePose PoseOf(int bone) => new(default, Quaternion.Identity);

    private float Share(ClipFacts playing, double before, float seconds, float pace)
    {
        // With a pace, the clip's length and end play no part.
        if (playing.Pace is not null)
        {
            return pace * seconds;
        }
        // Without a loop travel stops at the end: of 2 seconds, a 0.2 step from 1.9 gives 0.05.
        return playing.Loops
            ? seconds / playing.Seconds
            : (float)(Math.Min(passed, playing.Seconds) - Math.Min(before, playing.Seconds)) / playing.Seconds;
    }
}
