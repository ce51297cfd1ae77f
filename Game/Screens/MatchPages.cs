namespace Game;

/// <summary>The pages and controls of a match, which says itself what it needs.</summary>
public static class MatchPages
{
    public static void Place(MatchPlay match)
    {
        foreach (var page in match.MakePages())
        {
            new SceneObject(page.GetType().Name, match.GameUIGO) { On = false }.Add(page);
        }
    }

    /// <summary>What a match against the computer has.</summary>
    public static Screen[] AgainstComputer() => [.. Common(), new WagonWheel(), new BowlingSimulation(), new Charts(), new InGameSuperOver()];

    /// <summary>What every match has. A new page is added here, and the match asks for it.</summary>
    public static Screen[] Common() =>
    [
        // Over play
        new Scoreboard(), new PreviewScreen(), new FieldSetup(), new CommentaryUI(), new MatchCaption(), new AnimationScreen(),
        new BatsmanCelebration(), new BatsmanRecord(), new BatsmanInfo(),

        // The player's hands
        new BattingControls(), new BowlingControls(), new Booster(), new InGameSFX(), new ClassicControllerTutorial(), new FreeHitValidation(),

        // Before the first ball
        new MatchRecord(), new Squad(), new TossPanelBanner(), new PreTossPage(), new PostTossPage(),

        // Between balls and overs
        new BatsmanSelection(), new BowlerSelection(), new BattingScoreCard(),
        new BowlingScoreCard(), new PauseGameScreen(), new GroundCCPreview(), new ResumeGame(),

        // At the end
        new ChampionsInfo(), new GameOverScreen(), new MatchEarnings(), new MatchSummary(), new SeasonEnd(),
    ];

    /// <summary>The usual pages, but for those that a kind of match has of its own on the same base.</summary>
    public static Screen[] Instead(Screen[] usual, params Screen[] own) =>
        [.. usual.Where(page => Array.TrueForAll(own, each => each.GetType().BaseType != page.GetType().BaseType)), .. own];

    /// <summary>The usual pages and those of a mode, whose strip takes the place of the usual one.</summary>
    public static Screen[] With(Screen[] usual, params Screen[] more)
    {
        usual.OfType<ScoreboardBase>().Single().ModeStrip = more.OfType<IMatchStrip>().Single();
        return [.. usual, .. more];
    }
}
