/*
 * Pairs what bursts at the bat with what follows the ball, in one array, and splits it into two
 * lists that keep the same positions. Effects.Equip hands one index to both trigger types of a
 * hit, so a burst and its trail are chosen together. BatsmanImpactHitRenderer takes Hits and
 * starts the equipped burst at the position it is given. The looks are only data; EffectLook.Make
 * turns them into scene objects. The bursts have no strands, so Make adds no Trail to them, and
 * their clouds give a Burst count, while the clouds of the trails give PerMetre and are laid along
 * the ball's way.
 */
namespace Game;

/// <summary>Off the player's bat: each burst has its own trail.</summary>
public static partial class EffectLooks
{
    /// <summary>
    /// An effect is known by its position here: Effects.HitNames runs in the same order, and the
    /// saved choice and the ownership flags go by that number. Position 4, for example, is Sonic
    /// Boom in both. Moving a pair would give its owner another effect, so a new one belongs at the
    /// end, with its name added there. The array must stay above Hits and HitTrails, because static
    /// initialisers run in the order of the text and Select would otherwise meet null. The clouds
    /// fade to an opacity of 0, except the clods of Earth Slam, which end at .6 and .5.
    /// </summary>
    private static readonly (EffectLook Burst, EffectLook Trail)[] strokes =
    [
        // Star Struck: a soft flash, from which a few sparks fly and twinkle behind the ball.
        (new()
        {
            Clouds =
            [
                new() { Burst = 1, Duration = 0, Life = .14f, Speed = 0, Gravity = 0, Size = .25f,
                    EndSize = .7f, Colour = Of(0xFFE8C0, .45f), EndColour = Of(0xFFE0B0, 0) },
                new() { Burst = 16, Duration = 0, Life = .4f, Speed = 6, Drag = 4, Gravity = 5,
                    Stretch = .03f, Size = .03f, Colour = Of(0xFFF6DC, .7f), EndColour = Of(0xFFD8A0, 0) },
            ],
        },
        new()
        {
            Seconds = .16f,
            Width = .08f,
            Strands = [new() { Covers = true, Colour = Of(0xFFF4E0, .5f), EndColour = Of(0xFFE0B0, .25f) }],
            Clouds =
            [
                new() { PerMetre = 2, Duration = 0, Life = .5f, Speed = .3f, Around = .03f, Gravity = .8f,
                    Size = .04f, EndSize = .01f, Colour = Of(0xFFF6DC, .8f), EndColour = Of(0xFFD8A0, 0) },
            ],
        }),
        // Have A Blast: a fireball with smoke and splinters.
        (new()
        {
            Clouds =
            [
                new() { Burst = 18, Duration = 0, Life = 1.4f, Speed = 7, Drag = 4, Gravity = -.9f, Size = .3f, EndSize = 1.1f, Spin = 70,
                    Texture = EffectPaint.Puff, Colour = Of(0x2A1E18, .85f), MidColour = Of(0x4A3E36, .6f), EndColour = Of(0x6A6058, 0) },
                new() { Burst = 20, Duration = 0, Life = .6f, Speed = 8, Drag = 5, Gravity = -1.5f, Size = .35f, EndSize = .85f, Spin = 110,
                    Texture = EffectPaint.Puff, Colour = Of(0xFFF0A0), MidColour = Of(0xFF6A10, .8f), EndColour = Of(0x701000, 0) },
                new() { Burst = 24, Duration = 0, Life = .6f, Speed = 13, Drag = 2, Stretch = .04f,
                    Size = .05f, Colour = Vector4.One, EndColour = Of(0xFF6A10, 0), Glows = true },
                Flash(0xFF9030, 2.6f),
            ],
        },
        new()
        {
            Seconds = .4f,
            Width = .12f,
            Strands =
            [
                new() { Covers = true, Colour = Of(0xFF7A1A, .85f), EndColour = Of(0xA02000) },
                new() { Width = .4f, Seconds = .6f, Colour = Of(0xFFF2C8) },
            ],
            Clouds =
            [
                new() { PerMetre = 2.2f, Duration = 0, Life = 1.4f, Speed = .4f, Gravity = -.3f, Size = .3f, EndSize = 1.1f,
                    Spin = 50, Texture = EffectPaint.Puff, Colour = Of(0x8A7A70, .5f), EndColour = Of(0x9A928A, 0) },
            ],
        }),
        // Electric Rain: charged drops go up and rain down.
        (new()
        {
            Clouds =
            [
                Flash(0x3A8AFF, 2),
                new() { Burst = 60, Duration = 0, Life = 1.1f, Speed = 8, Spread = 62, Gravity = 15, Stretch = .05f, Size = .05f,
                    EndSize = .03f, Colour = Vector4.One, MidColour = Of(0x58B9FF), EndColour = Of(0x1A50FF, 0), Glows = true },
            ],
        },
        new()
        {
            Seconds = .45f,
            Width = .13f,
            Strands =
            [
                new() { Covers = true, Width = 1.6f, Colour = Of(0x1A5AF0, .55f) }, new() { Colour = Of(0xE0F4FF), EndColour = Of(0x58B9FF) },
                new() { Width = .5f, Away = .34f, Leaps = true, Colour = Of(0x9AD8FF) },
                new() { Width = .5f, Covers = true, Away = .5f, Leaps = true, Phase = .4f, Colour = Of(0x3A8AFF) },
            ],
            Clouds =
            [
                new() { PerMetre = 3.5f, Duration = 0, Life = .9f, Speed = .6f, Gravity = 12, Stretch = .05f,
                    Size = .04f, Colour = Of(0xD0F0FF), EndColour = Of(0x3A80FF, 0), Glows = true },
            ],
        }),
        // Solar Flare: a sun with long rays rises at the bat.
        (new()
        {
            Clouds =
            [
                new() { Burst = 2, Duration = 0, Life = .9f, Speed = 0, Gravity = 0, Size = .8f, EndSize = 5, Spin = 70,
                    Texture = EffectPaint.Flare, Colour = Of(0xFFF6C0), MidColour = Of(0xFF9A2A, .8f), EndColour = Of(0xFF3A10, 0), Glows = true },
                Flash(0xFF8A30, 2),
                new() { Burst = 30, Duration = 0, Life = .7f, Speed = 8, Drag = 3, Gravity = -1, Size = .16f, EndSize = .02f,
                    Colour = Of(0xFFF0A0), MidColour = Of(0xFF5F1B), EndColour = Of(0xB01000, 0), Glows = true },
            ],
        },
        new()
        {
            Seconds = .7f,
            Width = .14f,
            Strands =
            [
                new() { Covers = true, Colour = Of(0xFF4A1B, .8f), EndColour = Of(0xA01040) },
                new() { Width = .5f, Colour = Of(0xFFC83D, .8f) },
                new() { Width = .2f, Colour = Vector4.One },
            ],
            Clouds =
            [
                new() { PerMetre = .7f, Duration = 0, Life = .5f, Speed = 0, Gravity = 0, Size = .5f, EndSize = 1.3f, Spin = 120,
                    Texture = EffectPaint.Flare, Colour = Of(0xFFD890, .8f), EndColour = Of(0xFF4A10, 0), Glows = true },
            ],
        }),
        // Sonic Boom: waves of air, one after the other.
        (new()
        {
            Clouds =
            [
                Wave(.35f, 2, Vector4.One), Wave(.55f, 3.4f, Of(0xC8B0FF)), Wave(.8f, 5, Of(0x9A6BFF)),
                Flash(0x8A5BFF, 1.5f),
            ],
        },
        new()
        {
            Seconds = .45f,
            Width = .09f,
            Strands = [new() { Covers = true, Width = 1.5f, Colour = Of(0x7A3BF0, .55f) }, new() { Colour = Vector4.One, EndColour = Of(0xB18CFF) }],
            Clouds =
            [
                new() { PerMetre = .8f, Duration = 0, Life = .65f, Speed = 0, Gravity = 0, Size = .2f, EndSize = 1.4f,
                    Texture = EffectPaint.Ring, Colour = Vector4.One, MidColour = Of(0xA87BFF, .8f), EndColour = Of(0x6A3BFF, 0) },
            ],
        }),
        // Earth Slam: the ground breaks open and clods fly.
        (new()
        {
            Clouds =
            [
                new() { Burst = 1, Duration = 0, Life = .6f, Speed = 0, Gravity = 0, Size = .4f, EndSize = 5, Lies = true,
                    Texture = EffectPaint.Ring, Colour = Of(0xFFE0A0), EndColour = Of(0xC08030, 0), Glows = true },
                new() { Burst = 22, Duration = 0, Life = 1.2f, Speed = 5, Spread = 85, Drag = 3, Gravity = .4f, Size = .4f,
                    EndSize = 1.5f, Spin = 50, Texture = EffectPaint.Puff, Colour = Of(0xB08A5A, .7f), EndColour = Of(0x9A7A50, 0) },
                new() { Burst = 34, Duration = 0, Life = 1.2f, Speed = 8, Spread = 60, Size = .13f, EndSize = .08f,
                    Spin = 400, Texture = EffectPaint.Puff, Colour = Of(0x4A3018), EndColour = Of(0x4A3018, .6f) },
            ],
        },
        new()
        {
            Seconds = .5f,
            Width = .12f,
            Strands = [new() { Covers = true, Colour = Of(0xB8843A, .8f), EndColour = Of(0x6A4A18) }, new() { Width = .35f, Colour = Of(0xFFE8B0) }],
            Clouds =
            [
                new() { PerMetre = 2, Duration = 0, Life = 1.2f, Speed = .5f, Gravity = .5f, Size = .25f, EndSize = .9f,
                    Spin = 50, Texture = EffectPaint.Puff, Colour = Of(0xB08A5A, .6f), EndColour = Of(0x9A7A50, 0) },
                new() { PerMetre = 2.4f, Duration = 0, Life = 1, Speed = .8f, Size = .1f, EndSize = .07f,
                    Spin = 300, Texture = EffectPaint.Puff, Colour = Of(0x4A3018), EndColour = Of(0x4A3018, .5f) },
            ],
        }),
    ];

