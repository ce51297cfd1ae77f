namespace Game;

/// <summary>
/// Sound, picture and aids of play, with help and credits behind its other tabs. The menu has one, and every match. What is
/// changed counts and is kept at once.
/// </summary>
public sealed class SettingsPage : Panel
{
    public static SettingsPage? instance;

    /// <summary>True while the page shows.</summary>
    public bool BackKeyEnable { get; private set; }

    private readonly List<(SettingSwitch Row, Toggle Toggle)> toggles = [];
    private readonly Text over = new("", TextStyle.Label, Tone.Optic), title = new("", TextStyle.Title);
    private readonly Choice graphics;
    private readonly Layers foot = new();
    private Tabs tabs = null!;

    /// <summary>What each tab opens, with the words above it.</summary>
    private (string Tab, string Over, string Title, Widget Page)[] leaves = [];

    public SettingsPage() => graphics = new Choice(Math.Max(0, CONTROLLER.graphicsSetting), ChooseGraphics, GraphicsController.Names);

    protected override bool IsFullScreen => false;

    protected override bool Softens => true;

    protected override Action? Back => BackSelected;

    /// <summary>The match whose pause the page was opened from.</summary>
    private static MatchPage? Pause => GroundPlay.Live?.GameModelScript.PausePage;

    public void ShowMe()
    {
        base.Show();
        CONTROLLER.CurrentPage = "settingspage";
        toggles.ForEach(each => each.Toggle.Value = each.Row.IsOn);
        graphics.Chosen = Math.Max(0, CONTROLLER.graphicsSetting);
        tabs.Chosen = 0;
        BackKeyEnable = true;
    }

    /// <summary>A switch was changed; other names change nothing.</summary>
    public void ChangedToggle(string name, int value)
    {
        SettingSwitch.Audio.Concat(SettingSwitch.Video).FirstOrDefault(row => row.Name == name)?.Set(value == 1);
        SaveUserOptions();
    }

    public void SaveUserOptions() => SavePlayerPrefs.SetSettingsList();

    public void BackSelected()
    {
        BackKeyEnable = false;
        Disable();
        if (Pause is { } pause)
        {
            pause.ShowMe();
        }
        else
        {
            OLNavigationCn.AddBackCallBack(gameController.mainMenuManager.QuitApp);
        }
    }

    protected override void Ready()
    {
        base.Ready();
        instance = this;
    }

    protected override void Removed() => instance = instance == this ? null : instance;

    protected override Widget Layout()
    {
        leaves =
        [
            ("Settings", "Sound, picture and match aids", "Settings", AudioPage()),
            ("Help", "How it is played", "Help", new HelpPage()),
            ("About", "Who made it", "About", new CreditsPage()),
        ];
        var body = new Layers([.. leaves.Select(leaf => leaf.Page)]);
        tabs = new Tabs(0, Open, [.. leaves.Select(leaf => leaf.Tab)]);
        return Page.Of(
            PageBackdrop.Dim(),
            Page.Header(over, title, BackSelected, Links()),
            new Row(0, tabs),
            body.Grow(),
            foot.Size(height: 30));
    }

    /// <summary>The level in force also tells that it is chosen, before the page shows: nobody has chosen it.</summary>
    private void ChooseGraphics(int level)
    {
        CONTROLLER.graphicsSetting = level;
        CONTROLLER.graphicsController?.SetAppropriateGraphics();
        if (BackKeyEnable)
        {
            GraphicsController.KeepLevel();
            SaveUserOptions();
        }
    }

    /// <summary>Pages of the league elsewhere; a build that has none shows none.</summary>
    private static Row Links()
    {
        (Icon Sign, string Page)[] links = [(Icon.Heart, "Like"), (Icon.Bell, "Follow"), (Icon.Share, "Share")];
        var known = links.Where(link => BuildData.Address(link.Page).Length > 0).ToArray();
        return new Row(12, [
            new Text("Follow the league", TextStyle.Label, Tone.Text2) { On = known.Length > 0 },
            .. known.Select(link => Page.Sign(link.Sign, () => App.Open(BuildData.Address(link.Page))))]);
    }

    private void Open(int tab)
    {
        for (var place = 0; place < leaves.Length; place++)
        {
            leaves[place].Page.On = place == tab;
        }
        (over.Value, title.Value) = (leaves[tab].Over, leaves[tab].Title);
        foot.Fill(tab == 0
            ? Page.Foot(null, ("ESC", "Back"), ("SPACE", "Switch"), ("PGDN", "Next tab"))
            : Page.Foot(null, ("ESC", "Back"), ("PGDN", "Next tab")));
    }

    private Row AudioPage() => new Row(
        22,
        Card("Sound and picture", new Column(10, [.. SettingSwitch.Audio.Select(Switch), GraphicsRow()])).Grow(475),
        Card("Match aids", new Column(10, [.. SettingSwitch.Video.Select(Switch).Chunk(2).Select(pair => new Row(10, pair).Packed(Side.Stretch).Grow())]))
            .Grow(700)).Packed(Side.Stretch);

    private Plate GraphicsRow() => new(Skin.Row, (20, 10), new Row(14, new Text("Picture", TextStyle.Name), graphics.Size(height: 42).Grow()));

    private static Plate Card(string name, Widget rows) => new(Skin.Card, 20, new Column(18, new Text(name, TextStyle.Heading), rows.Grow()));

    private Toggle Switch(SettingSwitch row)
    {
        var text = new Column(0, new Text(row.Title, TextStyle.Name), new Text(row.Text, TextStyle.Small, Tone.Text2)).Packed(Side.Start, Side.Middle);
        var toggle = new Toggle(text, row.IsOn, Take).Named(row.Name).Grow();
        toggles.Add((row, toggle));
        return toggle;

        // It also follows what play has changed, such as hints that were switched off there: then nobody has pressed it.
        void Take(bool isOn)
        {
            if (isOn != row.IsOn)
            {
                ChangedToggle(row.Name, isOn ? 1 : 0);
            }
        }
    }
}
