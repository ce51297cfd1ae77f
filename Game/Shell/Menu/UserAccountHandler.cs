namespace Game;

/// <summary>Who the player is. Without a service he plays as a guest, with everything that is his kept here.</summary>
public sealed class UserAccountHandler : Panel
{
    protected override bool IsFullScreen => false;

    protected override Action? Back => Close;

    private static bool NeedsClubs => CONTROLLER.totalUserData.userData is { Tarvo.Hid: < 0 } or { WTarvo.Hid: < 0 };

    public void PlayAsGuest()
    {
        (CONTROLLER.LoginBy, CONTROLLER.ud_SignInPlatform) = (3, "Guest");
        Preferences.Set("ud_loginby", CONTROLLER.LoginBy);
        Close();
    }

    public void Close()
    {
        Disable();
        gameController.mainMenuManager.ForceOpenU11 = false;
        gameController.mainMenuManager.UpdateUI();
        if (NeedsClubs)
        {
            gameController.changeHomeTeam.Show();
        }
        else
        {
            OLNavigationCn.AddBackCallBack(gameController.mainMenuManager.QuitApp);
        }
    }

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(),
        Page.Header("Tarvo Cricket", "Who is playing?", Close),
        new Layers(
            new PhotoFigure("Photos/Cheer", 300).At(1, 1, -230, 130),
            new Plate(Skin.Card, (40, 36), new Column(
                22,
                new Text("Guest", TextStyle.Hero.At(72)),
                new Text("You need no account. Clubs, coins and matches are kept on this computer and wait for you here.", TextStyle.Body.At(19), Tone.Text2) { Lines = 4 },
                new Button("Play as a guest", PlayAsGuest, main: true, height: 60))).Size(560).At(0, .4f)).Grow());
}
