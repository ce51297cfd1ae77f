using SkiaSharp;

namespace Game;

/// <summary>A number on a small shirt: nobody shall take it for what its owner is worth.</summary>
internal sealed class ShirtNumber : Widget
{
    /// <summary>Half of a shirt, from the middle of its collar to its hem, for a width and height of 1.</summary>
    private static readonly (float X, float Y)[] outline = [(.14f, 0), (.28f, 0), (.5f, .2f), (.39f, .4f), (.29f, .33f), (.29f, 1)];

    private readonly float size;

    public ShirtNumber(float size)
    {
        this.size = size;
        (Width, Height) = (size * 1.3f, size * 1.15f);
    }

    public string Value { get; set; } = "";

    public SKColor Colour { get; set; } = Tone.Text;

    protected override bool TellPaint(ref HashCode look)
    {
        look.Add(HashCode.Combine(Value, Colour));
        return true;
    }

    protected override void Paint(SKCanvas canvas)
    {
        using var shirt = Outline.Polygon(
            size / 20, [.. outline.Select(point => At(point, 1)), .. outline.Reverse().Select(point => At(point, -1))]);
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Ink.Fade(.35f) };
        canvas.DrawPath(shirt, paint);
        paint.Color = Colour.Fade(.75f);
        paint.IsStroke = true;
        paint.StrokeWidth = Math.Max(1.5f, size / 26);
        paint.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(shirt, paint);
        Letters.DrawCentred(canvas, Value, new SKPoint(Box.MidX, Box.Top + Box.Height * .62f), TextStyle.Number.At(size * .52f), Colour);
    }

    private SKPoint At((float X, float Y) point, int side) => new(Box.MidX + side * point.X * Box.Width, Box.Top + point.Y * Box.Height);
}
