using SkiaSharp;

namespace Game;

/// <summary>A roll that comes up out of the dark and leaves into it, again and again. A held mouse stops it.</summary>
public sealed class TarvoCredits : Widget
{
    /// <summary>Units a second.</summary>
    private const float speed = 46;

    /// <summary>It begins with its first lines in sight, so many units below the upper edge.</summary>
    private const float Begin = -140;

    private readonly Widget Content;

    /// <summary>How far its first line is above the upper edge.</summary>
    private float rolled;
    private float seen;

    public TarvoCredits(Widget content)
    {
        Fill(Content = content.At(0, 0));
        Add(new Opening(() => rolled = Begin));
    }

    protected override void Arrange(SKRect box)
    {
        var passed = Math.Clamp(Clock.Real - seen, 0, .1f);
        seen = Clock.Real;
        base.Arrange(box);
        rolled = rolled > Content.Box.Height ? -box.Height : rolled + (Input.Touch is null ? speed * passed : 0);
        Content.LocalPosition = new Vector3(0, rolled, 0);
    }

    protected override void Paint(SKCanvas canvas)
    {
        canvas.SaveLayer(Box, null);
        canvas.ClipRect(Box);
    }

    protected override void PaintOver(SKCanvas canvas)
    {
        using var shade = SKShader.CreateLinearGradient(
            new SKPoint(0, Box.Top), new SKPoint(0, Box.Bottom),
            [SKColors.Transparent, SKColors.Black, SKColors.Black, SKColors.Transparent], [0, .15f, .85f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade, BlendMode = SKBlendMode.DstIn };
        canvas.DrawRect(Box, paint);
        canvas.Restore();
    }
}
