namespace Game;

/// <summary>While the player makes up his mind about a delivery, nobody stands like a statue.</summary>
public sealed partial class Bowling
{
    private Routine[] idling = [];

    /// <summary>The bowler polishes the ball at his mark, with the hand that will bowl it.</summary>
    public static string Shines => CONTROLLER.BowlerHand == "left" ? "BallShining1 left" : "BallShining1";

    public void StartIdling()
    {
        StopIdling();
        if (play.UserBowls)
        {
            idling = [play.Run(SomebodyCalls()), play.Run(UmpireIdles()), play.Run(StrikerIdles()), play.Run(RunnerIdles())];
        }
    }

    private void StopIdling()
    {
        foreach (var idle in idling)
        {
            idle.Halt();
        }
    }

    /// <summary>Only to who can bowl: another machine may still have to come to the ball.</summary>
    private IEnumerator<Wait> SomebodyCalls()
    {
        yield return new Wait(Until: () => play.GameModelScript.action == MatchAction.Bowling);
        yield return 10;
        GroundCues.Sound?.PlayInGroundSounds("ComeOn");
    }

    private IEnumerator<Wait> UmpireIdles()
    {
        while (true)
        {
            yield return 10;
            play.mainUmpireAnimation.play(play.IsSpinner
                ? play.bowlerSide == "left" ? "Umpire_SpinLeft" : "Umpire_SpinRight"
                : play.bowlerSide == "left" ? "Umpire_Idle_left" : "Umpire_Idle_right");
        }
    }

    private IEnumerator<Wait> StrikerIdles()
    {
        while (true)
        {
            yield return Dice.ForShow.UpTo(5, 8);
            play.strikerScript.crossFadeAnimation($"{batting.batsmanTappingStyle}_IdleLoopVariation");
        }
    }

    private IEnumerator<Wait> RunnerIdles()
    {
        while (true)
        {
            yield return Dice.ForShow.UpTo(8, 10);
            play.runnerScript.setAnimationSpeed(1);
            play.runnerScript.crossFadeAnimation(play.RunnerClip($"Idle{Dice.ForShow.UpTo(1, 3)}"));
        }
    }
}
