namespace Game;

/// <summary>What the match asks of the director of walks: onto the ground, out to bat, and back.</summary>
public interface IMatchIntro
{
    /// <summary>Shows the ground before the toss.</summary>
    void initGameIntro();

    /// <summary>The player has seen enough of the ground.</summary>
    void EndPreview();

    /// <summary>Shows the ground before the second innings.</summary>
    void setCameraIntro2();

    void skipIntro2();

    void setOpenersAnimation();

    void showStriker();

    /// <summary>Ends the present shot.</summary>
    void destroyGO();

    void initBatsmanExit();

    void batsmanExitStopped();

    void initBatsmanEntry();

    void batsmanEntryStopped();
}
