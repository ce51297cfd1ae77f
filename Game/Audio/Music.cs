/*
 * Plays the menu's loop and the highlights' loop from two sources that both follow the music
 * setting. Starting the menu stops the highlights, while ending the highlights only holds them.
 */
namespace Game;

/// <summary>Two pieces: the menu's never ends, the other accompanies highlights.</summary>
internal sealed class Music : Component
{
    private const string MenuPiece = "Sound/MainmenuBGM/BGM_01", HighlightsPiece = "Sound/HighlightsBGM/HighlightsBGM_01";

    /// <summary>Part of the full volume in a second.</summary>
    private const float FadeRate = .285f;

    private const float BehindVoice = .285f;

    private readonly SoundSource menu = new(() => SoundSettings.Music), highlights = new(() => SoundSettings.Music);

    public void PlayInMenu()
    {
        highlights.Stop();
        menu.Hold(false);
        // Fade may have left the level low, and it would stay so.
        menu.Level = 1;
        menu.Loop(MenuPiece);
    }

    public void Fade(float level) => menu.Glide(level, FadeRate);

    public void Hold(bool holds) => menu.Hold(holds);

    public void PlayHighlights(bool plays)
    {
        highlights.Hold(!plays);
        if (plays)
        {
            highlights.Loop(HighlightsPiece);
        }
    }

    /// <summary>
    /// The rate is meant for the full range, so falling from 1 to .285 in "2 seconds" takes about
    /// 1.4.
    /// </summary>
    public void LowerHighlights(float seconds) => highlights.Glide(BehindVoice, 1 / seconds);

    public void RaiseHighlights() => highlights.Level = 1;

    protected override void Ready()
    {
        Owner.Add(menu);
        Owner.Add(highlights);
    }
}
