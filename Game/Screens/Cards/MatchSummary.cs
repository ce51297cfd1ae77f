namespace Game;

/// <summary>The match on one page.</summary>
public abstract class MatchSummaryBase : MatchPage
{
    public void BackSelected()
    {
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class MatchSummary : MatchSummaryBase;
