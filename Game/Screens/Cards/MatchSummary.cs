namespace Game;

/// <summary>The match on one page.</summary>
public sealed class MatchSummary : MatchPage
{
    public void BackSelected()
    {
    }
}
