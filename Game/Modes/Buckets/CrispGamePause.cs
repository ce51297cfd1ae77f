/*
 * Shows the figures of a sixes challenge that has been paused, and offers to go on or to leave.
 * ShowMe copies the counts from BucketChallenge into the texts, crest and lives picture before the
 * page comes up. Both ways out end in GameModelScript.PauseGameScreenScript, but leaving takes a
 * step more: ExitGame only asks, and ExitGameFunc acts on the answer.
 */
namespace Game;

/// <summary>The challenge stands still. Who leaves it begins anew the next time.</summary>
public sealed class CrispGamePause : MatchPage
{
    private readonly Crest _teamLogo = new(0, 84);
    private readonly Text _totalSixes = new("", TextStyle.Big),
        SixesText = new("", TextStyle.Label, Tone.Text2), _totalPoints = new("", TextStyle.Big, Tone.Optic);
    private readonly Layers LivesState = new();

    public override int Order => PageLayer.Top;

    public override bool TakesKeys => true;

    public override void ShowMe()
    {
        UpdateData();
        // Going back gets the same method as the Resume button, so it resumes the match and does
        // not leave it.
        OLNavigationCn.AddBackCallBack(ResumeGame);
        base.ShowMe();
    }

    public void UpdateData()
    {
        _teamLogo.Club = CONTROLLER.myTeamIndex;
        (_totalSixes.Value, SixesText.Value) = (PlainNumber.Write(BucketChallenge.CrispNoOfsixes), BucketChallenge.SixesText);
        _totalPoints.Value = PlainNumber.Write(BucketChallenge.CrispTotalPoint);
        // CrispNoOfLives counts the lives lost, not those left: the score board takes it from
        // BucketChallenge.Lives to tell what remains.
        LivesState.Fill(BucketPicture.Lives(56, BucketChallenge.CrispNoOfLives));
    }

    public void ResumeGame() => GameModelScript.PauseGameScreenScript.ResumeGame();

    public void ExitGame() => PopupHandler.instance!.twoActionPopup.Show(
        "Quitting now will erase your progress in this mode. Are you sure?", "YES", "NO", ExitGameFunc, null, costs: true);

    public void ExitGameFunc()
    {
        // Four sixes with two lives lost give "Crisp_Comp_4_2". Both log calls share this text,
        // and they come before the exit is handed on.
        var action = $"Crisp_Comp_{BucketChallenge.CrispNoOfsixes}_{BucketChallenge.CrispNoOfLives}";
        AnalyticsController.Instance.LogEvent("OtherModes", action);
        AnalyticsController.Instance.logEvent("OtherModes", ["OtherModes_Actions", action]);
        GameModelScript.PauseGameScreenScript.ExitGameFunc();
    }

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.55f), Radius: 0), 0) { Blocks = true },
        new Plate(Skin.Card, (36, 28), new Column(
            18,
            new Row(22, _teamLogo,
                new Column(-4, new Text("Sixes challenge", TextStyle.Label, Tone.Optic), new Text("Paused", TextStyle.Title)).Packed(Side.Start).Grow()),
            new Row(30, new Column(-6, _totalSixes, SixesText),
                new Column(-6, _totalPoints, new Text("Points", TextStyle.Label, Tone.Text2)), new Space(), LivesState),
            new Button("Resume", ResumeGame, main: true, height: 60),
            new Button("Leave", ExitGame))).Size(540).At(.5f, .5f));
}
