/*
 * Stops the clock and offers the lost ball again for a film, counting down meanwhile. The button
 * and the film button, the back key and the end of the count all lead to Accept or Lapse, which
 * hide the page and call one of the two actions given to StartVideoCountDown. The clock is not
 * started again here, so those actions have to see to it.
 */
namespace Game;

/// <summary>For a few seconds the last wicket can be won back. The game stands meanwhile, and the offer waits for whoever is away.</summary>
public sealed class SuperVideoPopUp : MatchPage
{
    private const int videoCanelTimeOut = 8;

    private readonly Text countDownText = new("", TextStyle.Hero.At(120), Tone.Optic, Side.Middle);
    private Action? faceTheBallAgain, lapsed;

    public override int Order => PageLayer.Page;

    public override bool TakesKeys => true;

    public void StartVideoCountDown(Action faceBallAgainAction, Action normalAction)
    {
        (faceTheBallAgain, lapsed) = (faceBallAgainAction, normalAction);
        Clock.Scale = 0;
        // The back key counts as giving up.
        OLNavigationCn.AddBackCallBack(Lapse);
        GiveTimeToLook();
        ShowMe();
        Run(VideoCountDown);
    }

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.7f), Radius: 0), 0) { Blocks = true },
        new Plate(Skin.Card, (44, 30), new Column(
            16,
            new Text("The last wicket has fallen", TextStyle.Label.At(18), Tone.Text2, Side.Middle),
            new Text("Face the ball again?", TextStyle.Title, align: Side.Middle),
            countDownText,
            Page.Film("Face the ball again", Accept, 60),
            new Button("Give up", Lapse, height: 46))).Size(520).At(.5f, .46f));

    private IEnumerator<Wait> VideoCountDown()
    {
        for (var left = videoCanelTimeOut; left > 0; left--)
        {
            countDownText.Value = PlainNumber.Write(left);
            // Real time is needed because the game's clock stands at 0.
            yield return new Wait(1, Real: true);
            // Without focus the count stops after the current second: a player who leaves at 5
            // still finds 5 on return, and the offer cannot lapse unseen.
            yield return new Wait(Until: () => App.HasFocus);
        }
        Lapse();
    }

    private void Accept()
    {
        HideMe();
        // After the film the back key pauses again.
        OLNavigationCn.AddBackCallBack(GameModelScript.KeyBoardInput);
        faceTheBallAgain?.Invoke();
    }

    private void Lapse()
    {
        HideMe();
        lapsed?.Invoke();
    }
}
