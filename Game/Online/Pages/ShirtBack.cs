using SkiaSharp;

namespace Game;

/// <summary>A player of the home club, seen from behind: the name on his shirt is yours.</summary>
internal sealed class ShirtBack : Widget
{
    /// <summary>Who is in no eleven yet carries the drinks.</summary>
    private const string TwelfthMan = "12";

    /// <summary>Round each letter, for some shirts have stripes of its colour.</summary>
    private const float Edge = 2;

    /// <summary>Units of the canvas for one metre, and heights and the width of the print in metres.</summary>
    private const float Metre = 560, NameHeight = 1.43f, NumberHeight = 1.235f, Widest = .33f;

    private static readonly TextStyle print = TextStyle.Big.At(52);

    /// <summary>A guest's shirt has no number.</summary>
    public Func<string> Owner { get; set; } = () => "";

    private static int Club => Math.Max(0, CONTROLLER.totalUserData.userData.Tarvo.Hid);

    protected override void Paint(SKCanvas canvas)
    {
        var (colour, middle, feet) = (ClubColours.Of(Club).Main, Box.Left + 262, Box.Bottom + 400);
        Stripes.Draw(canvas, SKRect.Create(Box.Left - 60, Box.Top - 20, 600, Box.Height + 40), colour.Deep().Light(.12f));
        PhotoFigure.Draw(canvas, $"Photos/Back/{Club}", new SKPoint(middle, feet), Metre);
        var edge = colour.On() == SKColors.White ? colour.Deep() : colour.Light(.5f);
        var name = Owner().Trim();
        Write(canvas, name.Length > 0 ? name : "Guest", new SKPoint(middle, feet - NameHeight * Metre), 46, colour.On(), edge);
        if (name.Length > 0)
        {
            Write(canvas, TwelfthMan, new SKPoint(middle, feet - NumberHeight * Metre), 150, colour.On(), edge);
        }
    }

    private static void Write(SKCanvas canvas, string text, SKPoint middle, float size, SKColor colour, SKColor edge)
    {
        text = text.ToUpperInvariant();
        var width = Letters.Width(text, print.At(size));
        var style = print.At(width > Widest * Metre ? size * Widest * Metre / width : size);
        foreach (var aside in new SKPoint[] { new(-Edge, 0), new(Edge, 0), new(0, -Edge), new(0, Edge) })
        {
            Letters.DrawCentred(canvas, text, middle + aside, style, edge);
        }
        Letters.DrawCentred(canvas, text, middle, style, colour);
    }
}
