namespace Game;

/// <summary>How everybody takes it that the stumps are hit.</summary>
public sealed partial class Contact
{
    private static readonly string[] regrets =
    [
        "jumping", "Disappointed3", "Disappointed2", "relieved_sigh", "look_away_gesture", "annoyed_head_shake",
        "shaking_head_no", "thoughtful_head_shake",
    ];

    private void ReactToBowled(bool isOut)
    {
        GroundCues.CueBowled(isOut);
        if (isOut)
        {
            celebrations.CelebrateWith(play.fielder10Transform);
            play.mainUmpireAnimation.setSpeed(1);
            play.mainUmpireAnimation.play(Dice.ForShow.Below(0, 25) switch { < 9 => "Out", < 17 => "Out2", _ => "Out3" });
        }
        else
        {
            play.BowlerInField.Script.CustomCrossFadeAnimation(Dice.ForShow.OneOf(regrets), .1f);
            play.wicketKeeperAnimation.crossFadeCatch("Disappointed3", .2f);
        }
    }
}
