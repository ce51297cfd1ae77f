/*
 * Shows 3, 2 and 1 in turn and then lets the match go on. Each number's tween starts the next step
 * when it ends, and the last one calls PlayGame. The back key is off from ShowMe until the page is
 * hidden.
 */
namespace Game;

/// <summary>Counts down to play, in real time, since the match still stands.</summary>
public sealed class ResumeGame : MatchPage
{
    private readonly Text displayText = new("", TextStyle.Hero.At(160), align: Side.Middle) { Glow = true };
    private Tween? count;

    public override int Order => PageLayer.Top;

    public override void ShowMe()
    {
        base.ShowMe();
        OLNavigationCn.Instance?._interActable = false;
        Show("3", ShowCountDownTwo);
    }

    public void ShowCountDownTwo() => Show("2", ShowCountDownOne);

    public void ShowCountDownOne() => Show("1", PlayGame);

    public void PlayGame()
    {
        HideMe();
        GameModelScript.Pause.HideResumeGamePopup(false);
    }

    public void StopCoroutineNow()
    {
        // Stopped before the page is hidden, or the running tween could still lead on to PlayGame.
        count?.Stop();
        HideMe();
    }

    /// <summary>The back key counts again, however the countdown has ended.</summary>
    protected override void Hidden() => OLNavigationCn.Instance?._interActable = true;

    protected override Widget Layout() => new Layers(displayText.At(.5f, .45f));

    private void Show(string number, Action next)
    {
        displayText.Value = number;
        // Holds the tween of the current number, so StopCoroutineNow stops the right one.
        count = displayText.Vary(1.25f, 1, 1, size => displayText.LocalScale = new Vector3(size, size, 1)).Ease(Ease.OutCubic).RealTime().Then(next);
    }
}
