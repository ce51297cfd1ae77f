/*
 * These tests check three small displays by running a windowless host step by step and reading the
 * scene objects afterwards. Each test puts its own objects into a scene that builds nothing, so
 * what is found there comes from the test itself.
 */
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
        // Half gone in ten steps is .05 a step, so the tolerance of .051 forgives being one step
        // off. Five steps up from .5 give about .75, and five more reach 1.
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

    [Fact]
    public void Whoever_has_fifty_million_coins_sees_the_last_one_too()
    {
        // A float cannot hold 50,000,001: near fifty million its steps are 4 wide, and the last
        // coin would be lost.
        var purse = new LiveNumber(static () => 50_000_001);
        new SceneObject("Page").Add(new Page(purse.At(0, 0)));
        host.RunSteps(1);
        _ = InputScript.Offered.Count();
        Assert.Equal("5,00,00,001", Assert.IsType<Text>(Assert.Single(purse.Children)).Value);
    }

    private sealed class Page(Widget shown) : Screen
    {
        protected override Widget Layout() => new Layers(shown);
    }

    private sealed class Bare : Scene
    {
        public override void Build() { }
    }
}
