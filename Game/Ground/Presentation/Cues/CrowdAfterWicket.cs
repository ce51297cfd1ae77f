namespace Game;

/// <summary>How the crowd takes a wicket.</summary>
public static class CrowdAfterWicket
{
    private const int BigMoment = 5;

    /// <param name="runs">Of the dismissed batsman.</param>
    /// <returns>How big a cheer is; less than 0 for a groan, 0 for neither.</returns>
    public static int Cheer(int runs, int ballsOfInnings, bool isFirstBallDuck, bool isHatTrick)
    {
        var size = runs switch { < 150 => 3, < 200 => 4, _ => BigMoment };
        return isFirstBallDuck || isHatTrick ? BigMoment
            : ballsOfInnings <= 1 ? 0
            : (runs % 50) switch { >= 45 => -size, >= 40 => size, _ => Dice.ForShow.OneOf(3, 3, -3, 0) };
    }
}
