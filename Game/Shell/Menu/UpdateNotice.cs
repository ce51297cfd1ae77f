namespace Game;

/// <summary>Nobody plays on before the game is updated: neither mouse nor keys reach the menu behind it.</summary>
public sealed class UpdateNotice(Action update) : Screen
{
    private readonly Text forceupdateText = new("", TextStyle.Body, align: Side.Middle) { Lines = 6 };

    public override int Order => PageLayer.Window + 1;

    public override bool TakesKeys => true;

    public void Show(bool isForced, string content) => (Owner.On, forceupdateText.Value) = (isForced, content);

    protected override void Shown() => OLNavigationCn.Instance?._interActable = false;

    protected override void Hidden() => OLNavigationCn.Instance?._interActable = true;

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.95f), Radius: 0), 0) { Blocks = true },
        new Plate(Skin.Card, (44, 36),
            new Column(24, new Text("New kit is here", TextStyle.Title, align: Side.Middle), forceupdateText,
                new Button("Update", update, main: true, height: 60))).Size(560).At(.5f, .5f));
}
