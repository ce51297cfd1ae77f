/*
 * Settles a match of one over, two wickets and no toss, then the default choice, and checks that
 * the second settling leaves nothing of the first in the shared CONTROLLER state.
 */
namespace Tests;

public sealed class NewMatchTests
{
    /// <summary>The levels of the ladder have one over and two wickets, and so has a super over.</summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(3, 20)]
    public void After_a_single_over_a_match_has_its_full_length_again(int place, int overs)
    {
        (NewMatch.AsChosen with { Overs = 1, Wickets = 2, HasToss = false, Camera = 1 }).Settle();
        Assert.Equal((1, 2, true, 1), (CONTROLLER.ChosenOvers, CONTROLLER.totalWickets, CONTROLLER.skipToss, CONTROLLER.cameraType));
        // Raised by hand, so that the last assertion passes only if Settle itself lowers all
        // three.
        CONTROLLER.GameStartsFromSave = CONTROLLER.isSuperOver = CONTROLLER.isSuperOverStarted = true;

        CONTROLLER.oversSelectedIndex = place;
        NewMatch.AsChosen.Settle();
        Assert.Equal((overs, 10, false, 0), (CONTROLLER.ChosenOvers, CONTROLLER.totalWickets, CONTROLLER.skipToss, CONTROLLER.cameraType));
        Assert.False(CONTROLLER.GameStartsFromSave || CONTROLLER.isSuperOver || CONTROLLER.isSuperOverStarted);
    }
}
