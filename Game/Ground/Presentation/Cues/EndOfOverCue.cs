namespace Game;

/// <summary>How an over is summed up.</summary>
public static class EndOfOverCue
{
    /// <param name="runs">Of the whole over.</param>
    /// <param name="last">Runs of its last ball.</param>
    public static Cue? Of(int runs, int last, int wickets) => runs switch
    {
        < 1 => wickets > 0 ? new Cue(CueEvent.WicketMaiden, 0) : Say(0),
        <= 3 => Say(1),
        <= 9 => last is 4 or 6 || wickets > 1 ? null : Say(Math.Min(2 + last, 5)),
        _ when wickets > 0 => null,
        <= 14 => Say(6),
        _ => Say(7),
    };

    private static Cue Say(int subType) => new(CueEvent.EndOfOver, subType);
}
