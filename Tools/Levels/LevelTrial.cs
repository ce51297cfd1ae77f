/*
 * Drives one ladder level through the game's own pages by buttons and keys, and compares what the
 * game shows and stores with what is expected. A static entry makes a trial, whose constructor
 * prepares purse and ladder, and runs one of its plays inside Try, which turns a wait without end
 * into a fault. The plays are built from small steps such as Enter, Start, Hit and Leave, and
 * their order matters, since a press needs its page to be open. What the balls bring is set in the
 * static LevelGround.Runs and holds until it is set again.
 */
using Engine;
using Game;

namespace Tools.Levels;

/// <summary>
/// One level of the ladder in the real scenes, by the buttons that a player has: passed, failed, begun again, left and
/// gone on with. The purse and the ladder are counted beside it.
/// </summary>
public sealed class LevelTrial : ClickedTrial
{
    private const int Purse = 2000, Charge = Ladder.SuperOverChargeCoin, Reward = Ladder.SuperOverRewardCoin;

    private const string Men = "SuperOverDetailedDataMen";

    /// <summary>The level in which the game is killed: any runs count.</summary>
    private const int Killed = 0;

    private readonly int level;
    private readonly bool isWomen;
    /// <summary>
    /// The purse as it should be, reckoned beside the game. A step that pays or earns has to change
    /// it before Look or Restart compares the two.
    /// </summary>
    private int coins = Purse;

    /// <param name="folder">Where another trial of this level was killed; an empty name begins anew.</param>
    private LevelTrial(int level, int seed, string folder = "")
        : base($"level {level + 1}", folder, seed, () => new LevelScene())
    {
        // Both ladders are climbed, in turn.
        (this.level, isWomen, LevelGround.Runs) = (level, level % 2 == 1, 0);
        // The men's record is written below only after the purse, so a folder that has it was
        // prepared by an earlier trial. Its purse is then the one to reckon from, and its ladder
        // must not be overwritten, or the progress of the killed game would be gone.
        if (EncryptedPrefs.HasKey(Men))
        {
            coins = CONTROLLER.Coins;
            return;
        }
        CONTROLLER.Coins = Purse;
        Wallet.SaveCoinGoldDatasToPlayerprefs();
        var record = new SuperOverDetailedData();
        // The levels below are marked as passed so that this one is open: for level 2, counted
        // from 0, these are 0 and 1. Level 0 gets an untouched record.
        for (var below = 0; below < level; below++)
        {
            record.Complete(below);
        }
        foreach (var key in new[] { Men, "SuperOverDetailedDataWomen" })
        {
            EncryptedPrefs.SetString(key, record.Serializecustom());
        }
        Preferences.Flush();
    }

    private static new LadderMatch? Match => ClickedTrial.Match as LadderMatch;

    protected override string Where => GroundPlay.Live is { } ground
        ? $"match {Match!.action}, ground {ground.action}, ball \"{ground.ballStatus}\" at {ground.ballTransform.Position}, {Stand()}, scale {Clock.Scale}"
        : base.Where;

    /// <summary>The result has stood for long enough to be answered.</summary>
    private static bool HasEnded => Match!._SuperOverResult.Owner.Visible && InputScript.Offered.Any();

    /// <summary>The offer to face the last ball again can be answered.</summary>
    private static bool HasOffer => Match!.SuperVideo.Owner.Visible && InputScript.Offered.Any();

    /// <summary>
    /// Follows the level that the game has chosen, not the one of this trial, so it changes when
    /// the next level is begun.
    /// </summary>
    private static LadderGoal Goal => LadderGoal.Of(CONTROLLER.LevelId);

    /// <summary>Passes the level, fails it, leaves it and begins it again.</summary>
    /// <returns>What was wrong; nothing where all was right.</returns>
    public static IReadOnlyList<string> Play(int level, int seed) => Play(level, seed, trial => trial.PlayAll());

    /// <summary>Wins the last wicket back, and closes the game while it could be won back.</summary>
    public static IReadOnlyList<string> RegainWicket(int level, int seed) => Play(level, seed, trial => trial.PlayWithFilms());

    /// <summary>Passes the level and goes straight on to the next one.</summary>
    public static IReadOnlyList<string> GoUp(int level, int seed) => Play(level, seed, trial => trial.GoUp());

    /// <summary>The same in a folder that lasts, for whoever wants to kill it.</summary>
    public static void PlayIn(string folder, bool withFilms, Action stepped)
    {
        // Stepped is called after each step of the game, which gives the caller its moments for a
        // kill. The faults are not handed back here.
        using var trial = new LevelTrial(Killed, seed: 1, folder) { Stepped = stepped };
        trial.Try(withFilms ? trial.PlayWithFilms : trial.PlayAll);
    }

