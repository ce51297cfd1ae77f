/*
 * Checks who bowls the next over and how bowlers run in. Next gets the balls bowled so far, the
 * last bowler and the most that one may bowl; the first test plays innings by feeding each choice
 * back into it.
 */
namespace Tests;

public sealed class BowlerRotationTests
{
    [Theory]
    [InlineData(2, 5)]
    [InlineData(5, 5)]
    [InlineData(10, 5)]
    [InlineData(20, 5)]
    [InlineData(20, 6)]
    [InlineData(20, 7)]
    public void Every_innings_finds_a_rested_bowler_with_overs_left_for_each_over(int overs, int bowlers)
    {
        var most = BowlerRotation.MostBalls(overs);
        for (var innings = 0; innings < 500; innings++)
        {
            // Nobody has bowled before the first over, so last is -1, which matches no index.
            var (balls, last) = (new int[bowlers], -1);
            for (var over = 0; over < overs; over++)
            {
                var next = BowlerRotation.Next(balls, last, most);
                Assert.NotEqual(last, next);
                Assert.True(balls[next] < most, $"Over {over + 1} of {overs}: bowler {next} had bowled {balls[next]} balls.");
                balls[next] += 6;
                last = next;
            }
        }
    }

    /// <summary>
    /// In the first row, three overs remain: two for bowler 4 and one for bowler 3, who has just
    /// bowled. Only the order 4, 3, 4 works, so 4 must bowl now. The sixth man in the second row
    /// leaves a choice.
    /// </summary>
    [Theory]
    [InlineData(new[] { 24, 24, 24, 18, 12 }, 4)]
    [InlineData(new[] { 24, 24, 24, 18, 18, 6 }, null)]
    public void Overs_that_have_to_be_bowled_are_those_of_five_men(int[] balls, int? expected) =>
        Assert.Equal(expected, BowlerRotation.MustBowl(balls, last: 3, mostBalls: 24));

    /// <summary>
    /// All have reached 18. Bowler 2 has bowled least but needs rest, so 0 goes on; a lone bowler
    /// goes on without any.
    /// </summary>
    [Theory]
    [InlineData(new[] { 24, 24, 18 }, 2, 0)]
    [InlineData(new[] { 24 }, 0, 0)]
    public void With_nobody_left_the_least_used_of_the_rested_goes_on(int[] balls, int last, int expected) =>
        Assert.Equal(expected, BowlerRotation.Next(balls, last, 18));

    [Fact]
    public void Bowlers_of_a_kind_run_in_differently_while_they_can()
    {
        var drawn = RunUps.Draw([0, 0, 1, 0, 0, 2]);
        Assert.Equal(4, new[] { drawn[0], drawn[1], drawn[3], drawn[4] }.Distinct().Count());
    }
}
