namespace Game;

/// <summary>A closing remark on a chase, which no match asks for.</summary>
public static class ConclusionCue
{
    public static Cue? Of(int overs, int runs, int target, int ballsLeft)
    {
        if (runs <= target)
        {
            var close = overs switch { 2 => 3, 5 => 5, 10 or 20 => 20, 30 or 50 => 30, _ => 0 };
            return Say(runs < target && target - runs < close ? CueEvent.CloseEnd : CueEvent.PlainEnd);
        }
        var isLate = ballsLeft <= overs switch { 2 => 2, 5 => 4, 10 or 20 => 6, 30 or 50 => 12, _ => 0 };
        return ChaseDifficulty.Of(overs, target) switch
        {
            ChaseDifficulty.Easy or ChaseDifficulty.Moderate => Say(isLate ? CueEvent.LateWin : CueEvent.PlainEnd),
            ChaseDifficulty.Tough => Say(isLate ? CueEvent.CloseEnd : CueEvent.ToughWin),
            _ => null,
        };
    }

    private static Cue Say(CueEvent told) => new(told, 1);
}
