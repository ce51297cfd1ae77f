namespace Game;

/// <summary>Everything that keeps the player's data, and the sound. The first scene places it, and it stays.</summary>
public static class PlayerData
{
    public static void Place(Scene scene)
    {
        // Whoever reads the settings of a new scene finds the sound ready for it.
        new SceneObject("SoundController", scene.Root).Add(new SoundController());
        new SceneObject("EncryptionService", scene.Root).Add(new EncryptionService());
        new SceneObject("UserDataSynchronizer", scene.Root).Add(new UserDataSynchronizer());
        new SceneObject("PlayerPrefs", scene.Root).Add(new LoadPlayerPrefs());
        new SceneObject("VersionEncryptor", scene.Root).Add(new VersionEncryptor());
        new SceneObject("SaveNotice", scene.Root).Add(new SaveNotice());
        new SceneObject("NetworkCheck", scene.Root).Add(new NetworkCheck());
        new SceneObject("ServiceLink", scene.Root).Add(new ServiceLink());
    }
}
