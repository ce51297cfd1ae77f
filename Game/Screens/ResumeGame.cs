/*
 * Showing schedules PlayGame through After with 0, and StopCoroutineNow cancels by that same
 * method.
 */
namespace Game;

/// <summary>Counts down to play.</summary>
public sealed class ResumeGame : MatchPage
{
    public override void ShowMe() => After(0, PlayGame);

    public void StopCoroutineNow() => Cancel(PlayGame);

    private void PlayGame() => GameModelScript.HideResumeGamePopup(false);
}
