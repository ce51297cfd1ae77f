namespace Game;

/// <summary>What the match asks of the director of its scenes, each of which hands back when it is over.</summary>
public interface IMatchScenes
{
    /// <summary>Before a ball, 0, the director takes over the picture; after a scene, 1, he gives it back.</summary>
    void HideAllForCutscenes(int status);

    /// <summary>Nothing happens in the scene any more; its last picture stays.</summary>
    void StopStaging();

    /// <summary>A side is seen asking for a review; see <see cref="Replays.drsAppealBy"/>.</summary>
    void showBatsmanForDRS(Action goOn);

    /// <summary>The ball of the over, from 0, on which a boundary may be celebrated.</summary>
    int cutSceneBall { set; }

    Occasions Occasions { get; }

    int action { set; }

    /// <summary>The fielders have walked out, and their last picture stays until the next scene.</summary>
    bool HasWalkedOut { get; }

    /// <summary>Ends whatever runs between two balls and goes on to the next.</summary>
    void bowlNextBall();

    void ShowBatsmanFourSixCutscene();

    void TapBatsmanGenericFourSix();

    void TapBatsmanHumanoidFourSix();

    /// <summary>Something has passed the time in this over already.</summary>
    bool HadInterlude { get; }

    /// <summary>A fielder is seen on the way to his new place; then the player goes on bowling.</summary>
    void showManualFieldCutScene();

    void afterManualFieldCutScenes();

    IEnumerator<Wait> placeFielders();

    /// <summary>The fielders walk out; it ends in <see cref="fieldersEntryNextScene"/>.</summary>
    IEnumerator<Wait> FieldersEntry();

    void fieldersEntryNextScene();

    void ResetBatsmenPosition();

    /// <summary>Decides who has won and celebrates it.</summary>
    void playCelebrationAnimation();

    void EndCeremony();
}
