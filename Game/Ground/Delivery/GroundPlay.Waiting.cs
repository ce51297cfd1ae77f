namespace Game;

/// <summary>While the player makes up his mind about a delivery, nobody stands like a statue.</summary>
public abstract partial class GroundPlay
{
    private Routine[] idling = [];

    private void StartIdling()
    {
        StopIdling();
        if (UserBowls)
        {
            idling = [Run(UmpireIdles()), Run(StrikerIdles()), Run(RunnerIdles())];
        }
    }

    private void StopIdling()
    {
        foreach (var idle in idling)
        {
            idle.Halt();
        }
    }

    private IEnumerator<Wait> UmpireIdles()
    {
        yield return 10;
        Sound?.PlayInGroundSounds("ComeOn");
        while (true)
        {
            mainUmpireAnimation.play(IsSpinner
                ? bowlerSide == "left" ? "Umpire_SpinLeft" : "Umpire_SpinRight"
                : bowlerSide == "left" ? "Umpire_Idle_left" : "Umpire_Idle_right");
            yield return 10;
        }
    }

    private IEnumerator<Wait> StrikerIdles()
    {
        while (true)
        {
            yield return Dice.ForShow.UpTo(5, 8);
            strikerScript.crossFadeAnimation($"{batsmanTappingStyle}_IdleLoopVariation");
        }
    }

    private IEnumerator<Wait> RunnerIdles()
    {
        while (true)
        {
            yield return Dice.ForShow.UpTo(8, 10);
            runnerScript.setAnimationSpeed(1);
            runnerScript.crossFadeAnimation(RunnerClip($"Idle{Dice.ForShow.UpTo(1, 3)}"));
        }
    }
}
