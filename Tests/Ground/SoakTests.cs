/*
 * Bowls 150 balls of random kind in one match and waits for each to end in a report. State carries
 * over from ball to ball, so a ball also meets whatever its predecessors left behind.
 */
namespace Tests;

public sealed class SoakTests
{
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Random_balls_each_end_in_one_report(int seed, bool playerBats)
    {
        using var match = new HeadlessMatch(seed, playerBats);
        var endings = new Dictionary<string, int>();
        for (var ball = 0; ball < 150; ball++)
        {
            (CONTROLLER.BowlerType, CONTROLLER.BowlerHand) = (ball % 4, Dice.Below(0, 2) == 0 ? "right" : "left");
            CONTROLLER.StrikerHand = Dice.Below(0, 2) == 0 ? "right" : "left";
            // Balls 7, 27 and so on up to 147 are no-balls, eight in all.
            match.Bowl(pace: Dice.UpTo(1, 10), swing: Dice.UpTo(0, 4), spin: Dice.Real(0, 12.5f), noBall: ball % 20 == 7);
            match.PlayUntil(
                () =>
                {
                    // One component that is NaN or infinite makes the whole sum so, which checks
                    // all three at once.
                    Assert.True(float.IsFinite(match.Ball.LengthSquared()));
                    return match.Ground.report is not null;
                },
                withinSeconds: 90);
            var key = match.Ground.report!.ToString();
            endings[key] = endings.GetValueOrDefault(key) + 1;
        }
    }
}