    /// <summary>Where the player's bat meets the ball.</summary>
    public static IReadOnlyList<EffectLook> Hits { get; } = [.. strokes.Select(static stroke => stroke.Burst)];

    /// <summary>Behind the ball that he has hit.</summary>
    public static IReadOnlyList<EffectLook> HitTrails { get; } = [.. strokes.Select(static stroke => stroke.Trail)];

    /// <summary>
    /// A short glow that swells on the spot: with Speed and Gravity at 0 nothing carries its two
    /// particles away. The size given is the one at the end, and the start is .4 of it, so the 2.6
    /// of Have A Blast grows from 1.04 to 2.6 within .3 seconds. Both colours come from the same
    /// number and differ only in opacity, 1 and then 0, so the flash thins out without changing its
    /// hue. Four of the bursts share this; a change here shows in all of them, whereas Star Struck
    /// has a softer flash of its own.
    /// </summary>
    private static ParticleLook Flash(int colour, float size) =>
        new()
        {
            Burst = 2,
            Duration = 0,
            Life = .3f,
            Speed = 0,
            Gravity = 0,
            Size = size * .4f,
            EndSize = size,
            Colour = Of(colour),
            EndColour = Of(colour, 0),
            Glows = true
        };

    /// <summary>
    /// One ring that widens on the spot from .2 to the given size. The three waves of Sonic Boom
    /// belong to one look and have no delay between them; they part because they differ in life and
    /// size. The first ends at 2 after .35 seconds, the next at 3.4 after .55 and the last at 5
    /// after .8, so the outer ones outlive the inner. The opacity is scaled from that of the colour
    /// given: an opaque one goes from 1 through .7 to 0. The colour is a Vector4 and not a packed
    /// number, so that plain white can be passed as Vector4.One.
    /// </summary>
    private static ParticleLook Wave(float life, float size, Vector4 colour) =>
        new()
        {
            Burst = 1,
            Duration = 0,
            Life = life,
            Speed = 0,
            Gravity = 0,
            Size = .2f,
            EndSize = size,
            Texture = EffectPaint.Ring,
            Colour = colour,
            MidColour = colour with { W = colour.W * .7f },
            EndColour = colour with { W = 0 }
        };
}
