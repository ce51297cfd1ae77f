/*
 * Checks how the text kept of an innings is read back by overs and by balls, and how the lines
 * shown on the ground are made from it.
 */
namespace Tests;

public sealed class InningsTextTests
{
    /// <summary>
    /// An E entry is no ball of its own, and its run may cross an over: the third row gives 2 and
    /// 1+1+4=6 by overs, but 2+1=3 and 1+4=5 by balls.
    /// </summary>
    [Theory]
    [InlineData("1$4$W#3#0$E#1#0$2$", "8:3", "1 4 1W3 2")]
    [InlineData("E#1#0$1$|E#5#0$W#4#1$|", "2: 6:4 0:", "2 6W4")]
    [InlineData("2$|E#1#0$E#1#0$4$", "2: 6:", "3 5")]
    [InlineData("", "0:", "")]
    public void An_innings_is_read_by_overs_and_by_balls(string innings, string overs, string balls)
    {
        Assert.Equal(overs, string.Join(' ', InningsText.Overs(innings).Select(over => $"{over.Runs}:{string.Join(',', over.Wickets)}")));
        Assert.Equal(balls, string.Join(' ', InningsText.Balls(innings).Select(ball => $"{ball.Runs}{(ball.Wicket is { } type ? $"W{type}" : "")}")));
    }

    /// <summary>
    /// Draws below 4 read the rich innings. In the third row the opening 4 is older than twelve
    /// balls, which leaves 1 run and 2 wickets.
    /// </summary>
    [Theory]
    [InlineData(7, 1, "Last Over\n12 Runs 1 Wicket")]
    [InlineData(6, 1, "")]
    [InlineData(13, 7, "Last 12 Balls\n1 Run 2 Wickets")]
    [InlineData(13, 4, "")]
    public void A_look_back_tells_the_last_balls(int balls, int draw, string text)
    {
        const string rich = "6$6$0$0$0$W#1#0$|0$", poor = "4$0$1$0$0$0$|0$0$0$0$0$W#1#0$|W#1#0$";

        Assert.Equal(text, OnGroundText.getOverDetails(draw < 4 ? rich : poor, balls, draw));
    }

    /// <summary>
    /// Runs per six balls: 31 * 6 / 22 is 8.4545, shown as 8.45. No balls give 0 instead of a
    /// division by zero.
    /// </summary>
    [Theory]
    [InlineData(31, 22, "8.45")]
    [InlineData(0, 6, "0")]
    [InlineData(3, 0, "0")]
    public void A_bowler_has_his_rate(int runs, int balls, string text) => Assert.Equal(text, OnGroundText.GetEconRate(runs, balls));
}
