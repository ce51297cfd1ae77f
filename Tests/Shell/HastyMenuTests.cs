/*
 * A seeded stream of random keys and clicks is sent through the menu, so a failing run can be
 * repeated with its seed. Afterwards the back key must restore the list of controls noted at the
 * start.
 */
namespace Tests;

public sealed class HastyMenuTests
{
    /// <summary>Whatever is clicked and struck in whatever order, also before a page stands: the menu never breaks and the back key still leads home.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void No_hasty_player_is_lost_in_the_menu(int seed)
    {
        const int inputs = 600;
        string[] keys = ["Escape", "Enter", "Enter", "Space", "Tab", "Left", "Right", "Up", "Down", "PageDown"];
        using var menu = new MenuWalk();
        var (home, dice) = (MenuWalk.Offered(), new Draws(seed));
        for (var input = 0; input < inputs; input++)
        {
            // One case strikes a key, one clicks anywhere on the page, and the rest click on an
            // offered control. The middle of the page is added to that list so that it is never
            // empty.
            var line = dice.Below(0, 3) switch
            {
                0 => $"key {dice.OneOf(keys)}",
                1 => $"click {dice.Below(0, 1280)} {dice.Below(0, 720)}",
                _ => $"click {dice.OneOf([.. InputScript.Offered.Select(each => FormattableString.Invariant($"{each.X} {each.Y}")), "640 360"])}",
            };
            menu.Do(line, steps: dice.Below(1, 40));
            // A hasty click may have started a match, which would end the test of the menu.
            if (GroundController.instance is not null)
            {
                Scene.Load("MainMenu");
            }
        }
        menu.Wait(100);
        for (var press = 0; press < 12 && !home.SequenceEqual(MenuWalk.Offered()); press++)
        {
            menu.Strike("Escape");
        }
        Assert.Equal(home, MenuWalk.Offered());
    }
}
