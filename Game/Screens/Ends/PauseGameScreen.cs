/*
 * Shows both sides, the chase and the batting settings while the match is paused, and leads to the
 * score cards, the players, the settings, the exit or back to play. ShowMe gathers the figures
 * once, whereas Step renews the text about the controls. A changed setting goes through Keep into
 * temporary values, and Wished reads those back in place of the current ones as soon as
 * changeSettingsInGame is set. Pages opened from here hide this one first.
 */
namespace Game;

/// <summary>The match stands still: how it stands, what can be looked at or changed meanwhile, and the way on or out.</summary>
public sealed class PauseGameScreen : MatchPage
{
    /// <summary>What sets the two ways to bat apart.</summary>
    private static readonly string[] schemes =
    [
        "Drag the mouse or hold the arrow keys to move the batter before the ball. A map shows the field.",
        "Only the arrow keys move the batter, and there is neither a map of the field nor a hint.",
    ];

    private readonly PausedSide user = new(), opponent = new();
    private readonly Text title = new("", TextStyle.Label, Tone.Optic),
        chase = new("", TextStyle.Strong, Tone.Optic), difficulty = new("", TextStyle.Strong.At(19), Tone.Text2);
    private readonly Text scheme = new("", TextStyle.Body.At(17), Tone.Text2) { Lines = 3 };
    /// <summary>
    /// Each choice passes on its own new value together with the other's wished one, so changing
    /// the camera does not undo a waiting change of the controls.
    /// </summary>
    private readonly Choice
        camera = new(Wished.Camera, value => Keep(value, Wished.Controls), "Bowler's end", "Batter's end"),
        controls = new(Wished.Controls, value => Keep(Wished.Camera, value), "Classic", "Pro");

    public override int Order => PageLayer.Top;

    public override bool TakesKeys => true;

    public override bool Softens => true;

    /// <summary>What counts from the next ball.</summary>
    private static (int Camera, int Controls) Wished => CONTROLLER.changeSettingsInGame
        ? (CONTROLLER.tempCameraSettings, CONTROLLER.tempControlSettings)
        : (CONTROLLER.cameraType, CONTROLLER.controllerType);

    /// <summary>
    /// The choices are set again from Wished, because the values they were built with may be out of
    /// date by now.
    /// </summary>
    public override void ShowMe()
    {
        SetGameTitle();
        UpdateGamePause();
        (camera.Chosen, controls.Chosen) = Wished;
        OLNavigationCn.AddBackCallBack(ResumeGame);
        base.ShowMe();
    }

    public void SetGameTitle() => title.Value = MatchMode.Now.Title;

    public void UpdateGamePause()
    {
        // The other side is the one in the field; in the second innings it is the one that has
        // already batted.
        var (batting, other) = (Sides.BattingClub, Sides.UserBats ? Sides.OpponentClub : Sides.UserClub);
        var live = $"{GameModelScript.Scorer.ScoreStr} in {GameModelScript.Scorer.OversStr}";
        // Empty in the first innings, which PausedSide turns into "Yet to bat".
        var first = CONTROLLER.currentInnings == 0
            ? ""
            : $"{other.Score} in {RunRate.Overs(other.currentMatchBalls)}({other.actualOvers})";
        user.Show(CONTROLLER.myTeamIndex, Sides.UserBats ? live : first);
        opponent.Show(CONTROLLER.opponentTeamIndex, Sides.UserBats ? first : live);
        // With a target of 151 and 120 scored, 31 runs are needed; the balls are those of the
        // side's actual overs less the ones it has faced. The result is shown only from the second
        // innings, when there is something to chase.
        var (runs, balls) = (CONTROLLER.TargetToChase - batting.currentMatchScores, batting.actualOvers * RunRate.BallsOfAnOver - batting.currentMatchBalls);
        chase.Value = CONTROLLER.currentInnings == 0 ? "" : $"{batting.abbrevation} need {Number(runs, "run")} from {Number(balls, "ball")}.";
        difficulty.Value = CONTROLLER.difficultyMode.ToUpperInvariant();

        // Gives "1 run" but "0 runs" and "2 runs".
        static string Number(int number, string what) => $"{number} {what}{(number == 1 ? "" : "s")}";
    }

