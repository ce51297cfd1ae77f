namespace Tests;

/// <summary>A whole match on the real ground, with all its players.</summary>
public sealed class PlayedMatchTests
{
    /// <summary>Everybody is out to somebody: on the card stands who caught him or ran him out.</summary>
    [Fact]
    public void The_card_names_who_got_a_batsman_out()
    {
        Assert.Null(SoakMatch.Play(seed: 3, overs: 1, replays: false).Fault);

        var cards = CONTROLLER.PlayingTeamList.SelectMany(side => side.PlayerList).Select(player => player.BatsmanList.Status).ToArray();
        Assert.Contains(cards, card => card.StartsWith("c ", StringComparison.Ordinal) || card.StartsWith("run out", StringComparison.Ordinal));
        Assert.All(cards, card => Assert.Matches(@"^(|NOT OUT| |lbw |(c|st) [A-Z].*|run out \([A-Z][^/]*( / [A-Z].*)?\))$", card));
    }
}
