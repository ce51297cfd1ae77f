/*
 * Lays the rules and the batting keys over whichever page opened it, and blocks that page
 * meanwhile. ShowMe borrows the back key and keeps the action it found; HideMe, reached by that
 * key or by the button, hands it back before the page goes.
 */
namespace Game;

/// <summary>How a level is won, and with which keys. It lies over the page that has opened it, which is there again afterwards.</summary>
public sealed class SuperOverInstructions : MatchPage
{
    private static readonly (string Name, string Text)[] rules =
    [
        ("One over", "Six balls. Wides and no-balls are bowled again."),
        ("Two wickets", "The second one ends the over."),
        ("One goal", "The yellow part of the score shows what still counts."),
    ];

    private Action? back;

    public override int Order => PageLayer.Top;

    public override bool TakesKeys => true;

    public override void ShowMe()
    {
        // Has to be read before the next line sets HideMe; afterwards the action of the page below
        // would be lost.
        back = OLNavigationCn.GetCurrentBackAction();
        OLNavigationCn.AddBackCallBack(HideMe);
        base.ShowMe();
    }

    public override void HideMe()
    {
        // Only a page that is on holds a borrowed action. Hiding one that is off must not put an
        // old action, or null, over the one in force.
        if (Owner.On)
        {
            OLNavigationCn.AddBackCallBack(back!);
        }
        base.HideMe();
    }

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.8f), Radius: 0), 0) { Blocks = true },
        new Plate(Skin.Card, (36, 28), new Column(
            20,
            new Column(0, new Text("Super over", TextStyle.Label, Tone.Optic), new Text("How to play", TextStyle.Title)),
            new Row(18,
                [.. rules.Select(rule =>
                    new Column(2, new Text(rule.Name, TextStyle.Strong), new Text(rule.Text, TextStyle.Body, Tone.Text2) { Lines = 2 })
                        .Grow())]).Packed(Side.Start),
            ControlPictures.Batting(),
            new Row(0, new Space(), new Button("Got it", HideMe, main: true, height: 56).Size(240)))).Size(860).At(.5f, .5f));
}
