namespace Game;

/// <summary>The first scene: it reads the player's data, greets a new player and leads into the menu.</summary>
public sealed class StartScene : Scene
{
    public override void Build()
    {
        BuildData.Write();
        Shell.Place(this);
        PlayerData.Place(this);
        new SceneObject("SplashScreen", Root).Add(new SplashScreen());
        new SceneObject("PreloadPage", Root).Add(new PreloadPage
        {
            welcomeScreen = new SceneObject("WelcomeScreen", Root) { On = false }.Add(new WelcomeScreen()),
            gdprScreen = new SceneObject("GdprScreen", Root) { On = false }.Add(new ConsentScreen()),
        });
    }
}
