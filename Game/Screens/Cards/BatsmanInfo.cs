using System.Globalization;

namespace Game;

/// <summary>The dismissed batsman's innings, while he walks off.</summary>
public sealed class BatsmanInfo : MatchPage
{
    private const float SecondsToNotice = .5f;

    public readonly Text playerName = new("", TextStyle.Heading.At(32)), playerStatus = new("", TextStyle.Body.At(21), Tone.Text2);
    public readonly Text runsScored = new("", TextStyle.Big), ballsPlayed = new("", TextStyle.Number.At(31));
    public readonly Text noOfFours = new("", TextStyle.Number.At(31)),
        noOfSixes = new("", TextStyle.Number.At(31)), strikeRate = new("", TextStyle.Number.At(31));

    private readonly Crest TeamFlag = new(0, 72);
    private float cameAt;

    /// <summary>The card has only just come: if it went now, it would flash up.</summary>
    public bool IsComing => Owner.On && Clock.Real < cameAt + SecondsToNotice;

    /// <param name="teamID">The batting club.</param>
    public void UpdateRecord(int teamID, int playerID)
    {
        var player = Sides.Batting.PlayerList[playerID];
        var batsman = player.BatsmanList;
        TeamFlag.Club = teamID;
        playerName.Value = player.ScoreboardName.ToUpperInvariant();
        playerStatus.Value = $"{batsman.Status.Trim()} {batsman.Status1}".Trim();
        (runsScored.Value, ballsPlayed.Value) = ($"{batsman.RunsScored}", $"{batsman.BallsPlayed}");
        (noOfFours.Value, noOfSixes.Value) = ($"{batsman.Fours}", $"{batsman.Sixes}");
        strikeRate.Value = StrikeRate(batsman.RunsScored, batsman.BallsPlayed);
    }

    /// <summary>Runs for a hundred balls with at most two decimals.</summary>
    public static string StrikeRate(int runs, int balls) => balls < 1
        ? "0"
        : (MathF.Round((float)runs / balls * 100 * 100, MidpointRounding.ToEven) / 100).ToString(CultureInfo.InvariantCulture);

    protected override void Shown() => cameAt = Clock.Real;

    protected override Widget Layout() => new Layers(CardLook.Card(
        1000,
        TeamFlag,
        new Column(0, playerName, playerStatus).Packed(along: Side.Middle).Grow(),
        runsScored,
        CardLook.Figure("Balls", ballsPlayed),
        CardLook.Figure("4s", noOfFours),
        CardLook.Figure("6s", noOfSixes),
        CardLook.Figure("Strike rate", strikeRate)));
}
