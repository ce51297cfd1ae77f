namespace Game;

/// <summary>The chance that the computer's batsman misreads a ball: then he plays at any moment, and may miss it.</summary>
/// <param name="Better">By how much the bowler's skill exceeds his.</param>
/// <param name="Speed">Metres a second.</param>
/// <param name="Turn">Degrees by which the ball leaves its line where it pitches.</param>
/// <param name="Known">How well he knows such balls; see <see cref="BallMemory"/>.</param>
public readonly record struct MisreadChance(string Difficulty, float Better, BallLength Length, float Speed, float Turn, float Known)
{
    /// <summary>Percent for each point of skill, each metre a second beyond the usual ones, and each degree.</summary>
    private const float ForSkill = 1.3f, ForSpeed = 9, ForTurn = 4.5f;

    private const float UsualSpeed = 19;

    /// <summary>Percent that a ball loses which comes again and again.</summary>
    private const float ForKnowing = 70;

    public float Percent => ForSkill * Better + ForSpeed * (Speed - UsualSpeed) + ForTurn * Math.Abs(Turn) - ForKnowing * Known
        + Length switch
        {
            BallLength.Yorker => 15,
            BallLength.GoodLength => 10,
            BallLength.Bouncer => 5,
            _ => 0,
        }
        + Difficulty switch { "easy" => 48, "medium" => 29, _ => 38 };

    public bool Happens() => Dice.Real(0, 100) < Percent;
}
