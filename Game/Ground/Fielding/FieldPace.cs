namespace Game;

/// <summary>How fast the fielders run, and how far from the ball's direction they still care.</summary>
/// <param name="Speed">Metres a second.</param>
/// <param name="Window">Degrees to either side of the ball's line.</param>
public readonly record struct FieldPace(float Speed, float Window)
{
    /// <summary>Those who run after a ball that the keeper let through.</summary>
    public static FieldPace BehindTheKeeper => new(6.5f, 150);

    /// <param name="ball">The ball's bearing.</param>
    public static FieldPace For(bool userBats, string difficulty, float ball)
    {
        if (userBats && difficulty == "hard")
        {
            return new(8, 60);
        }
        return new(ball is > 30 and < 150 ? 7.1f : userBats ? 7 : 6, userBats ? 50 : 30);
    }

    /// <summary>Whoever is nearest to the ball's line always goes.</summary>
    public FieldPace Reaching(float nearest) => nearest < Window ? this : this with { Window = nearest + 5 };
}
