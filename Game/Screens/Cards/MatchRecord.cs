namespace Game;

/// <summary>The clubs at the start of a match, and the target between the innings.</summary>
public abstract class MatchRecordBase : MatchPage
{
    private readonly Crest crest = new(0, 190);
    private readonly Text
        team = new("", TextStyle.Title, align: Side.Middle),
        Target = new("", TextStyle.Heading, Tone.Optic, Side.Middle),
        Status = new("", TextStyle.Label, Tone.Text2, Side.Middle);

    private readonly Layers TossScreeGO = new() { On = false };

    public override int Order => 4;

    public override bool TakesKeys => TossScreeGO.On;

    public void showTargetScreen()
    {
        AutoSave.SaveOnce();
        UpdateTarget();
        TossScreeGO.On = true;
        ShowMe();
    }

    public void onContinue()
    {
        TossScreeGO.On = false;
        HideMe();
        CONTROLLER.currentInnings = 1;
        GameModelScript.ResetVariables();
        GameModelScript.LoadCharacterAssetScript.init();
        GameModelScript.LoadCharacterAssetScript.loadFieldersAppearance(CONTROLLER.BowlTeamIndex);
    }

    protected override Widget Layout()
    {
        TossScreeGO.Fill(
            new Plate(new Skin(Tone.Ink.Fade(.8f), Radius: 0), 0) { Blocks = true },
            new Column(16, crest, team, Target, Status, new Space(10), new Button("Continue", onContinue, main: true, height: 60).Size(260))
                .Packed(Side.Middle)
                .At(.5f, .5f));
        return TossScreeGO;
    }

    private void UpdateTarget()
    {
        var target = CONTROLLER.TargetToChase = Sides.BattingClub.currentMatchScores + 1;
        var balls = CONTROLLER.Overs[CONTROLLER.oversSelectedIndex] * RunRate.BallsOfAnOver;
        crest.Club = CONTROLLER.BowlingTeamIndex;
        team.Value = CONTROLLER.TeamList[CONTROLLER.BowlingTeamIndex].teamName.ToUpperInvariant();
        Target.Value = $"NEED {target} RUN{(target == 1 ? "" : "S")} TO WIN";
        Status.Value = FormattableString.Invariant($"FROM {balls} BALLS AT {(float)target / balls * RunRate.BallsOfAnOver:0.00} RUNS PER OVER");
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class MatchRecord : MatchRecordBase;
