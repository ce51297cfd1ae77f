namespace Game;

/// <summary>The score strip of a mode that has one of its own.</summary>
public interface IMatchStrip
{
    void ShowMe();

    void HideMe();

    void HidePause(bool hide);

    bool isPauseBtnActive();

    /// <summary>The ball just scored has its sign.</summary>
    void UpdateCurrentBallInfo();

    void NewOver();
}
