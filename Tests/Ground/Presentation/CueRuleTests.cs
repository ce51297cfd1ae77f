namespace Tests;

public sealed class CueRuleTests
{
    [Theory]
    [InlineData("LoftedOnDrive", 50, "8/9", 1)]
    [InlineData("SquareCut", 50, null, 0)]
    [InlineData("LoftedOnDrive", 60, "8/0", 1)]
    [InlineData("PullShot", 60, "8/1", 1)]
    [InlineData("LoftedOnDrive", 75, "39/9", 2)]
    [InlineData("DownTheTrackMidOn", 75, "8/3", 2)]
    [InlineData("LoftedOnDrive", 90, "8/2", 2)]
    public void A_lofted_hit_is_judged_by_its_carry(string clip, float carry, string? cue, int mood)
    {
        var remark = StrokeRemark.OfLoft(clip, carry, LoftReach.Of(1));
        Assert.Equal((cue, mood), (Text(remark?.Cue), remark?.Mood ?? 0));
    }

    [Theory]
    [InlineData("CoverDrive2", false, false, "39/0")]
    [InlineData("MidWicketPush", false, true, null)]
    [InlineData("MidWicketPush", true, false, "39/15")]
    [InlineData("OffDrive3", false, false, null)]
    [InlineData("OffDrive3", false, true, "39/17")]
    [InlineData("PullShotHip", false, true, null)]
    public void A_stroke_along_the_ground_is_named_where_it_was_meant(string clip, bool toMidWicket, bool isFar, string? cue) =>
        Assert.Equal(cue, Text(StrokeRemark.OfGroundStroke(clip, toMidWicket, isFar).Cue));

    [Theory]
    [InlineData(0, 0, 0, "25/0")]
    [InlineData(0, 0, 1, "58/0")]
    [InlineData(3, 0, 0, "25/1")]
    [InlineData(6, 4, 0, null)]
    [InlineData(6, 1, 2, null)]
    [InlineData(6, 1, 1, "25/3")]
    [InlineData(6, 3, 0, "25/5")]
    [InlineData(12, 6, 0, "25/6")]
    [InlineData(12, 6, 1, null)]
    [InlineData(20, 6, 0, "25/7")]
    public void An_over_is_summed_up(int runs, int last, int wickets, string? cue) =>
        Assert.Equal(cue, Text(EndOfOverCue.Of(runs, last, wickets)));

    [Theory]
    [InlineData(44, 30, false, false, 3)]
    [InlineData(146, 99, false, false, -3)]
    [InlineData(195, 120, false, false, -4)]
    [InlineData(0, 1, true, false, 5)]
    [InlineData(10, 30, false, true, 5)]
    public void The_crowd_knows_what_a_wicket_cost(int runs, int balls, bool isFirstBallDuck, bool isHatTrick, int cheer) =>
        Assert.Equal(cheer, CrowdAfterWicket.Cheer(runs, balls, isFirstBallDuck, isHatTrick));

    private static string? Text(Cue? cue) => cue is { } said ? $"{said.Event}/{said.SubType}" : null;
}
