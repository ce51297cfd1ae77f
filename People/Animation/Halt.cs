using System.Numerics;

namespace People.Animation;

/// <summary>Coming to a stand out of any pace: who hardly walks hardly needs to brake.</summary>
/// <param name="braking">A full runner's halt, from his last landing until he stands.</param>
/// <param name="fullPace">Metres a second at which he needs all of it.</param>
public sealed class Halt(Clip standing, Clip braking, float fullPace) : Movement
{
    private readonly Pose other = new();

    public override bool Leads => true;

    public override bool IsSteady => false;

    public override MotionMoment After(MotionMoment moment, float seconds, float pace) => braking.After(moment, seconds, pace);

    public override Vector3 Way(MotionMoment from, MotionMoment to) => braking.Way(from, to) * Share(from);

    public override void Sample(MotionMoment moment, Pose pose)
    {
        standing.Sample(moment.Seconds, pose);
        braking.Sample(moment.Seconds, other);
        Blend.Mix(pose, other, Share(moment), pose);
    }

    /// <summary>The moment keeps the pace that he had before.</summary>
    private float Share(MotionMoment moment) => Math.Clamp(moment.Pace / fullPace, 0, 1);
}
