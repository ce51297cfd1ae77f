namespace Tests;

public sealed class SmallLookTests : IDisposable
{
    private readonly Host host = new("", seed: 1, window: false, ("First", static () => new Bare()));

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_blinking_text_is_half_gone_after_ten_steps_and_comes_back()
    {
        var text = new Text("NOW");
        new SceneObject("Page").Add(new Page(text));
        text.Add(new OLColorBlinker());
        host.RunSteps(11);
        Assert.Equal(.5f, text.Alpha, .051f);
        host.RunSteps(5);
        Assert.InRange(text.Alpha, .65f, .8f);
        host.RunSteps(5);
        Assert.Equal(1, text.Alpha, .051f);
    }

    [Fact]
    public void Parts_are_cleared_of_what_stands_on_them()
    {
        var whole = new SceneObject("Whole");
        var part = new SceneObject("Part", whole);
        _ = new SceneObject("Thing", part);
        whole.Add(new HideObjects());
        host.RunSteps(2);
        Assert.Equal((part, 0), (Assert.Single(whole.Children), part.Children.Count));
    }

    private sealed class Page(Text text) : Screen
    {
        protected override Widget Layout() => new Layers(text);
    }

    private sealed class Bare : Scene
    {
        public override void Build() { }
    }
}
