namespace Game;

/// <summary>How everybody takes it that the stumps are hit.</summary>
public abstract partial class GroundPlay
{
    private static readonly string[] dances =
    [
        "HouseDance1", "HouseDance2", "HouseDance3", "HouseDance4", "chicken_dance", "DanceRun", "SambaDance1", "SambaDance2",
        "SambaDance3", "silly_dancing", "GangnamStyle1", "GangnamStyle2", "GangnamStyle3",
    ];

    private static readonly string[] celebrations =
    [
        "RunsForJoy1", "RunsForJoy2", "FielderCelebration_2", "FielderCelebration_4", "FielderCelebration_11",
    ];

    private static readonly string[] regrets =
    [
        "jumping", "Disappointed3", "Disappointed2", "relieved_sigh", "look_away_gesture", "annoyed_head_shake",
        "shaking_head_no", "thoughtful_head_shake",
    ];

    private void ReactToBowled(bool isOut)
    {
        CueBowled(isOut);
        if (isOut)
        {
            var isStar = Striker.battingSkill > 60;
            fielderScript[10].CustomCrossFadeAnimation(Dice.ForShow.OneOf(isStar && Dice.ForShow.Real(0, 100) < 10 ? dances : celebrations), .1f);
            mainUmpireAnimation.setSpeed(1);
            mainUmpireAnimation.play(Dice.ForShow.Below(0, 25) switch { < 9 => "Out", < 17 => "Out2", _ => "Out3" });
            if (BatsmanCanShowDisappointment())
            {
                strikerScript.crossFadeAnimation("BowledDisappointed");
                strikerScript.setAnimationSpeed(.6f);
            }
        }
        else
        {
            fielderScript[10].CustomCrossFadeAnimation(Dice.ForShow.OneOf(regrets), .1f);
        }
        TurnBeside(BowlerInField, isOut ? wicketKeeperTransform : null);
        wicketKeeperAnimation.crossFadeCatch("jumping", .2f);
        makeFieldersToCelebrate();
    }
}
