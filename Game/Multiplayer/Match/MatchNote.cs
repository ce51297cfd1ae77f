namespace Game;

/// <summary>Tells for whom a player waits, and how a match ended that was not played to its end.</summary>
public sealed class MatchNote : MatchPage
{
    private readonly Text words = new("", TextStyle.Strong.At(24));

    public override int Order => PageLayer.Top;

    /// <param name="text">Nothing hides the note.</param>
    public void Tell(string text)
    {
        if (text != words.Value)
        {
            (words.Value, Owner.On) = (text, text.Length > 0);
        }
    }

    protected override Widget Layout() => new Layers(Marks.Note(words).At(.5f, 0, 0, 24));
}
