/*
 * Checks what LoadGameData and LoadingPage prepare before a match shows. Each test builds a Host
 * without a window, lets QuickMatch.Enter fill the static CONTROLLER, and then changes the few
 * fields it is about. The results are read back from CONTROLLER or from the texts of the page.
 */
namespace Tests;

public sealed class MatchLoadingTests
{
    [Theory]
    [InlineData(2, 0, 0, 0)]
    [InlineData(5, 1, 0, 0)]
    [InlineData(10, 1, 1, 0)]
    [InlineData(20, 1, 1, 0)]
    [InlineData(50, 1, 1, 1)]
    public void A_resumed_match_shows_its_charts_after_the_overs_that_were_drawn(int length, params int[] charts)
    {
        using var host = new Host("", seed: length, window: false);
        QuickMatch.Enter();
        CONTROLLER.Overs[0] = length;
        for (var draw = 0; draw < 50; draw++)
        {
            LoadGameData.SetBarChartDisplayOvers();
            // Only the sign counts here: 1 where a chart has an over, 0 where it has none. A match
            // of 10 overs must give 1, 1, 0 at each of the 50 draws.
            Assert.Equal(charts, CONTROLLER.barChartDisplayOver.Select(Math.Sign));
            // The first chart may not come after over 5 of 10 or over 8 of 20. Other lengths pass
            // by the first half of the condition.
            Assert.True(length is not (10 or 20) || !CONTROLLER.barChartDisplayOver.Take(1).Any(over => over == (length == 10 ? 5 : 8)));
        }
        var drawn = CONTROLLER.barChartDisplayOver.ToArray();
        // The copy in drawn outlives the clearing, so equal values can only have come from
        // GetBarChartOvers.
        Array.Clear(CONTROLLER.barChartDisplayOver);
        LoadGameData.GetBarChartOvers();
        Assert.Equal(drawn, CONTROLLER.barChartDisplayOver);
    }

    /// <summary>A level of the ladder draws its opponent as it begins, and one that was left has him.</summary>
    [Theory]
    [InlineData(CONTROLLER.GameMode.QuickPlay, false, true)]
    [InlineData(CONTROLLER.GameMode.SuperOver, false, false)]
    [InlineData(CONTROLLER.GameMode.SuperOver, true, true)]
    public void Nobody_is_announced_who_may_not_come(CONTROLLER.GameMode mode, bool isResumed, bool isAnnounced)
    {
        using var host = new Host("", seed: 1, window: false, ("Menu", () => new MenuScene()));
        QuickMatch.Enter();
        (CONTROLLER.gameMode, CONTROLLER.GameStartsFromSave) = (mode, isResumed);
        var page = new SceneObject("Panel").Add(new LoadingPage());
        page.ShowScene("", isMatch: true);
        Assert.Equal(isAnnounced, Notice.Texts(page.Tree).Any(text => text.EndsWith($" v {Sides.OpponentClub.teamName}", StringComparison.Ordinal)));
    }

    [Fact]
    public void Only_the_chosen_keeper_and_captain_keep_their_flags()
    {
        using var host = new Host("", seed: 1, window: false, ("Menu", () => new MenuScene()), ("Ground", () => new MenuScene()));
        QuickMatch.Enter();
        var side = CONTROLLER.PlayingTeamList[0];
        side.PlayerList[3].isKeeper = side.PlayerList[4].isCaptain = true;
        side.PlayerList[side.KeeperIndex].isKeeper = true;
        LoadGameData.LoadGroundScene();
        Assert.Equal([side.KeeperIndex], Enumerable.Range(0, 11).Where(place => side.PlayerList[place].isKeeper));
        // Unlike the keeper's flag above, the captain's own need not be set; it only may not stand
        // on anybody else.
        Assert.DoesNotContain(side.PlayerList, player => player.isCaptain && player != side.PlayerList[side.CaptainIndex]);
    }
}
