/*
 * Shows the ladder, tells about the chosen level and begins it. ShowMe reads the stored record
 * through LevelOnValidate, which hands each button its status and proposes the last unlocked
 * level. Choose and LevelOnValidate both end in Tell, which writes CONTROLLER.LevelId and fills
 * the texts. The play and film buttons pass that level to the result page, while LevelOnStart does
 * the actual start: it hides the page, sets up the match and settles the price.
 */
namespace Game;

/// <summary>The ladder: nine goals are nine steps, each against pace and against spin. A level is chosen and begun here.</summary>
public sealed class SOLevelSelectionPage : LadderPage
{
    /// <summary>Up to here the player's figure takes the place of the texts, which then stand beside it.</summary>
    private const int LowSteps = 3;

    /// <summary>
    /// Layout places these once; LevelOnValidate and Tell only change their values afterwards.
    /// </summary>
    private readonly Text
        league = new("", TextStyle.Label, Tone.Optic),
        level = new("", TextStyle.Label.At(17), Tone.OnOptic, Side.Middle),
        bowling = new("", TextStyle.Label.At(17)),
        status = new("", TextStyle.Label.At(17)),
        playWord = new(),
        goal = new("", TextStyle.Hero.At(66)),
        task = new("", TextStyle.Body) { Lines = 3 };

    private readonly LadderStep[] steps;
    private readonly Layers details = new();
    /// <summary>
    /// Null until Layout has run.
    /// </summary>
    private Button play = null!, film = null!;

    public SOLevelSelectionPage()
    {
        Challenges = [.. Enumerable.Range(0, SuperOverDetailedData.Levels).Select(index => new ChallengeManager(index, () => Choose(index)))];
        // Each step takes two neighbouring levels: step 3 gets the slice 6..8, which is levels 6
        // and 7.
        steps = [.. LadderGoal.All.Select((_, step) => new LadderStep(step, Challenges[(2 * step)..(2 * step + 2)]).Grow())];
    }

    /// <summary>One for each level.</summary>
    public ChallengeManager[] Challenges { get; }

    /// <summary>How the next level comes to be played, as the statistics hear it: "Start", "Replay" or "Retry".</summary>
    public string levelStartState { get; set; } = "Start";

    public override int Order => PageLayer.Card;

    public override bool TakesKeys => true;

    public override bool Covers => true;

    public override void ShowMe()
    {
        // Asks for the tree first, because LevelOnValidate ends in Tell, which sets play.On, and
        // play exists only once Layout has made it.
        _ = Tree;
        LevelOnValidate();
        OLNavigationCn.AddBackCallBack(BackToMainMenu);
        base.ShowMe();
    }

    /// <summary>Takes in how far the player has come, and proposes the last level that has opened.</summary>
    public void LevelOnValidate()
    {
        var record = Ladder.GetDataBasedOnMenOrWomenCustom();
        for (var index = 0; index < Challenges.Length; index++)
        {
            // Must come before Tell, which reads the statuses back from these buttons and marks
            // the chosen one.
            Challenges[index].Show(record.allData[index], isChosen: false);
        }
        for (var step = 0; step < steps.Length; step++)
        {
            // Whole division turns a level into its step: levels 6 and 7 both give 3.
            steps[step].IsPlayersPlace = step == record.lastUnlockedLevel / 2;
        }
        // While the last unlocked level is 0 to 5 the texts start at 430, to the right of the
        // figure; from level 6 on they start at the left edge.
        details.At(0, 0, record.lastUnlockedLevel / 2 < LowSteps ? 430 : 0, 116);
        league.Value = Sides.AreWomen ? "Women's league" : "Men's league";
        Tell(record.lastUnlockedLevel);
    }

