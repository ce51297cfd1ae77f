namespace Game;

/// <summary>Music of the menu, and the language of the commentators.</summary>
public sealed partial class SoundController
{
    public CommentaryLanguage ActiveCommentaryLanguage;

    public void ToggleMainMenuBGM(bool isOn)
    {
    }
}