    /// <param name="card">0 the batting and 3 the bowling of the player's side, 2 and 1 those of the opponent.</param>
    public void ButtonClicked(int card)
    {
        // The page goes first, and the back key is then given to the match's keyboard input, so
        // that on a card it does not mean ResumeGame.
        HideMe();
        OLNavigationCn.AddBackCallBack(GameModelScript.KeyBoardInput);
        // Two tests split the four numbers: 0 and 3 pick the player's club, 0 and 2 the batting
        // card. Card 2 is therefore the opponent's batting.
        var club = card is 0 or 3 ? CONTROLLER.myTeamIndex : CONTROLLER.opponentTeamIndex;
        if (card is 0 or 2)
        {
            GameModelScript.ShowBattingScoreCard();
            GameModelScript.BattingScoreCardScript.DisplayList(club);
        }
        else
        {
            GameModelScript.ShowBowlingScoreCard();
            GameModelScript.BowlingScoreCardScript.DisplayList(club);
        }
    }

    public void showCCPreview()
    {
        HideMe();
        GameModelScript.GroundCCPreview.ShowMe();
    }

    /// <summary>However often it is asked for, the match is counted down once.</summary>
    public void ResumeGame()
    {
        // The button and the back key both lead here, so a countdown that is already on the screen
        // ends the call.
        if (GameModelScript.ResumeGameScript.Owner.On)
        {
            return;
        }
        GameModelScript.BattingControlsScript.CheckBattingMeterState();
        OLNavigationCn.AddBackCallBack(GameModelScript.KeyBoardInput);
        GameModelScript.Pause.GamePaused(false);
    }

    public void ShowSettingsPage()
    {
        HideMe();
        SettingsPage.instance!.ShowMe();
    }

    /// <summary>
    /// Nothing is left until YES is pressed, which runs ExitGameFunc; NO has no action of its own.
    /// </summary>
    public void ExitGame() =>
        PopupHandler.instance!.twoActionPopup.Show(MatchPlay.QuitQuestion, "YES", "NO", ExitGameFunc, null);

    public void ExitGameFunc()
    {
        CONTROLLER.CurrentPage = "mainmenu";
        HideMe();
        GameModelScript.GameQuitted();
    }

    /// <summary>
    /// Runs one step at once, so the page does not appear with an empty or outdated text about the
    /// controls.
    /// </summary>
    protected override void Shown() => Step();

    /// <summary>
    /// The added sentence depends on a comparison, not on the flag alone: choosing the current
    /// settings again makes it disappear.
    /// </summary>
    protected override void Step() => scheme.Value = schemes[controls.Chosen]
        + (Wished == (CONTROLLER.cameraType, CONTROLLER.controllerType) ? "" : " What you have changed counts from the next ball.");

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(),
        Page.Header(title, new Text("Paused", TextStyle.Title), null, difficulty),
        new Row(
            20,
            new Column(
                14,
                user.Card(() => ButtonClicked(0), () => ButtonClicked(3)).Grow(),
                opponent.Card(() => ButtonClicked(2), () => ButtonClicked(1)).Grow(),
                chase).Grow(1.5f),
            new Plate(Skin.Card, (24, 20), new Column(
                12,
                new Text("Watch your batting from", TextStyle.Label, Tone.Text2),
                camera,
                new Text("Batting controls", TextStyle.Label, Tone.Text2),
                controls,
                scheme,
                new Space(),
                new Button("Look at the players", showCCPreview),
                new Button("Settings and help", ShowSettingsPage),
                new Button("Leave match", ExitGame))).Grow()).Packed(Side.Stretch).Grow(),
        Page.Foot(new Button("Resume", ResumeGame, main: true, height: 60).Size(260), ("ESC", "Resume")));

    /// <summary>What is chosen here is kept for all matches.</summary>
    private static void Keep(int camera, int controls)
    {
        // Only a real difference raises the flag and saves, so picking the option that is already
        // wished changes nothing.
        if ((camera, controls) != Wished)
        {
            (CONTROLLER.tempCameraSettings, CONTROLLER.tempControlSettings, CONTROLLER.changeSettingsInGame) = (camera, controls, true);
            SavePlayerPrefs.SetSettingsList();
        }
    }
}
