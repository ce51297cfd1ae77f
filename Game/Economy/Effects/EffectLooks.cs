/*
 * Describes the trails of a bowled ball, the flash where such a trail ends and the fountain behind
 * the rope. Trails keeps the order of Effects.TrailNames, because the equipped index, the saved
 * choice and the ownership flags are positions in it. BowlerBallTrailRenderer takes Trails, makes
 * PitchImpact once when it gets ready, and starts it where a trail stops low enough.
 * BoundaryFXRenderer makes a row of seven objects from the one Fountain. The clouds differ in how
 * they are fed: PerMetre for the trails, a Burst for the impact, and a Rate with a Duration of 3
 * for the fountain.
 */
namespace Game;

/// <summary>All effects, in the order of the store.</summary>
public static partial class EffectLooks
{
    /// <summary>Behind the ball that the player bowls.</summary>
    public static IReadOnlyList<EffectLook> Trails { get; } =
    [
        // Fire Blaze: flames that lick upwards and shed embers, so thin that the ball shows before them.
        new()
        {
            // Both values are well under the defaults of EffectLook, .4 and .3, to keep the ribbon
            // short and thin. As it fades by time, its length follows the speed of the ball: at 30
            // metres a second, .2 seconds leave about 6 metres. The clouds go by distance instead,
            // so 20 metres of flight shed about 100 flames and 40 embers at any speed. Negative
            // Gravity makes both rise. The flames stay faint, at .3 and then .35 opacity, so that
            // they do not hide the ball, while the embers start opaque and glow.
            Seconds = .2f,
            Width = .07f,
            Strands =
            [
                new() { Covers = true, Colour = Of(0xFF5A0A, .85f), EndColour = Of(0xB01200) },
                new() { Width = .4f, Seconds = .6f, Colour = Of(0xFFF0A8), EndColour = Of(0xFFA020) },
            ],
            Clouds =
            [
                new() { PerMetre = 5, Duration = 0, Life = .25f, Speed = .4f, Gravity = -2.2f, Size = .03f, EndSize = .1f,
                    Colour = Of(0xFFA82A, .3f), MidColour = Of(0xFF3A05, .35f), EndColour = Of(0x6A0C00, 0) },
                new() { PerMetre = 2, Duration = 0, Life = .6f, Speed = 1, Gravity = -1, Size = .04f,
                    EndSize = .01f, Colour = Of(0xFFE08A), EndColour = Of(0xFF3A00, 0), Glows = true },
            ],
        },
        // Thunder Bolt: lightning leaps about a white-hot thread.
        new()
        {
            Seconds = .34f,
            Width = .14f,
            Strands =
            [
                new() { Covers = true, Width = 3.4f, Colour = Of(0x3A1BE8, .6f) },
                new() { Colour = Vector4.One, EndColour = Of(0x8A6BFF) },
                new() { Width = .5f, Away = .3f, Leaps = true, Colour = Of(0xC9BCFF) },
                new() { Width = .4f, Covers = true, Away = .42f, Leaps = true, Phase = .3f, Colour = Of(0x8A5BFF) },
                new() { Width = .4f, Covers = true, Away = .24f, Leaps = true, Phase = .7f, Colour = Of(0x6AB0FF) },
            ],
            Clouds =
            [
                new() { PerMetre = 5, Duration = 0, Life = .28f, Speed = 4, Gravity = 0, Stretch = .05f,
                    Size = .03f, Colour = Vector4.One, EndColour = Of(0x6A4BFF, 0), Glows = true },
            ],
        },
        // The Golden One: a broad band of silk in which glitter hangs.
        new()
        {
            Seconds = .55f,
            Width = .36f,
            Strands =
            [
                new() { Covers = true, Colour = Of(0xFFB41A, .85f), EndColour = Of(0xE08A00) },
                new() { Width = .3f, Colour = Of(0xFFF6CE), EndColour = Of(0xFFD060) },
            ],
            Clouds =
            [
                new() { PerMetre = 8, Duration = 0, Life = 1.1f, Speed = .55f, Around = .12f, Gravity = .5f, Drag = 1, Size = .17f, Spin = 160,
                    Texture = EffectPaint.Glint, Colour = Of(0xFFF2C0), MidColour = Of(0xFFC83D), EndColour = Of(0xFFA000, 0), Glows = true },
            ],
        },
        // Silver Streak: clean lines side by side, drawn far.
        new()
        {
            Seconds = .8f,
            Width = .07f,
            Strands =
            [
                new() { Covers = true, Width = 4.5f, Seconds = .6f, Colour = Of(0xA8BCD6, .55f) },
                new() { Width = 1.3f, Colour = Vector4.One, EndColour = Of(0xBFD0E6) },
                .. new[] { 0f, .2f, .4f, .6f, .8f }.Select(static phase =>
                    new Strand { Covers = true, Away = .17f, Phase = phase, Width = .5f, Seconds = .6f + .4f * phase, Colour = Of(0xD5E2F2, .8f) }),
            ],
        },
        // Epic Cool: freezing breath, and snow that falls out of it.
        new()
        {
            Seconds = .5f,
            Width = .2f,
            Strands =
            [
                new() { Covers = true, Width = 2, Colour = Of(0x1A9AF0, .7f) },
                new() { Colour = Of(0xE6FBFF), EndColour = Of(0x3BC9FF) },
            ],
            Clouds =
            [
                new() { PerMetre = 4, Duration = 0, Life = .9f, Speed = .3f, Gravity = .3f, Size = .22f, EndSize = .75f,
                    Spin = 40, Texture = EffectPaint.Puff, Colour = Of(0xC8F2FF, .45f), EndColour = Of(0x8AD0F0, 0) },
                new() { PerMetre = 5, Duration = 0, Life = 1.3f, Speed = .7f, Gravity = 1.1f, Drag = 1, Size = .15f, EndSize = .08f,
                    Spin = 140, Texture = EffectPaint.Flake, Colour = Vector4.One, MidColour = Of(0xE4FAFF), EndColour = Of(0x8ADCFF, 0) },
            ],
        },
        // Red Dragon: two bodies wind about each other and breathe sparks.
        new()
        {
            Seconds = .7f,
            Width = .16f,
            Strands =
            [
                new() { Covers = true, Width = 2.4f, Seconds = .6f, Colour = Of(0xA00018, .45f) },
                new() { Covers = true, Away = .26f, Rounds = .5f, Colour = Of(0xFF2E5C), EndColour = Of(0x9A0018) },
                new() { Covers = true, Away = .26f, Rounds = .5f, Phase = .5f, Colour = Of(0xFFB02A), EndColour = Of(0xD02000) },
                new() { Width = .5f, Seconds = .5f, Colour = Of(0xFFD8C0) },
            ],
            Clouds =
            [
                new() { PerMetre = 6, Duration = 0, Life = .7f, Speed = 1, Around = .22f, Gravity = -.6f, Size = .09f,
                    EndSize = .01f, Colour = Of(0xFFC060), MidColour = Of(0xFF2E3C), EndColour = Of(0x700010, 0), Glows = true },
            ],
        },
    ];

