namespace Engine;

/// <summary>Random draws: the same seed gives the same row of them.</summary>
public sealed class Draws(int seed)
{
#pragma warning disable RS0030 // the one place where draws come from
    private readonly Random source = new(seed);
#pragma warning restore RS0030

    /// <summary>A whole number from <paramref name="from"/> up to, but without, <paramref name="end"/>.</summary>
    public int Below(int from, int end) => end <= from ? from : source.Next(from, end);

    /// <summary>A whole number from <paramref name="from"/> to <paramref name="last"/>, both included.</summary>
    public int UpTo(int from, int last) => Below(from, last + 1);

    public float Real(float from, float to) => from + (to - from) * source.NextSingle();

    public T OneOf<T>(params ReadOnlySpan<T> choices) => choices[Below(0, choices.Length)];
}
