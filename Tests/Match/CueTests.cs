/*
 * Checks which cue the commentators get for a given moment of a match. Most tests build a small
 * value by hand, such as a WicketMoment, NextBowler or BallMoment, and compare the CueEvent it
 * yields, where null means that nothing is said. Neighbouring cases often lie on either side of a
 * limit, so a changed limit shows up here. The test of match lengths differs: it walks through the
 * static list in CONTROLLER and asks the tables about each length.
 */
namespace Tests;

/// <summary>What the commentators are asked for. Draws are settled by the seed or by cases that need none.</summary>
public sealed class CueTests
{
    /// <summary>
    /// The targets 110 and 111 hold the edge between two grades for twenty overs. A length of one
    /// over is answered with the text "Error" and not with an exception.
    /// </summary>
    [Theory]
    [InlineData(2, 16, "Easy")]
    [InlineData(5, 37, "Moderate")]
    [InlineData(20, 110, "Easy")]
    [InlineData(20, 111, "Moderate")]
    [InlineData(20, 161, "Tough")]
    [InlineData(1, 5, "Error")]
    public void A_target_is_easy_or_tough_for_its_overs(int overs, int target, string expected) =>
        Assert.Equal(expected, ChaseDifficulty.Of(overs, target));

    /// <summary>Whoever adds a length gives it a row in each of their tables.</summary>
    [Fact]
    public void Commentators_and_charts_know_every_length_of_a_match()
    {
        CONTROLLER.ResetOvers();
        // ElementAtOrDefault gives 0 past the end of the list, and the pattern takes only numbers
        // above 0, so the loop stops at the end or at an empty place.
        for (var place = 0; CONTROLLER.Overs.ElementAtOrDefault(place) is > 0 and var overs; place++)
        {
            // The place is chosen before the chart's overs are set, so that the row checked below
            // is the one for this length.
            CONTROLLER.oversSelectedIndex = place;
            LoadGameData.SetBarChartDisplayOvers();
            var allOut = new WicketMoment(0, 1, IsRunOut: false, IsFirstInnings: true, WicketsDown: 10, overs, RunRate: 2, 0, 0, 1, Ball: 5);

            // The length stands on both sides of each pair only so that a failure names the length
            // that lacks its row.
            Assert.Equal((overs, ChaseDifficulty.Easy), (overs, ChaseDifficulty.Of(overs, target: 9)));
            Assert.Equal((overs, CueEvent.CloseEnd), (overs, ConclusionCue.Of(overs, runs: 7, target: 9, ballsLeft: 0)?.Event));
            Assert.Equal((overs, CueEvent.AllOutCheaply), (overs, allOut.Cue()?.Event));
            Assert.Equal((overs, true), (overs, Enumerable.Range(1, overs).Any(over => ChartRule.IsWheelDue(overs, 6 * over))));
            Assert.Equal((overs, overs >= 5), (overs, CONTROLLER.barChartDisplayOver[0] > 0));
        }
    }

    /// <summary>Nobody calls a boundary needed that comes too late.</summary>
    [Theory]
    [InlineData(1, 0, false)]
    [InlineData(2, 0, true)]
    [InlineData(13, 2, false)]
    [InlineData(14, 2, true)]
    public void A_chase_is_lost_when_sixes_no_longer_bring_a_tie(int needed, int ballsLeft, bool isLost) =>
        Assert.Equal(isLost, ChaseDifficulty.IsLost(needed, ballsLeft));

    /// <summary>
    /// Several cues can fit one wicket, and these cases fix which wins. A man out for nought gives
    /// way to the bowler's fifth wicket and to two in two. With the over's last ball, number 5
    /// counted from 0, the same two in a row are told as a golden duck.
    /// </summary>
    [Theory]
    [InlineData(98, 3, 0, 1, 4, CueEvent.MissedHundred)]
    [InlineData(48, 3, 0, 1, 4, CueEvent.MissedFifty)]
    [InlineData(80, 3, 0, 1, 4, CueEvent.EndOfLongInnings)]
    [InlineData(0, 3, 5, 1, 4, CueEvent.FiveWickets)]
    [InlineData(0, 3, 2, 2, 4, CueEvent.TwoInTwo)]
    [InlineData(0, 3, 2, 2, 5, CueEvent.GoldenDuck)]
    [InlineData(20, 3, 1, 1, 4, null)]
    [InlineData(0, 1, 1, 1, 5, CueEvent.GoldenDuck, true)]
    public void A_wicket_is_told_by_what_matters_most(
        int runs, int down, int bowlersWickets, int inARow, int ball, CueEvent? told, bool endsInnings = false)
    {
        var moment = new WicketMoment(runs, 1, IsRunOut: false, IsFirstInnings: true, down, 20, 7, bowlersWickets, inARow, 1, ball)
        {
            EndsInnings = endsInnings,
        };

        Assert.Equal(told, moment.Cue()?.Event);
    }

