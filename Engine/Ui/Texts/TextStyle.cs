using SkiaSharp;

namespace Engine;

/// <summary>A face, a size in canvas units and a letter spacing in parts of the size.</summary>
public sealed record TextStyle(SKTypeface Face, float Size, float Spacing = 0, bool Capitals = false, bool EqualDigits = false)
{
    private static readonly SKTypeface
        label = Load("BarlowCondensed_600SemiBold"),
        bold = Load("BarlowCondensed_700Bold"),
        heavy = Load("BarlowCondensed_800ExtraBold"),
        slanted = Load("BarlowCondensed_800ExtraBold_Italic"),
        running = Load("Barlow_500Medium"),
        strong = Load("Barlow_600SemiBold");

    public static readonly TextStyle
        Hero = new(slanted, 84, -.01f, Capitals: true),
        Title = new(slanted, 42, Capitals: true),
        Heading = new(slanted, 28, Capitals: true),
        Strong = new(bold, 22, .005f, Capitals: true),
        Name = new(bold, 21, .005f, Capitals: true),
        Label = new(label, 16, .05f, Capitals: true),
        Number = new(heavy, 26, 0, Capitals: true, EqualDigits: true),
        Big = new(heavy, 52, -.01f, Capitals: true, EqualDigits: true),
        Body = new(running, 17),
        BodyStrong = new(strong, 17),
        Small = new(running, 15);

    public TextStyle At(float size) => this with { Size = size };

    /// <summary>A missing face would draw nothing and say nothing, so it is an error here.</summary>
    private static SKTypeface Load(string name)
    {
        var file = Path.Combine(AppContext.BaseDirectory, "Content", "Fonts", name + ".ttf");
        return SKTypeface.FromFile(file) ?? throw new FileNotFoundException("A font of the game is missing.", file);
    }
}
