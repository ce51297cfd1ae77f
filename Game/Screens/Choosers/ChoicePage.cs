namespace Game;

/// <summary>A page on which the player picks from a side: rows on the left, the man he points at on the right.</summary>
public abstract class ChoicePage : MatchPage
{
    private const int MostRows = 11;

    public readonly PlayerRow[] rows;

    private readonly Text over = new("", TextStyle.Label, Tone.Optic), title = new("", TextStyle.Title);
    private readonly PlayerPoster card = new();
    private readonly Button continueBtn;
    private readonly Plate plate = new(Skin.None, new Edges(40, 24, 40, 24)) { Blocks = true };

    protected ChoicePage()
    {
        rows = [.. Enumerable.Range(0, MostRows).Select(row => new PlayerRow(() => Press(row)) { On = false }.Grow())];
        continueBtn = new Button("Continue", NavigateToNextPage, main: true, height: 60);
    }

    public override int Order => PageLayer.Choice;

    public override bool TakesKeys => true;

    public override bool Softens => true;

    /// <summary>Everybody who is asked for has been named.</summary>
    public bool CanContinue => continueBtn.Usable;

    protected abstract PlayerInfo[] Squad { get; }

    /// <summary>Whose side it is: its place in the list of clubs.</summary>
    protected abstract int Club { get; }

    /// <summary>What the choice is for, and what the player has to do next.</summary>
    protected abstract string Heading { get; }

    protected abstract string Question { get; }

    /// <summary>The player may choose, as long as nobody else does and he has not yet.</summary>
    protected virtual bool IsAsked => true;

    public virtual void NavigateToNextPage()
    {
        if (Owner.On && CanContinue)
        {
            HideMe();
            GoOn();
        }
    }

    /// <summary>Tells the match who is chosen.</summary>
    protected abstract void GoOn();

    protected abstract void Pick(int row);

    protected void Open()
    {
        // Between two machines the word of the last ball may still be on its way out, and who bats first where the walk-out was left.
        AnimationManager.GiveWay();
        GameModelScript.commentaryUIScript.Owner.On = false;
        plate.Skin = new Skin(Tone.Ink.Fade(.82f), ClubColours.Of(Club).Main.Deep().Dark(.6f).Fade(.9f), Radius: 0);
        base.ShowMe();
    }

    protected void Mark(int row, RowState state, string note = "", bool warns = false)
    {
        rows[row].Mark(state, note, warns);
        rows[row].Usable &= IsAsked;
    }

    protected void Present(PlayerInfo player, string role, bool isComplete = true)
    {
        (over.Value, title.Value, continueBtn.Usable) = (Heading, Question, isComplete && IsAsked);
        card.Show(player, Club, role, RoleIcon(player));
    }

    /// <summary>What stands above the rows.</summary>
    protected virtual Widget Head(Widget words) => words;

    /// <summary>What stands below the rows.</summary>
    protected virtual Widget Foot(Widget keys) => keys;

    private void Press(int row)
    {
        Pick(row);
        GameModelScript.OnPicked(row);
    }

    internal static Icon RoleIcon(PlayerInfo player)
    {
        if (player.isKeeper)
        {
            return Icon.Keeper;
        }
        return !player.isBowler ? Icon.Bat : player.BatsmanList.battingSkill >= 50 ? Icon.AllRounder : Icon.Ball;
    }

    protected override Widget Layout()
    {
        plate.Fill(new Column(
            18,
            Head(new Column(0, over, title).Packed(Side.Start)),
            new Row(24, new Column(8, rows).Grow(), card.Size(440)).Packed(Side.Stretch).Grow(),
            Foot(new Row(
                12, Marks.ArrowKeys(), new Text("Choose", TextStyle.Label, Tone.Text2), new Space(10),
                Marks.KeyHint("S"), new Text("Continue", TextStyle.Label, Tone.Text2), new Space(), continueBtn))));
        return plate;
    }
}
