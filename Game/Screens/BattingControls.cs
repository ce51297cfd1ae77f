namespace Game;

/// <summary>The striker's buttons and his timing meter.</summary>
public sealed class BattingControls : MatchPage
{
    public bool isLoftClicked;

    public void ShowMe(bool enable, bool onResume)
    {
    }

    public void EnableShot(bool enable)
    {
    }

    public IEnumerator<Wait> EnableRun(bool shown)
    {
        yield return 0;
    }

    public void EnableCancelRun(bool enable)
    {
    }

    public void EnableDive(bool enable)
    {
    }

    public IEnumerator<Wait> RunCompleted()
    {
        yield return 0;
    }

    public void ShowBattingMeter()
    {
    }

    public void HideBattingMeter()
    {
    }
}
