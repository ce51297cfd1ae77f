namespace Game;

/// <summary>What the computer knows of the match when it chooses between the air and the ground.</summary>
public sealed record ComputerLoft
{
    // Runs an over that a chase asks for.
    private const float RateToRush = 19; // from here on he puts off no big hit
    private const float RateToSet = 13; // who sets a target hits as if it were so many

    public required string Difficulty { get; init; }

    public required int Overs { get; init; }

    public required int BallsLeft { get; init; }

    public int Wickets { get; init; }

    public bool Chases { get; init; }

    public float RunRate { get; init; }

    public float RequiredRate { get; init; }

    public int RequiredRuns { get; init; }

    public bool FreeHit { get; init; }

    /// <summary>Balls bowled in the over.</summary>
    public int BallOfOver { get; init; }

    public int LoftedThisOver { get; init; }

    /// <summary>Fielders that the computer's scan found inside the circle.</summary>
    public int CloseFielders { get; init; }

    private bool Easy => Difficulty == "easy";

    private bool Medium => Difficulty == "medium";

    /// <summary>Fours from all balls that are left would not be enough.</summary>
    private bool NeedsSixes => Chases && RequiredRuns > 4 * BallsLeft;

    /// <summary>Of a hundred big hits that he would like, so many he puts off: half as many in long matches, where he likes fewer.</summary>
    private float HeldBack => 10 * (RateToRush - (Chases ? RequiredRate : RateToSet)) / (Overs > 10 ? 2 : 1);

    /// <summary>From how many balls before the end the innings is in its last phase.</summary>
    private int LastPhase => Overs switch
    {
        20 => 18,
        30 => 24,
        50 => 30,
        _ => 20,
    };

    public bool Decide()
    {
        var mood = Dice.Real(0, 10);
        var goes = Chases ? ChaseAsksForIt(mood) : InningsAllowsIt(mood);
        if (LoftedThisOver == 0 && BallOfOver == 4 && mood < 6)
        {
            goes = true;
        }
        if (Easy && Percent(40))
        {
            goes = false;
        }
        return FreeHit || NeedsSixes || LoftedThisOver < Most && !Percent(HeldBack) && (Chases ? Chase(goes, mood) : SetTarget(goes));
    }

    private static bool Percent(float share) => Dice.Real(0, 100) < share;

    /// <summary>
    /// Big hits that he allows himself in an over: one, more while the deep is empty, in the last overs and when a chase
    /// asks for them, and on the hardest level now and then.
    /// </summary>
    private int Most => 1
        + (CloseFielders > 6 ? 1 : 0)
        + (BallsLeft <= Overs ? 1 : 0)
        + (Chases ? (int)(RequiredRate / 9) : 0)
        + (!Easy && !Medium && Percent(25) ? 1 : 0);

    private bool Settled => Overs < 20 || Overs * 6 - BallsLeft > 1 || FreeHit;

    private bool ChaseAsksForIt(float mood) => Settled && Difficulty switch
    {
        "easy" => mood < 4.5f && RequiredRate >= 10,
        "medium" => mood < 6 && RequiredRate >= 8,
        _ => mood < 7 && RequiredRate >= 6,
    };

    private bool InningsAllowsIt(float mood)
    {
        var wants = mood < 4.5f && CloseFielders > 6 || (mood < 5 || RunRate < 6) && Wickets < 6;
        if (!wants || !Settled)
        {
            return false;
        }
        if (FreeHit)
        {
            return true;
        }
        var deepField = Overs >= 10 && CloseFielders <= 4 && Dice.Real(0, Overs + 40) < Overs;
        return !deepField && (Wickets < 6 || !Percent(80));
    }

    private bool SetTarget(bool goes)
    {
        return goes
            || Wickets <= 7 && BallsLeft <= LastPhase && RunRate <= 7 && Overs >= 11 && Percent(50);
    }

    private bool Chase(bool goes, float mood)
    {
        if (RequiredRuns <= (Easy ? 5 : Medium ? 6 : 7) && Wickets < 9 && mood < (Easy ? 5 : 7))
        {
            goes = true;
        }
        if (goes || Wickets > 7 || RequiredRuns < 12)
        {
            return goes;
        }
        return Percent(Easy ? 30 : Medium ? 45 : 60);
    }
}
