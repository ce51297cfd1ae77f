/*
 * Checks the helpers of CONTROLLER that turn shared state into texts, fees and rewards. The first
 * tests compare single results with fixed values. The fee test first sets difficulty, overs and
 * game mode, since the gift methods take no arguments and read these from static state. The
 * achievement tests fill achievementsDataFile, then send it through the text for the service and
 * back, whole and damaged.
 */
namespace Tests;

/// <summary>Texts, fees and the achievements' text that the shared state works out.</summary>
public class OperationTests
{
    /// <summary>
    /// The last three digits form one group and those before them pairs, so 1234567 becomes
    /// 12,34,567. The minus sign is no digit and gets no comma after it.
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(1000, "1,000")]
    [InlineData(100000, "1,00,000")]
    [InlineData(1234567, "12,34,567")]
    [InlineData(-5, "-5")]
    [InlineData(-1234, "-1,234")]
    public void Coins_are_grouped_in_lakhs(int number, string text) => Assert.Equal(text, CONTROLLER.NumberSystem(number));

    [Fact]
    public void Names_codes_and_keys_are_found()
    {
        Assert.Equal("Red Fox", CONTROLLER.FirstLetterCaps("RED  fOX"));
        Assert.Equal("", CONTROLLER.FirstLetterCaps(""));
        // The search minds upper and lower case, and -1 means that no team was found.
        Assert.Equal((35, -1), (CONTROLLER.GetTeamAbbrIndex("FRO"), CONTROLLER.GetTeamAbbrIndex("fro")));
        // A code used twice would leave the second team out of reach of a search by code.
        Assert.Equal(CONTROLLER.teamAbbrList.Length, CONTROLLER.teamAbbrList.Distinct().Count());
        Assert.Equal("Women's Tournament", CONTROLLER.GetSavedMatchType(CONTROLLER.tournamentPrefKeys[1, 5]));
        Assert.Equal("Men's Quick Play", CONTROLLER.GetSavedMatchType(CONTROLLER.qpPrefKeys[0, 1]));
        Assert.Equal(("MyU11WTarvoData", "GC_WTarvoTimer"), (CONTROLLER.tournamentPrefKeys[3, 2], CONTROLLER.tournamentPrefKeys[1, 7]));
    }

    [Theory]
    [InlineData("easy", 0, 720, 1760, 880, 2)]
    [InlineData("easy", 2, 3600, 8800, 4400, 9)]
    [InlineData("easy", 3, 7200, 17600, 8800, 17)]
    [InlineData("hard", 3, 10800, 26400, 13200, 26)]
    public void Matches_cost_and_bring_more_when_they_are_harder_and_longer(string difficulty, int overs, int fee, int reward, int leagueReward, int gold)
    {
        (CONTROLLER.difficultyMode, CONTROLLER.oversSelectedIndex, CONTROLLER.gameMode) = (difficulty, overs, CONTROLLER.GameMode.Tournament);
        // The league brings no gold until isRival is set; the same call is expected to bring some
        // afterwards.
        Assert.Equal(0, CONTROLLER.TournamentGift.RewardsGold());
        CONTROLLER.isRival = true;

        // Hard costs and brings one and a half times as much as easy: 7200 becomes 10800, and
        // 17600 becomes 26400. The league's coins are half of the quick play reward.
        Assert.Equal((fee, reward), (CONTROLLER.QPGift.GetQPFee(), CONTROLLER.QPGift.RewardCoins()));
        Assert.Equal((leagueReward, gold), (CONTROLLER.TournamentGift.RewardCoins(), CONTROLLER.TournamentGift.RewardsGold()));
        Assert.InRange(CONTROLLER.TournamentGift.FinalWonGold(), CONTROLLER.TournamentGift.getFinalRewardGold(), 594);
    }

    [Fact]
    public void Achievements_go_to_the_service_and_come_back_as_one_text()
    {
        CONTROLLER.achievementsDataFile.allAchievements =
        [
            .. Enumerable.Range(0, 20).Select(_ => new TarvoAchievementDataSaver { AllLevelsCount = [5, 10, 20] }),
        ];
        var fresh = CONTROLLER.AchievementDataToUpdateAtServer;
        // Twenty achievements and a closing number make 21 fields. Those at 16, 17 and 18 carry
        // five more flags after the R; the one at 19 does not.
        Assert.Equal(string.Concat(Enumerable.Repeat("0-0-0|", 16)) + string.Concat(Enumerable.Repeat("0-0-0R0J0J0J0J0|", 3)) + "0-0-0|0", fresh);

        var fields = fresh.Split('|');
        fields[0] = "2-7-1";
        fields[17] = "1-3-0R1J0J0J0J1";
        fields[19] = "1-2-0";
        fields[20] = "450";
        CONTROLLER.DownloadedAchievementDataFromServer(fields);

        var all = CONTROLLER.achievementsDataFile.allAchievements;
        Assert.Equal(string.Join('|', fields), CONTROLLER.AchievementDataToUpdateAtServer);
        // Levels 2 and 1 pick 20 and 10 out of [5, 10, 20]. The achievement at 19 is expected to
        // stay at 5 although its level is 1.
        Assert.Equal((20, 10, 5), (all[0].maxUnitCount, all[17].maxUnitCount, all[19].maxUnitCount));
        // What the first level has brought was paid on the other machine.
        Assert.Equal([true, false, false], all[17].achievementsCompletedOnceForAUser17_18_19);
        Assert.Equal([all[0]], CONTROLLER.achievementsDataFile.completedAchievements);
        Assert.Equal(all[1..], CONTROLLER.achievementsDataFile.activeAchievements);
    }

    [Theory]
    [InlineData("3-0-0")]
    [InlineData("1-0")]
    [InlineData("1-x-0")]
    [InlineData("")]
    public void A_damaged_achievement_stops_what_follows_it(string damaged)
    {
        CONTROLLER.achievementsDataFile.allAchievements = [new(), new(), new()];

        CONTROLLER.DownloadedAchievementDataFromServer(["1-4-0", damaged, "1-4-0"]);

        // The first field was taken over before the damage was met; the third is sound, but is no
        // longer read.
        Assert.Equal([4, 0, 0], CONTROLLER.achievementsDataFile.allAchievements.Select(each => each.currentUnitCount));
    }
}
