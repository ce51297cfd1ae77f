namespace Game;

/// <summary>Close calls are looked at again, and the answer comes on the big screen.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds for which the screen says that a decision is pending, before the answer is near.</summary>
    private const float Pending = 3;

    private const float AnswerSeconds = 1.5f;

    private readonly ThirdUmpireBoard thirdUmpireBoard = Driver<ThirdUmpireBoard>("ThirdUmpireBoard");

    /// <summary>The match's control that skips a replay.</summary>
    public void SkipStumpingReplay() => SkipReplay();

    public void SkipThirdUmpireRunoutReplay() => SkipReplay();

    /// <param name="seconds">The closer it was, the longer he looks.</param>
    private IEnumerator<Wait> AskThirdUmpire(bool isOut, float seconds)
    {
        if (isStumpingAppeal)
        {
            GameModelScript.GameIsOnStumpingReplay();
        }
        else
        {
            GameModelScript.GameIsOnThirdUmpireRunoutReplay();
        }
        ShowReplay();
        if (replayModeValue)
        {
            ShowBrokenWicket();
        }
        yield return new Wait(Until: () => !replayModeValue || replayView == ReplayView.Over);
        GameModelScript.GameIsNotOnStumpingReplay();
        resetReplayValues();
        gatherFieldersForThirdUmpire();
        thirdUmpireBoard.ShowPending();
        yield return Pending + seconds;
        thirdUmpireBoard.ShowAnswer(isOut);
        yield return AnswerSeconds;
        thirdUmpireBoard.HideMe();
    }

    /// <summary>Everybody waits in groups while he looks.</summary>
    private void gatherFieldersForThirdUmpire()
    {
        action = GroundAction.Parked;
    }
}
