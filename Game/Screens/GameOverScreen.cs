namespace Game;

/// <summary>Who has won, and what next.</summary>
public sealed class GameOverScreen : MatchPage
{
    /// <summary>0 where the player's side has won, 1 where it has lost, else a tie.</summary>
    public int gameWonBy = 2;

    private readonly Text result = new("", TextStyle.Title, align: Side.Middle), margin = new("", TextStyle.Heading, Tone.Optic, Side.Middle);
    private readonly Crest crest = new(0, 190);

    public override int Order => 4;

    public override bool TakesKeys => true;

    public override void ShowMe()
    {
        var (own, other) = (Sides.UserClub.currentMatchScores, Sides.OpponentClub.currentMatchScores);
        gameWonBy = own == other ? 2 : own > other ? 0 : 1;
        var winner = gameWonBy == 1 ? Sides.OpponentClub : Sides.UserClub;
        crest.Club = gameWonBy == 1 ? CONTROLLER.opponentTeamIndex : CONTROLLER.myTeamIndex;
        result.Value = gameWonBy == 2 ? "The match is tied" : $"{winner.teamName} win";
        margin.Value = gameWonBy == 2 ? "" : Margin(Math.Abs(own - other));
        CONTROLLER.gameCompleted = true;
        base.ShowMe();
    }

    /// <summary>The match makes room for its super over.</summary>
    public void ShowSuperoverProgress()
    {
        GameModelScript.Ground.showPlayers(false);
        GameModelScript.UpdateAction(MatchAction.MatchOver);
        CONTROLLER.gameCompleted = true;
    }

    /// <summary>Once the result has been shown, the match is over and its record with it.</summary>
    public void GameQuit()
    {
        if (Owner.Visible)
        {
            CONTROLLER.isSuperOver = CONTROLLER.isSuperOverStarted = false;
            AutoSave.DeleteFile();
        }
        GameModelScript.GameQuitted();
    }

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.5f), Radius: 0), 0) { Blocks = true },
        new Column(20, crest, result, margin, new Space(10), new Button("Continue", GameQuit, main: true, height: 60).Size(260))
            .Packed(Side.Middle)
            .At(.5f, .5f));

    /// <summary>Runs for a side that batted first, wickets for one that chased.</summary>
    private static string Margin(int runs)
    {
        var hasChased = Sides.BattingClub.currentMatchScores >= CONTROLLER.TargetToChase;
        var (number, what) = hasChased ? (CONTROLLER.totalWickets - Sides.BattingClub.currentMatchWickets, "wicket") : (runs, "run");
        return $"by {number} {what}{(number == 1 ? "" : "s")}";
    }
}
