namespace Game;

/// <summary>Asks the player whether he wants the umpire's decision to be looked at again.</summary>
public sealed class ReviewOffer : MatchPage
{
    /// <summary>Seconds to make up one's mind.</summary>
    private const float Open = 8;

    private readonly Text left = new("", TextStyle.Body, Tone.Text2, Side.Middle);
    private float since;

    public override int Order => PageLayer.Card;

    /// <summary>Null while he thinks.</summary>
    public bool? Answer { get; private set; }

    /// <param name="given">What the umpire said.</param>
    /// <param name="reviews">How many reviews his side has left.</param>
    public void ShowMe(string given, int reviews)
    {
        (Answer, since) = (null, Clock.Now);
        left.Value = $"{given}. Reviews left: {reviews}";
        ShowMe();
    }

    protected override void Step()
    {
        if (Answer is null && Clock.Now > since + Open)
        {
            Decide(false);
        }
    }

    protected override Widget Layout() => new Layers(new Plate(
        Skin.Glass, (32, 24), new Column(
            16, new Text("Ask for a review?", TextStyle.Heading, align: Side.Middle), left,
            new Row(16, new Button("Accept", () => Decide(false)), new Button("Review", () => Decide(true), main: true)))).At(.5f, .8f));

    private void Decide(bool review)
    {
        Answer = review;
        HideMe();
    }
}
