namespace Game;

/// <summary>Chooses where the computer pitches the ball.</summary>
public static class SpotChoice
{
    /// <summary>Below this skill a bowler does not keep his line.</summary>
    private const float SteadySkill = 35;

    private const float ShortestSpin = 4;

    private const float Crease = GroundPlay.creaseEdge;

    /// <summary>Where a ball must pitch to pass the crease at a place, in spite of its turn.</summary>
    /// <param name="hand">Across the pitch, where it is let go.</param>
    /// <param name="across">Where it shall pass.</param>
    /// <param name="spin">Degrees by which it turns on the spot.</param>
    public static Vector3 Through(float hand, float across, float length, float spin)
    {
        var spot = new Vector3(across, 0, length);
        for (var guess = 0; guess < 3; guess++)
        {
            // Without spin, the ball passes the crease so much further over than it pitches.
            spot.X += (across - Across(hand, spot, spin)) * (length + Crease) / (2 * Crease);
        }
        return spot;
    }

    /// <summary>The other way round: where a ball passes the crease that pitches on a spot.</summary>
    private static float Across(float hand, Vector3 spot, float spin) =>
        spot.X + (Crease - spot.Z) * MathF.Tan(MathF.Atan2(spot.X - hand, spot.Z + Crease) - float.DegreesToRadians(spin));

    /// <param name="full">The corner of the batsman's box at its full end.</param>
    /// <param name="shortEnd">The corner at its short end.</param>
    public static Vector3 Draw(string batsmanHand, string bowlerSide, string bowlerType, float skill, Vector3 full, Vector3 shortEnd)
    {
        var isRight = batsmanHand == "right";
        var x = Dice.Real(full.X, shortEnd.X);
        // Right-handers get a full ball more often.
        var z = Dice.Real(full.Z, isRight ? Dice.Real(full.Z, shortEnd.Z) : shortEnd.Z);
        if (skill > SteadySkill)
        {
            var closer = .07777777f * z;
            x = bowlerSide == "right"
                ? Math.Max(x, (isRight ? .1f : .6f) - closer)
                : Math.Min(x, (isRight ? -.6f : -.1f) + closer);
        }
        return new Vector3(x, 0, bowlerType == "spin" ? Math.Max(z, ShortestSpin) : z);
    }

    /// <summary>Full at the stumps: the answer to two balls left alone in an over.</summary>
    public static Vector3 AtTheStumps(string batsmanHand) => new(batsmanHand == "right" ? -.05f : .05f, 0, 8);
}
