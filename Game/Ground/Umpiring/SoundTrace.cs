using SkiaSharp;

namespace Game;

/// <summary>What the microphone in the stumps heard, running through under the picture.</summary>
public sealed class SoundTrace : Screen
{
    /// <summary>Moments that are shown.</summary>
    private const int Moments = 220;

    // Pixels.
    private const float Width = 860;
    private const float Height = 84;

    /// <summary>As loud as silence is; 1 is a clean blow.</summary>
    private const float Hiss = .05f;

    private readonly Queue<float> heard = [];
    private readonly Draws hiss = new(1);

    public override int Order => PageLayer.Note;

    /// <summary>How many pictures stand side by side above it.</summary>
    public int Pictures { get; set; } = 1;

    /// <param name="loudness">0 for silence, 1 for a clean blow.</param>
    public void Hear(float loudness)
    {
        heard.Enqueue((heard.Count % 2 == 0 ? 1 : -1) * loudness + hiss.Real(-Hiss, Hiss));
        if (heard.Count > Moments)
        {
            // In pairs: every other one points down.
            heard.Dequeue();
            heard.Dequeue();
        }
        Owner.On = true;
    }

    public void HideMe()
    {
        heard.Clear();
        Owner.On = false;
    }

    protected override Widget Layout() => new Layers(
        new Drawing(0, 0, Divide),
        new Plate(Skin.Glass, (16, 6), new Drawing(Width, Height, Draw)).At(.5f, 1, 0, -42));

    private void Divide(SKCanvas canvas, SKRect box)
    {
        using var paint = new SKPaint { Color = Tone.Slate9 };
        for (var edge = 1; edge < Pictures; edge++)
        {
            canvas.DrawRect(SKRect.Create(box.Left + box.Width * edge / Pictures - 2, box.Top, 4, box.Height), paint);
        }
    }

    private void Draw(SKCanvas canvas, SKRect box)
    {
        using var way = new SKPathBuilder();
        var x = box.Right - heard.Count * box.Width / Moments;
        way.MoveTo(box.Left, box.MidY);
        foreach (var loudness in heard)
        {
            way.LineTo(x, box.MidY - loudness * box.Height / 2);
            x += box.Width / Moments;
        }
        using var line = way.Detach();
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2, Color = Tone.Optic };
        canvas.DrawPath(line, paint);
    }
}
