/*
 * Names the states that can be skipped as plain texts, and tells the charts among them from the
 * rest.
 */
namespace Game;

/// <summary>What the skip button and the continue key end.</summary>
public static class SkipStatus
{
    public const string
        Nothing = "",
        Replay = "replay",
        StumpingReplay = "stumpingReplay",
        RunOutReplay = "thirdUmpireRunoutReplay",
        WagonWheel = "wagonwheel",
        BallSimulation = "ballsimulation",
        DrawingBarChart = "drawingbarchart",
        BarChart = "barchart";

    /// <summary>
    /// A bar chart does not count while the status is still DrawingBarChart.
    /// </summary>
    public static bool IsChart(string status) => status is WagonWheel or BallSimulation or BarChart;
}
