namespace Engine;

/// <summary>A value that follows its target evenly, in real time: what a control shows of its state.</summary>
internal struct Glide
{
    private float value;
    private float seen;
    private float? goal;

    public float Toward(float target, float seconds)
    {
        // A page at rest is drawn seldom: what begins there has not gone on since its last picture.
        var passed = Math.Clamp(Clock.Real - seen, 0, goal is { } before && before != target ? Clock.Step : .1f);
        (seen, goal) = (Clock.Real, target);
        value = value < target
            ? Math.Min(target, value + passed / seconds)
            : Math.Max(target, value - passed / seconds);
        return value;
    }
}
