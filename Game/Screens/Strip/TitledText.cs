namespace Game;

/// <summary>The overs on the chalk plate of a strip: the first word stands as a small title above the rest.</summary>
public sealed class TitledText : Widget
{
    private readonly Text title = new("", TextStyle.Label.At(17), Tone.Slate6), rest = new("", TextStyle.Number.At(27), Tone.Ink);
    private string value = "";

    public TitledText() => Fill(new Column(-2, title, rest).Packed(along: Side.Middle));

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
