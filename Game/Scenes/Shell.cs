namespace Game;

/// <summary>What every scene has in front of its own pages. The first scene makes it, and it stays.</summary>
public static class Shell
{
    public static void Place(Scene scene)
    {
        new SceneObject("LoadingScreen", scene.Root).Add(new LoadingScreen());
        new SceneObject("PopupHandler", scene.Root).Add(new PopupHandler());
        new SceneObject("OLNavigationCn", scene.Root).Add(new OLNavigationCn());
        new SceneObject("AchievementPopUp", scene.Root).Add(new AchievementPopUpCn());
        new SceneObject("AdIntegrate", scene.Root).Add(new AdIntegrate());
    }
}
