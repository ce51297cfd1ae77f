/*
 * Checks the ladder of levels in two halves. Ladder.LevelOnComplete books a result, and the stored
 * text shows which levels it has opened; LadderGoal.Of gives the goal of a level, which then
 * judges a TeamInfo filled by hand, so that no match is played. The stored text and
 * CONTROLLER.genderState are static, so the constructor chooses the men's ladder before a test
 * touches either.
 */
namespace Tests;

public sealed class LadderTests : IDisposable
{
    private const SuperOverLevelStatus Met = SuperOverLevelStatus.levelUnlockedCompleted, Missed = SuperOverLevelStatus.levelUnlockedIncompleted;

    /// <summary>
    /// Field initialisers run before the constructor's body, so the host is there before game state
    /// is set. xUnit makes a new instance for every row, and the expected texts count on a ladder
    /// with nothing stored yet.
    /// </summary>
    private readonly Host host = new("", seed: 1, window: false);

    public LadderTests() => CONTROLLER.genderState = CONTROLLER.GenderState.Men;

    public void Dispose() => host.Dispose();

    /// <summary>Levels are told by their places; a minus is a failure.</summary>
    [Theory]
    [InlineData("-0", "18R0R2J4J3J3J3J3J3J3J3J3J3J3J3J3J3J3J3J3")]
    [InlineData("0", "18R1R1J0J4J3J3J3J3J3J3J3J3J3J3J3J3J3J3J3")]
    [InlineData("0 -0", "18R1R1J0J4J3J3J3J3J3J3J3J3J3J3J3J3J3J3J3")]
    [InlineData("-1", "18R0R0J4J3J3J3J3J3J3J3J3J3J3J3J3J3J3J3J3")]
    [InlineData("1", "18R2R0J1J0J4J3J3J3J3J3J3J3J3J3J3J3J3J3J3")]
    [InlineData("0 1 0", "18R2R1J1J0J4J3J3J3J3J3J3J3J3J3J3J3J3J3J3")]
    [InlineData("0 1 2 3 4 5 6 7 8 9 10 11 12 13 14 15 16 17", "18R17R1J1J1J1J1J1J1J1J1J1J1J1J1J1J1J1J1J1")]
    public void Levels_open_one_after_the_other(string levels, string stored)
    {
        // Behind the second R stand the states of the levels: 0 open, 1 won, 2 failed, 4 next
        // behind the open one, 3 further up. To win "1" at once gives 0, 1, 0, 4; to fail it
        // before it is open changes nothing, and a level once won stays 1 after a failure.
        foreach (var level in levels.Split(' '))
        {
            // The minus is read from the text, since "-0" parsed as a number would lose it.
            Ladder.LevelOnComplete(int.Parse(level.TrimStart('-')), level[0] == '-' ? Missed : Met, senAnalytics: true);
        }

        Assert.Equal(stored, EncryptedPrefs.GetString("SuperOverDetailedDataMen"));
        // The women's ladder is kept apart: what was won by the men leaves it at its first level.
        CONTROLLER.genderState = CONTROLLER.GenderState.Women;
        Assert.Equal(0, Ladder.GetDataBasedOnMenOrWomenCustom().lastUnlockedLevel);
    }

    [Theory]
    [InlineData("")]
    [InlineData("18R0R0J4")]
    [InlineData("18R18R0J4J3J3J3J3J3J3J3J3J3J3J3J3J3J3J3J3")]
    public void A_damaged_ladder_begins_anew(string text)
    {
        // Too few states spoil the text, and so does a place of 18, because the last of 18 levels
        // is number 17.
        EncryptedPrefs.SetString("SuperOverDetailedDataMen", text);

        Assert.Equal("18R0R0J4J3J3J3J3J3J3J3J3J3J3J3J3J3J3J3J3", Ladder.GetDataBasedOnMenOrWomenCustom().Serializecustom());
    }

