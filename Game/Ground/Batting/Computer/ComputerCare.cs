namespace Game;

/// <summary>When the computer's batsman takes no risk with a ball.</summary>
/// <param name="BallsFaced">How long he has been in.</param>
public readonly record struct ComputerCare(int Overs, int BallsLeft, int BallsFaced, float Skill)
{
    /// <summary>Whether he defends a straight ball and leaves a wide one.</summary>
    public bool IsWary()
    {
        if (Overs <= 10 || BallsLeft <= 6)
        {
            return false;
        }
        var mood = Dice.Real(0, 100);
        return BallsLeft > 24 && mood < (BallsFaced < 6 ? 12 : 4)
            || BallsFaced == 0 && mood < 25
            || BallsLeft >= 19 && Skill < 40 && mood < 30;
    }

    /// <summary>Whether a poor batsman reaches for the ball and may miss it.</summary>
    public bool Reaches() => BallsLeft > 12 && Skill < 40 && Dice.Real(0, 100) is >= 30 and <= 50;
}
