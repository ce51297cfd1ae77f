namespace Tools.Photos.Portraits;

/// <summary>Gives each portrait the same hairs whenever it is made.</summary>
internal sealed class Chance(ulong seed)
{
    private ulong state = seed * 0x9E3779B97F4A7C15 + 1;

    /// <summary>From 0 to 1.</summary>
    public float NextSingle()
    {
        state ^= state << 13;
        state ^= state >> 7;
        state ^= state << 17;
        return (state >> 40) / (float)(1 << 24);
    }
}
