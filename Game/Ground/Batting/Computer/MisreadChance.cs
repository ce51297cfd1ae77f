namespace Game;

/// <summary>The chance that the computer's batsman misreads a ball: then he plays at any moment, and may miss it.</summary>
/// <param name="Better">By how much the bowler's skill exceeds his.</param>
/// <param name="Speed">Metres a second.</param>
/// <param name="Turn">Degrees by which the ball leaves its line where it pitches.</param>
/// <param name="Known">How well he knows such balls; see <see cref="BallMemory"/>.</param>
public readonly record struct MisreadChance(float Better, BallLength Length, float Speed, float Turn, float Known)
{
    /// <summary>Percent for a ball that has nothing special but is new to him.</summary>
    private const float Usual = 56;

    /// <summary>Percent for each point of skill, each metre a second beyond the usual ones, and each degree.</summary>
    private const float ForSkill = 1.3f, ForSpeed = 13, ForTurn = 4.5f;

    /// <summary>Percent for each degree when he lofts a spinner: he has made up his mind before the ball turns.</summary>
    private const float ForLoftedTurn = 13.5f;

    private const float UsualSpeed = 19;

    /// <summary>Percent that a ball loses which comes again and again.</summary>
    private const float ForKnowing = 110;

    /// <summary>Percent from which on one thing is the reason.</summary>
    private const float Telling = 8;

    /// <summary>He means to hit a spinner in the air.</summary>
    public bool LoftsSpin { get; init; }

    public float Percent => Usual + ForSkill * Better + ByPace + ByTurn + ByLength - ForKnowing * Known;

    /// <summary>What told most in the bowler's favour, in a word; a little of everything is no reason.</summary>
    public string Reason => new (float Share, string Word)[]
    {
        (Telling, "MISREAD"), (ForSkill * Better, "BETTER BOWLER"), (ByPace, "TOO FAST"), (ByTurn, "MOVEMENT"), (ByLength, "GOOD LENGTH"),
    }.MaxBy(static part => part.Share).Word;

    public bool IsKnown => Known > .5f;

    private float ByPace => ForSpeed * (Speed - UsualSpeed);

    private float ByTurn => (LoftsSpin ? ForLoftedTurn : ForTurn) * Math.Abs(Turn);

    private float ByLength => Length switch
    {
        BallLength.Yorker => 15,
        BallLength.GoodLength => 10,
        BallLength.Bouncer => 5,
        _ => 0,
    };

    public bool Happens() => Dice.Real(0, 100) < Percent;
}
