namespace Game;

/// <summary>How fast the fielders run, and how far aside of the ball's line, seen from the bat, they still go for it.</summary>
/// <param name="Speed">Metres a second.</param>
/// <param name="DegreesAside">To either side.</param>
public readonly record struct FieldPace(float Speed, float DegreesAside)
{
    /// <summary>Those who run after a ball that the keeper let through.</summary>
    public static FieldPace BehindTheKeeper => new(Speed: 6.5f, DegreesAside: 150);

    /// <param name="ball">The ball's bearing.</param>
    public static FieldPace For(bool userBats, string difficulty, float ball)
    {
        if (userBats && difficulty == "hard")
        {
            return new(Speed: 8, DegreesAside: 60);
        }
        return new(Speed: ball is > 30 and < 150 ? 7.1f : userBats ? 7 : 6, DegreesAside: userBats ? 50 : 30);
    }

    /// <summary>Whoever is nearest to the ball's line always goes.</summary>
    public FieldPace Reaching(float nearest) => nearest < DegreesAside ? this : this with { DegreesAside = nearest + 5 };
}
