namespace Game;

/// <summary>Introduces the match and walks batsmen in and out. What is not shown yet hands back at once.</summary>
public sealed class Intro : Component, IMatchIntro
{
    /// <summary>Time to read a batsman's card, unless a tap goes on.</summary>
    private const float CardSeconds = 3;

    private MatchPlay? match;

    private MatchPlay GameModelScript => match ??= Scene.Current.Find("GameModelScript")!.Get<MatchPlay>()!;

    public void UpdateIntro()
    {
    }

    public void initGameIntro() => After(0, GameModelScript.playReverseMatchInfo);

    public void setCameraIntro2() => After(0, skipIntro2);

    public void skipIntro2() => GameModelScript.showMatchDetails();

    public void setOpeners()
    {
    }

    public void setOpenersAnimation() => After(0, GameModelScript.showOpenersRecord);

    public void showStriker() => After(0, GameModelScript.introCompleted);

    public void destroyGO()
    {
    }

    public void initBatsmanExit() => After(CardSeconds, batsmanExitStopped);

    public void batsmanExitStopped()
    {
        Cancel(batsmanExitStopped);
        GameModelScript.batsmanExitStopped();
    }

    public void initBatsmanEntry() => After(CardSeconds, batsmanEntryStopped);

    public void batsmanEntryStopped()
    {
        Cancel(batsmanEntryStopped);
        GameModelScript.batsmanEntryStopped();
    }
}
