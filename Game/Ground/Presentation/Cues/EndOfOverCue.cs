namespace Game;

/// <summary>How an over is summed up.</summary>
public static class EndOfOverCue
{
    /// <param name="runs">Of the whole over.</param>
    /// <param name="last">Runs of its last ball.</param>
    /// <param name="isLastTold">Those runs have been told already.</param>
    public static Cue? Of(int runs, int last, bool isLastTold, int wickets) => runs switch
    {
        < 1 => new(wickets > 0 ? CueEvent.WicketMaiden : CueEvent.MaidenOver),
        <= 3 => new(CueEvent.TightOver),
        <= 9 => last is 4 or 6 || isLastTold || wickets > 1 ? null : new(LastBall(last)),
        _ when wickets > 0 => null,
        <= 14 => new(CueEvent.CostlyOver),
        _ => new(CueEvent.VeryCostlyOver),
    };

    private static CueEvent LastBall(int runs) => runs switch
    {
        0 => CueEvent.DotEndsOver,
        1 => CueEvent.SingleEndsOver,
        2 => CueEvent.TwoEndOver,
        _ => CueEvent.OrdinaryOver,
    };
}
