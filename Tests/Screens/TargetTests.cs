/*
 * A match is driven by direct calls to the break between innings and to a tied super over, without
 * playing either. The global CONTROLLER holds the innings, the target and the team indices, so
 * QuickMatch.Enter comes before the host and its ground scene are made. After that the tests read
 * what the pages say and who is in the field.
 */
namespace Tests;

public sealed class TargetTests
{
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void The_break_tells_the_target_and_the_other_side_takes_the_field(int batsFirst, int batsLast)
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 4, window: false, ("Ground", () => new GroundScene()));
        // Batting first is team 0 when this is 1, and team 1 when it is 0.
        CONTROLLER.meFirstBatting = 1 - batsFirst;
        var match = GroundController.instance!.GameModelScript;
        match.SetTeamIndex();
        // A super over that was left is read by a match of two overs.
        (Sides.BattingClub.currentMatchScores, Sides.BattingClub.actualOvers) = (17, 1);
        match.ScoreBoardScript.ShowBall();

        match.SetTarget();
        host.RunSteps(1);
        // A score of 17 makes the target 18, and one over makes that 6 balls at 18.00. The innings
        // is still 0 here, as only the continue call below moves it on.
        Assert.Equal((0, 18), (CONTROLLER.currentInnings, CONTROLLER.TargetToChase));
        Assert.Contains("FROM 6 BALLS AT 18.00 RUNS PER OVER", Notice.Texts(match.MatchRecordScript.Tree));

        match.MatchRecordScript.onContinue();
        Assert.False(match.MatchRecordScript.Owner.On);
        Assert.Equal((1, batsLast, batsFirst), (CONTROLLER.currentInnings, CONTROLLER.BatTeamIndex, CONTROLLER.BowlTeamIndex));
        Assert.DoesNotContain(Notice.Texts(match.ScoreBoardScript.Tree), text => text.EndsWith("km/h", StringComparison.Ordinal));
        var dress = Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!;
        // The keeper is looked up in the side that bowls after the change, so a dress left over
        // from the first innings would fail.
        Assert.Equal(PlayerLook.ShirtName(Sides.Bowling.PlayerList.First(player => player.isKeeper).PlayerName), dress.LookOf("WicketKeeper").ShirtName);
    }

    [Fact]
    public void A_tie_is_told_and_the_continue_key_begins_its_super_over()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 4, window: false, ("Ground", () => new GroundScene()));
        var match = (GameModel)GroundController.instance!.GameModelScript;
        match.inGameSuperOverScript.ShowMe();
        host.RunSteps(60);
        match.UpdateAction(MatchAction.MatchOver);

        Devices.Press(Key.S);
        host.RunSteps(1);
        Assert.False(CONTROLLER.isQuit);
        // A new model object shows that another match has begun, and not that the tied one was
        // merely hidden.
        Assert.NotSame(match, GroundController.instance!.GameModelScript);
    }
}
