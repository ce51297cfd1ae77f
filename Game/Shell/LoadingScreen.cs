namespace Game;

/// <summary>Covers the change from one scene to another.</summary>
public static class LoadingScreen
{
    /// <param name="tips">The group of tips shown meanwhile.</param>
    public static void ShowSceneLoading(string tips, string text, string scene) => Scene.Load(scene);
}
