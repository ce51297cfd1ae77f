namespace Game;

/// <summary>Who has won, and by how much. The earnings of the match show below.</summary>
public abstract class GameOverScreenBase : MatchPage
{
    /// <summary>0 where the player's side has won, 1 where it has lost, -1 for a tie.</summary>
    public int gameWonBy = -1;

    private readonly Text
        effort = new("", TextStyle.Label.At(20), Tone.Optic),
        verdict = new("", TextStyle.Hero),
        StatusText = new("", TextStyle.Title, align: Side.Middle),
        BeatByText = new("", TextStyle.Strong, Tone.Text2, Side.Middle);

    private readonly Hero player = new();
    private readonly Crest teamLogo1 = new(0, 96), teamLogo2 = new(0, 96);

    public override int Order => 4;

    public override void ShowMe()
    {
        DisPlayResult();
        if (gameWonBy == 1)
        {
            GameModelScript.Ground.CheckLostScenario();
        }
        GameModelScript.Ground.showPlayers(false);
        base.ShowMe();
        Preferences.Together(EndMatch);
    }

    /// <summary>The match makes room for its super over.</summary>
    public void ShowSuperoverProgress()
    {
        GameModelScript.Ground.showPlayers(false);
        GameModelScript.UpdateAction(MatchAction.MatchOver);
        CONTROLLER.gameCompleted = true;
    }

    public void GameQuit() => GameModelScript.GameQuitted();

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.72f), Radius: 0), 0) { Blocks = true },
        player.Size(560, 720).At(0, .5f, 40),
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

    /// <summary>The match is no longer kept, and what it has brought in is paid: both or neither.</summary>
    private void EndMatch()
    {
        if (CONTROLLER.isSuperOver)
        {
            AutoSave.ReturnFromSuperOver();
        }
        AutoSave.DeleteFile();
        CONTROLLER.gameCompleted = true;
        if (MatchMode.Now.HasStakes)
        {
            UpdateQuickPlayData(gameWonBy);
        }
        GameModelScript.MatchEarningsScript.ShowMe();
    }

    private void DisPlayResult()
    {
        var margin = Sides.UserClub.currentMatchScores - Sides.OpponentClub.currentMatchScores;
        gameWonBy = margin > 0 ? 0 : margin < 0 ? 1 : -1;
        (effort.Value, verdict.Value) = gameWonBy switch
        {
            0 => ("Congratulations", "You won"),
            1 => ("Great effort", "You lost"),
            _ => ("Great effort", "A tie"),
        };
        (teamLogo1.Club, teamLogo2.Club) = gameWonBy == 0
            ? (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex)
            : (CONTROLLER.opponentTeamIndex, CONTROLLER.myTeamIndex);
        player.Side = gameWonBy == 0 ? 0 : 1;
        StatusText.Value = gameWonBy < 0 ? "TIE" : "BEAT";
        BeatByText.Value = gameWonBy < 0 ? "" : CONTROLLER.isSuperOver ? "VIA SUPER OVER!" : Margin(Math.Abs(margin));
    }

    private void UpdateQuickPlayData(int wonBy)
    {
        (CONTROLLER.coinsWon, CONTROLLER.goldWon) = (wonBy == 0 ? CONTROLLER.QPGift.RewardCoins() : 0, 0);
        GameModelScript.AnalyticsSycnhEnd();
    }

    /// <summary>Runs for a side that batted first, wickets for one that chased.</summary>
    private static string Margin(int runs)
    {
        var hasChased = Sides.BattingClub.currentMatchScores >= CONTROLLER.TargetToChase;
        var (number, what) = hasChased ? (CONTROLLER.totalWickets - Sides.BattingClub.currentMatchWickets, "WICKET") : (runs, "RUN");
        return $"BY {number} {what}{(number == 1 ? "" : "S")}";
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class GameOverScreen : GameOverScreenBase;
