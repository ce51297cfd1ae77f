using SkiaSharp;

namespace Engine;

/// <summary>Measures, breaks and draws strings with letter spacing and digits of equal width.</summary>
public static class Letters
{
    private static readonly Dictionary<(SKTypeface, float), SKFont> fonts = [];

    public static float CapitalHeight(TextStyle style) => Font(style).Metrics.CapHeight;

    public static float Width(string text, TextStyle style) =>
        text.Length == 0 ? 0 : Advances(text, style, Font(style).GetGlyphWidths(text)).Sum() - style.Spacing * style.Size;

    /// <summary>The letters of a text that the type has.</summary>
    public static string Known(string text, TextStyle style) =>
        string.Concat(text.EnumerateRunes().Where(letter => Font(style).ContainsGlyph(letter.Value)));

    /// <summary>The text, shortened to an ellipsis where it is too long.</summary>
    public static string Cut(string text, TextStyle style, float room) =>
        Width(text, style) <= room + 1 ? text : Beginning(text, style, room, "…").TrimEnd() + "…";

    /// <summary>
    /// Breaks a text at its blanks into at most <paramref name="most"/> lines. What has none and is too long for a line, such as the
    /// place of a folder, goes on in the next.
    /// </summary>
    public static List<string> Wrap(string text, TextStyle style, float room, int most)
    {
        var lines = new List<string>();
        foreach (var paragraph in text.Split('\n'))
        {
            var line = "";
            foreach (var word in paragraph.Split(' '))
            {
                var longer = line.Length == 0 ? word : line + " " + word;
                if (line.Length > 0 && Width(longer, style) > room + 1)
                {
                    lines.Add(line);
                    longer = word;
                }
                line = longer;
                while (line.Length > 1 && Width(line, style) > room + 1)
                {
                    lines.Add(Beginning(line, style, room));
                    line = line[lines[^1].Length..];
                }
            }
            lines.Add(line);
        }
        if (lines.Count > most)
        {
            lines[most - 1] = Cut(lines[most - 1] + " " + lines[most] + "…", style, room);
            lines.RemoveRange(most, lines.Count - most);
        }
        return lines;
    }

    /// <summary>Draws a line with its left end and base line at a point.</summary>
    public static void Draw(SKCanvas canvas, string text, float x, float y, TextStyle style, SKColor colour)
    {
        using var shape = Shape(text, style);
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        if (shape is not null)
        {
            canvas.DrawText(shape, x, y, paint);
        }
    }

    /// <summary>Draws a line in the middle of a box, centred on the height of its capitals.</summary>
    public static void DrawCentred(SKCanvas canvas, string text, SKPoint middle, TextStyle style, SKColor colour) =>
        Draw(canvas, text, middle.X - Width(text, style) / 2, middle.Y + CapitalHeight(style) / 2, style, colour);

    /// <summary>The placed letters of a line, null for an empty one.</summary>
    internal static SKTextBlob? Shape(string text, TextStyle style)
    {
        if (text.Length == 0)
        {
            return null;
        }
        var font = Font(style);
        var glyphs = font.GetGlyphs(text);
        var natural = font.GetGlyphWidths(text);
        var widths = Advances(text, style, natural);
        var places = new SKPoint[glyphs.Length];
        var pen = 0f;
        for (var i = 0; i < glyphs.Length; i++)
        {
            var slack = IsEqualDigit(text, i, style) ? (widths[i] - style.Spacing * style.Size - natural[i]) / 2 : 0;
            places[i] = new SKPoint(pen + slack, 0);
            pen += widths[i];
        }
        using var builder = new SKTextBlobBuilder();
        var run = builder.AllocatePositionedRun(font, glyphs.Length);
        run.SetGlyphs(glyphs);
        run.SetPositions(places);
        return builder.Build();
    }

    /// <summary>As many letters as leave room for what has to follow them; at least one.</summary>
    private static string Beginning(string text, TextStyle style, float room, string end = "")
    {
        var (fits, most) = (1, text.Length);
        while (fits < most)
        {
            var half = (fits + most + 1) / 2;
            (fits, most) = Width(text[..half].TrimEnd() + end, style) <= room ? (half, most) : (fits, half - 1);
        }
        return text[..fits];
    }

    private static float[] Advances(string text, TextStyle style, float[] natural)
    {
        var widths = new float[natural.Length];
        var digit = style.EqualDigits ? Font(style).MeasureText("0") : 0;
        for (var i = 0; i < widths.Length; i++)
        {
            widths[i] = (IsEqualDigit(text, i, style) ? digit : natural[i]) + style.Spacing * style.Size;
        }
        return widths;
    }

    private static bool IsEqualDigit(string text, int place, TextStyle style) =>
        style.EqualDigits && place < text.Length && char.IsAsciiDigit(text[place]);

    private static SKFont Font(TextStyle style)
    {
        if (!fonts.TryGetValue((style.Face, style.Size), out var font))
        {
            font = new SKFont(style.Face, style.Size)
            {
                Subpixel = true,
                Edging = SKFontEdging.Antialias,
                Hinting = SKFontHinting.None,
            };
            fonts[(style.Face, style.Size)] = font;
        }
        return font;
    }
}
