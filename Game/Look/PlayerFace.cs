using SkiaSharp;

namespace Game;

/// <summary>Head and shoulders of a player of the league on the colour of his club.</summary>
/// <param name="mid">His own number in the league; 0 shows nobody yet.</param>
public sealed class PlayerFace(int mid, bool isWoman, int club) : Widget
{
    /// <summary>The part of the photograph, from its top, that reaches down to the shoulders.</summary>
    private const float Head = .68f;

    public int Mid { get; set; } = mid;

    public bool IsWoman { get; set; } = isWoman;

    public int Club { get; set; } = club;

    public float Radius { get; set; } = 8;

    /// <summary>The share of the photograph's width that a square shows: the face counts, not the sleeves. Beyond 1 its foot stays empty.</summary>
    public float Wide { get; init; } = .70f;

    /// <summary>Without colours: he cannot be had yet.</summary>
    public bool IsGrey { get; set; }

    protected override void Paint(SKCanvas canvas)
    {
        var colour = IsGrey ? Tone.Slate5 : ClubColours.Of(Club).Main.Deep();
        using var corners = Outline.Slab(Box, Radius);
        canvas.Save();
        canvas.ClipPath(corners, antialias: true);
        PageBackdrop.Shade(canvas, Box, colour.Light(.22f), colour.Dark(.25f));
        if (Photo.Of(Photo.Face(Mid, IsWoman)) is { } picture)
        {
            var side = Math.Max(picture.Height * Head, Wide * Math.Min(picture.Width, picture.Width * Box.Height / Box.Width));
            var from = SKRect.Create((picture.Width - side * Box.Width / Box.Height) / 2, 0, side * Box.Width / Box.Height, side);
            using var grey =
                IsGrey ? SKColorFilter.CreateColorMatrix([.2f, .5f, .1f, 0, 0, .2f, .5f, .1f, 0, 0, .2f, .5f, .1f, 0, .02f, 0, 0, 0, .75f, 0]) : null;
            using var paint = new SKPaint { ColorFilter = grey };
            canvas.DrawImage(picture, from, Box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        }
        canvas.Restore();
    }
}
