/*
 * Fills the sides, gives one batsman known figures and compares the texts that the celebration,
 * arrival and departure cards show after UpdateRecord. The cards get only a team and a player
 * index and look up the rest in CONTROLLER, so the figures must be in place before the call.
 */
namespace Tests;

public sealed class MilestoneCardTests
{
    [Theory]
    [InlineData("R", "RIGHT HAND BATTER")]
    [InlineData("L", "LEFT HAND BATTER")]
    public void A_card_tells_of_the_celebrated_batsman_of_the_side_that_bats(string hand, string style)
    {
        QuickMatch.FillSides();
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BatTeamIndex) = (1, 1);
        var batsman = CONTROLLER.PlayingTeamList[1].PlayerList[3].BatsmanList;
        (batsman.BattingHand, batsman.RunsScored, batsman.BallsPlayed) = (hand, 52, 31);
        var card = new BatsmanCelebration();

        // Indices count from zero, so player 3 is "GUEST 4". The star behind 52 marks an innings
        // that is not over.
        card.UpdateRecord(1, 3);

        Assert.Equal(("GUEST 4", style, "52*", "31 BALLS"), (card.playerName.Value, card.playerBatStyle.Value, card.runsScored.Value, card.ballsPlayed.Value));
    }

    /// <summary>He comes with what he has done in the earlier seasons of his league, and goes with this innings.</summary>
    [Theory]
    [InlineData(CONTROLLER.GenderState.Men, "31 900 4 1")]
    [InlineData(CONTROLLER.GenderState.Women, "12 300 2 0")]
    public void A_batsman_comes_and_goes_with_his_own_figures(CONTROLLER.GenderState league, string career)
    {
        QuickMatch.FillSides();
        CONTROLLER.genderState = league;
        // Both leagues get different careers, so a card that reads the wrong one is found out.
        CONTROLLER.allTeamBiosMen = new() { BioData = [new() { BatInnings = 31, Runs = 900, Fifties = 4, Hundreds = 1 }] };
        CONTROLLER.allTeamBiosWomen = new() { BioData = [new() { BatInnings = 12, Runs = 300, Fifties = 2, Hundreds = 0 }] };
        var batsman = CONTROLLER.PlayingTeamList[0].PlayerList[3].BatsmanList;
        (batsman.RunsScored, batsman.BallsPlayed, batsman.Fours, batsman.Sixes) = (52, 40, 6, 3);
        var (comes, goes) = (new BatsmanRecord(), new BatsmanInfo());

        comes.UpdateRecord(0, 3);
        goes.UpdateRecord(0, 3);

        Assert.Equal(career, $"{comes.InningsPlayed.Value} {comes.RunsScored.Value} {comes.FiftiesCount.Value} {comes.HundredsCount.Value}");
        // The last number is the strike rate, 52 runs off 40 balls: 52 / 40 * 100 = 130.
        Assert.Equal("52 40 6 3 130", $"{goes.runsScored.Value} {goes.ballsPlayed.Value} {goes.noOfFours.Value} {goes.noOfSixes.Value} {goes.strikeRate.Value}");
    }
}
