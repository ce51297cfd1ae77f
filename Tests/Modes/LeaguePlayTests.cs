using Tools.Seasons;

namespace Tests;

/// <summary>A whole league in the real scenes, by the buttons that a player has.</summary>
public sealed class LeaguePlayTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_league_leads_through_its_pages_to_its_end(int seed) => Faults.AssertNone(LeagueTrial.Play(seed));
}
