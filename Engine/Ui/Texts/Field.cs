namespace Engine;

/// <summary>A text field below its label. What is wrong with its text stands beside the label until the text changes.</summary>
public sealed class Field : Widget
{
    private readonly Text problem = new("", TextStyle.Small, Tone.Bad, Side.End);
    private readonly TextField entry;

    public Field(string label, TextField field)
    {
        entry = field.Named(label);
        field.Changed += _ => Problem = "";
        Fill(new Column(6, new Row(12, new Text(label, TextStyle.Label, Tone.Text2), problem.Grow()), field));
    }

    public string Value
    {
        get => entry.Value;
        set => entry.Value = value;
    }

    /// <summary>Why the text cannot be taken; empty where it can.</summary>
    public string Problem
    {
        get => problem.Value;
        set => (problem.Value, entry.IsWrong) = (value, value.Length > 0);
    }
}
