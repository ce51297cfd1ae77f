namespace Game;

/// <summary>Everything that keeps the player's data. The first scene places it, and it stays.</summary>
public static class PlayerData
{
    public static void Place(Scene scene)
    {
        new SceneObject("EncryptionService", scene.Root).Add(new EncryptionService());
        new SceneObject("UserDataSynchronizer", scene.Root).Add(new UserDataSynchronizer());
        new SceneObject("PlayerPrefs", scene.Root).Add(new LoadPlayerPrefs());
        new SceneObject("VersionEncryptor", scene.Root).Add(new VersionEncryptor());
        new SceneObject("NetworkCheck", scene.Root).Add(new NetworkCheck());
    }
}
