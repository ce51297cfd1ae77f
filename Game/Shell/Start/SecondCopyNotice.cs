namespace Game;

/// <summary>Whoever starts the game twice must not think that his progress is gone.</summary>
public sealed class SecondCopyNotice : Component
{
    protected override void Begin() => PopupHandler.instance!.singleActionPopup.Show(
        "The game is already open. This second copy has a player of its own; your progress is in the first one.", "OK");
}