    /// <summary>The over up to the ball that reaches the goal; without that ball it is not reached.</summary>
    [Theory]
    [InlineData(0, 10, "6 2 Wd- 1")]
    [InlineData(3, 12, "4 0 4 1 4")]
    [InlineData(4, 30, "4 4 6 4 4 4")]
    [InlineData(4, 13, "4 b4 Nb4")]
    [InlineData(7, 18, "6 W 6 Nb6")]
    [InlineData(8, 21, "4 4 4 4 1 4")]
    [InlineData(11, 25, "6 6 6 6 1")]
    [InlineData(12, 31, "6 1 6 6 6 6")]
    [InlineData(15, 24, "4 4 4 4 4 4")]
    [InlineData(17, 36, "6 6 6 6 6 6")]
    public void A_goal_is_met_by_the_ball_that_completes_it(int level, int score, string balls)
    {
        var goal = LadderGoal.Of(level);
        var club = new TeamInfo { currentMatchScores = score, ballByBallUpdate = [.. balls.Split(' ')] };
        Assert.True(goal.IsMet(club));

        // A run and a ball are taken away together, as a goal may count runs (level 0 is met by 10
        // but not by 9) or hits (level 4 asks for three fours in a row).
        club.currentMatchScores--;
        club.ballByBallUpdate.RemoveAt(club.ballByBallUpdate.Count - 1);
        Assert.False(goal.IsMet(club));
    }

    /// <summary>The last ball of each over has taken the last wicket.</summary>
    [Theory]
    [InlineData(16, 12, "6 6 W 0 W", false)]
    [InlineData(2, 8, "4 W 4 1 1 W", true)]
    [InlineData(2, 4, "4 W 1 1 1 W", false)]
    [InlineData(4, 8, "W 1 1 4 4 W", true)]
    [InlineData(4, 8, "W 1 4 4 1 W", false)]
    [InlineData(10, 12, "1 1 W 6 4 W", false)]
    [InlineData(10, 19, "6 1 W 6 6 W", true)]
    public void A_last_wicket_can_be_won_back_where_the_goal_was_in_reach(int level, int score, string balls, bool isOffered)
    {
        var codes = balls.Split(' ');
        // The wicket ball is already counted here. Level 2 asks for three fours: in "4 W 4 1 1 W"
        // one was missing before the last ball, in "4 W 1 1 1 W" two. The number of codes serves
        // as the number of balls only because no row has a wide or a no-ball.
        var club = new TeamInfo { actualOvers = 1, currentMatchScores = score, currentMatchBalls = codes.Length, ballByBallUpdate = [.. codes] };
        var wicket = new ScoredBall(true, true, 0, 0, 0, IsWicket: true, WicketType.Bowled, 0, 0, 0, IsBoundary: false);

        Assert.Equal(isOffered, LadderGoal.Of(level).WasInReach(club, wicket));
    }

    /// <summary>Two fours of three in a row, and two wickets: one was missing.</summary>
    [Theory]
    [InlineData(4, 8, "4 4 W W", 2)]
    [InlineData(4, 16, "4 1 4 4 W 4", 2)]
    [InlineData(2, 8, "4 W 4 W", 2)]
    [InlineData(0, 7, "6 1 W W", 7)]
    [InlineData(4, 0, "", 0)]
    public void A_lost_level_is_measured_by_its_longest_row(int level, int score, string balls, int most) => Assert.Equal(
        most,
        LadderGoal.Of(level).Most(new TeamInfo { currentMatchScores = score, ballByBallUpdate = [.. balls.Split(' ', StringSplitOptions.RemoveEmptyEntries)] }));

    /// <summary>
    /// The first number is the fours already hit, the second the balls left. Once three are hit,
    /// the balls left no longer matter.
    /// </summary>
    [Theory]
    [InlineData(0, 6, "three more in six balls")]
    [InlineData(2, 1, "one more in one ball")]
    [InlineData(2, 0, "one short")]
    [InlineData(3, 2, "That's it!")]
    public void The_strip_tells_what_is_missing(int fours, int balls, string told) => Assert.Equal(told, LadderGoal.Of(2).Missing(fours, balls));
}
