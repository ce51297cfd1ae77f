namespace Game;

/// <summary>A player of a room takes his club. That of the other player has no tile.</summary>
public sealed class MPTeamSelectionPanel : Panel
{
    private readonly FaceToFace players = new();
    private readonly Layers head = new(), foot = new();
    private readonly SilenceNote silence = new();
    private readonly ClubTile[] tiles;
    private readonly Button confirm;

    private Rival me = new("", -1, IsMe: true);
    private Rival? opponent;
    private Action<int> chosen = static _ => { };
    private Action left = static () => { };

    public MPTeamSelectionPanel()
    {
        tiles = [.. Enumerable.Range(0, Sides.Clubs).Select(club => new ClubTile(club, () => Mark(club)))];
        confirm = new Button("", Confirm, main: true, height: 60);
    }

    protected override Action? Back => left;

    /// <param name="over">Whose room it is.</param>
    /// <param name="facts">What the host has set; nothing while he still does.</param>
    /// <param name="player">With the club that is marked at first.</param>
    /// <param name="chosen">Hears the club once, after the page has closed.</param>
    /// <param name="left">Leaves the page without a club.</param>
    public void Choose(string over, Widget? facts, Rival player, Rival? opponent, Action<int> chosen, Action left)
    {
        (this.opponent, this.chosen, this.left) = (opponent, chosen, Leave);
        Show();
        head.Fill(Page.Header(over, "Choose your club", Leave, facts));
        foot.Fill(Page.Foot(confirm, ("ESC", opponent is null ? "Back" : "Leave the room"), ("ENTER", "Choose")));
        Array.ForEach(tiles, tile => tile.On = tile.Club != opponent?.Club);
        me = player;
        Mark(player.Club);

        void Leave()
        {
            Disable();
            left();
        }
    }

    protected override void Step() => silence.Look();

    protected override Widget Layout() => Page.Of(
        players, head.Size(height: 64), new Space(), new Row(0, silence).Packed(along: Side.Middle),
        new Row(10, tiles).Packed(Side.Stretch).Size(height: 84), foot.Size(height: 60));

    /// <summary>A player whose own club is taken has none marked, and the button waits.</summary>
    private void Mark(int club)
    {
        me = me with { Club = club == opponent?.Club ? -1 : club };
        Array.ForEach(tiles, tile => tile.IsChosen = tile.Club == me.Club);
        confirm.Usable = me.Club >= 0;
        confirm.Value = me.Club < 0 ? "Choose a club" : $"Play as the {QuickPlayManager.TwoLines(CONTROLLER.TeamList[me.Club].teamName).Last}";
        players.Show(me, me.Club < 0 ? "No club yet" : "Your club", opponent, opponent is null ? "Your friend" : "Opponent's club", Marks.Versus(46));
    }

    private void Confirm()
    {
        if (panel.On)
        {
            Disable();
            chosen(me.Club);
        }
    }
}
