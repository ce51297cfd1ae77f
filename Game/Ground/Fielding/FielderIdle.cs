namespace Game;

/// <summary>What a fielder does who keeps the ball, because nobody runs.</summary>
/// <param name="Fade">Part of the clip over which he changes into it.</param>
public readonly record struct FielderIdle(string Clip, float Fade)
{
    public static FielderIdle Draw() => Dice.ForShow.Real(0, 100) switch
    {
        < 12 => new("walkBackward", .05f),
        < 75 => new("walkForward", .05f),
        _ => new("BallShining3", .05f),
    };
}
