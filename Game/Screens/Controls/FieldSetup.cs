namespace Game;

/// <summary>The player looks through the fields that his side can set, and takes one.</summary>
public abstract class FieldSetupBase : MatchPage
{
    private readonly MiniMap plan = new(scale: 2.7f);
    private readonly Text FieldStatus = new("", TextStyle.Title, align: Side.Middle);

    /// <summary>What stood when the page was opened.</summary>
    private int currentFieldSetUp;
    private Vector3[]? ownField;

    public override int Order => PageLayer.Choice;

    public override bool TakesKeys => true;

    private GroundPlay Ground => GameModelScript.GroundControllerScript;

    public override void ShowMe()
    {
        (currentFieldSetUp, ownField) = (CONTROLLER.fielderChangeIndex, Ground.manualFieldPosition);
        GameModelScript.HideAll();
        GameModelScript.CanPauseGame = false;
        OLNavigationCn.AddBackCallBack(_back);
        SetFieldPreview();
        base.ShowMe();
    }

    public void PrevBtnClicked() => Change(-1);

    public void NextBtnClicked() => Change(1);

    /// <summary>Leaves the field as it was.</summary>
    public void _back()
    {
        (CONTROLLER.fielderChangeIndex, Ground.manualFieldPosition) = (currentFieldSetUp, ownField);
        Ground.ResetFielders();
        HideMe();
    }

    /// <summary>Keeps the field that is shown.</summary>
    public override void HideMe()
    {
        base.HideMe();
        OLNavigationCn.AddBackCallBack(GameModelScript.KeyBoardInput);
        GameModelScript.resumeGame();
    }

    protected override Widget Layout() => new Plate(
        new Skin(Tone.Ink.Fade(.82f), ClubColours.Of(CONTROLLER.myTeamIndex).Main.Deep().Dark(.6f).Fade(.9f), Radius: 0),
        new Edges(40, 24, 40, 24),
        new Column(
            18,
            FieldStatus,
            new Row(
                60,
                new RoundButton(Icon.Back, "Back", PrevBtnClicked),
                plan,
                new RoundButton(Icon.Next, "Next", NextBtnClicked)).Packed(Side.Middle, Side.Middle).Grow(),
            new Row(12, new Button("Cancel", _back, height: 60), new Space(), new Button("Set field", HideMe, main: true, height: 60))))
    { Blocks = true };

    private void Change(int by)
    {
        var sets = CONTROLLER.PowerPlay ? FieldSets.Attacking : FieldSets.Count;
        var shown = FieldSets.Allowed(CONTROLLER.fielderChangeIndex, CONTROLLER.PowerPlay);
        CONTROLLER.fielderChangeIndex = (shown - 1 + by + sets) % sets + 1;
        Ground.manualFieldPosition = null;
        Ground.ResetFielders();
        SetFieldPreview();
    }

    private void SetFieldPreview()
    {
        GameModelScript.PreviewScreenScript.SetFieldPreview();
        FieldStatus.Value = GameModelScript.PreviewScreenScript.FieldStatus.Value;
        var colour = ClubColours.Of(CONTROLLER.BowlingTeamIndex).Main;
        plan.People = Ground.fielderTransform[1..].Select(fielder => (new Vector2(fielder.Position.X, fielder.Position.Z), colour)).ToArray();
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class FieldSetup : FieldSetupBase;
