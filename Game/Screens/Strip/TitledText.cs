using SkiaSharp;

namespace Game;

/// <summary>A text whose first word stands as a small title above the rest.</summary>
public sealed class TitledText : Widget
{
    private readonly Text title, rest;
    private string value = "";

    public TitledText(TextStyle titleStyle, SKColor titleColour, TextStyle style, SKColor colour)
    {
        (title, rest) = (new Text("", titleStyle, titleColour), new Text("", style, colour));
        Fill(new Column(0, title, rest).Packed(along: Side.Middle));
    }

    public string Value
    {
        get => value;
        set
        {
            this.value = value;
            var end = value.IndexOf(' ', StringComparison.Ordinal);
            (title.Value, rest.Value) = end < 0 ? ("", value) : (value[..end], value[(end + 1)..]);
        }
    }
}