    /// <summary>
    /// The three counts are the marks already told. 52 is no second thirty, so it is told as the
    /// fifty; 62 has passed the second thirty and is told as a good pair, though no fifty was told
    /// before.
    /// </summary>
    [Theory]
    [InlineData(29, 0, 0, 0, null)]
    [InlineData(31, 0, 0, 0, CueEvent.GoodPair)]
    [InlineData(52, 1, 0, 0, CueEvent.FiftyTogether)]
    [InlineData(62, 1, 0, 0, CueEvent.GoodPair)]
    [InlineData(105, 3, 1, 0, CueEvent.HundredTogether)]
    [InlineData(800, 26, 1, 7, null)]
    public void A_partnership_is_told_once_for_each_mark(int runs, int thirties, int fifties, int hundreds, CueEvent? told) =>
        Assert.Equal(told, new PartnershipCues(thirties, fifties, hundreds).Next(runs, isLastOver: false).Cue?.Event);

    /// <summary>
    /// Cue and cheer do not depend on each other: the first three are greeted without a cheer, and
    /// the last is cheered without a word. The same man at six down gets both with 30 left and
    /// neither with 10.
    /// </summary>
    [Theory]
    [InlineData(3, 40, 30, false, CueEvent.BowlerBatsEarly, false)]
    [InlineData(8, 70, 30, false, CueEvent.GoodBatterLate, false)]
    [InlineData(8, 50, 30, false, CueEvent.Tail, false)]
    [InlineData(6, 75, 30, false, CueEvent.MiddleOrder, true)]
    [InlineData(6, 75, 10, false, null, false)]
    [InlineData(4, 75, 30, true, null, true)]
    public void A_new_batsman_is_greeted_by_his_skill_and_the_moment(int down, float skill, int left, bool lost, CueEvent? told, bool cheered)
    {
        var newcomer = new NextBatsman(down, skill, left, lost);

        Assert.Equal((told, cheered), (newcomer.Cue?.Event, newcomer.IsCheered));
    }

    /// <summary>Among them all that is said of a left-arm spinner: he is neither an off-spinner nor a leg-spinner.</summary>
    [Theory]
    [InlineData("R", 1, "R", 0, CueEvent.OffSpinner, CueEvent.OffSpinner)]
    [InlineData("R", 1, "R", 1, null, CueEvent.OffSpinAgain)]
    [InlineData("R", 1, "L", 1, CueEvent.OffSpinner, CueEvent.OffSpinner)]
    [InlineData("L", 1, "R", 1, CueEvent.ChangeOfBowling, CueEvent.ChangeOfBowling)]
    [InlineData("L", 2, "R", 0, CueEvent.ChangeOfBowling, CueEvent.ChangeOfBowling)]
    [InlineData("L", 2, "L", 2, null, null)]
    [InlineData("L", 0, "R", 0, null, CueEvent.FastAgain)]
    public void A_bowler_is_introduced_by_his_kind(string arm, int kind, string armBefore, int kindBefore, CueEvent? ofOpponents, CueEvent? ofPlayer)
    {
        // A spinner is of the same kind only if arm and type both match: a right-arm one after a
        // left-arm one of type 1 is introduced anew. For type 0 the arm makes no difference, and
        // the left-armer after a right-armer is told as fast again.
        var next = new NextBowler(
            new() { BowlingHand = arm, bowlType = kind, bowlingSkill = 80 }, new() { BowlingHand = armBefore, bowlType = kindBefore }, kind, Over: 3, Overs: 5);

        Assert.Equal((ofOpponents, ofPlayer), (next.OfOpponents?.Event, next.OfPlayer(hadWickets: false, runRate: 7)?.Event));
    }

