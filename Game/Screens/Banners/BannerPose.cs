namespace Game;

/// <summary>How a part of the banner stands at a moment.</summary>
/// <param name="Turn">Degrees about the upright axis; at 90 the part is seen from its edge.</param>
/// <param name="Roll">Degrees in the picture.</param>
public readonly record struct BannerPose(float Scale, float Turn, float Roll, float Alpha)
{
    /// <summary>Seconds: the parts have come in, begin to leave, have faded, and are gone.</summary>
    public const float In = .1875f, Leaves = 2.4375f, Faded = 2.6875f, Length = 3.375f;

    private const float Settled = .25f, Punch = .03125f, PunchBy = .05f, Shrunk = .9f;

    /// <summary>The burst of light behind the word.</summary>
    private const float BurstFrom = .1875f, BurstTo = 1;

    /// <summary>The shield flips in while it grows, and shrinks away.</summary>
    public static BannerPose Shield(float time) => new(
        Size(time, from: .1f, to: .25f),
        time < .01125f ? Between(time, 0, .01125f, 0, 90) : Between(time, .01125f, .028125f, 90, 0),
        Between(time, Leaves, Length, 0, -45),
        Between(time, Leaves, Faded, 1, 0));

    /// <summary>The word swoops in from double size, and flies out.</summary>
    public static BannerPose Word(float time) => new(
        Size(time, from: 2, to: 2.5f),
        0,
        time < In ? Between(time, 0, In, 45, 0) : Between(time, Leaves, Length, 0, 45),
        Between(time, Leaves, Faded, 1, 0));

    public static BannerPose Burst(float time) => new(
        Between(time, BurstFrom, BurstTo, .25f, 2), 0, 0, time < BurstFrom ? 0 : Between(time, BurstFrom, BurstTo, 1, 0));

    private static float Size(float time, float from, float to) => time switch
    {
        < In => Between(time, 0, In, from, 1),
        < Settled => 1 + PunchBy * Swing((time - In) % Punch / Punch),
        < Leaves => Between(time, Settled, Leaves, 1, Shrunk),
        _ => Between(time, Leaves, Length, 1, to),
    };

    /// <summary>Out in the first third, back in the rest.</summary>
    private static float Swing(float part) => part < 1 / 3f ? Ease.OutQuad(part * 3) : 1 - Ease.OutQuad((part - 1 / 3f) * 1.5f);

    private static float Between(float time, float start, float end, float from, float to) =>
        from + (to - from) * Ease.OutQuad(Math.Clamp((time - start) / (end - start), 0, 1));
}
