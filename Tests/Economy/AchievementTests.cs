/*
 * Checks how feats and coins become achievements, news and pay. Feat.Check takes a moment of a
 * match, counts what it fulfils and puts notes into AchievementNews.
 * CONTROLLER.TriggerSaveAchievementAction then turns full counts into levels and pays for them.
 * Each case has its own host without a window and opens the book with InitTrophy before anything
 * is counted.
 */
namespace Tests;

public sealed class AchievementTests : IDisposable
{
    /// <summary>
    /// A moment that brings no news, as the test of the feats asserts first. The rows change only
    /// what their own feat needs, so nothing else in them explains the result.
    /// </summary>
    private static readonly FeatMoment quiet = new(UserBats: true, IsChase: true, IsInningsOver: false, Score: 30, Wickets: 2, Target: 100, BatterRuns: 10);

    private readonly Host host;

    public AchievementTests()
    {
        host = new Host("", seed: 1, window: false);
        CONTROLLER.gameMode = CONTROLLER.GameMode.QuickPlay;
        AchievementBook.InitTrophy();
    }

    /// <summary>A moment for each achievement: first near it, then there.</summary>
    public static TheoryData<int, FeatMoment?, FeatMoment> Moments => new()
    {
        { 0, quiet with { UserBats = false, Wickets = 9 }, quiet with { UserBats = false, Wickets = 10, IsInningsOver = true } },
        { 1, quiet with { Wickets = 0, Score = 90 }, quiet with { Wickets = 0, Score = 101, IsInningsOver = true } },
        { 2, quiet with { Streak = (2, 0, 0) }, quiet with { Streak = (3, 0, 0) } },
        { 3, quiet with { Streak = (0, 2, 0) }, quiet with { Streak = (0, 3, 0) } },
        { 4, quiet with { UserBats = false, Streak = (0, 0, 2) }, quiet with { UserBats = false, Streak = (0, 0, 3) } },
        { 5, quiet with { UserBats = false, Streak = (0, 0, 5) }, quiet with { UserBats = false, Streak = (0, 0, 6) } },
        { 6, quiet with { Streak = (5, 0, 0) }, quiet with { Streak = (6, 0, 0) } },
        { 7, quiet with { Streak = (0, 5, 0) }, quiet with { Streak = (0, 6, 0) } },
        { 8, quiet with { UserBats = false, Over = (0, 5, 0, 1) }, quiet with { UserBats = false, Over = (0, 6, 0, 1) } },
        { 9, quiet with { UserBats = false, Over = (0, 5, 0, 0) }, quiet with { UserBats = false, Over = (0, 6, 0, 0) } },
        { 10, null, quiet with { IsInningsOver = true, RunRate = 16 } },
        { 11, null, quiet with { IsInningsOver = true, FastStrikeRate = 230 } },
        { 12, quiet with { BatterRuns = 95 }, quiet with { BatterRuns = 102 } },
        { 13, quiet with { BatterRuns = 46 }, quiet with { BatterRuns = 51 } },
    };