    /// <summary>Begins a level. What it costs and that it has begun are on the disk together.</summary>
    public void LevelOnStart(int levelIndex, bool shouldChargeCoin)
    {
        (CONTROLLER.LevelId, CONTROLLER.BowlerType) = (levelIndex, LadderGoal.DrawBowlerType(levelIndex));
        HideMe();
        Preferences.Together(() =>
        {
            // The mark is kept in the preferences and would otherwise carry over, so that the new
            // level could not offer its wicket back.
            Ladder.HasUsedFilm = false;
            // The level and the bowler's type are already set at this point. The type is 0 or 3
            // for an even level and 1 or 2 for an odd one.
            GameModelScript.SuperOverInitGame();
            if (shouldChargeCoin)
            {
                Ladder.ChargeCoin();
            }
            else
            {
                // An attempt without a charge uses up the free one; a paid attempt leaves a stored
                // free one alone.
                Ladder.HasFreeAttempt = false;
            }
        });
        // ShowMe had given the back key to BackToMainMenu; from here the match answers it.
        OLNavigationCn.AddBackCallBack(GameModelScript.KeyBoardInput);
        // The level is counted from 0 here: a retry of the level shown as 5 is told as
        // "Tarvo_4_Retry" in the men's league.
        Ladder.Tell(levelIndex, levelStartState);
    }

    public void BackToMainMenu()
    {
        HideMe();
        GameModelScript.GameQuitted();
    }

    protected override Widget Layout()
    {
        // Both buttons read LevelId when they are pressed, not when they are made, so they play
        // whichever level Tell chose last.
        play = Page.Price(playWord, Ladder.SuperOverChargeCoin, isGold: false,
            () => GameModelScript._SuperOverResult.SetLevelInfoOnContinue(CONTROLLER.LevelId), 54);
        film = Page.Film("Free", () => GameModelScript._SuperOverResult.SetLevelInfoAfterFilm(CONTROLLER.LevelId), 54);
        play.Main = film.Main = true;
        details.Fill(new Column(
            10,
            new Row(12, new Plate(new Skin(Tone.Optic, Radius: 3, Slant: Outline.Slant), (12, 3), level), bowling, status),
            goal,
            task.Size(330),
            new Row(14, play, film),
            new Row(10, new Text("Reward", TextStyle.Label, Tone.Text2), Money.Coin(26),
                new Text(PlainNumber.Write(Ladder.SuperOverRewardCoin), TextStyle.Number, Tone.Coin))).Packed(Side.Start));
        return new Layers(
            new Drawing(0, 0, PageBackdrop.PaintNight) { Blocks = true },
            PageBackdrop.Dim(),
            new Plate(Skin.None, new Edges(40, 24, 40, 0),
                Page.Header(league, new Text("Super over", TextStyle.Title), BackToMainMenu, Page.Wallet()).At(.5f, 0).Size(1200)),
            new Row(10, steps).Packed(Side.End).Size(1200).At(.5f, 1),
            new Layers(details).Size(1200).At(.5f, 0));
    }

    /// <summary>The first press tells of a level, the second one plays it.</summary>
    private void Choose(int index)
    {
        // The second press goes to the film button where play is off. A locked level does not get
        // this far, as its button is not usable.
        if (Challenges[index].IsChosen)
        {
            (play.On ? play : film).Press();
        }
        else
        {
            Tell(index);
        }
    }

    private void Tell(int index)
    {
        // Written on a mere look at a level too, because the play and film buttons take the level
        // from here.
        CONTROLLER.LevelId = index;
        for (var each = 0; each < Challenges.Length; each++)
        {
            // Hands each button its own status back, so only the mark of the chosen one moves.
            Challenges[each].Show(Challenges[each].levelStatus, isChosen: each == index);
        }
        // Index 7 reads "Level 8", "Against spin" and "three SIXES", since 7 / 2 picks goal 3 and
        // 7 is odd.
        var (chosen, asked) = (Challenges[index].levelStatus, LadderGoal.Of(index));
        (level.Value, bowling.Value, goal.Value) = ($"Level {index + 1}", $"Against {LadderGoal.Bowling(index)}", asked.Title);
        (status.Value, status.Colour, playWord.Value) = chosen switch
        {
            SuperOverLevelStatus.levelUnlockedCompleted => ("COMPLETED", Tone.Good, "REPLAY"),
            SuperOverLevelStatus.levelUnlockedIncompleted => ("FAILED", Tone.Bad, "RETRY"),
            _ => ("", Tone.Text, "PLAY"),
        };
        task.Value = $"Six balls, two wickets. {asked.Task}";
        // A level that opens through a film cannot be bought with coins, and Choose then presses
        // film instead.
        play.On = chosen != SuperOverLevelStatus.levelLockedView_PLay;
    }
}
