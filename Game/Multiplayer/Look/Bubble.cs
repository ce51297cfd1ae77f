using SkiaSharp;

namespace Game;

/// <summary>What a player has just called to the other.</summary>
internal sealed class Bubble : Widget
{
    private const float Tip = 16;

    private float hidesAt;

    public Bubble() => (Width, Height, On) = (250, 96, false);

    public void Show(Reaction said, float seconds)
    {
        (On, hidesAt) = (true, Clock.Real + seconds);
        Fill(new Drawing(0, 0, PaintBubble),
            new Row(14, said.Draw(58, isSaid: true), new Text(said.Word, TextStyle.Heading.At(30), Tone.Ink).Shown(said.Word.Length > 0)).At(.5f, .42f));
        this.Vary(.6f, 1, .2f, size => LocalScale = new Vector3(size, size, 1)).Ease(Ease.OutBack).RealTime();
    }

    public void Step() => On &= Clock.Real < hidesAt;

    private static void PaintBubble(SKCanvas canvas, SKRect box)
    {
        var body = box with { Bottom = box.Bottom - Tip };
        new Skin(Tone.Chalk, Radius: 14, Shadow: 10).Draw(canvas, body);
        using var tip = Outline.Polygon(1, new(body.MidX - 14, body.Bottom - 2), new(body.MidX + 14, body.Bottom - 2), new(body.MidX, box.Bottom));
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Chalk };
        canvas.DrawPath(tip, paint);
    }
}
