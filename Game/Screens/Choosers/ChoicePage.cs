namespace Game;

/// <summary>A page on which the player picks from a side: rows on the left, the man he points at on the right.</summary>
public abstract class ChoicePage : MatchPage
{
    private const int MostRows = 11;

    public readonly PlayerRow[] rows;

    private readonly Text over = new("", TextStyle.Label, Tone.Optic), title = new("", TextStyle.Title);
    private readonly PlayerPoster card = new();
    private readonly Button continueBtn;

    protected ChoicePage()
    {
        rows = [.. Enumerable.Range(0, MostRows).Select(row => new PlayerRow(() => Pick(row)) { On = false }.Grow())];
        continueBtn = new Button("Continue", NavigateToNextPage, main: true, height: 60);
    }

    public override int Order => PageLayer.Choice;

    public override bool TakesKeys => true;

    public override bool Softens => true;

    public override Widget? Chosen => Array.FindLast(rows, row => row is { On: true, State: RowState.Chosen });

    /// <summary>Everybody who is asked for has been named.</summary>
    public bool CanContinue => continueBtn.Usable;

    protected abstract PlayerInfo[] Squad { get; }

    public abstract void NavigateToNextPage();

    protected abstract void Pick(int row);

    protected void Open(string heading, string question)
    {
        (over.Value, title.Value) = (heading, question);
        base.ShowMe();
    }

    protected void AllowContinue(bool allowed) => continueBtn.Usable = allowed;

    protected void Present(PlayerInfo player, string role) => card.Show(player, role, RoleIcon(player));

    internal static Icon RoleIcon(PlayerInfo player)
    {
        if (player.isKeeper)
        {
            return Icon.Keeper;
        }
        return !player.isBowler ? Icon.Bat : player.BatsmanList.battingSkill >= 50 ? Icon.AllRounder : Icon.Ball;
    }

    protected override Widget Layout() => new Plate(
        new Skin(Tone.Ink.Fade(.82f), ClubColours.Of(CONTROLLER.myTeamIndex).Main.Deep().Dark(.6f).Fade(.9f), Radius: 0),
        new Edges(40, 24, 40, 24),
        new Column(
            18,
            new Column(0, over, title).Packed(Side.Start),
            new Row(24, new Column(8, rows).Grow(), card.Size(440)).Packed(Side.Stretch).Grow(),
            new Row(12, Marks.ArrowKeys(), new Text("Choose", TextStyle.Label, Tone.Text2), new Space(), continueBtn)))
    { Blocks = true };
}