    /// <summary>Finds the way back after a kill, and passes the level.</summary>
    public static IReadOnlyList<string> GoOn(string folder)
    {
        // The level has to be the one that PlayIn used, since its saved innings and record are
        // looked for. Only the seed differs.
        using var trial = new LevelTrial(Killed, seed: 2, folder);
        return trial.Try(trial.GoOn);
    }

    private static IReadOnlyList<string> Play(int level, int seed, Action<LevelTrial> play)
    {
        using var trial = new LevelTrial(level, seed);
        return trial.Try(() => play(trial));
    }

    private void PlayAll()
    {
        Enter();
        Press($"Level {level + 1}");
        Start();
        // One boundary short of the goal, so that the level is still open and there is an innings
        // to leave.
        Hit(missing: 1);
        var stand = Stand();
        Leave();
        Check(Kept().Length > 0, "a level that was left is kept");

        Resume();
        WaitFor("play after the way back", () => Clock.Scale > 0);
        Check(Stand() == stand, $"it goes on at {stand}, not at {Stand()}");
        Count("gone on with");
        Restart();
        Hit(missing: 0);
        WaitFor("the result", () => HasEnded);
        coins += Reward;
        // The last level has none above it, so there the highest open level stays where it is.
        var next = Math.Min(level + 1, SuperOverDetailedData.Levels - 1);
        Look(SuperOverLevelStatus.levelUnlockedCompleted, "after a pass", next);

        Press("Replay");
        coins -= Charge;
        WaitFor("the second attempt", () => !Match!._SuperOverResult.Owner.Visible && !CONTROLLER.isLoadingpage);
        Check(Sides.BattingClub is { currentMatchScores: 0, currentMatchWickets: 0, currentMatchBalls: 0, ballByBallUpdate.Count: 0 }, "a new attempt begins with nothing");
        // With no stroke and no wicket the over runs out without the goal being reached.
        LevelGround.Runs = 0;
        WaitFor("the end of an over that is left alone", () => HasEnded);
        // The status and the open level are the same as after the pass: a failed replay takes
        // neither away, and costs only its charge.
        Look(SuperOverLevelStatus.levelUnlockedCompleted, "after a failure", next);
        Press("Levels");
        Check(Match!._SOLevelSelectionPage.Owner.Visible, "the levels are there again");
    }

    private void GoUp()
    {
        Enter();
        Press("Free");
        WaitFor("the level that a film has paid", () => Match!._SuperOverLevelInfo.Owner.Visible);
        // The first press leaves the page of the level and the second the levels, so that Enter
        // can begin from the menu again.
        Do("key Escape");
        Do("key Escape");
        Enter();
        Press("Free");
        Check(Match!._SuperOverLevelInfo.Owner.Visible, "a film that was seen is not asked for again, also after a look at the menu");
        // The key is pressed here and not through Start, which would take the charge from the
        // reckoned purse although a film has paid.
        Do("key S");
        WaitFor("the first ball", () => !CONTROLLER.isLoadingpage && Clock.Scale > 0);
        Hit(missing: 0);
        WaitFor("the result", () => HasEnded);
        // Kept for comparison: the page of the next level takes the back key for itself and has to
        // give it back when it closes.
        var back = OLNavigationCn.GetCurrentBackAction();
        Press("Next level");
        Do("key Escape");
        Check(OLNavigationCn.GetCurrentBackAction() == back, "the back key belongs to the result again");
        Check(CONTROLLER.LevelId == level, $"who looks at the next level can still replay this one, not level {CONTROLLER.LevelId + 1}");
        Press("Next level", "Continue");
        WaitFor("the first ball of the next level", () => !CONTROLLER.isLoadingpage && Clock.Scale > 0);
        Check(CONTROLLER.LevelId == level + 1, $"the next level is {level + 2}, not {CONTROLLER.LevelId + 1}");
        Count("on to the next level");
        // The field coins is still the purse from before the free level, so the reward for that
        // level and the charge for the next are added only here.
        Check(CONTROLLER.Coins == coins + Reward - Charge, $"{CONTROLLER.Coins} coins after a free level and a paid one");
        LevelGround.Runs = LevelGround.Wicket;
        // Either end will do here, because the offer to win the wicket back may come before the
        // result. Giving it up leads to the failure.
        WaitFor("the last wicket", () => HasEnded || HasOffer);
        if (HasOffer)
        {
            Press("Give up");
        }
        WaitFor("the failure", () => HasEnded);
        Press("Levels", "Free");
        Check(!Match!._SuperOverLevelInfo.Owner.Visible, "a film pays for one attempt");
    }

