/*
 * Holds the palette of the interface and the arithmetic that derives other shades from it. The
 * palette colours are opaque, and callers get transparency through Fade. Mix is the base of Dark
 * and Light, which pull a colour towards Ink or white. On and Deep decide by Luminance, so text
 * and its ground are matched by perceived brightness and not by raw channel values.
 */
using SkiaSharp;

namespace Engine;

/// <summary>The colours of the interface. Dark slate carries, chalk marks what counts, optic says "do this" or "now".</summary>
public static class Tone
{
    public static readonly SKColor
        Ink = new(0xFF0A0E15),
        Slate9 = new(0xFF0F141D),
        Slate8 = new(0xFF161D29),
        Slate7 = new(0xFF202938),
        Slate6 = new(0xFF2D394C),
        Slate5 = new(0xFF46556C),
        Chalk = new(0xFFF7F6F0),
        Text = new(0xFFF7F8FA),
        Text2 = new(0xFFB7C1D1),
        Text3 = new(0xFF8D9AAF),
        Optic = new(0xFFE6F01E),
        OpticPressed = new(0xFFC3CC0A),
        OnOptic = new(0xFF12150A),
        Good = new(0xFF35C77A),
        Bad = new(0xFFFF5247),
        Warn = new(0xFFFFA62B),
        Info = new(0xFF4DB5FF),
        Coin = new(0xFFFFC83D),
        Gold = new(0xFFFF9A3C);

    /// <summary>
    /// Sets the alpha and does not multiply it: a colour that is already half clear becomes fully
    /// opaque with Fade(1).
    /// </summary>
    public static SKColor Fade(this SKColor colour, float alpha) =>
        colour.WithAlpha((byte)MathF.Round(255 * Math.Clamp(alpha, 0, 1)));

    /// <summary>
    /// Alpha is mixed like the other channels. The part is not clamped, so callers keep it within 0
    /// and 1.
    /// </summary>
    public static SKColor Mix(this SKColor one, SKColor other, float part) => new(
        Between(one.Red, other.Red, part), Between(one.Green, other.Green, part),
        Between(one.Blue, other.Blue, part), Between(one.Alpha, other.Alpha, part));

    public static SKColor Dark(this SKColor colour, float part) => colour.Mix(Ink, part);

    public static SKColor Light(this SKColor colour, float part) => colour.Mix(SKColors.White, part);

    /// <summary>Ink or white, whichever reads better on this colour.</summary>
    public static SKColor On(this SKColor colour) => colour.Luminance() > .32f ? Ink : SKColors.White;

    /// <summary>The colour, darkened until white text reads on it.</summary>
    public static SKColor Deep(this SKColor colour, float brightest = .13f)
    {
        // At .13 white text has a contrast of 1.05 / .18, about 5.8. The limit has to stay above
        // the luminance of Ink, about .004, or the loop has no end.
        while (colour.Luminance() > brightest)
        {
            colour = colour.Dark(.08f);
        }
        return colour;
    }

    /// <summary>
    /// The weights add up to 1, so black gives 0 and white 1; alpha is left out.
    /// </summary>
    public static float Luminance(this SKColor colour) =>
        .2126f * Linear(colour.Red) + .7152f * Linear(colour.Green) + .0722f * Linear(colour.Blue);

    private static float Linear(byte part)
    {
        var value = part / 255f;
        // The straight piece serves bytes up to 10, the curve the rest; 128 comes out near .22,
        // not .5.
        return value <= .03928f ? value / 12.92f : MathF.Pow((value + .055f) / 1.055f, 2.4f);
    }

    /// <summary>
    /// The cast cuts the fraction off: halfway from 0 to 255 is 127. That also lets Deep lose at
    /// least one step per round in a channel above Ink's.
    /// </summary>
    private static byte Between(byte one, byte other, float part) => (byte)(one + (other - one) * part);
}
