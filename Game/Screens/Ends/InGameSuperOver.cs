namespace Game;

/// <summary>Both scores are level: a super over decides.</summary>
public sealed class InGameSuperOver : MatchPage
{
    private readonly Crest teamALogo = new(0, 150), teamBLogo = new(0, 150);
    private readonly Text
        teamAScore = new("", TextStyle.Strong, align: Side.Middle),
        teamBScore = new("", TextStyle.Strong, align: Side.Middle);

    public override int Order => PageLayer.Page;

    public override bool TakesKeys => true;

    public override void ShowMe()
    {
        setInfo();
        base.ShowMe();
    }

    public void setInfo()
    {
        (teamALogo.Club, teamBLogo.Club) = (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex);
        (teamAScore.Value, teamBScore.Value) = (getOverStr(CONTROLLER.myTeamIndex), getOverStr(CONTROLLER.opponentTeamIndex));
    }

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.8f), Radius: 0), 0) { Blocks = true },
        new Column(
            20,
            new Text("The match is tied", TextStyle.Label.At(20), Tone.Text2, Side.Middle),
            new Text("Super over", TextStyle.Hero, align: Side.Middle),
            new Row(
                60,
                new Column(14, teamALogo, teamAScore).Packed(Side.Middle).Size(300),
                new Column(14, teamBLogo, teamBScore).Packed(Side.Middle).Size(300)),
            new Space(6),
            new Button("Start", GameModelScript.StartSuperoverGame, main: true, height: 60).Size(260))
            .Packed(Side.Middle)
            .At(.5f, .5f));

    private static string getOverStr(int club)
    {
        var team = CONTROLLER.TeamList[club];
        var overs = CONTROLLER.Overs[CONTROLLER.oversSelectedIndex];
        return $"{team.currentMatchWickets}/{team.currentMatchScores} {RunRate.Overs(team.currentMatchBalls)} ({overs}.0 Overs)";
    }
}
