/*
 * Announces a tied match with both scores and offers the start of the super over. ShowMe fills in
 * the clubs and scores before the page is turned on, so that old values are not seen. The way on
 * is the Start button, which hands control to the match itself.
 */
namespace Game;

/// <summary>Both scores are level: a super over decides.</summary>
public sealed class InGameSuperOver : MatchPage
{
    private readonly FaceOff clubs = new();
    private readonly Text
        teamAScore = new("", TextStyle.Heading, align: Side.Middle),
        teamBScore = new("", TextStyle.Heading, align: Side.Middle);

    public override int Order => PageLayer.Page;

    public override bool TakesKeys => true;

    public override bool Softens => true;

    public override void ShowMe()
    {
        setInfo();
        GiveTimeToLook();
        base.ShowMe();
    }

    public void setInfo()
    {
        clubs.Show(0);
        (teamAScore.Value, teamBScore.Value) = (getOverStr(CONTROLLER.myTeamIndex), getOverStr(CONTROLLER.opponentTeamIndex));
    }

    /// <summary>
    /// The button's action is bound while the layout is built, and the cast with it: a match that
    /// is not a GameModel fails here, not at the press.
    /// </summary>
    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.8f), Radius: 0), 0) { Blocks = true },
        new Column(
            0,
            new Space(70),
            new Layers(clubs, Marks.Versus(42, "Tied").At(.5f, .5f)).Size(height: 280),
            new Row(0, Score(teamAScore), Score(teamBScore)),
            new Space(28),
            new Text("Super over", TextStyle.Hero, Tone.Optic, Side.Middle),
            new Text("One over a side, two wickets", TextStyle.Strong, Tone.Text2, Side.Middle),
            new Space(28),
            new Row(0, new Button("Start", ((GameModel)GameModelScript).StartSuperoverGame, main: true, height: 60).Size(260)).Packed(along: Side.Middle)));

    private static Plate Score(Text score) => new Plate(new Skin(Tone.Slate9.Fade(.88f), Radius: 0), (0, 12), score).Grow();

    /// <summary>
    /// Takes an index into TeamList. With 5 chosen overs the text ends in "(5.0 Overs)", whatever
    /// number of balls was bowled.
    /// </summary>
    private static string getOverStr(int club)
    {
        var team = CONTROLLER.TeamList[club];
        var overs = CONTROLLER.ChosenOvers;
        return $"{team.Score} {RunRate.Overs(team.currentMatchBalls)} ({overs}.0 Overs)";
    }
}
