using System.Globalization;

namespace Game;

/// <summary>How fast a delivery is said to be, from the pace that was chosen.</summary>
public static class BallSpeed
{
    private const int Fast = 0, OffSpin = 1, LegSpin = 2, MediumFast = 3;

    /// <param name="isSlowBall">A pace bowler's slower ball.</param>
    public static string Text(int bowlerType, int pace, bool isSlowBall, Draws luck)
    {
        var speed = bowlerType switch
        {
            Fast or MediumFast when isSlowBall => 115 + luck.Below(0, 10),
            Fast => 140 + 1.5f * pace + (pace >= 9 ? luck.Below(-5, -2) : 0),
            OffSpin or LegSpin => 80 + 2 * pace,
            MediumFast => 125 + 1.5f * pace,
            _ => 0,
        };
        return speed.ToString(CultureInfo.InvariantCulture) + " km/h";
    }
}
