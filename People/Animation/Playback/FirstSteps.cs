using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>
/// A long stroke takes a body half a metre away from the place that it has in play. Who runs then sets off where he is, and
/// comes over his place on the run. Play and cameras count on him there at once, and must not see this.
/// </summary>
internal sealed class FirstSteps
{
    /// <summary>How soon he is over his place, in radians a second, without overshoot.</summary>
    private const float ComesOver = 6;

    /// <summary>Seconds after which his hips begin to sway as the clip has them, and after which they do.</summary>
    private const float Begins = .35f, Ends = 1.1f;

    /// <summary>Metres a second. Who was faster has been put somewhere else, and so has who gets so many metres further in one step.</summary>
    private const float Quickest = 9, Elsewhere = .25f;

    private readonly Footing footing;

    /// <summary>From the figure's own space to the ground.</summary>
    private Matrix4x4 ground;

    /// <summary>Where his hips are from his place, over the ground, and how fast they go there.</summary>
    private Vector3 beside, pace;

    /// <summary>Where his place was, and how fast his hips went over the ground: he keeps that as he sets off.</summary>
    private Vector3 stood, went;
    private float passed = Ends;

    public FirstSteps() => footing = new() { Ground = () => ground };

    public void SetOff()
    {
        passed = 0;
        footing.Forget();
    }

    public void Apply(Pose pose, float seconds, in Matrix4x4 place)
    {
        ground = place;
        var clips = Vector3.TransformNormal(pose.PlaceOf(Bone.Hips), place) with { Y = 0 };
        var moved = (place.Translation - stood) with { Y = 0 };
        stood = place.Translation;
        passed = moved.Length() > Elsewhere ? Ends : passed;
        if (passed >= Ends || !Matrix4x4.Invert(place, out var back))
        {
            went = seconds > 0 ? (clips - beside + moved) / seconds : went;
            beside = clips;
            return;
        }
        if (passed == 0)
        {
            pace = seconds > 0 && went.Length() < Quickest ? went - moved / seconds : default;
        }
        passed += seconds;
        var way = beside - clips;
        var rush = (pace + way * ComesOver) * seconds;
        var left = MathF.Exp(-ComesOver * seconds);
        (beside, pace) = (clips + (way + rush) * left, (pace - rush * ComesOver) * left);
        var part = Math.Clamp((passed - Begins) / (Ends - Begins), 0, 1);
        pose.Move(Quaternion.Identity, Vector3.TransformNormal((beside - clips) * (1 - part * part * (3 - 2 * part)), back));
        footing.Apply(pose, seconds);
    }
}