    /// <summary>
    /// Read anew at each use, so after another InitTrophy it shows the book as it is then.
    /// </summary>
    private static List<TarvoAchievementDataSaver> All => CONTROLLER.achievementsDataFile.allAchievements;

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(-1)]
    [InlineData(2)]
    [InlineData(99)]
    public void What_a_stored_book_does_not_know_begins_anew_and_all_else_stays(int id)
    {
        // Three ways for a stored number to be wrong in place 3: below the range, the same as that
        // of place 2, and far too high.
        All[3].achievementId = id;
        All[5].currentUnitCount = 7;
        CONTROLLER.achievementEarnedCoins = 45_000;
        AchievementBook.SaveMe();

        AchievementBook.InitTrophy();

        // The place in the list must equal the number again, as the tests here find an achievement
        // by its index.
        Assert.Equal(Enumerable.Range(0, TarvoAchievementData.All.Count), All.Select(record => record.achievementId));
        Assert.Equal((7, 45_000), (All[5].currentUnitCount, CONTROLLER.achievementEarnedCoins));
    }

    [Theory]
    [MemberData(nameof(Moments))]
    public void Each_feat_is_announced_and_earned_once_in_a_match(int id, FeatMoment? near, FeatMoment there)
    {
        Feat.Check(quiet);
        Assert.Equal(0, AchievementNews.Count);
        // Two rows have no moment that comes near, and for them only the feat itself is checked.
        if (near is not null)
        {
            Feat.Check(near);
            // Reading the notes also empties the news, so the search for a single note further
            // down cannot find this one.
            Assert.Contains(Notes(), note => note.Name.StartsWith($"[{TarvoAchievementData.All[id].Achievement}]", StringComparison.Ordinal));
            Assert.Equal(0, All[id].currentUnitCount);
        }

        Feat.Check(there);
        Feat.Check(there);

        Assert.Equal(1, All[id].currentUnitCount);
        // Only notes with this heading are counted, because one moment may fulfil several feats:
        // six in a row are also three in a row.
        Assert.Single(Notes(), note => note.Heading == TarvoAchievementData.All[id].Achievement);
    }

    [Fact]
    public void A_completed_level_pays_once_and_the_next_one_begins()
    {
        All[2].currentUnitCount = 25;

        // Only the first call may pay. The second one and the reopened book find a count of 0 out
        // of 50 at level 1, so the gold stays at 25.
        CONTROLLER.TriggerSaveAchievementAction();
        CONTROLLER.TriggerSaveAchievementAction();
        AchievementBook.InitTrophy();

        Assert.Equal((1, 0, 50), (All[2].level, All[2].currentUnitCount, All[2].maxUnitCount));
        Assert.Equal(25, CONTROLLER.Gold);
        Assert.InRange(CONTROLLER.Coins, 1000, 1500);
    }

    /// <summary>All coins won in matches, and what their three achievements pay in gold for it; steps of the way pay once.</summary>
    [Theory]
    [InlineData(29_999, 0, 0)]
    [InlineData(45_000, 1, 25)]
    [InlineData(120_000, 2, 75)]
    [InlineData(1_200_000, 2, 225)]
    public void Coins_won_complete_levels(int coins, int level, int gold)
    {
        CONTROLLER.achievementEarnedCoins = coins;

        CONTROLLER.TriggerSaveAchievementAction();
        CONTROLLER.TriggerSaveAchievementAction();

        // The level belongs to one achievement, the gold to all that coins complete. The last two
        // rows share level 2, yet the gold rises from 75 to 225, so 150 comes from others.
        Assert.Equal((level, gold), (All[16].level, CONTROLLER.Gold));
    }

    [Fact]
    public void The_last_achievement_waits_for_all_others()
    {
        // Marks 0 to 17, so 18 is the only one still missing when the last one is first asked.
        All.Take(18).ToList().ForEach(record => record.completed = true);
        CONTROLLER.TriggerSaveAchievementAction();
        Assert.False(All[19].completed);

        All[18].completed = true;
        CONTROLLER.TriggerSaveAchievementAction();

        Assert.True(All[19].completed);
        Assert.Empty(CONTROLLER.achievementsDataFile.activeAchievements);
    }

    /// <summary>The achievements are counted as the match is left, and again in the menu.</summary>
    [Theory]
    [InlineData(45_000, "Your purse is filling up: soon [Rainy Day]!")]
    [InlineData(101_000, "That's a fine purse!")]
    public void A_growing_purse_is_spoken_of_once_for_each_step(int coins, string told)
    {
        CONTROLLER.achievementEarnedCoins = coins;
        // The second round stands for the menu and must add no note to the one from the first.
        for (var time = 0; time < 2; time++)
        {
            CONTROLLER.TriggerSaveAchievementAction();
            CoinAchievements.CheckAchievementsNGenerateLocalNotification();
        }

        var note = Assert.Single(Notes());
        Assert.Equal(told, note.Detail + note.Name);
    }

    /// <summary>
    /// Takes the notes out of the news until Next returns null, so a second call returns only what
    /// has come since.
    /// </summary>
    private static List<AchievementNote> Notes()
    {
        var notes = new List<AchievementNote>();
        while (AchievementNews.Next() is { } note)
        {
            notes.Add(note);
        }
        return notes;
    }
}
