namespace Game;

/// <summary>All pages and controls of a match against the computer. A new one is placed here, and the match asks for it.</summary>
public static class MatchPages
{
    public static void Place(MatchPlay match)
    {
        Screen[] pages =
        [
            // Over play
            new Scoreboard(), new PreviewScreen(), new FieldSetup(), new CommentaryUI(), new MatchCaption(), new AnimationScreen(),
            new BatsmanCelebration(), new BatsmanRecord(), new BatsmanInfo(),

            // The player's hands
            new BattingControls(), new BowlingControls(), new Booster(), new InGameSFX(), new ClassicControllerTutorial(), new FreeHitValidation(),

            // Before the first ball
            new MatchRecord(), new Squad(), new TossPanelBanner(), new PreTossPage(), new PostTossPage(),

            // Between balls and overs
            new BatsmanSelection(), new BowlerSelection(), new BattingScoreCard(), new BowlingScoreCard(), new PauseGameScreen(), new GroundCCPreview(), new ResumeGame(),

            new WagonWheel(), new BowlingSimulation(), new Charts(),

            // At the end
            new InGameSuperOver(), new ChampionsInfo(), new GameOverScreen(), new MatchEarnings(), new MatchSummary(), new SeasonEnd(),
        ];
        Add(match, pages);
        if (MatchMode.Now.HasLevels)
        {
            Add(match, LadderPages.Make(match));
        }
        if (MatchMode.Now.HasBuckets)
        {
            Add(match, BucketPages.Make(match));
        }
    }

    private static void Add(MatchPlay match, Screen[] pages)
    {
        foreach (var page in pages)
        {
            new SceneObject(page.GetType().Name, match.GameUIGO) { On = false }.Add(page);
        }
    }
}
