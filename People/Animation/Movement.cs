using System.Numerics;

namespace People.Animation;

/// <summary>How far a figure has come in what it plays.</summary>
/// <param name="Strides">Double steps since its start.</param>
/// <param name="Pace">How fast it walks or runs, as the game counts it.</param>
/// <param name="Shown">The pace that its limbs have reached.</param>
/// <param name="Afoot">How far it has got from standing into its steps, 0 to 1.</param>
public readonly record struct MotionMoment(float Seconds, float Strides = 0, float Pace = 0, float? Shown = null, float? Afoot = null);

/// <summary>Something that a <see cref="ClipPlayer"/> can play.</summary>
public abstract class Movement
{
    /// <summary>It leads the figure over the ground.</summary>
    public abstract bool Leads { get; }

    /// <summary>It goes on and on, at the same pace.</summary>
    public abstract bool IsSteady { get; }

    public abstract MotionMoment After(MotionMoment moment, float seconds, float pace);

    /// <summary>The way over the ground between two moments, in the figure's own space.</summary>
    public abstract Vector3 Way(MotionMoment from, MotionMoment to);

    /// <summary>Writes the pose at a moment.</summary>
    public abstract void Sample(MotionMoment moment, Pose pose);
}
