/*
 * Tells how a level ended and starts the next attempt, whether from here, from the levels or from
 * the pause. ShowSuperOverResultScreen fills the page from the match just played. An attempt is
 * paid with coins or with a film, and both ways meet in Begin, which covers the screen and has the
 * level set up. A newly chosen level first shows its goal through OnContinueAction, while a retry
 * goes to Begin directly. The flag shouldChargeCoin is carried along unchanged, and is false after
 * a film.
 */
namespace Game;

/// <summary>How a level has ended, told by the umpire, and the ways on. It also leads from a chosen level into play.</summary>
public sealed class SuperOverResult : LadderPage
{
    private readonly Text
        ChallangeIndex = new("", TextStyle.Label.At(17), Tone.OnOptic, Side.Middle),
        asked = new("", TextStyle.Label.At(17)),
        verdict = new("", TextStyle.Hero),
        hint = new("", TextStyle.Body) { Lines = 2 };

    private readonly Row balls = new(10);
    private readonly Plate chip;
    private readonly FigureSlab umpire = new(metre: 330, below: 130);
    private readonly Confetti confetti = new();
    private Widget reward = null!, advice = null!, passedRow = null!, failedRow = null!;
    private Button nextButton = null!;

    public SuperOverResult() => chip = new Plate(new Skin(Tone.Optic, Radius: 3, Slant: Outline.Slant), (12, 3), ChallangeIndex);

    public override int Order => PageLayer.Page;

    public override bool TakesKeys => true;

    private SOLevelSelectionPage Levels => GameModelScript._SOLevelSelectionPage;

    private SuperOverLevelInfo Info => GameModelScript._SuperOverLevelInfo;

    public void ShowSuperOverResultScreen(bool passed)
    {
        // The rows, reward, advice and nextButton stay null until Layout has run, yet they are
        // switched below, before ShowMe. Reading Tree has the layout built first; without it the
        // first result would fail on null.
        _ = Tree;
        var (level, club) = (CONTROLLER.LevelId, Sides.BattingClub);
        var goal = LadderGoal.Of(level);
        ChallangeIndex.Value = $"Level {level + 1}";
        asked.Value = $"{goal.Title}, against {LadderGoal.Bowling(level)}";
        // The shortfall is counted from Most, as the scoreboard does once no ball is left, so that
        // the two agree: with 4 needed and Most at 3, InWords gets 1.
        verdict.Value = passed ? "That's it!" : $"{LadderGoal.InWords(goal.Needed - goal.Most(club))} short";
        // With all wickets lost the hint is about timing, whatever the goal was; otherwise the
        // goal brings its own advice. It is set after a success too, where the advice plate is
        // off.
        hint.Value = club.currentMatchWickets >= CONTROLLER.totalWickets ? "Let go of your swipe as the ball passes the middle of the pitch." : goal.Advice;
        chip.Skin = chip.Skin with { Top = passed ? Tone.Optic : Tone.Bad };
        balls.Fill([.. club.ballByBallUpdate.Select(code => new BallMark(code))]);
        reward.On = passed;
        confetti.On = passed;
        advice.On = !passed;
        passedRow.On = passed;
        failedRow.On = !passed;
        // Levels count from 0, so the last of the 18 is 17: 17 + 1 < 18 is false and no next level
        // is offered.
        nextButton.On = level + 1 < SuperOverDetailedData.Levels;
        // The back key leads to the levels, just as the Levels button does.
        OLNavigationCn.AddBackCallBack(Continue);
        GiveTimeToLook();
        ShowMe();
        // The umpire signals a six, or raises his finger.
        umpire.Arrive(passed ? "Photos/Umpire/Six" : "Photos/Umpire/Out",
            passed ? ClubColours.Of(CONTROLLER.myTeamIndex).Main.Deep().Light(.08f) : Tone.Slate5);
        Verdict.Land(verdict);
    }

    /// <summary>Back to the levels, where nobody cheers the last one any more.</summary>
    public void Continue()
    {
        CONTROLLER.sndController?.StopCrowdAmbience();
        HideMe();
        Levels.ShowMe();
    }

    /// <summary>The level above the one that was just reached.</summary>
    public void Next() => SetLevelInfoOnContinue(CONTROLLER.LevelId + 1);

    /// <summary>A level is chosen to be paid for.</summary>
    public void SetLevelInfoOnContinue(int levelId)
    {
        if (Ladder.DoHaveEnoughCoinsToPlay())
        {
            // Nothing is charged at this point: the flag only reaches LevelOnStart through Begin,
            // so a player who turns back at the goal page never gets that far.
            OnContinueAction(levelId, shouldChargeCoin: true);
        }
    }

    /// <summary>A level is chosen that a film pays.</summary>
    public void SetLevelInfoAfterFilm(int levelId) => PayWithFilm("SOEntry", () => OnContinueAction(levelId, shouldChargeCoin: false));

