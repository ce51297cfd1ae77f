/*
 * Walks the main menu by keys while an update is forced, then lifts the force and walks on, to
 * show that keys can bring up a notice once nothing holds them back.
 */
namespace Tests;

public sealed class UpdateTests
{
    [Fact]
    public void No_key_reaches_the_menu_behind_a_forced_update()
    {
        using var menu = new MenuWalk();
        AppUpdate.Read(99, canPlay: true, "", isForced: true, "Please update.");
        // The second round shows the menu anew, which must not open a way past the update.
        for (var visit = 0; visit < 2; visit++)
        {
            GameController.instance!.mainMenuManager.Show();
            menu.Wait(2);
            menu.Strike("Tab", "Tab", "Enter", "Down", "Right", "Enter", "Escape");
            Assert.Equal("", Notice.Now);
            Assert.Equal(["Update"], MenuWalk.Offered());
        }
        AppUpdate.Read(CONTROLLER.CURRENT_VERSION, canPlay: true, "", isForced: false, "");
        GameController.instance!.mainMenuManager.ShowForcedUpdate();
        menu.Press("Settings");
        menu.Strike("Escape", "Escape");
        Assert.NotEqual("", Notice.Now);
    }
}
