using System.Numerics;

namespace People.Animation;

/// <summary>
/// Standing, walking and running at any pace. The steps of all its loops begin alike, so that they can be mixed.
/// </summary>
/// <param name="standing">What the figure does at rest.</param>
/// <param name="steps">Loops of one double step, from slow to fast.</param>
/// <param name="leads">True where the steps move the figure; false where the game does.</param>
/// <param name="unit">Metres a second that one unit of pace stands for.</param>
public sealed class Gait(Clip standing, IReadOnlyList<Clip> steps, bool leads, float unit = 1) : Movement
{
    /// <summary>Nobody can change his steps faster, whatever the game asks, in metres a second each second.</summary>
    private const float QuickestUp = 50, QuickestDown = 25;

    /// <summary>Who only strolls comes up from his crouch by and by, at so many metres a second each second; a pace like this makes him hurry.</summary>
    private const float Calmly = 1.5f, Hurrying = 1.5f;

    /// <summary>Legs are ahead of the body by so many seconds: the first step of a run is already a long one.</summary>
    private const float Ahead = .12f;

    /// <summary>The part of a double step at which one foot pushes off and the other knee comes up: so everybody sets off.</summary>
    private const float PushingOff = .22f;

    /// <summary>Nobody who sets off gets faster than this in one step, in metres a second.</summary>
    private const float Starting = 1;

    /// <summary>Shares of the way from standing into his steps, and back, that he gets in a second. Who runs off is in his steps at once.</summary>
    private const float SettingOff = 9, RunningOff = 60, ComingToRest = 5;

    private readonly Pose other = new();

    public override bool Leads => leads;

    public override bool IsSteady => true;

    public override MotionMoment After(MotionMoment moment, float seconds, float pace)
    {
        var (slower, faster, share) = Between(pace);
        var stride = float.Lerp(slower.Travel.Z, faster.Travel.Z, share);
        var (shown, hurries) = (pace, false);
        if (moment.Shown is { } now && seconds > 0)
        {
            var wanted = Math.Max(0, pace + (pace - moment.Pace) / seconds * Ahead);
            hurries = wanted * unit > Hurrying;
            var quickestUp = hurries ? QuickestUp : Calmly;
            shown = Math.Clamp(wanted, now - QuickestDown / unit * seconds, Math.Max(pace, now + quickestUp / unit * seconds));
        }
        // Who is on the run already when he is first seen may be anywhere in his stride.
        var strides = moment.Pace > 0 || pace <= 0 ? moment.Strides
            : pace * unit > Starting ? moment.Seconds : PushingOff + MathF.Floor(moment.Seconds) / 2;
        var afoot = Afoot(shown);
        afoot = moment.Afoot is { } before ? Math.Clamp(afoot, before - ComingToRest * seconds, before + (hurries ? RunningOff : SettingOff) * seconds) : afoot;
        return new MotionMoment(moment.Seconds + seconds, strides + pace * unit / stride * seconds, pace, shown, afoot);
    }

    public override Vector3 Way(MotionMoment from, MotionMoment to) => new(0, 0, leads ? to.Pace * unit * (to.Seconds - from.Seconds) : 0);

    public override void Sample(MotionMoment moment, Pose pose)
    {
        var shown = moment.Shown ?? moment.Pace;
        var afoot = moment.Afoot ?? Afoot(shown);
        if (afoot <= 0)
        {
            standing.Sample(moment.Seconds, pose);
            return;
        }
        var (slower, faster, share) = Between(shown);
        slower.Sample(moment.Strides * slower.Length, pose);
        if (share > 0)
        {
            faster.Sample(moment.Strides * faster.Length, other);
            Blend.Mix(pose, other, share, pose);
        }
        if (afoot < 1)
        {
            standing.Sample(moment.Seconds, other);
            Blend.Mix(other, pose, afoot, pose);
        }
    }

    /// <summary>How far he is out of his stand at a pace, 0 to 1. Half a step is no shuffle: who hardly moves still lifts his feet.</summary>
    private float Afoot(float pace) => MathF.Sqrt(Math.Clamp(pace * unit / UsualPace(steps[0]), 0, 1));

    private static float UsualPace(Clip step) => step.Travel.Z / step.Length;

    /// <summary>The two kinds of step around a pace, and the second one's share.</summary>
    private (Clip Slower, Clip Faster, float Share) Between(float pace)
    {
        pace *= unit;
        for (var step = 1; step < steps.Count; step++)
        {
            var (slower, faster) = (UsualPace(steps[step - 1]), UsualPace(steps[step]));
            if (pace <= faster)
            {
                return (steps[step - 1], steps[step], MathF.Max(0, (pace - slower) / (faster - slower)));
            }
        }
        return (steps[^1], steps[^1], 0);
    }
}
