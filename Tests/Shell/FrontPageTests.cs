/*
 * Saved matches are tested by leaving the ground and entering quick play again. Continue must
 * bring the saved score back, while a new match, or a save that cannot be read, must begin at the
 * toss.
 */
namespace Tests;

/// <summary>From the main menu into a match and back, as a player goes.</summary>
public sealed class FrontPageTests
{
    [Fact]
    public void A_match_that_was_left_goes_on_from_quick_play()
    {
        using var menu = new MenuWalk();
        menu.Press("Quick play", "Men's league", "Play");
        menu.Wait(300);
        // The 17 is a mark: it returns only if the saved match is loaded.
        CONTROLLER.TeamList[0].currentMatchScores = 17;
        AutoSave.SaveNow();
        var match = GroundController.instance!.GameModelScript;
        match.GamePaused(true);
        match.PauseGameScreenScript.ExitGameFunc();
        menu.Wait(60);

        menu.Press("Quick play", "Men's league", "Continue");
        menu.Wait(300);
        Assert.Equal(17, CONTROLLER.TeamList[0].currentMatchScores);

        Scene.Load("MainMenu");
        menu.Wait(60);
        menu.Press("Quick play", "Men's league", "New match");
        menu.Wait(300);
        Assert.Equal((MatchAction.Toss, 0), (GroundController.instance!.GameModelScript.action, CONTROLLER.TeamList[0].currentMatchScores));
    }

    [Fact]
    public void A_match_that_cannot_be_read_any_more_gives_way_to_a_new_one()
    {
        using var menu = new MenuWalk();
        QuickMatch.Enter();
        // A lone opening tag is no readable save, yet Continue is still offered and must lead into
        // a match.
        AutoSave.WriteFile("<SavedDetail>");
        menu.Press("Quick play", "Men's league", "Continue");
        menu.Wait(300);
        Assert.Equal(MatchAction.Toss, GroundController.instance!.GameModelScript.action);
    }
}
