namespace Game;

/// <summary>Tells the player that his field stays as it is for a free hit.</summary>
public sealed class FreeHitValidation : MatchPage
{
    public override int Order => PageLayer.Card;

    public override bool TakesKeys => true;

    protected override Widget Layout() => new Plate(
        new Skin(Tone.Ink.Fade(.6f), Radius: 0),
        0,
        new Plate(
            new Skin(Tone.Slate8, Radius: 12, Shadow: 30),
            32,
            new Column(
                26,
                new Text("Field change is not allowed, unless there is a change in striker.", TextStyle.Body, align: Side.Middle) { Lines = 3 },
                new Button("OK", HideMe, main: true)))
            .Size(width: 560).At(.5f, .5f))
    { Blocks = true };
}
