namespace Game;

/// <summary>Length of a delivery by its height at the striker's crease.</summary>
public enum BallLength
{
    Yorker,
    FullPitch,
    GoodLength,
    ShortPitch,
    Bouncer,
}

/// <summary>A delivery as the striker meets it.</summary>
/// <param name="Offset">Metres by which it passes his middle stump on the off side, or to leg where it is negative; more if he took guard farther to leg.</param>
/// <param name="Height">Its height at the crease.</param>
/// <param name="Bowler">"fast", "medium" or "spin".</param>
public readonly record struct FacedBall(float Offset, float Height, string Bowler)
{
    public bool Spin => Bowler == "spin";

    public bool Fast => Bowler == "fast";

    public BallLength Length => Height switch
    {
        < .3f => BallLength.Yorker,
        < .7f => BallLength.FullPitch,
        < 1 => BallLength.GoodLength,
        _ when Spin => BallLength.GoodLength,
        < 1.6f => BallLength.ShortPitch,
        _ => BallLength.Bouncer,
    };

    public bool Full => Length <= BallLength.FullPitch;

    public bool Lifting => Length >= BallLength.ShortPitch;

    public bool InLine => Offset is >= -.15f and <= .2f;

    /// <summary>A fast ball at the height of the chest, made for a slog over point.</summary>
    public bool ChestHigh => Fast && Height is >= 1.35f and < 1.6f;
}
