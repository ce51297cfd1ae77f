namespace Game;

/// <summary>A batsman's fifty or hundred, in place of the score while he is celebrated.</summary>
public sealed class BatsmanCelebration : MatchPage
{
    public readonly Text playerName = new("", TextStyle.Title), playerBatStyle = new("", TextStyle.Label.At(20), Tone.Text2);
    public readonly Text runsScored = new("", TextStyle.Hero.At(72), Tone.Optic), ballsPlayed = new("", TextStyle.Strong.At(27), Tone.Text);

    private readonly Crest TeamFlag = new(0, 84);
    private readonly PlayerFace playerImage = new(0, isWoman: false, club: 0);

    public void ShowMe(int team, int player)
    {
        UpdateRecord(team, player);
        ShowMe();
    }

    public void UpdateRecord(int team, int playerID)
    {
        var player = Sides.Batting.PlayerList[playerID];
        var batsman = player.BatsmanList;
        TeamFlag.Club = team;
        (playerImage.Mid, playerImage.IsWoman, playerImage.Club) = (batsman.mid, !Sides.AreMen, team);
        playerName.Value = player.PlayerName.ToUpperInvariant();
        playerBatStyle.Value = batsman.BattingHand == "R" ? "RIGHT HAND BATTER" : "LEFT HAND BATTER";
        (runsScored.Value, ballsPlayed.Value) =
            ($"{PlainNumber.Write(batsman.RunsScored)}*", $"{PlainNumber.Write(batsman.BallsPlayed)} BALL{(batsman.BallsPlayed == 1 ? "" : "S")}");
    }

    protected override Widget Layout() => new Layers(new Layers(
        new Drawing(0, 0, (canvas, box) => Stripes.Draw(canvas, box, ClubColours.Of(TeamFlag.Club).Main.Deep(), dark: .4f)),
        new Plate(Skin.None, (48, 8), new Row(
            24,
            TeamFlag,
            playerImage.Size(96, 96),
            new Column(0, playerName, playerBatStyle).Packed(along: Side.Middle).Grow(),
            runsScored,
            ballsPlayed))).Size(940, 112).At(.5f, 1, 0, -44));
}
