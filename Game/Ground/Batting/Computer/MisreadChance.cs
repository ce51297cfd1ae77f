namespace Game;

/// <summary>The chance that the computer's batsman misreads a ball: then he plays at any moment, and may miss it.</summary>
/// <param name="Better">By how much the bowler's skill exceeds his.</param>
/// <param name="Speed">Metres a second.</param>
/// <param name="Turn">Degrees by which the ball leaves its line where it pitches.</param>
/// <param name="Known">How well he knows such balls; see <see cref="BallMemory"/>.</param>
public readonly record struct MisreadChance(float Better, BallLength Length, float Speed, float Turn, float Known)
{
    // Percent.
    private const float UsualShare = 56; // a ball that has nothing special but is new to him
    private const float SharePerPoint = 1.3f; // of skill
    private const float SharePerSpeed = 13; // for each metre a second beyond the usual ones
    private const float SharePerDegree = 4.5f; // of turn
    private const float SharePerLoftedDegree = 13.5f; // when he lofts a spinner: he has made up his mind before the ball turns
    private const float ShareOfKnown = 110; // that a ball loses which comes again and again
    private const float TellingShare = 8; // from here on one thing is the reason

    /// <summary>Metres a second.</summary>
    private const float UsualSpeed = 19;

    /// <summary>He means to hit a spinner in the air.</summary>
    public bool LoftsSpin { get; init; }

    public float Percent => UsualShare + SharePerPoint * Better + ByPace + ByTurn + ByLength - ShareOfKnown * Known;

    /// <summary>What told most in the bowler's favour, in a word; a little of everything is no reason.</summary>
    public string Reason => new (float Share, string Word)[]
    {
        (TellingShare, "MISREAD"), (SharePerPoint * Better, "BETTER BOWLER"), (ByPace, "TOO FAST"), (ByTurn, "MOVEMENT"), (ByLength, "GOOD LENGTH"),
    }.MaxBy(static part => part.Share).Word;

    public bool IsKnown => Known > .5f;

    private float ByPace => SharePerSpeed * (Speed - UsualSpeed);

    private float ByTurn => (LoftsSpin ? SharePerLoftedDegree : SharePerDegree) * Math.Abs(Turn);

    private float ByLength => Length switch
    {
        BallLength.Yorker => 15,
        BallLength.GoodLength => 10,
        BallLength.Bouncer => 5,
        _ => 0,
    };

    public bool Happens() => Dice.Real(0, 100) < Percent;
}
