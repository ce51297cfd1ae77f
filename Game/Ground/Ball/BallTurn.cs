namespace Game;

/// <summary>What a delivery does on its way.</summary>
/// <param name="Spin">Degrees by which the ball turns where it pitches.</param>
/// <param name="Swing">Strength of the drift in the air; above 0 it bulges towards -x.</param>
public readonly record struct BallTurn(float Spin, float Swing)
{
    /// <summary>The third swing arrow: the ball goes straight.</summary>
    private const float StraightArrow = 2;

    /// <summary>All members of an online room face the same drift.</summary>
    public static readonly BallTurn OfRoomContest = new(0, 2);

    /// <param name="angle">Degrees that the bowler gave on the dial.</param>
    /// <param name="kind">1 turns one way, 2 the other.</param>
    public static BallTurn OfSpinner(float angle, int kind, bool googly, string pitch, bool spinDay)
    {
        var grip = pitch switch { "green" => 4, "dusty" => 5, _ => 6 };
        var given = Math.Abs(angle) * .1f;
        if (spinDay && given > 0)
        {
            given += 2;
        }
        return new BallTurn(kind == (googly ? 2 : 1) ? -grip * given : grip * given, 0);
    }

    /// <summary>A ball that swings one way seams back the other way after it has pitched.</summary>
    /// <param name="arrow">The chosen swing arrow, 0 to 4.</param>
    public static BallTurn OfPaceBowler(float arrow, bool fast, bool reverse, bool swingDay)
    {
        var swing = (arrow - StraightArrow) * (reverse ? .98f : .75f) * (fast ? 1 : .5f);
        if (swingDay)
        {
            swing += Math.Sign(swing);
        }
        return new BallTurn(-2 * swing, swing);
    }

    /// <summary>The special ball of a player who spends one.</summary>
    public BallTurn Boosted(bool spinner) =>
        spinner ? this with { Spin = Spin + 2 * Math.Sign(Spin) }
        : Swing == 0 ? this
        : new BallTurn(-5 * Math.Sign(Swing), Swing + Math.Sign(Swing));
}