    /// <summary>
    /// With 170 for a target of 165, six balls left are still a close end and seven are not.
    /// Without balls left, five runs short is close and 25 short is plain.
    /// </summary>
    [Theory]
    [InlineData(20, 170, 165, 6, CueEvent.CloseEnd)]
    [InlineData(20, 170, 165, 7, CueEvent.ToughWin)]
    [InlineData(5, 30, 25, 1, CueEvent.LateWin)]
    [InlineData(20, 160, 165, 0, CueEvent.CloseEnd)]
    [InlineData(20, 140, 165, 0, CueEvent.PlainEnd)]
    [InlineData(20, 165, 165, 0, CueEvent.PlainEnd)]
    public void A_chase_has_its_last_word(int overs, int runs, int target, int left, CueEvent told) =>
        Assert.Equal(new Cue(told, 1), ConclusionCue.Of(overs, runs, target, left));

    [Theory]
    [InlineData(5, 1, 0, 12, true, 30, true, CueEvent.FirstDot, true)]
    [InlineData(5, 3, 0, 12, true, 30, true, CueEvent.AnotherDot, true)]
    [InlineData(5, 1, 0, 12, false, 3, true, CueEvent.FirstDot, false)]
    public void A_dot_late_in_a_chase_builds_pressure(int ball, int dots, int runs, int needed, bool close, float rate, bool second, CueEvent told, bool stays)
    {
        var scored = new ScoredBall(true, true, runs, 0, 0, false, 0, 0, 0, 0, false);
        // The cases count the ball from 1 and BallMoment from 0, so 5 is passed as 4, the last
        // ball but one.
        var moment = new BallMoment(scored, ball - 1, 5, 3, second, 20, 116, needed, rate, close, new OverTally(dots, 0));

        var (first, then, kept) = moment.Dot();

        // The first cue belongs to a close final over alone, so it must be there exactly when
        // close is true. The second comes in all three cases.
        Assert.Equal((close, stays, told), (first is not null, kept, then?.Event));
    }

    /// <summary>Four balls are left.</summary>
    [Theory]
    [InlineData(25, true)]
    [InlineData(26, false)]
    public void A_dot_in_the_last_over_is_worth_gold_while_the_scores_can_still_be_level(int needed, bool isWorthGold)
    {
        // Of 120 balls 116 are bowled. Four sixes make 24, so with 25 needed a tie is still
        // possible and with 26 it is not.
        var scored = new ScoredBall(true, true, 0, 0, 0, false, 0, 0, 0, 0, false);
        var moment = new BallMoment(scored, 1, 5, 3, IsSecondInnings: true, 20, 116, needed, 36, IsCloseFinalOver: true, new OverTally(1, 0));

        Assert.Equal(isWorthGold, moment.Dot().First?.Event == CueEvent.DotInFinalOver);
    }

    /// <summary>Who needs six of the last ball has lost without it.</summary>
    [Theory]
    [InlineData(114, CueEvent.FirstDot)]
    [InlineData(120, null)]
    public void Nobody_speaks_of_dots_after_the_last_ball(int ballsBowled, CueEvent? told)
    {
        // Both cases are the last ball of an over, but after 114 of 120 balls another over
        // follows, and after 120 none does.
        var scored = new ScoredBall(true, true, 0, 0, 0, false, 0, 0, 0, 0, false);
        var moment = new BallMoment(scored, 5, 5, 3, IsSecondInnings: true, 20, ballsBowled, 6, 6, IsCloseFinalOver: true, new OverTally(1, 0));

        Assert.Equal(told, moment.Dot().Then?.Event);
    }

    /// <summary>An over of twenty is dear also where its last ball went for six, or for a single.</summary>
    [Theory]
    [InlineData(6, 20, 5, true)]
    [InlineData(4, 0, 5, true)]
    [InlineData(4, 47, 5, false)]
    [InlineData(6, 20, 4, false)]
    [InlineData(1, 20, 5, true)]
    [InlineData(1, 49, 5, false)]
    public void An_over_is_summed_up_whatever_its_last_ball_has_brought(int runs, int before, int ball, bool isSummedUp)
    {
        // The case fails to be summed up if the ball is not number 5, the last from 0, or if it
        // carries the count before it to 50 or beyond: 47 and 4 make 51, 49 and 1 make 50, but 20
        // and 6 only 26.
        var scored = new ScoredBall(true, true, runs, 0, 0, false, 0, 0, 0, 0, runs >= 4);
        var moment = new BallMoment(scored, ball, 5, before, IsSecondInnings: false, 20, 30, 0, 0, IsCloseFinalOver: false, default);

        Assert.Equal(isSummedUp, moment.EndsLiveOver);
    }
}
