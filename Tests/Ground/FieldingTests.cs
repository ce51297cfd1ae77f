namespace Tests;

public sealed class FieldingTests
{
    [Fact]
    public void Every_hit_ends_in_one_report()
    {
        using var match = new HeadlessMatch();
        var endings = new HashSet<(int Runs, int Wicket)>();
        for (var ball = 0; ball < 300; ball++)
        {
            match.Bowl();
            match.Hit(ball % 3 == 0
                ? HitFlight.Arc(Dice.Real(0, 360), Dice.Real(15, 28), Dice.Real(20, 90), Dice.Real(4, 18), .5f)
                : HitFlight.Arc(Dice.Real(0, 360), Dice.Real(2, 26), Dice.Real(3, 12), Dice.Real(.5f, 1), .5f));
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);
            endings.Add((match.Ground.report!.Runs, match.Ground.report.Wicket));
        }

        Assert.Equal([(0, WicketType.None), (0, WicketType.Caught), (4, WicketType.None), (6, WicketType.None)], endings.Order());
    }
}
