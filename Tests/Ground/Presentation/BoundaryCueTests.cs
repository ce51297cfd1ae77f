namespace Tests;

public sealed class BoundaryCueTests
{
    private static readonly BoundaryMoment plain = new(Runs: 10, StrikeRate: 120, Ball: 1, InOver: 1, SinceLast: 4, Overs: 2, IsFinalOver: false);

    public static TheoryData<string, BoundaryMoment, int, Cue?> Sixes => new()
    {
        { "first of the innings", plain with { IsFirstBall = true }, 5, new Cue(CueEvent.Six) },
        { "second in a row, long", plain with { InOver = 2, IsLong = true }, 3, new Cue(CueEvent.LongSecondSix) },
        { "fifth in a row", plain with { InOver = 5 }, 5, null },
        { "last ball of the over", plain with { Ball = 4, InOver = 2 }, 3, new Cue(CueEvent.LastBallSix) },
        { "soon after the last in a short match", plain with { Overs = 5, SinceLast = 9 }, 3, null },
        { "after a long wait", plain with { Overs = 5, SinceLast = 10 }, 3, new Cue(CueEvent.SixAfterLongWait) },
        { "a hundred at a run a ball", plain with { Runs = 94, StrikeRate = 100 }, 3, new Cue(CueEvent.HundredWithBoundary) },
        { "a woman's fifty", plain with { Runs = 48, IsWomens = true }, 3, null },
    };

    [Theory]
    [MemberData(nameof(Sixes))]
    public void A_six_is_told_by_its_moment(string when, BoundaryMoment six, int cheer, Cue? said)
    {
        Assert.NotEmpty(when);
        Assert.Equal(new BoundaryCues(cheer, said), BoundaryCues.OfSix(six));
    }

    [Theory]
    [InlineData(47, 6, true)]
    [InlineData(47, 4, true)]
    [InlineData(95, 6, true)]
    [InlineData(97, 4, true)]
    [InlineData(40, 6, false)]
    [InlineData(40, 4, false)]
    public void A_fifty_or_hundred_by_a_boundary_is_told_with_it(int before, int runs, bool isTold)
    {
        var moment = plain with { Runs = before };

        Assert.Equal(isTold, (runs == 6 ? BoundaryCues.OfSix(moment) : BoundaryCues.OfFour(moment, "CoverDrive2", false, false)).TellsMilestone);
    }

    [Theory]
    [InlineData(1, "PullShot", false, CueEvent.Four)]
    [InlineData(1, "CoverDrive2", true, CueEvent.Four)]
    [InlineData(2, "CoverDrive2", false, CueEvent.SecondFour)]
    [InlineData(4, "CoverDrive2", false, CueEvent.AnotherFour)]
    public void A_four_is_told_by_its_stroke_or_by_its_number(int inOver, string shot, bool lofted, CueEvent told) =>
        Assert.Equal(new Cue(told), BoundaryCues.OfFour(plain with { InOver = inOver, IsAfterFour = true }, shot, lofted, firstBounce: false).Said);
}