    private void GoOn()
    {
        // An innings was saved before the kill, so the menu leads straight into it and nothing is
        // charged again. Without one the level is begun from its page and paid for. The men's key
        // is enough, as level 0 is a men's level.
        if (EncryptedPrefs.HasKey("SO_Tarvo"))
        {
            Resume();
            Reached.Count("ladder: gone on with after a kill");
        }
        else
        {
            Enter();
            if (CONTROLLER.LevelId != level)
            {
                Press($"Level {level + 1}");
            }
            Begin();
        }
        Hit(missing: 0);
        WaitFor("the result", () => HasEnded);
        coins += Reward;
        Look(SuperOverLevelStatus.levelUnlockedCompleted, "after the way back", level + 1);
    }

    private void PlayWithFilms()
    {
        Enter();
        Begin();
        LevelGround.Runs = LevelGround.Wicket;
        WaitFor("the second ball", () => Sides.BattingClub.currentMatchBalls == 1 && Match!.Pause.CanPauseGame);
        var (stand, innings) = (Stand(), Kept());
        // Six boundaries need all six balls. The first has gone to a wicket, so the goal is out of
        // reach and the result must come without an offer.
        if (Goal is { IsRuns: false, Needed: 6 })
        {
            WaitFor("the end", () => HasEnded || HasOffer);
            Check(HasEnded, "a film is offered for a ball that cannot bring the goal any more");
            Look(SuperOverLevelStatus.levelUnlockedIncompleted, "after a wicket that nobody needs back", opened: level);
            return;
        }
        // Stand and innings are renewed while the game can be paused, and kept as they are
        // otherwise. When the offer appears they still show the moment before the ball that took
        // the last wicket, which is what the film has to bring back.
        WaitFor("the offer", () =>
        {
            // A no-ball may come before the last wicket, and a free hit.
            (stand, innings) = Match!.Pause.CanPauseGame ? (Stand(), Kept()) : (stand, innings);
            return Match!.SuperVideo.Owner.Visible;
        });
        Do("key Escape");
        Check(HasOffer, "a key that was meant for the scene before gives nothing up");
        Check(Kept().Length == 0, "a lost innings is not kept");
        Press("Face the ball again");
        WaitFor("the ball once more", () => Clock.Scale > 0 && Match!.Pause.CanPauseGame);
        Check(Stand() == stand, $"the innings stands at {Stand()}, not at {stand}");
        Check(Kept() == innings, $"the innings is not as it was before the ball: {Difference(Kept(), innings)}");
        Do("key Escape");
        Check(Match!.superoverPause.Owner.Visible, "the back key pauses after a film");
        Press("Resume");
        Count("the last wicket won back");
        // The balls still bring wickets, so the one faced again is lost too. Only the result is
        // waited for: a second offer in the same attempt would let the wait run out and become a
        // fault.
        WaitFor("the result", () => HasEnded);
        Look(SuperOverLevelStatus.levelUnlockedIncompleted, "after a second wicket", opened: level);

        Press("Free");
        WaitFor("the attempt that a film has paid", () => !Match!._SuperOverResult.Owner.Visible && !CONTROLLER.isLoadingpage && Clock.Scale > 0);
        WaitFor("the offer again", () => Match!.SuperVideo.Owner.Visible);
        // The scene is changed while the offer stands unanswered. Nothing may be left to go on
        // with, so Enter has to find the levels and not an innings.
        Scene.Load("MainMenu");
        RunSteps(60);
        Enter();
        Check(Match!._SOLevelSelectionPage.Owner.Visible, "who left an offer finds the levels");
        Look(SuperOverLevelStatus.levelUnlockedIncompleted, "after an offer that was left", opened: level);
    }

    /// <summary>
    /// Cuts both texts at each opening bracket and names the pieces that differ: a 4 in a field
    /// called runs that held 6 gives "runs&gt;4 was runs&gt;6;". Zip ends with the shorter text, so
    /// pieces beyond it are not named.
    /// </summary>
    private static string Difference(string one, string other) =>
        string.Join(' ', one.Split('<').Zip(other.Split('<')).Where(pair => pair.First != pair.Second).Select(pair => $"{pair.First} was {pair.Second};"));

    /// <summary>The unfinished level, without the player's totals, which only rise, and the bowler's side, which each ball chooses.</summary>
    private string Kept()
    {
        // Joins what stands before the first UPL part to what follows the last one, with the side
        // taken out: "a<bs>left</bs><UPL>9</UPL>b" becomes "ab". An empty text stays empty, which
        // is how the plays see that nothing is kept.
        var parts = EncryptedPrefs.GetString(isWomen ? "SO_WTarvo" : "SO_Tarvo").Split("<UPL>");
        return string.Concat(parts[0].Split(["<bs>left</bs>", "<bs>right</bs>"], StringSplitOptions.None)) + parts[^1].Split("</UPL>")[^1];
    }

