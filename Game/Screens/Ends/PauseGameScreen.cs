namespace Game;

/// <summary>The match stands still: how it stands, and the way on or out.</summary>
public sealed class PauseGameScreen : MatchPage
{
    private readonly Text
        title = new("", TextStyle.Label, Tone.Optic),
        usersScore = new("", TextStyle.Strong),
        opponentsScore = new("", TextStyle.Strong),
        chase = new("", TextStyle.Body, Tone.Text2),
        difficulty = new("", TextStyle.Label, Tone.Text3);

    private readonly Crest usersCrest = new(0, 56), opponentsCrest = new(1, 56);

    public override int Order => PageLayer.Top;

    public override bool TakesKeys => true;

    public override void ShowMe()
    {
        SetGameTitle();
        UpdateGamePause();
        OLNavigationCn.AddBackCallBack(ResumeGame);
        base.ShowMe();
    }

    public void SetGameTitle() => title.Value = MatchMode.Now.Title;

    public void UpdateGamePause()
    {
        var (batting, other) = (Sides.BattingClub, Sides.UserBats ? Sides.OpponentClub : Sides.UserClub);
        (usersCrest.Club, opponentsCrest.Club) = (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex);
        var live = $"{GameModelScript.ScoreStr} in {GameModelScript.OversStr}";
        var first = CONTROLLER.currentInnings == 0
            ? ""
            : $"{other.currentMatchWickets}-{other.currentMatchScores} in {other.currentMatchBalls / 6}.{other.currentMatchBalls % 6}({other.actualOvers})";
        (usersScore.Value, opponentsScore.Value) = Sides.UserBats ? (live, first) : (first, live);
        var (runs, balls) = (CONTROLLER.TargetToChase - batting.currentMatchScores, batting.actualOvers * 6 - batting.currentMatchBalls);
        chase.Value = CONTROLLER.currentInnings == 0 ? "" : $"{batting.abbrevation} need {runs} runs from {balls} balls.";
        difficulty.Value = CONTROLLER.difficultyMode.ToUpperInvariant();
    }

    public void ResumeGame()
    {
        OLNavigationCn.AddBackCallBack(GameModelScript.KeyBoardInput);
        GameModelScript.GamePaused(false);
    }

    public void ShowSettingsPage()
    {
        HideMe();
        SettingsPage.instance!.ShowMe();
    }

    public void ExitGameFunc()
    {
        CONTROLLER.CurrentPage = "mainmenu";
        HideMe();
        GameModelScript.GameQuitted();
    }

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.55f), Radius: 0), 0) { Blocks = true },
        new Plate(
            Skin.Card,
            (36, 28),
            new Column(
                14,
                title,
                new Text("Paused", TextStyle.Title),
                new Row(16, usersCrest, usersScore.Grow()),
                new Row(16, opponentsCrest, opponentsScore.Grow()),
                chase,
                difficulty,
                new Button("Resume", ResumeGame, main: true, height: 60),
                new Row(14, new Button("Settings", ShowSettingsPage).Grow(), new Button("Leave match", ExitGameFunc).Grow())))
            .Size(520)
            .At(.5f, .5f));
}
