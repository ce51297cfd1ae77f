namespace Game;

/// <summary>A page on which the player picks from a side: rows on the left, the man he points at on the right.</summary>
public abstract class ChoicePage : MatchPage
{
    private const int MostRows = 11;

    public readonly PlayerRow[] rows;

    private readonly Text over = new("", TextStyle.Label, Tone.Optic), title = new("", TextStyle.Title);
    private readonly PlayerPoster card = new();
    private readonly Button continueBtn;
    private readonly Plate plate;

    protected ChoicePage()
    {
        rows = [.. Enumerable.Range(0, MostRows).Select(row => new PlayerRow(() => Press(row)) { On = false }.Grow())];
        continueBtn = new Button("Continue", NavigateToNextPage, main: true, height: 60);
        plate = new Plate(
            Skin.None,
            new Edges(40, 24, 40, 24),
            new Column(
                18,
                new Column(0, over, title).Packed(Side.Start),
                new Row(24, new Column(8, rows).Grow(), card.Size(440)).Packed(Side.Stretch).Grow(),
                new Row(12, Marks.ArrowKeys(), new Text("Choose", TextStyle.Label, Tone.Text2), new Space(), continueBtn)))
        { Blocks = true };
    }

    public override int Order => PageLayer.Choice;

    public override bool TakesKeys => true;

    public override bool Softens => true;

    public override Widget? Chosen => Array.FindLast(rows, row => row is { On: true, State: RowState.Chosen });

    /// <summary>Everybody who is asked for has been named.</summary>
    public bool CanContinue => continueBtn.Usable;

    protected abstract PlayerInfo[] Squad { get; }

    /// <summary>Whose side it is: its place in the list of clubs.</summary>
    protected abstract int Club { get; }

    /// <summary>The other player chooses, and this one looks on.</summary>
    private bool isWatched;

    public abstract void NavigateToNextPage();

    /// <summary>Shows the page to a player who does not choose.</summary>
    /// <param name="wait">Tells what he waits for.</param>
    public void Watch(string wait)
    {
        isWatched = true;
        ShowMe();
        title.Value = wait;
        AllowContinue(false);
    }

    /// <summary>The other player has pointed at somebody.</summary>
    public void Look(int row)
    {
        if (isWatched && row >= 0 && row < rows.Length && rows[row].On)
        {
            Pick(row);
        }
    }

    public override void HideMe()
    {
        isWatched = false;
        AllowContinue(true);
        base.HideMe();
    }

    protected abstract void Pick(int row);

    protected void Open(string heading, string question)
    {
        (over.Value, title.Value) = (heading, question);
        plate.Skin = new Skin(Tone.Ink.Fade(.82f), ClubColours.Of(Club).Main.Deep().Dark(.6f).Fade(.9f), Radius: 0);
        base.ShowMe();
    }

    protected void AllowContinue(bool allowed) => continueBtn.Usable = allowed && !isWatched;

    private void Press(int row)
    {
        if (!isWatched)
        {
            Pick(row);
            GameModelScript.OnPicked(row);
        }
    }

    protected void Present(PlayerInfo player, string role) => card.Show(player, Club, role, RoleIcon(player));

    internal static Icon RoleIcon(PlayerInfo player)
    {
        if (player.isKeeper)
        {
            return Icon.Keeper;
        }
        return !player.isBowler ? Icon.Bat : player.BatsmanList.battingSkill >= 50 ? Icon.AllRounder : Icon.Ball;
    }

    protected override Widget Layout() => plate;
}
