namespace Tests;

public sealed class WidgetTests
{
    private readonly List<string> heard = [];

    [Fact]
    public void A_press_runs_the_listeners_in_order_and_names_the_button()
    {
        var button = new Button("PLAY", () => heard.Add("first")).Named("PlayButton", "Card").Size(200, 50);
        button.Pressed += () => heard.Add("second");
        using var host = Show(button.At(0, 0));

        Click(host, 100, 25);
        Assert.Equal(["first", "second"], heard);
        Assert.Equal(("PlayButton", "Card"), (Widget.LastPressed!.Name, Widget.LastPressed.Tag));

        Devices.Move(100, 720 - 25);
        Devices.Press();
        host.RunSteps(1);
        Devices.Move(600, 300);
        Devices.Release();
        host.RunSteps(1);
        button.Usable = false;
        Click(host, 100, 25);
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void A_touch_stops_at_the_frontmost_surface_that_blocks_it()
    {
        var cover = new Plate(Skin.Card, 0).Size(300, 300).At(0, 0);
        using var host = Show(new Button("BEHIND", () => heard.Add("behind")).Size(200, 50).At(0, 0), cover);
        Click(host, 100, 25);
        cover.Blocks = true;
        Click(host, 100, 25);
        Assert.Equal(["behind"], heard);
    }

    [Fact]
    public void Dragging_a_list_scrolls_it_and_presses_nothing()
    {
        var rows = Enumerable.Range(0, 20).Select(row => (Widget)new Button($"{row}", () => heard.Add($"{row}")).Size(height: 50));
        using var host = Show(new ScrollView(new Column(0, [.. rows])).Size(300, 200).At(0, 0));

        Click(host, 100, 75);
        Devices.Move(100, 720 - 175);
        Devices.Press();
        host.RunSteps(1);
        foreach (var y in new[] { 150, 125, 100, 75 })
        {
            Devices.Move(100, 720 - y);
            host.RunSteps(1);
        }
        Devices.Release();
        host.RunSteps(1);
        Click(host, 100, 75);
        Devices.Turn(-100);
        host.RunSteps(1);
        Click(host, 100, 175);
        Assert.Equal(["1", "3", "19"], heard);
    }

    [Fact]
    public void One_toggle_of_a_group_is_on_and_changes_from_code_are_told()
    {
        using var host = Show();
        var choice = new Choice(1, place => heard.Add($"{place}"), "2", "5", "10");
        choice.Chosen = 2;
        Assert.Equal(["1", "2"], heard);
        Assert.Equal(2, choice.Chosen);
    }

    [Fact]
    public void The_keyboard_reaches_every_control()
    {
        var field = new TextField().Size(200).At(0, 0);
        field.MostLetters = 5;
        using var host = Show(
            new Row(10, new Button("A", () => heard.Add("a")), new Button("B", () => heard.Add("b"), main: true)).Size(400, 60).At(0, .5f),
            new Button("C", () => heard.Add("c")).Size(100, 60).At(0, 1),
            field);

        PressKeys(host, Key.Enter, Key.Right, Key.Right, Key.Enter, Key.Down, Key.Enter, Key.Tab);
        Devices.Type("Marrick");
        host.RunSteps(1);
        PressKeys(host, Key.Left, Key.Backspace);
        Assert.Equal(["b", "b", "c"], heard);
        Assert.Equal("Mari", field.Value);
    }

    [Theory]
    [InlineData("Kite", 200, "Kite")]
    [InlineData("Windover Kites", 60, "Wind…")]
    public void A_text_that_is_too_long_ends_in_an_ellipsis(string text, float room, string shown)
    {
        var cut = Letters.Cut(text, TextStyle.Body, room);
        Assert.Equal(shown, cut);
        Assert.True(Letters.Width(cut, TextStyle.Body) <= room);
    }

    private static Host Show(params Widget[] parts) => TestScene.Play(("page", () => new TestPage(parts)));

    private static void Click(Host host, float right, float down)
    {
        Devices.Move(right, 720 - down);
        Devices.Press();
        Devices.Release();
        host.RunSteps(2);
    }

    private static void PressKeys(Host host, params Key[] keys)
    {
        foreach (var key in keys)
        {
            Devices.Press(key);
            Devices.Release(key);
            host.RunSteps(2);
        }
    }

    private sealed class TestPage(Widget[] parts) : Screen
    {
        public override bool TakesKeys => true;

        protected override Widget Layout() => new Layers(parts);
    }
}
