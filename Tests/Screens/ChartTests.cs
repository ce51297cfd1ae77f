/*
 * Tests the charts from their rules up to the match that shows them. The first tests call
 * ChartRule and BallPaths directly with plain numbers. The next one records shots and reads the
 * totals from the finished charts, and the last one asks a live match which charts it may show
 * once a setting is off.
 */
using System.Numerics;

namespace Tests;

public sealed class ChartTests
{
    /// <summary>
    /// The second number counts balls: in 20 overs the wheel is due at 48, the end of the eighth
    /// over, and not a ball earlier. In 2 overs it comes after the first, not at the end.
    /// </summary>
    [Theory]
    [InlineData(2, 6, true)]
    [InlineData(2, 12, false)]
    [InlineData(20, 48, true)]
    [InlineData(20, 47, false)]
    [InlineData(20, 6, false)]
    [InlineData(7, 6, false)]
    public void The_wagon_wheel_comes_once_in_an_innings(int overs, int balls, bool isDue) =>
        Assert.Equal(isDue, ChartRule.IsWheelDue(overs, balls));

    /// <summary>
    /// Top divided by steps is the value of one step: 25 in 5 steps of 5, 42 in 6 steps of 7. An
    /// innings without runs still gets an axis up to 1.
    /// </summary>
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
        // The last arc comes down at Z -31.25, and a single straight piece leads on to -60.
        // Without such a point, as below, the path is just its two ends.
        var way = BallPaths.Shot(new Vector3(0, 0, -60), (new Vector3(0, 0, -31.25f), 10));
        Assert.Equal(22, way.Length);
        Assert.Equal((10.1f, -11.25f), (way.Max(point => point.Y), way.MaxBy(point => point.Y).Z));
        Assert.Equal([-31.25f, -60], way[^2..].Select(point => point.Z));
        Assert.Equal(2, BallPaths.Shot(new Vector3(5, 0, 0)).Length);
    }

    /// <summary>Each side of the wicket is another one for a left-hander, who is the first here.</summary>
    [Fact]
    public void Charts_add_up_the_innings()
    {
        QuickMatch.FillSides();
        using var host = new Host("", seed: 1, window: false);
        Sides.Batter(0).BattingHand = "L";
        DeliveryRecords.NewInnings();
        // For the right-hander a negative value is the off side, for batsman 0 a positive one. So
        // the off side gets 4 + 6 and the leg side 1 + 2; without regard to the hand it would be 8
        // and 5.
        foreach (var (batsman, runs, across) in new[] { (0, 4, 50), (1, 1, 40), (1, 6, -60), (0, 2, -9) })
        {
            CONTROLLER.TotalMatchBalls++;
            DeliveryRecords.AddShot(batsman, runs, new BallTrace { FinalPoint = new Vector3(across, 0, 5) });
        }
        var wheel = new SceneObject("Wheel").Add(new WagonWheel());
        wheel.ShowMe();
        Assert.Equal(["Off side", "Leg side", "10", "3"], Notice.Texts(wheel.Tree).TakeLast(4));

        (CONTROLLER.RunRate, CONTROLLER.ReqRunRate) = (8, 11);
        var bars = new SceneObject("Bars").Add(new Charts());
        // The best over is the 13, and 24 runs from three overs agree with the run rate of 8.
        bars.InitChart([new(4, []), new(13, [2]), new(7, [])]);
        Assert.Equal(["Best over", "13", "Run rate", "8"], Notice.Texts(bars.Tree).TakeLast(4));
    }

    /// <summary>After three of five overs, in which the player has batted or bowled.</summary>
    [Theory]
    [InlineData("WagonWheel", "simulation, bars")]
    [InlineData("BallStimulation", "wheel, bars")]
    [InlineData("Infogrsphics", "wheel, simulation")]
    public void Each_chart_has_a_switch_of_its_own(string name, string left)
    {
        QuickMatch.Enter(overs: 1);
        using var host = new Host("", seed: 1, window: false, ("Ground", () => new GroundScene()));
        var match = Scene.Current.Find("GameModelScript")!.Get<GameModel>()!;
        (CONTROLLER.WagonWheelRuns, CONTROLLER.RunRate, CONTROLLER.barChartDisplayOver) = (24, 8, [3, 0, 0]);
        (CONTROLLER.TeamList[0].currentMatchBalls, CONTROLLER.TeamList[1].currentMatchBalls) = (18, 18);
        Assert.Equal("wheel, simulation, bars", Shown());

        // Single throws if no row has this name, so the names in the test data have to match the
        // settings letter by letter, odd spelling included.
        SettingSwitch.Video.Single(row => row.Name == name).Set(false);
        Assert.Equal(left, Shown());

        // The simulation is asked for while side 1 bats and side 0 bowls, the wheel and the bars
        // with the sides the other way round.
        string Shown()
        {
            (CONTROLLER.BattingTeamIndex, CONTROLLER.BowlingTeamIndex) = (1, 0);
            var simulation = match.CanShowBallSimulation();
            (CONTROLLER.BattingTeamIndex, CONTROLLER.BowlingTeamIndex) = (0, 1);
            return string.Join(", ", new[] { match.CanShowWagonWheel() ? "wheel" : "", simulation ? "simulation" : "", match.CanShowInfoGraph() ? "bars" : "" }
                .Where(chart => chart.Length > 0));
        }
    }
}
