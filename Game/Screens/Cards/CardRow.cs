using SkiaSharp;

namespace Game;

/// <summary>How a player of a card stands out from the others.</summary>
public enum RowLook
{
    Plain,

    /// <summary>At the crease, or about to bowl.</summary>
    Marked,

    /// <summary>He has bowled the last over, and somebody else bowls the next one.</summary>
    Resting,

    /// <summary>Nothing is told of him yet, or nothing more can come.</summary>
    Faint,
}

/// <summary>What a card tells in one of its columns.</summary>
/// <param name="Width">0 takes the room that the others leave.</param>
public sealed record CardColumn(string Title, float Width, TextStyle Style, Side Align = Side.Start)
{
    public Text Head() => Sized(new Text(Title, TextStyle.Label.At(15), Tone.Text3, Align));

    public Text Sized(Text text) => Width > 0 ? text.Size(Width) : text.Grow();
}

/// <summary>One player of a card.</summary>
public sealed class CardRow : Widget
{
    /// <summary>Room at both ends; the mark stands in the left one.</summary>
    public static readonly Edges Padding = new(40, 0, 20, 0);

    private readonly Text[] texts;
    private int club;

    public CardRow(CardColumn[] columns)
    {
        texts = [.. columns.Select(column => column.Sized(new Text("", column.Style, align: column.Align)))];
        Fill(new Plate(Skin.None, Padding, new Row(12, texts)));
    }

    public RowLook Look { get; private set; }

    public IEnumerable<string> Values => texts.Select(text => text.Value);

    /// <param name="values">One for each column; those that are missing stay empty.</param>
    public void Show(int club, RowLook look, params ReadOnlySpan<string> values)
    {
        (this.club, Look, On) = (club, look, true);
        var ink = look switch
        {
            RowLook.Marked => ClubColours.Of(club).Panel.On(),
            RowLook.Faint => Tone.Text3,
            _ => Tone.Text,
        };
        for (var i = 0; i < texts.Length; i++)
        {
            (texts[i].Value, texts[i].Colour) = (i < values.Length ? values[i] : "", ink);
        }
    }

    protected override void Paint(SKCanvas canvas)
    {
        var colour = ClubColours.Of(club).Panel;
        var skin = Look switch
        {
            RowLook.Marked => new Skin(colour.Light(.05f), colour.Dark(.15f), 5),
            RowLook.Faint => Skin.OtherRow,
            _ => Skin.Row,
        };
        skin.Draw(canvas, Box);
        if (Look is RowLook.Marked or RowLook.Resting)
        {
            using var mark = Outline.Polygon(1, new(Box.Left + 16, Box.MidY - 6), new(Box.Left + 26, Box.MidY), new(Box.Left + 16, Box.MidY + 6));
            var isHollow = Look == RowLook.Resting;
            using var paint = new SKPaint { IsAntialias = true, IsStroke = isHollow, StrokeWidth = 1.5f, Color = isHollow ? Tone.Text2 : colour.On() };
            canvas.DrawPath(mark, paint);
        }
    }
}
