/*
 * Checks the rules that turn a stroke, an over or a wicket into a commentator's cue or a mood of
 * the crowd. The static rule methods are called with plain values, so no match has to be played.
 * Each theory row is one case of a rule, and where a cue is expected, null means that the rule
 * must name none. Moving a limit inside a rule shows up here as a wrong cue or number.
 */
namespace Tests;

public sealed class CueRuleTests
{
    [Theory]
    [InlineData("LoftedOnDrive", 50, CueEvent.PoorLoft, 1)]
    [InlineData("LoftedOnDrive", 50, null, 1, false)]
    [InlineData("SquareCut", 50, null, 0)]
    [InlineData("LoftedOnDrive", 60, CueEvent.Loft, 1)]
    [InlineData("PullShot", 60, CueEvent.LoftOfPull, 1)]
    [InlineData("LoftedOnDrive", 75, CueEvent.LoftedOnDrive, 2)]
    [InlineData("HelicoptorShot", 75, CueEvent.Helicopter, 2)]
    [InlineData("DownTheTrackMidOn", 75, CueEvent.FineLoft, 2)]
    [InlineData("LoftedOnDrive", 90, CueEvent.HugeLoft, 2)]
    public void A_lofted_hit_is_judged_by_its_carry_and_blamed_if_it_was_mistimed(string clip, float carry, CueEvent? told, int mood, bool isMistimed = true)
    {
        // A missing remark counts as mood 0, so the SquareCut row needs neither a remark nor a
        // cue. A mistimed LoftedOnDrive of 50 gives PoorLoft; well timed, it keeps its mood of 1
        // but loses the cue.
        var remark = StrokeRemark.OfLoft(clip, carry, LoftReach.Of(1), isMistimed);
        Assert.Equal((told, mood), (remark?.Cue?.Event, remark?.Mood ?? 0));
    }

    [Theory]
    [InlineData("CoverDrive2", false, false, CueEvent.CoverDrive)]
    [InlineData("MidWicketPush", false, true, null)]
    [InlineData("MidWicketPush", true, false, CueEvent.MidWicketPush)]
    [InlineData("OffDrive3", false, false, null)]
    [InlineData("OffDrive3", false, true, CueEvent.OffDrive)]
    [InlineData("OffDrive3", false, true, null, true)]
    [InlineData("OnDrive", false, false, CueEvent.OnDrive)]
    [InlineData("OnDrive", false, false, null, true)]
    [InlineData("PullShotHip", false, true, null)]
    public void A_stroke_along_the_ground_is_named_where_it_was_meant(string clip, bool toMidWicket, bool isFar, CueEvent? told, bool isMistimed = false) =>
        Assert.Equal(told, StrokeRemark.OfGroundStroke(clip, toMidWicket, isFar, isMistimed).Cue?.Event);

    /// <summary>
    /// The answer may differ from call to call, so it is asked for up to thirty times: one
    /// FrontDefence is enough for the front foot, while for the back foot none of the thirty may be
    /// one.
    /// </summary>
    [Theory]
    [InlineData("BackFootDefense", false)]
    [InlineData("FrontFootDefense", true)]
    public void Only_who_comes_forward_is_said_to(string clip, bool comesForward) =>
        Assert.Equal(comesForward, Enumerable.Range(0, 30).Any(_ => StrokeRemark.OfDefence(clip).Event == CueEvent.FrontDefence));

    /// <summary>
    /// Six runs with a single at the end and one wicket give SingleEndsOver, but nothing once that
    /// single has been told. Twelve runs still give CostlyOver after a told single.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, CueEvent.MaidenOver)]
    [InlineData(0, 0, 1, CueEvent.WicketMaiden)]
    [InlineData(3, 0, 0, CueEvent.TightOver)]
    [InlineData(6, 4, 0, null)]
    [InlineData(6, 1, 2, null)]
    [InlineData(6, 1, 1, CueEvent.SingleEndsOver)]
    [InlineData(6, 1, 1, null, true)]
    [InlineData(12, 1, 0, CueEvent.CostlyOver, true)]
    [InlineData(6, 3, 0, CueEvent.OrdinaryOver)]
    [InlineData(12, 6, 0, CueEvent.CostlyOver)]
    [InlineData(12, 6, 1, null)]
    [InlineData(20, 6, 0, CueEvent.VeryCostlyOver)]
    public void An_over_is_summed_up(int runs, int last, int wickets, CueEvent? told, bool isLastTold = false) =>
        Assert.Equal(told, EndOfOverCue.Of(runs, last, isLastTold, wickets)?.Event);

    [Theory]
    [InlineData(44, 30, false, false, 3)]
    [InlineData(146, 99, false, false, -3)]
    [InlineData(195, 120, false, false, -4)]
    [InlineData(0, 1, true, false, 5)]
    [InlineData(10, 30, false, true, 5)]
    public void The_crowd_knows_what_a_wicket_cost(int runs, int balls, bool isFirstBallDuck, bool isHatTrick, int cheer) =>
        Assert.Equal(cheer, CrowdAfterWicket.Cheer(runs, balls, isFirstBallDuck, isHatTrick));
}
