/*
 * Checks how a scored ball is put into two texts and how an over is tallied from the first of
 * them. The cases give a ball in words and figures; the test builds a ScoredBall from them and
 * compares the results of BallCode.Of and OverRecord.Of as one pair. The second test feeds such
 * signs to OverTally.Of, so a sign that changes its form has to change in both tests.
 */
namespace Tests;

public sealed class BallCodeTests
{
    /// <summary>A ball's sign in the strip and its place in the text of the innings.</summary>
    [Theory]
    [InlineData("legal", 0, 0, 0, "0", "0$")]
    [InlineData("legal", 4, 0, 0, "4-", "4$")]
    [InlineData("legal thrown", 6, 0, 0, "6-", "6$")]
    [InlineData("legal boundary", 4, 0, 0, "4", "4$")]
    [InlineData("legal boundary", 6, 0, 0, "6", "6$")]
    [InlineData("legal boundary thrown", 4, 0, 0, "4", "4$")]
    [InlineData("legal boundary thrown", 6, 0, 0, "2+4", "6$")]
    [InlineData("legal", 0, 2, 0, "b2", "2$")]
    [InlineData("legal", 0, 0, WicketType.Caught, "W", "W#3#0$")]
    [InlineData("legal", 1, 0, WicketType.RunOut, "W1", "W#4#1$")]
    [InlineData("legal", 0, 2, WicketType.RunOut, "B2W", "W#4#2$")]
    [InlineData("wide", 0, 1, 0, "Wd-", "E#1#0$")]
    [InlineData("wide", 0, 5, 0, "Wd4", "E#5#0$")]
    [InlineData("wide", 0, 1, WicketType.Stumped, "WdW", "W#6#1$")]
    [InlineData("wide", 0, 3, WicketType.RunOut, "WdW3", "W#4#3$")]
    [InlineData("no-ball", 0, 1, 0, "Nb-", "E#1#0$")]
    [InlineData("no-ball", 4, 1, 0, "Nb4-", "E#1#4$")]
    [InlineData("no-ball boundary", 4, 1, 0, "Nb4", "E#1#4$")]
    [InlineData("no-ball boundary thrown", 5, 1, 0, "Nb1+4", "E#1#5$")]
    [InlineData("no-ball", 0, 5, 0, "Nb4", "E#5#0$")]
    [InlineData("no-ball", 0, 1, WicketType.RunOut, "NbW", "W#4#1$")]
    [InlineData("no-ball", 2, 1, WicketType.RunOut, "NbW2", "W#4#3$")]
    [InlineData("no-ball missed", 0, 3, 0, "Nb2", "E#3#0$")]
    [InlineData("no-ball missed thrown", 0, 7, 0, "Nb6-", "E#7#0$")]
    [InlineData("no-ball missed", 0, 3, WicketType.RunOut, "NbW2", "W#4#3$")]
    [InlineData("wide missed", 0, 3, WicketType.RunOut, "WdW2", "W#4#3$")]
    public void Every_ball_has_its_sign_and_its_record(string kind, int runs, int extras, int wicket, string sign, string record)
    {
        // A no-ball is neither legal nor a wide, so it passes false for the first argument and
        // true for the second.
        var ball = new ScoredBall(Is("legal"), !Is("wide"), runs, extras, 0, wicket > 0, wicket, 0, 0, 0, Is("boundary"))
        {
            IsOverStepped = Is("no-ball"),
            Facts = new() { IsMissedByKeeper = Is("missed"), HasDirectHit = Is("thrown") },
        };

        Assert.Equal((sign, record), (BallCode.Of(ball), OverRecord.Of(ball)));

        bool Is(string word) => kind.Split(' ').Contains(word);
    }

    /// <summary>
    /// A dash marks runs without a boundary, so "6-", "Nb6-" and "4-" add no six or four. The four
    /// fours are "4", "Nb4", "b4" and "2+4", and the last three signs make the row of three.
    /// </summary>
    [Fact]
    public void An_over_is_counted_from_its_signs() => Assert.Equal(
        new OverTally(Dots: 2, Wickets: 3) { NoBalls = 2, Wides = 2, Fours = 4, FoursInARow = 3, Sixes = 1 },
        OverTally.Of(["0", "W", "Wd-", "W1", "0", "WdW", "4", "6", "6-", "Nb6-", "4-", "W", "Nb4", "b4", "2+4"]));
}
