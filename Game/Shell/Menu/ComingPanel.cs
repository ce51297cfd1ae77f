namespace Game;

/// <summary>A page that is not built yet: it says so and leads back.</summary>
public abstract class ComingPanel(string title) : Panel
{
    protected override Action? Back => Leave;

    public void ShowMe() => Show();

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(),
        Page.Header("Tarvo Cricket", title, Leave, Page.Wallet()),
        new Layers(new Column(
            18,
            new Row(0, Icon.Ground.Sized(72, Tone.Optic)).Packed(along: Side.Middle),
            new Text("The groundsman is still at work", TextStyle.Title, align: Side.Middle),
            new Text("This part of the game opens in one of its next versions.", TextStyle.Body, Tone.Text2, Side.Middle),
            new Row(0, new Button("Back to the menu", Leave, main: true, height: 60).Size(280)).Packed(along: Side.Middle)).At(.5f, .45f)).Grow());

    private void Leave()
    {
        Disable();
        gameController.mainMenuManager.Show();
    }
}
