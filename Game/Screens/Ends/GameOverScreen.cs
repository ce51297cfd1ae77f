namespace Game;

/// <summary>The match is over: its result, and the ways on.</summary>
public abstract class GameOverScreenBase : MatchPage
{
    /// <summary>0 where the player's side has won, 1 where it has lost, -1 for a tie, and where a match was broken off.</summary>
    public int gameWonBy => GameModelScript.Result.WonBy;

    public override int Order => PageLayer.Page;

    public override bool Softens => true;

    public override void ShowMe()
    {
        ShowResult();
        GiveTimeToLook();
        DisplayGameOverScreen();
    }

    /// <summary>Shows the result as it was found, for the first time or after the summary.</summary>
    public virtual void DisplayGameOverScreen() => base.ShowMe();

    public void ShowMatchSummary()
    {
        HideMe();
        GameModelScript.MatchSummaryScript.ShowMe();
    }

    /// <summary>Leaves the match that is over.</summary>
    public abstract void GameQuit();

    protected abstract void ShowResult();
}

/// <summary>In a match against the computer: who has won, and by how much. The earnings of the match and the ways on show below.</summary>
public sealed class GameOverScreen : GameOverScreenBase
{
    private readonly Text
        effort = new("", TextStyle.Label.At(20), Tone.Optic),
        verdict = new("", TextStyle.Hero),
        StatusText = new("", TextStyle.Title, align: Side.Middle),
        BeatByText = new("", TextStyle.Strong, Tone.Text2, Side.Middle),
        best = new("", TextStyle.Title);

    private readonly Hero player = new();
    private readonly Crest teamLogo1 = new(0, 96), teamLogo2 = new(0, 96);

    public override void DisplayGameOverScreen()
    {
        base.DisplayGameOverScreen();
        GameModelScript.MatchEarningsScript.ShowMe();
    }

    public override void HideMe()
    {
        base.HideMe();
        GameModelScript.MatchEarningsScript.HideMe();
    }

    public override void GameQuit() => PopupHandler.instance!.twoActionPopup.Show(
        MatchPlay.QuitQuestion, "YES", "NO", () => GameModelScript.MatchEarningsScript.GameQuit(resetCurrentPage: true), null);

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.72f), Radius: 0), 0) { Blocks = true },
        new Layers(
            player,
            new Column(0, new Text("Player of the match", TextStyle.Label, Tone.Text2), best).Packed(Side.Start).At(0, 1, 60, -24))
            .Size(560, 720).At(0, .5f, 40),
        new Column(
            0,
            effort,
            verdict,
            new Space(12),
            Marks.Seam(580),
            new Space(24),
            new Plate(
                Skin.Card,
                (36, 20),
                new Row(20, teamLogo1, new Column(2, StatusText, BeatByText).Packed(Side.Middle, Side.Middle).Grow(), teamLogo2)))
            .Size(580).At(1, .5f, -56, -86));

    protected override void ShowResult()
    {
        (effort.Value, verdict.Value) = WordsOf(gameWonBy);
        (teamLogo1.Club, teamLogo2.Club) = gameWonBy == 0
            ? (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex)
            : (CONTROLLER.opponentTeamIndex, CONTROLLER.myTeamIndex);
        (player.Side, player.Player) = PlayerOfTheMatch.Choose(gameWonBy);
        best.Value = player.Player < 0 ? "" : CONTROLLER.PlayingTeamList[player.Side].PlayerList[player.Player].ScoreboardName;
        StatusText.Value = gameWonBy < 0 ? "TIE" : "BEAT";
        BeatByText.Value = gameWonBy < 0 ? "" : GameModelScript.Result.Margin is { Length: > 0 } margin ? $"BY {margin}" : "VIA SUPER OVER!";
    }

    /// <param name="wonBy">As <see cref="GameOverScreenBase.gameWonBy"/>.</param>
    public static (string Effort, string Verdict) WordsOf(int wonBy) => wonBy switch
    {
        0 => ("Congratulations", "You won"),
        1 => ("Great effort", "You lost"),
        _ => ("Great effort", "A tie"),
    };
}
