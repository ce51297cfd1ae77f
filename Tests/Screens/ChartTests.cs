using System.Numerics;

namespace Tests;

public sealed class ChartTests
{
    [Theory]
    [InlineData(2, 6, true)]
    [InlineData(2, 12, false)]
    [InlineData(20, 48, true)]
    [InlineData(20, 47, false)]
    [InlineData(20, 6, false)]
    [InlineData(7, 6, false)]
    public void The_wagon_wheel_comes_once_in_an_innings(int overs, int balls, bool isDue) =>
        Assert.Equal(isDue, ChartRule.IsWheelDue(overs, balls));

    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(6, 6, 6)]
    [InlineData(12, 12, 6)]
    [InlineData(23, 25, 5)]
    [InlineData(36, 42, 6)]
    public void Bars_stand_beside_round_values(int most, int top, int steps) => Assert.Equal((top, steps), ChartRule.Axis(most));

    [Fact]
    public void A_shot_flies_in_arcs_and_rolls_to_its_end()
    {
        var way = BallPaths.Shot(new Vector3(0, 0, -60), (new Vector3(0, 0, -31.25f), 10));
        Assert.Equal(22, way.Length);
        Assert.Equal((10.1f, -11.25f), (way.Max(point => point.Y), way.MaxBy(point => point.Y).Z));
        Assert.Equal([-31.25f, -60], way[^2..].Select(point => point.Z));
        Assert.Equal(2, BallPaths.Shot(new Vector3(5, 0, 0)).Length);
    }
}
