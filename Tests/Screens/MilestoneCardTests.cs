namespace Tests;

public sealed class MilestoneCardTests
{
    [Theory]
    [InlineData("R", "RIGHT HAND BATTER")]
    [InlineData("L", "LEFT HAND BATTER")]
    public void A_card_tells_of_the_celebrated_batsman_of_the_side_that_bats(string hand, string style)
    {
        Defaults.Restore();
        QuickMatch.FillSides();
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BatTeamIndex) = (1, 1);
        var batsman = CONTROLLER.PlayingTeamList[1].PlayerList[3].BatsmanList;
        (batsman.BattingHand, batsman.RunsScored, batsman.BallsPlayed) = (hand, 52, 31);
        var card = new BatsmanCelebration();

        card.UpdateRecord(1, 3);

        Assert.Equal(("GUEST 4", style, "52*", "31 BALLS"), (card.playerName.Value, card.playerBatStyle.Value, card.runsScored.Value, card.ballsPlayed.Value));
    }
}
