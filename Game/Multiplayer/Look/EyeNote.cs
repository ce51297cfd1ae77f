namespace Game;

/// <summary>At the foot of a page on which another player decides: this one looks on.</summary>
public sealed class EyeNote : Widget
{
    public EyeNote(string text)
    {
        Height = 60;
        Fill(new Row(14, Icon.Eye.Sized(24, Tone.Text2), new Text(text, TextStyle.Label, Tone.Text2)));
    }
}
