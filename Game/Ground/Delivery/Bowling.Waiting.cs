namespace Game;

/// <summary>While the player makes up his mind about a delivery, nobody stands like a statue.</summary>
public sealed partial class Bowling
{
    private Routine[] idling = [];

    public void StartIdling()
    {
        StopIdling();
        if (play.UserBowls)
        {
            idling = [play.Run(UmpireIdles()), play.Run(StrikerIdles()), play.Run(RunnerIdles())];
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
        GroundCues.Sound?.PlayInGroundSounds("ComeOn");
        while (true)
        {
            play.mainUmpireAnimation.play(play.IsSpinner
                ? play.bowlerSide == "left" ? "Umpire_SpinLeft" : "Umpire_SpinRight"
                : play.bowlerSide == "left" ? "Umpire_Idle_left" : "Umpire_Idle_right");
            yield return 10;
        }
    }

    private IEnumerator<Wait> StrikerIdles()
    {
        while (true)
        {
            yield return Dice.ForShow.UpTo(5, 8);
            play.strikerScript.crossFadeAnimation($"{play.Batting.batsmanTappingStyle}_IdleLoopVariation");
        }
    }

    private IEnumerator<Wait> RunnerIdles()
    {
        while (true)
        {
            yield return Dice.ForShow.UpTo(8, 10);
            play.runnerScript.setAnimationSpeed(1);
            play.runnerScript.crossFadeAnimation(RunnerClip($"Idle{Dice.ForShow.UpTo(1, 3)}"));
        }
    }
}
