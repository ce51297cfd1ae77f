/*
 * Shows how the running level stands and offers the ways out of the pause. ShowMe reads the goal,
 * the score and the balls from the match at each opening, and nothing refreshes them while the
 * page lies open. Resuming is left to PauseGameScreen, restarting and leaving to SuperOverResult,
 * so this page changes nothing in the match itself.
 */
namespace Game;

/// <summary>The pause of a level, from which it can begin again.</summary>
public sealed class SuperOverPause : LadderPage
{
    private readonly Text level = new("", TextStyle.Label, Tone.Optic), goal = new("", TextStyle.Title), stand = new("", TextStyle.Strong, Tone.Text2);
    private readonly Row balls = new(8);

    public override int Order => PageLayer.Top;

    public override bool TakesKeys => true;

    /// <summary>
    /// Looked up at each use, so building this page does not need that screen to be there yet.
    /// </summary>
    private PauseGameScreen Usual => GameModelScript.PauseGameScreenScript;

    public override void ShowMe()
    {
        var (asked, club) = (LadderGoal.Of(CONTROLLER.LevelId), Sides.BattingClub);
        level.Value = $"Level {CONTROLLER.LevelId + 1}, against {LadderGoal.Bowling(CONTROLLER.LevelId)}";
        goal.Value = asked.Title;
        // Capped, since a stroke can carry the score past the goal: 14 reached of 12 needed reads
        // "12 of 12 so far".
        stand.Value = $"{Math.Min(asked.Needed, asked.Reached(club))} of {asked.Needed} so far";
        balls.Fill([.. club.ballByBallUpdate.Select(code => new BallMark(code))]);
        // The back key does the same as the Resume button.
        OLNavigationCn.AddBackCallBack(Usual.ResumeGame);
        base.ShowMe();
    }

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.55f), Radius: 0), 0) { Blocks = true },
        new Plate(Skin.Card, (36, 28), new Column(
            14,
            new Column(0, level, goal, stand).Packed(Side.Start),
            balls,
            new Button("Resume", () => Usual.ResumeGame(), main: true, height: 60),
            new Row(14, new Button("Restart", AskForRestart).Grow(), new Button("Settings", ShowSettings).Grow()),
            new Row(
                14,
                new Button("How to play", () => GameModelScript._modelInstructionObj.ShowMe()).Grow(),
                new Button("Main menu", () => GameModelScript._SuperOverResult.SuperOverHome()).Grow()))).Size(520).At(.5f, .5f));

    private void ShowSettings()
    {
        // The pause makes way for the settings, but play is not resumed here.
        HideMe();
        SettingsPage.instance!.ShowMe();
    }

    /// <summary>The level goes on as it was until the new attempt is paid.</summary>
    private void AskForRestart() => PopupHandler.instance!.threeActionPopupWithImageNCharge.Show(
        "Are you sure you want to restart the challenge?", Ladder.SuperOverChargeCoin,
        GameModelScript._SuperOverResult.Replay, GameModelScript._SuperOverResult.ReplayAfterFilm);
}
