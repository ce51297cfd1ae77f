namespace Game;

/// <summary>Tells that a replay runs, and that a tap goes on.</summary>
public sealed class MatchCaption : MatchPage
{
    public readonly Text ActionReplayTxt = new("", TextStyle.Title), SkipText = new("", TextStyle.Strong.At(19));

    private readonly Plate board, prompt;

    /// <summary>Whose pictures they are: it stays until the replay is over.</summary>
    private readonly Plate banner = new(
        new Skin(Sponsor.Replays.Ground, Radius: 3, Slant: Outline.Slant), (20, 6),
        new Text(Sponsor.Replays.Name, TextStyle.Strong.At(22), Sponsor.Replays.Letters))
    { On = false };

    private Steady<string> word;

    public MatchCaption()
    {
        board = Marks.Note(ActionReplayTxt);
        prompt = Marks.Note(SkipText);
        SkipText.Add(new OLColorBlinker { blinkRate = .008f });
    }

    public override int Order => PageLayer.Note;

    /// <summary>A tap goes on. Between two scenes it may not for a few steps, and the word stays.</summary>
    public bool CanContinue { get; set; }

    public void Show(string caption)
    {
        ShowMe();
        (ActionReplayTxt.Value, board.On) = (caption, caption.Length > 0);
    }

    public void Clear()
    {
        Show("");
        CanContinue = false;
    }

    protected override void Shown() => Step();

    protected override void Step()
    {
        SkipText.Value = word.Follow(CanContinue ? "TAP TO CONTINUE" : null) ?? "";
        prompt.On = SkipText.Value.Length > 0;
        banner.On = GameModelScript.Play is { replayModeValue: true, Wipe.transitionStart: false };
    }

    protected override Widget Layout() => new Layers(board.At(0, 0, 40, 24), banner.At(1, 0, -40, 24), prompt.At(1, 1, -40, -8));
}
