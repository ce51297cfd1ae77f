using Engine;
using Game;

namespace Tools.Saves;

/// <summary>Only what keeps the player's record.</summary>
internal sealed class SavingScene : Scene
{
    public override void Build() => PlayerData.Place(this);
}
