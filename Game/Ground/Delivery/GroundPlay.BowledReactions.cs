namespace Game;

/// <summary>How everybody takes it that the stumps are hit.</summary>
public abstract partial class GroundPlay
{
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
            CelebrateWith(fielder10Transform);
            mainUmpireAnimation.setSpeed(1);
            mainUmpireAnimation.play(Dice.ForShow.Below(0, 25) switch { < 9 => "Out", < 17 => "Out2", _ => "Out3" });
        }
        else
        {
            BowlerInField.Script.CustomCrossFadeAnimation(Dice.ForShow.OneOf(regrets), .1f);
            wicketKeeperAnimation.crossFadeCatch("Disappointed3", .2f);
        }
    }
}
