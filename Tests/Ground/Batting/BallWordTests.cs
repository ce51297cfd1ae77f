/*
 * Checks the words that sum up a ball: BallWord, BowledWord for a player who bowls, and the
 * MissChance behind a stroke. The word tables set flags from a string and compare Text, so no
 * match runs for them. The other word tests bowl one ball in a HeadlessMatch with the computer
 * batting and read ComputerBatting.BowledVerdict at a chosen moment.
 */
using System.Numerics;

namespace Tests;

public sealed class BallWordTests
{
    /// <summary>What the player can change comes first; the bowler gets the blame only for a ball that was timed well.</summary>
    [Theory]
    [InlineData(Timing.Perfect, "", "PERFECT")]
    [InlineData(Timing.TooLate, "missed wrong-side", "WRONG SIDE")]
    [InlineData(Timing.TooLate, "missed better", "TOO LATE")]
    [InlineData(Timing.Early, "slower missed", "SLOWER BALL")]
    [InlineData(Timing.Late, "slower", "LATE")]
    [InlineData(Timing.Good, "missed better", "BETTER BOWLER")]
    [InlineData(Timing.Good, "missed", "GOOD BALL")]
    [InlineData(Timing.Good, "wrong-side", "GOOD")]
    [InlineData(Timing.Good, "edged", "EDGED")]
    [InlineData(Timing.Perfect, "caught", "CAUGHT")]
    [InlineData(Timing.Perfect, "low", "KEPT LOW")]
    [InlineData(Timing.Late, "low", "LATE")]
    public void One_word_says_why(Timing timing, string what, string word) => Assert.Equal(word, new BallWord(timing)
    {
        IsSlower = what.Contains("slower"),
        IsWrongSide = what.Contains("wrong-side"),
        IsMissed = what.Contains("missed"),
        IsBetterBowler = what.Contains("better"),
        IsEdged = what.Contains("edged"),
        IsCaught = what.Contains("caught"),
        IsKeptLow = what.Contains("low"),
    }.Text);

    /// <summary>
    /// The rows fix which reason wins. A misread is named when a well-timed stroke missed, but pads
    /// come before it, and a well-timed hit in spite of it is lucky. Without a misread, a catch, a
    /// miss or a known ball each has its own word, and no flag at all gives WELL READ.
    /// </summary>
    [Theory]
    [InlineData("TOO FAST", "missed well-timed", "TOO FAST")]
    [InlineData("TOO FAST", "missed pads", "ON THE PADS")]
    [InlineData("TOO FAST", "caught", "MISTIMED")]
    [InlineData("TOO FAST", "well-timed", "LUCKY HIT")]
    [InlineData("TOO FAST", "", "MISTIMED")]
    [InlineData(null, "missed", "GOOD BALL")]
    [InlineData(null, "caught", "CAUGHT")]
    [InlineData(null, "known", "SEEN BEFORE")]
    [InlineData(null, "", "WELL READ")]
    public void One_word_tells_the_bowling_player_too(string? misread, string what, string word) => Assert.Equal(word, new BowledWord(misread)
    {
        IsWellTimed = what.Contains("well-timed"),
        IsMissed = what.Contains("missed"),
        IsOnPads = what.Contains("pads"),
        IsCaught = what.Contains("caught"),
        IsKnown = what.Contains("known"),
    }.Text);

    [Fact]
    public void The_word_for_the_bowling_player_waits_for_the_bat()
    {
        using var match = new HeadlessMatch(playerBats: false);
        match.Bowl(new Vector3(0, 0, 4));
        // The ball is still on its way to the striker here, so a verdict would give the stroke
        // away.
        match.PlayUntil(() => match.Ball.Z > 6);
        Assert.Equal("", match.Ground.ComputerBatting.BowledVerdict);

        // Whatever ends the delivery will do, hit or miss, so the test needs no seed.
        match.PlayUntil(() => match.Ground.ballStatus != BallStatus.Bowling);

        Assert.NotEqual("", match.Ground.ComputerBatting.BowledVerdict);
    }

    [Theory]
    [InlineData(false, 1.5f, "WELL READ")]
    [InlineData(true, 2.5f, "MISTIMED")]
    public void A_special_delivery_swings_more_and_is_seen_to_spoil_the_stroke_of_a_batsman_who_has_read_it(bool isBoosted, float swing, string word)
    {
        using var match = new HeadlessMatch(playerBats: false);
        (Sides.CurrentBowler.bowlingSkill, Sides.Striker.battingSkill) = (0, 100);
        // Both rows ask for a swing of 4 and differ in the boost alone, which brings 2.5 in place
        // of 1.5.
        match.Bowl(new Vector3(0, 0, 4), swing: 4, isBoosted: isBoosted);
        Assert.Equal(swing, match.Ground.Bowling.turn.Swing);
        match.PlayUntil(() => match.Ground.ballHitTheBall);

        Assert.Equal(word, match.Ground.ComputerBatting.BowledVerdict);
    }

    /// <summary>
    /// Rows two and three differ in toLeg alone, so 8 against 23 shows that the wrong side costs 15
    /// points there. Row one shares its side and toLeg with row three and has a better bowler
    /// besides, yet perfect timing keeps it at 0.
    /// </summary>
    [Theory]
    [InlineData(Timing.Perfect, 30, -4, -.5f, 0)]
    [InlineData(Timing.Good, 0, -4, 0, 8)]
    [InlineData(Timing.Good, 0, -4, -.5f, 23)]
    [InlineData(Timing.Late, 20, 3, .3f, 37)]
    [InlineData(Timing.TooEarly, -20, 3, -.5f, 42)]
    public void A_stroke_to_the_wrong_side_or_against_a_better_bowler_misses_more(Timing timing, float better, int side, float toLeg, float percent) =>
        Assert.Equal(percent, new MissChance(timing, IsPerson: true, better, MissChance.IsWrongSide(side, toLeg)).Percent, .01f);
}
