/*
 * Shows the batting player each field that the bowling one looks at, and puts the men on the
 * ground behind it accordingly. Look drives it: the first field opens the page, further ones
 * change it, and 0 closes it.
 */
namespace Game;

/// <summary>The bowling player looks through his fields, and the batting one sees each of them.</summary>
public sealed class FieldWatch(MultiplayerManager room) : MatchPage
{
    private readonly FieldPlan plan = new();
    private readonly Text over = new("", TextStyle.Label, Tone.Optic), title = new("", TextStyle.Title);

    public override int Order => PageLayer.Choice;

    public override bool TakesKeys => true;

    public override bool Softens => true;

    /// <param name="field">The one that he sees now; 0 once he has taken one.</param>
    public void Look(int field)
    {
        if (field == 0)
        {
            HideMe();
            return;
        }
        // Only the first look opens the page; later ones find it on and just change the field.
        if (!Owner.On)
        {
            GameModelScript.Pause.HideForPage();
            ShowMe();
        }
        (over.Value, title.Value) = ($"{room.OpponentName} sets the field", FieldSets.Name(field));
        // The index is set before the fielders are reset. When the same field is told again with
        // the stance, MP_GroundController.Stand finds this index and leaves the men where they
        // are.
        CONTROLLER.computerFielderChangeIndex = field;
        GameModelScript.Play?.Placement.ResetFielders();
    }

    public override void HideMe()
    {
        // Play is resumed only if this page was open, so a 0 that comes without a field before it
        // does not end another pause.
        if (Owner.On)
        {
            base.HideMe();
            GameModelScript.Pause.resumeGame();
        }
    }

    protected override void Step() => plan.Follow(GameModelScript.GroundControllerScript);

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(.7f),
        Page.Header(over, title, back: null),
        new Row(0, plan).Packed(Side.Middle, Side.Middle).Grow(),
        new EyeNote("You see each change. Look for the gaps."));
}
