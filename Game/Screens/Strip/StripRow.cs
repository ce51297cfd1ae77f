using SkiaSharp;

namespace Game;

/// <summary>A player in the strip: his name, his figures and, in brackets, the balls they took.</summary>
public sealed class StripRow : Widget
{
    private readonly Drawing arrow = new(10, 14, DrawArrow) { On = false, Look = static () => 0 };

    /// <param name="isMarked">Keeps room for the mark of who faces the next ball.</param>
    public StripRow(bool isMarked)
    {
        Height = 33;
        Fill(new Row(8, new Layers(arrow) { On = isMarked }.Size(10, 14), Player.Grow(), Figures, Balls.Size(52)));
    }

    public Text Player { get; } = new("", TextStyle.Name.At(26));

    public Text Figures { get; } = new("", TextStyle.Number.At(29), align: Side.End);

    public Text Balls { get; } = new("", TextStyle.Label.At(21), Tone.Text2);

    /// <summary>Leaves the name more room, where two cards share the strip.</summary>
    public void Narrow()
    {
        (Player.Style, Figures.Style, Balls.Style) = (TextStyle.Name.At(22), TextStyle.Number.At(26), TextStyle.Label.At(17));
        Balls.Size(38);
    }

    /// <summary>The one who faces the next ball stands out.</summary>
    public void Mark(bool isStriker)
    {
        arrow.On = isStriker;
        Player.Colour = isStriker ? Tone.Text : Tone.Text2;
    }

    private static void DrawArrow(SKCanvas canvas, SKRect box)
    {
        using var shape = Outline.Polygon(1, new(box.Left, box.MidY - 6), new(box.Left + 9, box.MidY), new(box.Left, box.MidY + 6));
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Optic };
        canvas.DrawPath(shape, paint);
    }
}
