/*
 * Stacks a clickable head on a body that can be hidden. Whether the body is on is the only state:
 * Router flips it and recolours the head to match, and PaintSign reads it at each painting.
 */
using SkiaSharp;

namespace Game;

/// <summary>A topic of the help: its head opens and closes what stands below, whatever the others do.</summary>
public sealed class TarvoTextExpander : Widget
{
    private readonly Plate body;
    private readonly Button header;
    private readonly Text title;

    public TarvoTextExpander(string name, Widget content)
    {
        title = new Text(name, TextStyle.Strong.At(21));
        header = new Button(Router, new Plate(Skin.None, (20, 0), new Row(0, title.Grow(), new Drawing(18, 18, PaintSign)))) { Surface = Skin.Row, CanBeTakenBack = true }
            .Size(height: 42).Named(name + "_Header");
        // It starts closed, which fits the plain surface the head was just given. PaintSign reads
        // this field, so it must be set before the first painting.
        body = new Plate(Skin.Card with { Shadow = 0 }, (20, 16), content) { On = false }.Named(name + "_Details");
        Fill(new Column(7, header, body));
    }

    /// <summary>The topic is open.</summary>
    public bool isEnabled => body.On;

    public void Router()
    {
        body.On = !body.On;
        header.Surface = body.On ? new Skin(Tone.Chalk, Radius: 5, Shadow: 4) : Skin.Row;
        title.Colour = body.On ? Tone.Ink : Tone.Text;
        // Only opening scrolls, as the body may unfold outside the visible part.
        if (body.On)
        {
            ComeIntoView();
        }
    }

    private void PaintSign(SKCanvas canvas, SKRect box)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = isEnabled ? Tone.Ink : Tone.Text2, StrokeWidth = 3, StrokeCap = SKStrokeCap.Round };
        canvas.DrawLine(box.Left + 2, box.MidY, box.Right - 2, box.MidY, paint);
        // The upright stroke makes a plus while closed; without it a minus remains.
        if (!isEnabled)
        {
            canvas.DrawLine(box.MidX, box.Top + 2, box.MidX, box.Bottom - 2, paint);
        }
    }
}
