using SkiaSharp;

namespace Engine;

/// <summary>A picture that fills its box or stands in it whole. Without an image it shows nothing.</summary>
public sealed class Picture(SKImage? image = null) : Widget
{
    public SKImage? Image { get; set; } = image;

    /// <summary>Multiplies every colour of the picture.</summary>
    public SKColor Tint { get; set; } = SKColors.White;

    /// <summary>How much of the picture shows, 0 to 1, from the left or from the bottom.</summary>
    public float Part { get; set; } = 1;

    public bool FromBottom { get; set; }

    /// <summary>Fills the box and loses what does not fit; otherwise the whole picture fits into it.</summary>
    public bool Covers { get; set; }

    public float Radius { get; set; }

    protected override SKSize Measure(float room) => new(Image?.Width ?? 0, Image?.Height ?? 0);

    protected override void Paint(SKCanvas canvas)
    {
        if (Image is null || Part <= 0 || Box.Width <= 0 || Box.Height <= 0)
        {
            return;
        }
        canvas.Save();
        canvas.ClipRect(FromBottom
            ? new SKRect(Box.Left, Box.Bottom - Box.Height * Part, Box.Right, Box.Bottom)
            : new SKRect(Box.Left, Box.Top, Box.Left + Box.Width * Part, Box.Bottom));
        if (Radius > 0)
        {
            using var corners = Outline.Slab(Box, Radius);
            canvas.ClipPath(corners, antialias: true);
        }
        else
        {
            canvas.ClipRect(Box);
        }
        using var tint = Tint == SKColors.White ? null : SKColorFilter.CreateBlendMode(Tint, SKBlendMode.Modulate);
        using var paint = new SKPaint { IsAntialias = true, ColorFilter = tint };
        canvas.DrawImage(Image, Target(Image), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        canvas.Restore();
    }

    private SKRect Target(SKImage image)
    {
        var (across, up) = (Box.Width / image.Width, Box.Height / image.Height);
        var scale = Covers ? Math.Max(across, up) : Math.Min(across, up);
        var (width, height) = (image.Width * scale, image.Height * scale);
        return SKRect.Create(Box.MidX - width / 2, Box.MidY - height / 2, width, height);
    }
}
