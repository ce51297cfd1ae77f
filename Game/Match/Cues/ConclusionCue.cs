namespace Game;

/// <summary>The closing remark on a chase.</summary>
public static class ConclusionCue
{
    public static Cue? Of(int overs, int runs, int target, int ballsLeft)
    {
        if (runs <= target)
        {
            var close = overs switch { 2 => 3, 5 => 5, 10 or 20 => 20, 30 or 50 => 30, _ => 0 };
            return Say(runs < target && target - runs < close ? 3 : 0);
        }
        var late = ballsLeft <= overs switch { 2 => 2, 5 => 4, 10 or 20 => 6, 30 or 50 => 12, _ => 0 } ? 1 : 0;
        return ChaseDifficulty.Of(overs, target) switch
        {
            ChaseDifficulty.Easy or ChaseDifficulty.Moderate => Say(late),
            ChaseDifficulty.Tough => Say(2 + late),
            _ => null,
        };
    }

    private static Cue Say(int subType) => new(CueEvent.Conclusion, subType, 1);
}
