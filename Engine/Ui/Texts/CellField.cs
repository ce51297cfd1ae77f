using SkiaSharp;

namespace Engine;

/// <summary>
/// A field for a short code, whose letters stand in two groups as they are read aloud. Nothing shows how many will come: not
/// every code has the same length. What is longer than the cells stands in one line.
/// </summary>
public sealed class CellField : TextField
{
    private const float Gap = 6, Between = 16, Inset = 6;

    private readonly int cells;

    public CellField(int cells)
    {
        this.cells = cells;
        (Capitals, Height) = (true, 64);
    }

    private bool HasCells => Value.Length <= cells;

    private float CellWidth => (Box.Width - 2 * Inset - Gap * (cells - 2) - Between) / cells;

    protected override int PlaceAt(SKPoint point) =>
        HasCells ? Enumerable.Range(0, Value.Length).Count(cell => Cell(cell).Right < point.X) : base.PlaceAt(point);

    protected override void Paint(SKCanvas canvas)
    {
        if (!HasCells)
        {
            base.Paint(canvas);
            return;
        }
        var isFocused = Overlay.IsFocused(this);
        (Skin.Field with { Edge = Frame }).Draw(canvas, Box);
        for (var cell = 0; cell < Value.Length; cell++)
        {
            var place = Cell(cell);
            new Skin(Tone.Slate6, Radius: 6, Edge: isFocused && cell == Caret ? Tone.Optic : null).Draw(canvas, place);
            Letters.DrawCentred(canvas, Value[cell..(cell + 1)], new SKPoint(place.MidX, place.MidY), TextStyle.Big.At(42), Tone.Text);
        }
        if (isFocused && Caret == Value.Length && Caret < cells && Clock.Real % 1 < .6f)
        {
            using var paint = new SKPaint { Color = Tone.Optic };
            canvas.DrawRect(Cell(Caret).Left + 8, Box.MidY - 18, 3, 36, paint);
        }
    }

    private SKRect Cell(int cell) =>
        SKRect.Create(
        Box.Left + Inset + cell * (CellWidth + Gap) + (cell >= cells / 2 ? Between - Gap : 0), Box.Top + Inset, CellWidth, Box.Height - 2 * Inset);
}
