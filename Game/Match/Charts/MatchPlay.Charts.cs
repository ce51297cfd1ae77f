namespace Game;

/// <summary>The charts between overs: wagon wheel, bowling simulation and runs of each over.</summary>
public abstract partial class MatchPlay
{
    public bool CanShowWagonWheel() => false;

    public bool CanShowBallSimulation() => false;

    public bool CanShowInfoGraph() => false;

    public void WagonWheelClicked() => NewOver();

    public void BowlingSimulationClicked() => NewOver();

    public void generateBarChart() => NewOver();

    public void WagonWheelSkipped() => NewOver();

    public void BallSimulationSkipped() => NewOver();

    public void BarChartSkipped() => NewOver();
}