    /// <summary>The same level at once.</summary>
    public void Replay()
    {
        if (Ladder.DoHaveEnoughCoinsToPlay())
        {
            // "Retry" takes the place of Ladder.HowToStart, and the goal page is left out because
            // the player has just had this goal.
            Begin(CONTROLLER.LevelId, shouldChargeCoin: true, "Retry");
        }
    }

    public void ReplayAfterFilm() => PayWithFilm("SORetry", () => Begin(CONTROLLER.LevelId, shouldChargeCoin: false, "Retry"));

    /// <summary>Asks before a level is left that is still played.</summary>
    public void SuperOverHome() => PopupHandler.instance!.twoActionPopup.Show(
        MatchPlay.QuitQuestion, "YES", "NO", GameModelScript.GameQuitted, null);

    protected override Widget Layout()
    {
        reward = new Plate(
            new Skin(Tone.Coin.Fade(.16f), Radius: 12, Edge: Tone.Coin.Fade(.6f)), (24, 14),
            new Row(14, new Text("Reward", TextStyle.Strong).Grow(), Money.Coin(48),
                new Text(PlainNumber.Write(Ladder.SuperOverRewardCoin), TextStyle.Number.At(42), Tone.Coin)));
        advice = new Plate(Skin.Card, (24, 18), new Row(18, Icon.Info.Sized(26, Tone.Optic), hint.Grow()));
        nextButton = new Button("Next level", Next, main: true, height: 60).Grow();
        // Both rows are built once and kept; each result switches one on and the other off. The
        // film and replay buttons do the same in either row.
        passedRow = new Row(
            14, Page.Film("Free", ReplayAfterFilm, 60), Page.Price("Replay", Ladder.SuperOverChargeCoin, isGold: false, Replay, 60), nextButton);
        var again = Page.Price("Try again", Ladder.SuperOverChargeCoin, isGold: false, Replay, 60).Grow();
        again.Main = true;
        failedRow = new Row(14, Page.Film("Free", ReplayAfterFilm, 60), again);
        return new Layers(
            new Plate(new Skin(Tone.Ink.Fade(.5f), Tone.Ink.Fade(.82f), Radius: 0), 0) { Blocks = true },
            umpire,
            confetti,
            new Column(
                14,
                new Row(12, chip, asked),
                verdict,
                balls,
                new Space(6),
                reward,
                advice,
                passedRow,
                failedRow,
                new Space(6),
                new Row(
                    22,
                    Way(Icon.Door, "Menu", () => GameModelScript.GameQuitted()), Way(Icon.Ranking, "Levels", Continue),
                    Way(Icon.Info, "How to", () => GameModelScript._modelInstructionObj.ShowMe()))).Size(560).At(1, .48f, -80));
    }

    private static Column Way(Icon sign, string name, Action pressed) =>
        new Column(5, Page.Sign(sign, pressed, 50).Named(name), new Text(name, TextStyle.Label.At(14), Tone.Text2, Side.Middle)).Packed(Side.Middle);

    /// <summary>Who has seen one and then thought better of it need not see another one.</summary>
    private static void PayWithFilm(string spot, Action then)
    {
        // The flag is set as soon as the film has paid and before the attempt starts. Whoever then
        // turns back at the goal page still has it, and the next choice runs at once without a
        // film, as long as the flag stands.
        if (Ladder.HasFreeAttempt)
        {
            then();
            return;
        }
        AdIntegrate.instance!.showRewardedVideo("SuperOverEntry", () =>
        {
            Preferences.Together(() => Ladder.HasFreeAttempt = true);
            then();
        }, spot: spot);
    }

    /// <summary>The goal first; then everybody gets ready behind a cover.</summary>
    private void OnContinueAction(int levelId, bool shouldChargeCoin)
    {
        // Info does not touch the back key, so it is borrowed here. The old action must be read
        // before Leave replaces it, for Leave hands it back when the player returns to the page
        // below.
        var back = OLNavigationCn.GetCurrentBackAction();
        OLNavigationCn.AddBackCallBack(Leave);
        // The lambda runs only when the player goes on, so HowToStart judges the level as it
        // stands then.
        Info.Show(levelId, () => Begin(levelId, shouldChargeCoin, Ladder.HowToStart(levelId)));

        void Leave()
        {
            Info.HideMe();
            OLNavigationCn.AddBackCallBack(back!);
        }
    }

    private void Begin(int levelId, bool shouldChargeCoin, string how)
    {
        // LevelOnStart takes no argument for the manner of the start, so it is left here
        // beforehand.
        Levels.levelStartState = how;
        // An attempt can begin from the result, the goal page or the pause, and Begin is not told
        // which; it therefore hides all three.
        HideMe();
        Info.HideMe();
        GameModelScript.superoverPause.HideMe();
        // The cover goes up before the level is set up, so that the change happens behind it.
        LoadingScreen.ShowMe("General", "Readying players... Please wait...", hidesPlay: true);
        Levels.LevelOnStart(levelId, shouldChargeCoin);
        GameModelScript.Run(GameModelScript.WaitUntilLoadIsCompleted);
    }
}
