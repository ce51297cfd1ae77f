namespace Engine;

/// <summary>
/// A graphics card draws the world as large as it can in time: up to twice as large as the window at the finest level, and at others no
/// larger, or a little smaller.
/// </summary>
/// <param name="limit">It draws no larger than this one: what was too large there need not be found out again.</param>
internal sealed class CardPace(CardPace? limit = null)
{
    /// <summary>So many times as large as the window. All that only a card draws counts on a picture that is a little larger.</summary>
    public const float Largest = 2;
    private const float Least = 1.1f;

    /// <summary>Nobody sees more on a fine display, and what belongs to each picture would fill the memory of a small card.</summary>
    private const float MostPixels = 1 << 24;

    /// <summary>
    /// The share of a picture's time that the card may take for the world: before it the processor has its turn, and after it comes what
    /// is drawn at the window's own size.
    /// </summary>
    private const double Most = .6;

    /// <summary>
    /// A card runs no faster than it must: a picture that came in time tells no more than that a larger one may do so too. And one is late
    /// that took so much longer.
    /// </summary>
    private const double InTime = .44, Late = 1.1;

    /// <summary>
    /// To make room for pictures of another size takes a moment, and where the card is at its limit some come late: a larger one is tried
    /// after a minute, but once in a review of six seconds, and after twice as long each time that it was in vain.
    /// </summary>
    private const int UntilLarger = 3600, UntilLargerInAReview = 300, Patience = 2;

    private Pace fine = Begin(limit, Least / Largest);

    /// <summary>Of the last level below the finest one. What the card has needed for another tells nothing about it.</summary>
    private Pace usual = Begin(limit);
    private float detail;

    /// <summary>The window's, for which both have found their size.</summary>
    private float pixels;

    /// <summary>Size of the world's picture for that which the quality asks for, below the finest level.</summary>
    public float Scale => MathF.Min(usual.Scale, limit?.Scale ?? 1);

    /// <summary>Size of the world's picture for the window's, at the finest level.</summary>
    /// <param name="pixels">Those of the window.</param>
    public float ScaleFor(float pixels) => MathF.Min(Largest * fine.Scale, LargestFor(pixels));

    /// <param name="drawing">How long the card drew, as a share of the time that a picture has.</param>
    /// <param name="passed">How long after the last picture this one came, in the same way.</param>
    /// <param name="before">How long the processor had worked on this picture before the card knew the whole world.</param>
    public void Count(Quality quality, double drawing, double passed, double before)
    {
        var isFine = quality.Kind == PictureKind.Fine;
        if (App.Size.X * App.Size.Y < pixels)
        {
            (fine, usual) = (Begin(limit, Least / Largest), Begin(limit));
        }
        pixels = App.Size.X * App.Size.Y;
        if (!isFine && quality.Detail != detail)
        {
            (usual, detail) = (Begin(limit), quality.Detail);
        }
        // The card's time runs on while it waits for the processor. If it is done no later, a smaller world would come no sooner.
        var time = passed > Late && drawing > before ? drawing : Math.Min(drawing, InTime);
        (isFine ? fine : usual).Count(time, largest: isFine ? LargestFor(pixels) / Largest : limit?.Scale ?? 1);
    }

    private float LargestFor(float pixels) => limit?.ScaleFor(pixels) ?? MathF.Max(Least, MathF.Sqrt(MostPixels / pixels));

    private static Pace Begin(CardPace? limit, float smallest = .8f) => new(smallest, Most, limit is null ? UntilLarger : UntilLargerInAReview, Patience);
}
