using SkiaSharp;

namespace Game;

/// <summary>Small signs that screens share.</summary>
public static class Marks
{
    /// <summary>A slanted chip with one or two words.</summary>
    public static Plate Chip(string text, SKColor fill, float size = 15) => Chip(new Text(text, TextStyle.Label.At(size), fill.On(), Side.Middle), fill);

    public static Plate Chip(Text text, SKColor fill) => new(new Skin(fill, Radius: 3, Slant: Outline.Slant), (10, 2), text);

    /// <summary>Stands on the cut between two sides.</summary>
    public static Plate Versus(float size, string word = "VS") => new(
        new Skin(Tone.Chalk, Radius: 4, Slant: Outline.Slant, Shadow: 8), (size * .7f, size * .2f), new Text(word, TextStyle.Title.At(size), Tone.Ink));

    /// <summary>A note on the picture itself, on a dark slab.</summary>
    public static Plate Note(Text text) => new(
        new Skin(Tone.Ink.Fade(.82f), Radius: 3, Slant: Outline.Slant), (20, 4), text);

    /// <summary>The key that works a control, shown beside it.</summary>
    public static Plate KeyHint(string key, SKColor? ink = null) => new(
        KeyCap(ink ?? Tone.Text), (7, 1), new Text(key, TextStyle.Label.At(14), ink ?? Tone.Text2, Side.Middle));

    /// <summary>The fonts have no arrows, so the arrow keys are drawn.</summary>
    public static Plate ArrowKeys() => new(
        KeyCap(Tone.Text), (7, 1), new Drawing(58, 17, DrawArrows) { Look = static () => 0 });

    /// <summary>The stitched seam of a ball: the league's own rule line.</summary>
    public static Drawing Seam(float width = 160) => new(width, 10, static (canvas, box) => DrawSeam(canvas, box, box.Right));

    /// <summary>A short line in the colour that a chart gives to something.</summary>
    public static Drawing Stroke(SKColor colour) => new(30, 5, (canvas, box) => new Skin(colour, Radius: 2).Draw(canvas, box));

    private static Skin KeyCap(SKColor ink) => new(ink.Fade(.14f), Radius: 4, Edge: ink.Fade(.45f));

    private static void DrawArrows(SKCanvas canvas, SKRect box)
    {
        ReadOnlySpan<float> turns = [180, 0, 270, 90];
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Text2 };
        using var arrow = Outline.Polygon(1, new SKPoint(-4, -4.6f), new SKPoint(5, 0), new SKPoint(-4, 4.6f));
        for (var i = 0; i < turns.Length; i++)
        {
            canvas.Save();
            canvas.Translate(box.Left + 7 + i * 15, box.MidY);
            canvas.RotateDegrees(turns[i]);
            canvas.DrawPath(arrow, paint);
            canvas.Restore();
        }
    }

    /// <param name="lit">Where its bright part ends.</param>
    public static void DrawSeam(SKCanvas canvas, SKRect box, float lit)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeWidth = 2, StrokeCap = SKStrokeCap.Round };
        for (var x = box.Left + 3; x < box.Right - 4; x += 8)
        {
            paint.Color = x < lit ? Tone.Optic : SKColors.White.Fade(.26f);
            canvas.DrawLine(x, box.MidY - 1.8f, x + 3, box.MidY - 3.8f, paint);
            canvas.DrawLine(x, box.MidY + 1.8f, x + 3, box.MidY + 3.8f, paint);
        }
    }
}
