using Engine;
using Game;

namespace Tools.Saves;

/// <summary>Only what keeps the player's record.</summary>
public sealed class SavingScene : Scene
{
    public override void Build() => PlayerData.Place(this);
}
