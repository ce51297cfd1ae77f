namespace Tests;

public sealed class FrontPageTests
{
    [Fact]
    public void A_match_that_was_left_goes_on_from_the_front_page()
    {
        using var host = new Host("", seed: 3, window: false, ("MainMenu", () => new MenuScene()), ("Ground", () => new GroundScene()));
        Assert.Throws<InvalidOperationException>(() => Press("Continue"));

        QuickMatch.Enter();
        CONTROLLER.TeamList[0].currentMatchScores = 17;
        AutoSave.SaveNow();
        Scene.Load("MainMenu");
        host.RunSteps(2);
        Press("Continue");
        host.RunSteps(3);
        host.Pause(true);
        host.Pause(false);
        host.RunSteps(300);
        Assert.Equal(17, CONTROLLER.TeamList[0].currentMatchScores);

        var match = GroundController.instance!.GameModelScript;
        match.GamePaused(true);
        match.PauseGameScreenScript.ExitGameFunc();
        host.RunSteps(2);
        Press("New match");
        host.RunSteps(300);
        Assert.Equal(MatchAction.Toss, GroundController.instance!.GameModelScript.action);
        Assert.Equal(0, CONTROLLER.TeamList[0].currentMatchScores);
    }

    [Fact]
    public void The_program_begins_with_a_match_or_offers_the_one_that_was_left()
    {
        using var host = new Host(
            "", seed: 3, window: false, ("Preloader", () => new StartScene()), ("MainMenu", () => new MenuScene()), ("Ground", () => new GroundScene()));
        host.RunSteps(3);
        Assert.NotNull(GroundController.instance);

        AutoSave.SaveNow();
        Scene.Load("Preloader");
        host.RunSteps(3);
        Press("Continue");
    }

    [Fact]
    public void A_match_that_cannot_be_read_any_more_gives_way_to_a_new_one()
    {
        using var host = new Host("", seed: 3, window: false, ("MainMenu", () => new MenuScene()), ("Ground", () => new GroundScene()));
        QuickMatch.Enter();
        AutoSave.WriteFile("<SavedDetail>");
        Scene.Load("MainMenu");
        host.RunSteps(2);
        Press("Continue");
        host.RunSteps(300);

        Assert.Equal(MatchAction.Toss, GroundController.instance!.GameModelScript.action);
    }

    private static void Press(string text)
    {
        var page = Scene.Current.Find("MainMenu")!.Get<MainMenu>()!;
        Buttons(page.Tree).First(button => button.Visible && button.Value == text).Press();
    }

    private static IEnumerable<Button> Buttons(SceneObject part) =>
        part.Children.SelectMany(Buttons).Concat(part is Button button ? [button] : []);
}
