namespace Game;

/// <summary>The chart between two overs.</summary>
public enum OverChart
{
    None,
    WagonWheel,
    Simulation,
    Bars,
}
