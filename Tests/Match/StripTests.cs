/*
 * Checks the wording and figures shown around the score strip: rates and needs, ball speeds,
 * strike rates, names in capitals, and the sector a swipe points to. Most cases are plain calls
 * with fixed input and an exact result. Only the chase test sets up a headless match and reads the
 * texts out of the strip's widget tree.
 */
namespace Tests;

/// <summary>The texts of the score strip, to the letter.</summary>
public sealed class StripTests
{
    /// <summary>
    /// A rate is runs per six balls: 35 from 22 gives 9.545, shown as 9.55. The first two rows
    /// differ in the draw alone, which decides whether there is a text at all. Blanks count, even
    /// the double one at draw 11.
    /// </summary>
    [Theory]
    [InlineData(false, 35, 22, 0, 0, 6, "CURRENT RUN RATE 9.55")]
    [InlineData(false, 35, 22, 0, 0, 5, null)]
    [InlineData(false, 0, 3, 0, 0, 19, null)]
    [InlineData(true, 80, 114, 40, 6, 10, "REQ 40 RUNS IN 6 BALLS ")]
    [InlineData(true, 80, 114, 40, 6, 11, "REQ 40 RUNS  IN 6 BALLS ")]
    [InlineData(true, 90, 114, 30, 6, 15, "REQ RUN RATE 30.00")]
    [InlineData(true, 119, 119, 1, 1, 0, "REQ 1 RUN IN 1 BALL ")]
    [InlineData(true, 118, 118, 2, 2, 0, "REQ 2 RUNS IN 2 BALLS ")]
    [InlineData(true, 60, 30, 2, 2, 16, "CURRENT RUN RATE 12.00")]
    [InlineData(true, 60, 120, 2, 0, 12, null)]
    [InlineData(true, 120, 100, -3, 20, 0, null)] // the winning hit is certain
    public void The_line_above_the_strip_tells_the_rate_or_the_need(
        bool isChase, int runs, int balls, int needed, int left, int draw, string? text) =>
        Assert.Equal(text, new RunRateLine(isChase, runs, balls, needed, left).Text(draw));

    /// <summary>Above the strip, or beside the bowler while the line above has something else.</summary>
    [Fact]
    public void A_chase_tells_once_what_is_needed()
    {
        using var match = new HeadlessMatch();
        var strip = match.Ground.GameModelScript.ScoreBoardScript;
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase, CONTROLLER.CurrentBall, CONTROLLER.oversSelectedIndex) = (1, 8, 0, 0);
        var told = new HashSet<string>();
        // One call shows just one of the two wordings, so it is repeated until both have surely
        // come up. Each time exactly one text may tell the need.
        for (var ball = 0; ball < 60; ball++)
        {
            strip.ShowMe();
            told.Add(Assert.Single(Notice.Texts(strip.Tree), static text => text.Contains("8 from") || text.Contains("8 RUNS")));
        }
        Assert.Equal(["Need 8 from 12 balls", "REQ 8 RUNS IN 12 BALLS "], told.Order());
    }

    [Theory]
    [InlineData(0, 5, false, "147.5 km/h")]
    [InlineData(0, 8, false, "152 km/h")]
    [InlineData(1, 6, false, "92 km/h")]
    [InlineData(3, 4, false, "131 km/h")]
    [InlineData(7, 4, false, "0 km/h")]
    public void A_ball_has_its_speed(int type, int pace, bool slow, string text) => Assert.Equal(text, BallSpeed.Text(type, pace, slow, new Draws(1)));

    /// <summary>
    /// One run from 32 balls is 3.125 and must read 3.12, not 3.13. No balls at all give 0 instead
    /// of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(10, 3, "333.33")]
    [InlineData(1, 8, "12.5")]
    [InlineData(1, 32, "3.12")]
    [InlineData(0, 0, "0")]
    public void A_strike_rate_has_two_decimals_at_most(int runs, int balls, string text) => Assert.Equal(text, BatsmanInfo.StrikeRate(runs, balls));

    /// <summary>
    /// Each word that has a blank after it shrinks to its first letter. In "ab cd " that goes for
    /// the last word too, so the initials keep a blank at their end.
    /// </summary>
    [Theory]
    [InlineData("ab cd ef", "AB CD EF", "A C EF")]
    [InlineData("ef", "EF", "EF")]
    [InlineData("ab  ef", "AB EF", "A EF")]
    [InlineData("ab cd ", "AB CD", "A C ")]
    [InlineData("  ", "", "")]
    public void Names_stand_in_capitals(string name, string full, string initials) => Assert.Equal((full, initials), DisplayName.Of(name));

    /// <summary>Up the screen, to the right, and on the border of two sectors, with both kinds of camera.</summary>
    [Theory]
    [InlineData(0, 10, 6, 1)]
    [InlineData(10, 0, 8, 3)]
    [InlineData(-10, -.01f, 3, 8)]
    [InlineData(10, 7.2655f, 7, 2)]
    public void A_swipe_points_to_a_sector(float right, float up, int usual, int other)
    {
        // The last row lies at 36 degrees, a tenth of a circle, since 0.72655 is the tangent of
        // that angle.
        var to = new System.Numerics.Vector2(right, up);

        Assert.Equal((usual, other), (Swipe.Of(default, to, true).Sector, Swipe.Of(default, to, false).Sector));
    }
}
