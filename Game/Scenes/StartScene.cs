namespace Game;

/// <summary>The first scene: it reads the player's data, greets a new player and leads into the menu.</summary>
public sealed class StartScene : Scene
{
    /// <summary>Another copy has the player's data open; this one has a player of its own.</summary>
    public bool IsSecondCopy { get; init; }

    public override void Build()
    {
        BuildData.Write();
        Shell.Place(this);
        PlayerData.Place(this);
        if (IsSecondCopy)
        {
            new SceneObject("SecondCopyNotice", Root).Add(new SecondCopyNotice());
        }
        new SceneObject("SplashScreen", Root).Add(new SplashScreen());
        new SceneObject("PreloadPage", Root).Add(new PreloadPage
        {
            welcomeScreen = new SceneObject("WelcomeScreen", Root) { On = false }.Add(new WelcomeScreen()),
            gdprScreen = new SceneObject("GdprScreen", Root) { On = false }.Add(new ConsentScreen()),
        });
    }
}