    /// <summary>Where any of these trails ends.</summary>
    public static EffectLook PitchImpact { get; } = new()
    {
        Clouds =
        [
            new() { Burst = 1, Duration = 0, Life = .5f, Speed = 0, Gravity = 0, Size = .2f, EndSize = 1, Lies = true,
                Texture = EffectPaint.Ring, Colour = Vector4.One, EndColour = Of(0xFFE08A, 0), Glows = true },
            new() { Burst = 8, Duration = 0, Life = .3f, Speed = 2.5f, Spread = 70, Gravity = 9,
                Stretch = .02f, Size = .018f, Colour = Vector4.One, EndColour = Of(0xFFC24A, 0), Glows = true },
        ],
    };

    /// <summary>One of a row behind the rope.</summary>
    public static EffectLook Fountain { get; } = new()
    {
        Clouds =
        [
            new() { Rate = 90, Duration = 3, Life = 1.6f, Speed = 16, Spread = 8, Gravity = 9.8f, Stretch = .06f, Size = .46f,
                EndSize = .22f, Colour = Vector4.One, MidColour = Of(0xFFD870), EndColour = Of(0xFF7A20, 0), Glows = true },
            new() { Rate = 9, Duration = 3, Life = .5f, Speed = 6, Spread = 12, Gravity = 0, Size = 4.5f,
                EndSize = 3, Colour = Of(0xFFD890, .6f), EndColour = Of(0xFF9A30, 0), Glows = true },
        ],
    };

    /// <summary>
    /// Unpacks a colour written as 0xRRGGBB into parts from 0 to 1, with the opacity in W.
    /// 0xFF5A0A, for example, gives 255, 90 and 10, and so 1, .353 and .039. The shift binds more
    /// tightly than the mask, so green is moved down before it is cut to eight bits. Red is not
    /// masked, so the number must lie between 0 and 0xFFFFFF; higher bits would push red above 1.
    /// The opacity is not multiplied into the other parts, which is why the same colour at opacity
    /// 0 can end a fade without turning dark.
    /// </summary>
    private static Vector4 Of(int colour, float opacity = 1) => new((colour >> 16) / 255f, (colour >> 8 & 255) / 255f, (colour & 255) / 255f, opacity);
}
