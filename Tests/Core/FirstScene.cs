namespace Tests;

/// <summary>Only what keeps the player's data.</summary>
internal sealed class FirstScene : Scene
{
    public override void Build() => PlayerData.Place(this);
}
