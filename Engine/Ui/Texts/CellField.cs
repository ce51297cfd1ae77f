using SkiaSharp;

namespace Engine;

/// <summary>A field for a short code, with a cell for each letter in two groups. What is longer stands in one line.</summary>
public sealed class CellField : TextField
{
    private const float Gap = 6, Between = 16;

    private readonly int cells;

    public CellField(int cells)
    {
        this.cells = cells;
        (Capitals, Height) = (true, 64);
    }

    private bool HasCells => Value.Length <= cells;

    private float CellWidth => (Box.Width - Gap * (cells - 2) - Between) / cells;

    protected override int PlaceAt(SKPoint point) =>
        HasCells ? Enumerable.Range(0, Value.Length).Count(cell => Cell(cell).Right < point.X) : base.PlaceAt(point);

    protected override void Paint(SKCanvas canvas)
    {
        if (!HasCells)
        {
            base.Paint(canvas);
            return;
        }
        var caret = Overlay.IsFocused(this) ? Math.Min(Caret, cells - 1) : -1;
        for (var cell = 0; cell < cells; cell++)
        {
            var (place, isWritten) = (Cell(cell), cell < Value.Length);
            var edge = IsWrong ? Tone.Bad : cell == caret ? Tone.Optic : SKColors.White.Fade(isWritten ? .4f : .16f);
            (Skin.Field with { Radius = 6, Edge = edge }).Draw(canvas, place);
            if (isWritten)
            {
                Letters.DrawCentred(canvas, Value[cell..(cell + 1)], new SKPoint(place.MidX, place.MidY), TextStyle.Big.At(42), Tone.Text);
            }
            else if (cell == caret && Clock.Real % 1 < .6f)
            {
                using var paint = new SKPaint { Color = Tone.Optic };
                canvas.DrawRect(place.MidX - 1.5f, place.MidY - 18, 3, 36, paint);
            }
        }
    }

    private SKRect Cell(int cell) =>
        SKRect.Create(Box.Left + cell * (CellWidth + Gap) + (cell >= cells / 2 ? Between - Gap : 0), Box.Top, CellWidth, Box.Height);
}