    /// <summary>From the menu to the levels, or into the one that was left.</summary>
    private void Enter()
    {
        WaitForMenu();
        Press("SuperOver", isWomen ? "Women" : "Men", "Continue");
        WaitForGround();
    }

    /// <summary>
    /// Unlike Enter it presses a single button, because a saved innings opens without asking for
    /// men or women.
    /// </summary>
    private void Resume()
    {
        WaitForMenu();
        Press("SuperOver");
        WaitForGround();
    }

    private void Begin()
    {
        // The button is found by the ladder's own words for this level, with "Start" changed to
        // "Play", so the chosen level has to be set before.
        Press(Ladder.HowToStart(CONTROLLER.LevelId).Replace("Start", "Play", StringComparison.Ordinal));
        Start();
    }

    private void Start()
    {
        Do("key S");
        coins -= Charge;
        WaitFor("the first ball", () => !CONTROLLER.isLoadingpage && Clock.Scale > 0);
    }

    /// <summary>
    /// A free hit is set by hand first, so that the new attempt has something to clear. The purse
    /// must then be one charge lower and the innings empty.
    /// </summary>
    private void Restart()
    {
        // The last ball was a no-ball.
        GroundPlay.Live!.lineFreeHit = CONTROLLER.isFreeHitBall = true;
        Do("key Escape");
        Press("Restart", "Pay");
        coins -= Charge;
        WaitFor("the new attempt", () => !CONTROLLER.isLoadingpage && Clock.Scale > 0);
        Check(Stand().StartsWith("0/0 0", StringComparison.Ordinal), $"a new attempt begins at {Stand()}");
        Check(!GroundPlay.Live!.lineFreeHit && !CONTROLLER.isFreeHitBall, "a new attempt begins with a free hit");
        Check(CONTROLLER.Coins == coins, $"{CONTROLLER.Coins} coins after a new attempt, not {coins}");
        Count("begun again");
    }

    private void Leave()
    {
        // The back key opens the pause only while the game can be paused, and without it there is
        // no "Main menu" to press.
        WaitFor("a moment to pause", () => Match is { Pause.CanPauseGame: true });
        Do("key Escape");
        Press("Main menu", "YES");
    }

    /// <summary>Hits what the goal asks for.</summary>
    private void Hit(int missing)
    {
        LevelGround.Runs = Goal is { IsRuns: false, Runs: "4" } ? 4 : 6;
        // What one missing boundary is worth in the goal's own count. A goal of 18 runs with one
        // missing waits for 12, and a goal of 3 boundaries waits for 2. With none missing the full
        // goal is awaited.
        var steps = missing == 0 ? 1 : Goal.IsRuns ? 6 : 1;
        // Six balls end the wait as well, so that a goal that was missed is told with the balls
        // that were played, and not as a wait without end.
        WaitFor("the goal", () => Goal.Reached(Sides.BattingClub) >= Goal.Needed - missing * steps || Sides.BattingClub.currentMatchBalls == 6);
        Check(Goal.Reached(Sides.BattingClub) >= Goal.Needed - missing * steps, $"no boundaries in a row: {string.Join(' ', Sides.BattingClub.ballByBallUpdate)}");
    }

    /// <param name="opened">The highest level that may be tried now.</param>
    private void Look(SuperOverLevelStatus status, string when, int opened)
    {
        // Called once an attempt is over and coins has been brought up to date. The record is that
        // of the men or women now chosen in the game, which must be the ladder of this trial.
        Check(!AutoSave.HasMatch, $"nothing to go on with {when}");
        Check(CONTROLLER.Coins == coins, $"{CONTROLLER.Coins} coins {when}, not {coins}");
        var record = Ladder.GetDataBasedOnMenOrWomenCustom();
        Check(record.allData[level] == status, $"the level is {record.allData[level]} {when}");
        Check(record.lastUnlockedLevel == opened, $"level {record.lastUnlockedLevel + 1} is open {when}");
        Count(when);
    }

    private void Count(string what) => Reached.Count($"{(isWomen ? "women" : "men")}, {what}");

    /// <summary>
    /// Wickets come before runs: one wicket, 12 runs and 3 balls begin with "1/12 3", and the
    /// single balls follow. Equal texts therefore mean the same innings ball by ball, not just the
    /// same score.
    /// </summary>
    private static string Stand()
    {
        var club = Sides.BattingClub;
        return $"{club.currentMatchWickets}/{club.currentMatchScores} {club.currentMatchBalls} {string.Join(' ', club.ballByBallUpdate)}";
    }
}
