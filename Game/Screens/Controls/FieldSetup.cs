namespace Game;

/// <summary>The player looks through the fields that his side can set, and takes one.</summary>
public abstract class FieldSetupBase : MatchPage
{
    private readonly MiniMap plan = new(scale: 2.7f);
    private readonly Text FieldStatus = new("", TextStyle.Title);

    /// <summary>What only the player who sets the field may press.</summary>
    private readonly Widget prev, next, foot;

    /// <summary>What stood when the page was opened.</summary>
    private int currentFieldSetUp;
    private Vector3[]? ownField;

    /// <summary>The other player sets his field, and this one looks on.</summary>
    private bool isWatched;

    protected FieldSetupBase()
    {
        (prev, next) = (new RoundButton(Icon.Back, "Prev", PrevBtnClicked), new RoundButton(Icon.Next, "Next", NextBtnClicked));
        foot = Page.Foot(new Button("Set field", HideMe, main: true, height: 60).Size(240), ("ESC", "Leave it as it was"), ("ENTER", "Set field"));
    }

    public override int Order => PageLayer.Choice;

    public override bool TakesKeys => true;

    public override bool Softens => true;

    private GroundPlay Ground => GameModelScript.GroundControllerScript;

    public override void ShowMe()
    {
        (currentFieldSetUp, ownField) = (CONTROLLER.fielderChangeIndex, Ground.manualFieldPosition);
        GameModelScript.HideAll();
        GameModelScript.CanPauseGame = false;
        OLNavigationCn.AddBackCallBack(_back);
        SetFieldPreview();
        base.ShowMe();
        GameModelScript.OnField(CONTROLLER.fielderChangeIndex);
    }

    /// <param name="field">Which the other player looks at; 0 once he has taken one.</param>
    public void Watch(int field)
    {
        isWatched = field > 0;
        if (isWatched)
        {
            CONTROLLER.computerFielderChangeIndex = Math.Clamp(field, 1, FieldSets.Count);
            Ground.ResetFielders();
            SetFieldPreview();
            FieldStatus.Value = "Your opponent sets his field";
        }
        prev.On = next.On = foot.On = !isWatched;
        Owner.On = isWatched;
    }

    public void PrevBtnClicked() => Change(-1);

    public void NextBtnClicked() => Change(1);

    /// <summary>Leaves the field as it was.</summary>
    public void _back()
    {
        if (isWatched)
        {
            return;
        }
        (CONTROLLER.fielderChangeIndex, Ground.manualFieldPosition) = (currentFieldSetUp, ownField);
        Ground.ResetFielders();
        HideMe();
    }

    /// <summary>Keeps the field that is shown.</summary>
    public override void HideMe()
    {
        if (isWatched || !Owner.On)
        {
            return;
        }
        base.HideMe();
        GameModelScript.OnField(0);
        OLNavigationCn.AddBackCallBack(GameModelScript.KeyBoardInput);
        GameModelScript.resumeGame();
    }

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(.7f),
        Page.Header(new Text("Set your field", TextStyle.Label, Tone.Optic), FieldStatus, _back),
        new Row(
            60,
            prev,
            plan,
            next).Packed(Side.Middle, Side.Middle).Grow(),
        foot);

    private void Change(int by)
    {
        if (isWatched || !Owner.On)
        {
            return;
        }
        var sets = CONTROLLER.PowerPlay ? FieldSets.Attacking : FieldSets.Count;
        var shown = FieldSets.Allowed(CONTROLLER.fielderChangeIndex, CONTROLLER.PowerPlay);
        CONTROLLER.fielderChangeIndex = (shown - 1 + by + sets) % sets + 1;
        Ground.manualFieldPosition = null;
        Ground.ResetFielders();
        SetFieldPreview();
        GameModelScript.OnField(CONTROLLER.fielderChangeIndex);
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
