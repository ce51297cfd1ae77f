using People;
using People.Paint;
using SkiaSharp;

namespace Game;

/// <summary>What a club plays in. Two clubs of like colours don't meet in them: the second plays in its other colour.</summary>
public static class ClubKit
{
    private const float TooAlike = .28f;

    /// <summary>Trousers are in the second colour where it is as dark as this.</summary>
    private const float DarkCloth = .16f;

    /// <summary>No club plays in white.</summary>
    public static readonly Kit Umpire = new()
    {
        Shirt = Colour.Parse("d3d8da"),
        Trim = Colour.Parse("23262c"),
        Lettering = Colour.Parse("23262c"),
        Trousers = Colour.Parse("23262c"),
        Headwear = Colour.Parse("e2decf"),
    };

    private static readonly KitDesign[] designs = [KitDesign.Stripes, KitDesign.Band, KitDesign.Yoke];

    /// <param name="club">The club's place in the list.</param>
    /// <param name="other">The club that chose its colours first; none for itself.</param>
    public static Kit Of(int club, int? other = null)
    {
        var (main, second) = ClubColours.Of(club);
        if (other is { } first && Distance(main, ClubColours.Of(first).Main) < TooAlike)
        {
            (main, second) = (second, main);
        }
        main = Calm(main);
        return new Kit
        {
            Design = designs[club % designs.Length],
            Sponsor = Game.Sponsor.Men[club % Game.Sponsor.Men.Length].Name.Split(' ')[0],
            Mark = ClubBadge.Of(club),
            Shirt = Paint(main),
            Trim = Paint(IsVivid(second) ? second.Dark(.34f) : Calm(second)),
            Trousers = Paint(second.Luminance() < DarkCloth ? Calm(second) : main.Dark(.54f)),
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

    private static float Distance(SKColor one, SKColor other) =>
        new Vector3(one.Red - other.Red, one.Green - other.Green, one.Blue - other.Blue).Length() / 255;

    private static Colour Paint(SKColor colour) => new(colour.Red, colour.Green, colour.Blue);
}
