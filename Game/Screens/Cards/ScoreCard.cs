namespace Game;

/// <summary>
/// One side's figures on a whole page. Between overs it leads on to the next ball; opened from a match that stands still
/// or is over, it leads back.
/// </summary>
public abstract class ScoreCard : MatchPage
{
    private const float Gap = 5, MostHeight = 64, Room = 446;
    private const int MostRows = 11;

    public readonly Text ScoreText = new("", TextStyle.Big.At(46), Tone.Ink), ExtrasText = new("", TextStyle.Number), OversText = new("", TextStyle.Number);
    public readonly Button BackBtn, ContinueBtn;

    private readonly CardColumn[] columns;
    private readonly CardHeader header;

    protected ScoreCard(string what, params CardColumn[] columns)
    {
        this.columns = columns;
        header = new CardHeader(what);
        rows = [.. Enumerable.Range(0, MostRows).Select(_ => new CardRow(columns) { On = false })];
        BackBtn = new Button("Back", NavigateToNextPage, main: true, height: 60);
        ContinueBtn = new Button("Continue", NavigateToNextPage, main: true, height: 60);
    }

    /// <summary>One for each player who is told of, from the top.</summary>
    public CardRow[] rows { get; }

    public override int Order => PageLayer.Card;

    public override bool TakesKeys => true;

    public override bool Softens => true;

    /// <summary>Shows a club of the match, whatever it does now.</summary>
    /// <param name="TeamID">Its place in the league.</param>
    public abstract void DisplayList(int TeamID);

    /// <summary>Shows the side that is in play.</summary>
    public abstract void UpdateScoreCard();

    public override void ShowMe()
    {
        AutoSave.SaveOnce();
        BackKeyEnable = GameModelScript.Pause.isGamePaused || CONTROLLER.gameCompleted;
        (BackBtn.On, ContinueBtn.On) = (BackKeyEnable, !BackKeyEnable);
        UpdateScoreCard();
        base.ShowMe();
    }

    public override void HideMe()
    {
        BackKeyEnable = false;
        base.HideMe();
    }

    /// <summary>A click and a key may both leave the card; it is left once.</summary>
    public void NavigateToNextPage()
    {
        if (!Owner.On)
        {
            return;
        }
        HideMe();
        CONTROLLER.sndController?.SkipCommentary();
        if (CONTROLLER.gameCompleted)
        {
            GameModelScript.MatchSummaryScript.ShowMe();
        }
        else if (GameModelScript.Pause.isGamePaused)
        {
            GameModelScript.Pause.AgainToGamePauseScreen();
            GameModelScript.PauseGameScreenScript.ShowMe();
        }
        else
        {
            GoOn();
        }
    }

    /// <summary>The match waits for this card no longer.</summary>
    protected abstract void GoOn();

    /// <summary>Opens a page of so many players on a club, with the innings that they bat or bowl in.</summary>
    /// <param name="batting">Whose runs they are.</param>
    protected void Begin(int club, int batting, int players)
    {
        var total = CONTROLLER.TeamList[batting];
        header.Show(club, CONTROLLER.isSuperOver ? "Super over" : batting == Sides.FirstClub ? "First innings" : "Second innings");
        ScoreText.Value = total.Score;
        ExtrasText.Value = $"{total.currentMatchExtras}";
        OversText.Value = $"{RunRate.Overs(total.currentMatchBalls)}({total.actualOvers})";
        for (var row = 0; row < rows.Length; row++)
        {
            rows[row].On = row < players;
            rows[row].Height = Math.Min(MostHeight, (Room + Gap) / Math.Max(1, players) - Gap);
        }
    }

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(.8f),
        header,
        new Column(
            Gap,
            [new Plate(Skin.None, CardRow.Padding, new Row(12, [.. columns.Select(column => column.Head())])).Size(height: 20), .. rows]).Grow(),
        new Row(
            14,
            Total("Wickets-runs", ScoreText, isScore: true),
            Total("Extras", ExtrasText),
            Total("Overs", OversText),
            new Space(),
            BackBtn.Size(200),
            ContinueBtn.Size(200)).Size(height: 60));

    private static Plate Total(string title, Text value, bool isScore = false) => new Plate(
        new Skin(isScore ? Tone.Chalk : Tone.Slate7.Fade(.9f), Radius: 4, Slant: Outline.Slant, Shadow: 6),
        (32, 0),
        new Row(12, new Text(title, TextStyle.Label, isScore ? Tone.Slate5 : Tone.Text2), value)).Size(height: 60);
}
