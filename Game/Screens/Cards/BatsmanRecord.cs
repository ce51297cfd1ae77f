using System.Globalization;

namespace Game;

/// <summary>The next batsman's career, while he walks in.</summary>
public sealed class BatsmanRecord : MatchPage
{
    private const float LongestWait = 1;

    private const string OfEarlierSeasons = "*Career snapshots from previous seasons";

    public readonly Text Name = new("", TextStyle.Heading.At(32)), Style = new("", TextStyle.Label.At(19), Tone.Text2);
    public readonly Text InningsPlayed = Figure(), RunsScored = Figure(), FiftiesCount = Figure(), HundredsCount = Figure();
    public readonly Text Average = Figure(), BestScore = Figure();
    public readonly Text NoteText = new("", TextStyle.Body, Tone.Text2);

    private readonly Crest TeamLogo = new(0, 72);
    private readonly Bust playerImage = new(CardLook.Room);
    private readonly Widget card;
    private float? asked;
    private Tween? fade;

    public BatsmanRecord() => card = CardLook.Card(
        1140,
        TeamLogo,
        playerImage,
        new Column(2, Name, Style, NoteText).Packed(along: Side.Middle).Grow(),
        CardLook.Figure("Innings", InningsPlayed),
        CardLook.Figure("Runs", RunsScored),
        CardLook.Figure("50s", FiftiesCount),
        CardLook.Figure("100s", HundredsCount),
        CardLook.Figure("Average", Average),
        CardLook.Figure("Best", BestScore)).Faded(0);

    /// <summary>The card is asked for, and not yet seen whole.</summary>
    public bool IsComing => Owner.On && card.Alpha < 1;

    /// <param name="slot">His side: 0 the player's, 1 the opponent's.</param>
    public void UpdateRecord(int slot, int playerID)
    {
        var player = CONTROLLER.PlayingTeamList[slot].PlayerList[playerID];
        var past = JSONReader.Biographies.GetBioData(player.BatsmanList.mid) ?? new BioData();
        TeamLogo.Club = CONTROLLER.BattingTeamIndex;
        playerImage.Player = player;
        Name.Value = player.ScoreboardName.ToUpperInvariant();
        Style.Value = player.BatsmanList.BattingHand == "L" ? "LEFT HAND BATTER" : "RIGHT HAND BATTER";
        (InningsPlayed.Value, RunsScored.Value) = ($"{past.BatInnings}", $"{past.Runs}");
        (FiftiesCount.Value, HundredsCount.Value) = ($"{past.Fifties}", $"{past.Hundreds}");
        Average.Value = past.Ave == 0 ? "0" : past.Ave.ToString("F3", CultureInfo.InvariantCulture);
        BestScore.Value = past.Highscore;
        NoteText.Value = past.BatInnings != 0 || past.BowlInnings != 0 ? OfEarlierSeasons : "YET TO DEBUT";
    }

    public override void ShowMe()
    {
        base.ShowMe();
        fade?.Stop();
        (card.Alpha, asked) = (0, Clock.Real);
    }

    public void FadeRecord(float alpha, float seconds)
    {
        fade?.Stop();
        fade = card.Vary(card.Alpha, alpha, seconds, value => card.Alpha = value);
    }

    /// <summary>The card comes with its portrait, not before it.</summary>
    protected override void Step()
    {
        if (asked is { } since && (playerImage.IsThere || Clock.Real > since + LongestWait))
        {
            asked = null;
            FadeRecord(1, .5f);
        }
    }

    protected override Widget Layout() => new Layers(card);

    private static Text Figure() => new("", TextStyle.Number.At(31));
}
