namespace Game;

/// <summary>Music of the menu and of highlights.</summary>
public sealed partial class SoundController
{
    /// <summary>The menu's music goes on during a match, this much softer.</summary>
    private const float InMatch = .25f;

    private readonly Music music = new();
    private string scene = "";

    private bool IsOnGround => CONTROLLER.IsGround(scene);

    public void ToggleMainMenuBGM(bool isOn)
    {
        if (scene == CONTROLLER.SCENENAME_MAINMENU)
        {
            music.PlayInMenu();
        }
    }

    /// <summary>Lets the menu's music become as loud as this part of its volume in the menu.</summary>
    public void PlayBGM(float level) => music.Fade(level);

    public void ToggleHighlightBGM(bool isOn)
    {
        if (IsOnGround)
        {
            music.PlayHighlights(isOn);
        }
    }

    /// <summary>The music steps back behind a commentator.</summary>
    public void FadeHighlightBg(float seconds) => music.LowerHighlights(seconds);
}
