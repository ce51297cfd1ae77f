using Engine;
using Game;

namespace Tools.Saves;

/// <summary>Only what keeps the player's record.</summary>
internal sealed class SavingScene : Scene
{
    public override void Build()
    {
        new SceneObject("EncryptionService", Root).Add(new EncryptionService());
        new SceneObject("UserDataSynchronizer", Root).Add(new UserDataSynchronizer());
    }
}
