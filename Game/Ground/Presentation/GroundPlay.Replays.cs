namespace Game;

/// <summary>The last ball once more.</summary>
public abstract partial class GroundPlay
{
    private void ReplayCameraMovement()
    {
    }

    private void ShowReplay() => SkipReplay();

    private void HideReplyTemp() => GameModelScript.ReplayCompleted();
}
