/*
 * Steps through the preset fields of the bowling side and applies each at once, so the plan and
 * the title follow. ShowMe remembers what stood, Change alters it, and both ways out end in
 * HideMe: _back puts the old field back first, the set button keeps the new one.
 */
namespace Game;

/// <summary>The player looks through the fields that his side can set, and takes one.</summary>
public sealed class FieldSetup : MatchPage
{
    private readonly FieldPlan plan = new();
    private readonly Text FieldStatus = new("", TextStyle.Title);

    /// <summary>What stood when the page was opened.</summary>
    private int currentFieldSetUp;
    private Vector3[]? ownField;

    public override int Order => PageLayer.Choice;

    public override bool TakesKeys => true;

    public override bool Softens => true;

    private GroundPlay Ground => GameModelScript.GroundControllerScript;

    /// <summary>
    /// The arrays are compared by reference, so _back must restore the very array it remembered. A
    /// manual field dropped by Change counts as new even if the set number ends where it began.
    /// </summary>
    private bool IsNew => Allowed(CONTROLLER.fielderChangeIndex) != Allowed(currentFieldSetUp) || Ground.Placement.manualFieldPosition != ownField;

    public override void ShowMe()
    {
        (currentFieldSetUp, ownField) = (CONTROLLER.fielderChangeIndex, Ground.Placement.manualFieldPosition);
        GameModelScript.HideAll();
        OLNavigationCn.AddBackCallBack(_back);
        SetFieldPreview();
        base.ShowMe();
        GameModelScript.OnField(CONTROLLER.fielderChangeIndex);
    }

    public void PrevBtnClicked() => Change(-1);

    public void NextBtnClicked() => Change(1);

    /// <summary>Leaves the field as it was.</summary>
    public void _back()
    {
        (CONTROLLER.fielderChangeIndex, GameModelScript.Ground.manualFieldPosition) = (currentFieldSetUp, ownField);
        Ground.Placement.ResetFielders();
        HideMe();
    }

    /// <summary>Keeps the field that is shown.</summary>
    public override void HideMe()
    {
        // A second call must not report the field to TakeField again.
        if (!Owner.On)
        {
            return;
        }
        base.HideMe();
        GameModelScript.OnField(0);
        OLNavigationCn.AddBackCallBack(GameModelScript.KeyBoardInput);
        // IsNew is read only here, after _back has restored the old values, so leaving that way
        // passes false.
        GameModelScript.TakeField(IsNew);
    }

    protected override void Step() => plan.Follow(Ground);

    protected override bool TurnOver(int by)
    {
        Change(by);
        return true;
    }

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(.7f),
        Page.Header(new Text("Set your field", TextStyle.Label, Tone.Optic), FieldStatus, _back),
        new Row(
            60,
            new CallButton(Icon.Back, "Prev", PrevBtnClicked),
            plan,
            new CallButton(Icon.Next, "Next", NextBtnClicked) { PointsOn = true }).Packed(Side.Middle, Side.Middle).Grow(),
        Page.Foot(new Button("Set field", HideMe, main: true, height: 60).Size(240), ("ESC", "Leave it as it was"), ("ENTER", "Set field")));

    private void Change(int by)
    {
        if (!Owner.On)
        {
            return;
        }
        // In a power play the choice wraps within the first FieldSets.Attacking sets.
        var sets = CONTROLLER.PowerPlay ? FieldSets.Attacking : FieldSets.Count;
        // Sets count from 1, so one is taken off before the remainder and added after. Adding sets
        // keeps it from going negative: with 9 sets, back from 1 gives (1 - 1 - 1 + 9) % 9 + 1 =
        // 9.
        CONTROLLER.fielderChangeIndex = (Allowed(CONTROLLER.fielderChangeIndex) - 1 + by + sets) % sets + 1;
        // Cleared before SetFieldPreview, which would otherwise still name it "Manual Field".
        GameModelScript.Ground.manualFieldPosition = null;
        Ground.Placement.ResetFielders();
        SetFieldPreview();
        GameModelScript.OnField(CONTROLLER.fielderChangeIndex);
    }

    private static int Allowed(int set) => FieldSets.Allowed(set, CONTROLLER.PowerPlay);

    private void SetFieldPreview()
    {
        // The preview must write its own text first, as the title here is copied from it.
        GameModelScript.PreviewScreenScript.SetFieldPreview();
        FieldStatus.Value = GameModelScript.PreviewScreenScript.FieldStatus.Value;
    }
}
