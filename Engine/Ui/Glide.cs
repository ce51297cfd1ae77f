namespace Engine;

/// <summary>A value that follows its target evenly, in real time: what a control shows of its state.</summary>
internal struct Glide
{
    private float value;
    private float seen;

    public float Toward(float target, float seconds)
    {
        var passed = Math.Clamp(Clock.Real - seen, 0, .1f);
        seen = Clock.Real;
        value = value < target
            ? Math.Min(target, value + passed / seconds)
            : Math.Max(target, value - passed / seconds);
        return value;
    }
}
