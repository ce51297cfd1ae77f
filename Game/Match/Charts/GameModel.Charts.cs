/*
 * Decides at the end of an over which chart is shown, if any, and leads through it. EndOver opens
 * the one that ChooseChart names and offers a skip action with it; that action ends in LeaveChart,
 * which starts the new over. Without a chart the base class ends the over.
 */
namespace Game;

/// <summary>The charts between overs: wagon wheel, bowling simulation and runs of each over. A tap goes on from each.</summary>
public partial class GameModel
{
    private const float FewestRunsAnOver = 2;
    private const int FewestOversOfBars = 5;

    private WagonWheel WagonWheelDesc => Page<WagonWheel>();

    private BowlingSimulation BallSimulations => Page<BowlingSimulation>();

    private Charts Charts => Page<Charts>();

    public bool CanShowWagonWheel() => Sides.UserBats && CONTROLLER.WagonWheelToggle != 0
        && CONTROLLER.WagonWheelRuns >= 1 && ChartRule.IsWheelDue(CONTROLLER.ChosenOvers, Sides.BattingClub.currentMatchBalls);

    public bool CanShowBallSimulation() => Sides.UserBowls && CONTROLLER.BallSimulationToggle == 1
        && Sides.BattingClub.currentMatchBalls > 0;

    /// <summary>
    /// Counts whole overs, so the list is asked for the number of overs completed. The run rate has
    /// to be above the limit, while the number of overs may equal it.
    /// </summary>
    public bool CanShowInfoGraph() => Sides.UserBats && CONTROLLER.InfographicToggle == 1
        && CONTROLLER.RunRate > FewestRunsAnOver && CONTROLLER.ChosenOvers >= FewestOversOfBars
        && CONTROLLER.barChartDisplayOver.Contains(Sides.BattingClub.currentMatchBalls / RunRate.BallsOfAnOver);

    /// <summary>What is shown of the over that has just ended.</summary>
    protected virtual OverChart ChooseChart() =>
        CanShowWagonWheel() ? OverChart.WagonWheel
        : CanShowBallSimulation() ? OverChart.Simulation
        : CanShowInfoGraph() ? OverChart.Bars
        : OverChart.None;

    protected override void EndOver()
    {
        // The order in ChooseChart decides: where both wheel and bars are allowed, the wheel is
        // shown.
        switch (ChooseChart())
        {
            case OverChart.WagonWheel:
                Play?.Dressing.switchOffLedLights();
                WagonWheelClicked();
                break;
            case OverChart.Simulation:
                Play?.Dressing.switchOffLedLights();
                Replays.OnReview(false);
                BowlingSimulationClicked();
                break;
            case OverChart.Bars: generateBarChart(); break;
            default: base.EndOver(); break;
        }
    }

    public void WagonWheelClicked()
    {
        OpenChart(WagonWheelDesc, SkipStatus.WagonWheel, WagonWheelSkipped);
        Play?.ChartCamera.FilmWagonWheel();
    }

    public void BowlingSimulationClicked()
    {
        ABDScript?.enabledBlackBoard(true);
        OpenChart(BallSimulations, SkipStatus.BallSimulation, BallSimulationSkipped);
        Play?.ChartCamera.FilmBowlingSimulation();
    }

    /// <summary>The bars stand between the players; they can be left once they have grown.</summary>
    public void generateBarChart()
    {
        HideAll();
        Play?.Formations.hideAllCamera();
        Ground.ShowBarChart();
        // No action yet, so a tap cannot leave while the bars grow; invokeTapToContinue offers the
        // real one after GrowingSeconds.
        Replays.Offer(SkipStatus.DrawingBarChart, null);
        Charts.InitChart(InningsText.Overs(CONTROLLER.overData));
        After(Charts.GrowingSeconds, invokeTapToContinue);
    }

    public void invokeTapToContinue() => Replays.Offer(SkipStatus.BarChart, BarChartSkipped);

    public void WagonWheelSkipped()
    {
        // A skip that comes before the wheel is drawn does nothing, and the chart stays open.
        if (WagonWheelDesc.IsDrawn)
        {
            LeaveChart(WagonWheelDesc);
        }
    }

    public void BallSimulationSkipped() => LeaveChart(BallSimulations);

    public void BarChartSkipped() => LeaveChart(Charts);

    private void OpenChart(ChartPage chart, string status, Action skip)
    {
        HideAll();
        Play?.Formations.TurnOffSkins(true);
        chart.ShowMe();
        Replays.Offer(status, skip);
    }

    /// <summary>
    /// The way out of all three charts. It has to end with NewOver, as EndOver does not call its
    /// base when a chart is shown; without it the match would stop here.
    /// </summary>
    private void LeaveChart(ChartPage chart)
    {
        chart.HideMe();
        Play?.Formations.TurnOffSkins(false);
        Replays.SpaceTextValue();
        NewOver();
    }
}
