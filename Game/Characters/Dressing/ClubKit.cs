using People;
using People.Paint;
using SkiaSharp;

namespace Game;

/// <summary>What a club plays in. Two clubs of like colours don't meet in them: the second plays in its other colour.</summary>
public static class ClubKit
{
    private const float TooAlike = .28f;

    /// <summary>No club plays in white.</summary>
    public static readonly Kit Umpire = new()
    {
        Shirt = Colour.Parse("d3d8da"),
        Trim = Colour.Parse("23262c"),
        Lettering = Colour.Parse("23262c"),
        Trousers = Colour.Parse("23262c"),
        Headwear = Colour.Parse("e2decf"),
    };

    /// <summary>By the club's place in the list. Dark trousers stand out from the lawn.</summary>
    private static readonly (KitDesign Design, bool HasOtherSleeves, SKColor Trousers)[] cuts =
    [
        (KitDesign.Stripes, false, new(0xFF152746)),
        (KitDesign.Band, true, new(0xFF23272F)),
        (KitDesign.Yoke, true, new(0xFF2C1A5C)),
        (KitDesign.Sash, false, new(0xFF14245A)),
        (KitDesign.Band, false, new(0xFF0D4429)),
        (KitDesign.Halves, false, new(0xFF4C0F22)),
        (KitDesign.Stripes, true, new(0xFF14191F)),
        (KitDesign.Band, true, new(0xFF1B2F5E)),
        (KitDesign.Sash, false, new(0xFF3A3F49)),
    ];

    /// <summary>The colour that a club's shirts have most of, and the one beside it.</summary>
    public static (SKColor Main, SKColor Second) ColoursOf(int club, int? other)
    {
        var (main, second) = ClubColours.Of(club);
        return other is { } first && Distance(main, ClubColours.Of(first).Main) < TooAlike
            ? (cuts[Math.Clamp(club, 0, cuts.Length - 1)].Trousers, main)
            : (main, second);
    }

    /// <param name="club">The club's place in the list.</param>
    /// <param name="other">The club that chose its colours first; none for itself.</param>
    public static Kit Of(int club, int? other = null)
    {
        var (main, second) = ColoursOf(club, other);
        main = Calm(main);
        var (design, hasOtherSleeves, trousers) = cuts[Math.Clamp(club, 0, cuts.Length - 1)];
        return new Kit
        {
            Design = design,
            HasOtherSleeves = hasOtherSleeves,
            Sponsor = Game.Sponsor.Men[club % Game.Sponsor.Men.Length].Name.Split(' ')[0],
            Mark = ClubBadge.Of(club),
            Shirt = Paint(main),
            Trim = Paint(IsVivid(second) ? second.Dark(.34f) : Calm(second)),
            Trousers = Paint(trousers),
            Headwear = Paint(main.Deep()),
            Lettering = Paint(main.On()),
            Pads = Paint(new SKColor(0xFFD8D5CB)),
        };
    }

    /// <summary>How much less pure dyed cloth is than a colour on a screen.</summary>
    private const float Greyed = .16f;

    /// <summary>Very light cloth would burn out in the sun.</summary>
    private static SKColor Calm(SKColor colour)
    {
        var grey = (byte)(MathF.Sqrt(colour.Luminance()) * 255);
        colour = colour.Mix(new SKColor(grey, grey, grey), Greyed);
        while (colour.Luminance() > .62f)
        {
            colour = colour.Dark(.06f);
        }
        return colour;
    }

    /// <summary>The sun bleaches orange and coral to the colour of skin, and a collar is seen against a neck.</summary>
    private static bool IsVivid(SKColor colour) => Math.Max(colour.Red, colour.Blue) > 200 && colour.Red - colour.Blue > 100;

    private static float Distance(SKColor one, SKColor other)
    {
        var warm = Warmth(one) - Warmth(other);
        return new Vector3(warm, warm, one.Blue - other.Blue).Length() / 255;
    }

    /// <summary>To one man in twelve red and green are one colour, to which red adds little.</summary>
    private static float Warmth(SKColor colour) => MathF.Sqrt(.2f * colour.Red * colour.Red + .8f * colour.Green * colour.Green);

    private static Colour Paint(SKColor colour) => new(colour.Red, colour.Green, colour.Blue);
}
