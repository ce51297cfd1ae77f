/*
 * Lets the player pick the men's or the women's league on the way from the main menu into a mode.
 * Layout places two posters side by side, each with a button that ends in Choose, which stores the
 * league and opens the panel for the game mode set earlier. Back and the header both go to Leave,
 * which returns to the main menu.
 */
namespace Game;

/// <summary>Men's or women's league, before the mode that was chosen.</summary>
public sealed class GenderSelectionPanel : Panel
{
    protected override Action? Back => Leave;

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(),
        Page.Header("Play", "Choose your league", Leave, Page.Wallet()),
        new Row(24, League("Men's league", "Men", main: true), League("Women's league", "Women", main: false)).Packed(Side.Stretch).Grow(),
        Page.Foot(null, ("ESC", "Back"), ("ENTER", "Go on")));

    private Layers League(string name, string league, bool main)
    {
        // A negative number becomes club 0, so -1 still gives a photo path and colours.
        var club = Math.Max(0, main ? CONTROLLER.totalUserData.userData.Tarvo.Hid : CONTROLLER.totalUserData.userData.WTarvo.Hid);
        return new Layers(
            new Poster($"Photos/Captain/{league}/{club}", ClubColours.Of(club).Main, metre: 330, below: 190),
            new Button(name, () => Choose(main ? CONTROLLER.GenderState.Men : CONTROLLER.GenderState.Women), main, height: 64).Size(340).At(.5f, 1, 0, -28)).Grow();
    }

    private void Choose(CONTROLLER.GenderState league)
    {
        // Stored before next.Show, so that a panel reading the league as it opens finds the new
        // one.
        CONTROLLER.genderState = league;
        Panel next = CONTROLLER.gameMode switch
        {
            CONTROLLER.GameMode.Tournament => gameController.tournamentManager,
            CONTROLLER.GameMode.SuperOver => gameController.superOverManager,
            CONTROLLER.GameMode.Zezodadu11 => gameController.ultimateTeamManeger,
            _ => gameController.quickPlayManager,
        };
        next.Show();
        Disable();
    }

    private void Leave()
    {
        Disable();
        gameController.mainMenuManager.Show();
    }
}
