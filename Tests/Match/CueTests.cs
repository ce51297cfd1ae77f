namespace Tests;

/// <summary>What the commentators are asked for. Draws are settled by the seed or by cases that need none.</summary>
public sealed class CueTests
{
    [Theory]
    [InlineData(2, 16, "Easy")]
    [InlineData(5, 37, "Moderate")]
    [InlineData(20, 110, "Easy")]
    [InlineData(20, 111, "Moderate")]
    [InlineData(20, 161, "Tough")]
    [InlineData(1, 5, "Error")]
    public void A_target_is_easy_or_tough_for_its_overs(int overs, int target, string expected) =>
        Assert.Equal(expected, ChaseDifficulty.Of(overs, target));

    [Theory]
    [InlineData(98, 3, 0, 1, 4, CueEvent.MissedMilestone, 1)]
    [InlineData(48, 3, 0, 1, 4, CueEvent.MissedMilestone, 0)]
    [InlineData(80, 3, 0, 1, 4, CueEvent.FallOfWicket, 4)]
    [InlineData(160, 3, 0, 1, 4, CueEvent.FallOfWicket, 6)]
    [InlineData(0, 3, 5, 1, 4, CueEvent.FallOfWicket, 7)]
    [InlineData(0, 3, 2, 2, 4, CueEvent.FallOfWicket, 8)]
    [InlineData(0, 3, 2, 2, 5, CueEvent.FallOfWicket, 10)]
    [InlineData(20, 3, 1, 1, 4, -1, -1)]
    public void A_wicket_is_told_by_what_matters_most(int runs, int down, int bowlersWickets, int inARow, int ball, int code, int subType)
    {
        var moment = new WicketMoment(runs, 1, IsRunOut: false, IsFirstInnings: true, down, 20, 7, bowlersWickets, inARow, 1, ball);

        Assert.Equal((code, subType), moment.Cue() is { } cue ? (cue.Event, cue.SubType) : (-1, -1));
    }

    [Theory]
    [InlineData(29, 0, 0, 0, -1)]
    [InlineData(31, 0, 0, 0, 6)]
    [InlineData(52, 1, 0, 0, 0)]
    [InlineData(62, 1, 0, 0, 6)]
    [InlineData(105, 3, 1, 0, 1)]
    [InlineData(800, 26, 1, 7, -1)]
    public void A_partnership_is_told_once_for_each_mark(int runs, int thirties, int fifties, int hundreds, int subType) =>
        Assert.Equal(subType, new PartnershipCues(thirties, fifties, hundreds).Next(runs, isLastOver: false).Cue?.SubType ?? -1);

    [Theory]
    [InlineData(3, 40, 30, false, 0, false)]
    [InlineData(8, 70, 30, false, 2, false)]
    [InlineData(8, 50, 30, false, 6, false)]
    [InlineData(6, 75, 30, false, 5, true)]
    [InlineData(6, 75, 10, false, -1, false)]
    [InlineData(4, 75, 30, true, -1, true)]
    public void A_new_batsman_is_greeted_by_his_skill_and_the_moment(int down, float skill, int left, bool lost, int subType, bool cheered)
    {
        var newcomer = new Newcomer(down, skill, left, lost);

        Assert.Equal((subType, cheered), (newcomer.Cue?.SubType ?? -1, newcomer.IsCheered));
    }

    [Theory]
    [InlineData(20, 170, 165, 6, 3)]
    [InlineData(20, 170, 165, 7, 2)]
    [InlineData(5, 30, 25, 1, 1)]
    [InlineData(20, 160, 165, 0, 3)]
    [InlineData(20, 140, 165, 0, 0)]
    [InlineData(20, 165, 165, 0, 0)]
    public void A_chase_has_its_last_word(int overs, int runs, int target, int left, int subType) =>
        Assert.Equal(new Cue(CueEvent.Conclusion, subType, 1), ConclusionCue.Of(overs, runs, target, left));

    [Theory]
    [InlineData(5, 1, 0, 12, true, 30, true, 1, true)]
    [InlineData(5, 3, 0, 12, true, 30, true, 0, true)]
    [InlineData(5, 1, 0, 12, false, 3, true, 1, false)]
    public void A_dot_late_in_a_chase_builds_pressure(int ball, int dots, int runs, int needed, bool close, float rate, bool second, int subType, bool stays)
    {
        var scored = new ScoredBall(true, true, runs, 0, 0, false, 0, 0, 0, 0, false);
        var moment = new BallMoment(scored, ball - 1, 5, 3, second, 20, 116, needed, rate, close, new OverTally(dots, 0));

        var (first, then, kept) = moment.Dot();

        Assert.Equal((close, stays, subType), (first is not null, kept, then?.SubType ?? -1));
    }
}
