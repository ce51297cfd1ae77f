namespace Game;

/// <summary>
/// The last metres of a ball into somebody's hands, and its first out of them. Play has it there a little before or after the
/// picture would; to the eye it flies on until it is between his palms, and there it stays.
/// </summary>
public sealed class BallInHands
{
    /// <summary>Before it is in the hands: so long it is drawn into their middle.</summary>
    private const float SecondsOfDrawing = .25f;

    // Metres.
    private const float FarthestAside = .7f; // from there it is still drawn in
    private const float FarthestFromHand = 6.5f; // a keeper who is still on his way to the stumps is seen so far behind; from farther away it is another ball

    /// <summary>Metres a second with which it gets into a hand. A slower one stays on its way until play says that he has it.</summary>
    private const float SlowestPace = 4;

    /// <summary>In each step in which he has it, and it is not yet there, it gets so many times as fast: his arm may be quicker than a slow ball.</summary>
    private const float Hastens = 1.1f;

    /// <summary>In each step out of the hand it keeps so much of its way aside.</summary>
    private const float ShareKept = .75f;

    private Vector3 free, seen, aside;
    private float pace;

    /// <summary>
    /// How near it was as those hands came within reach, as a share: late hands draw it from there on, without a leap. 1 for hands
    /// that come after it: they don't have it before play says so.
    /// </summary>
    private float? first;

    /// <summary>The ball is in the hands.</summary>
    public bool IsIn { get; private set; }

    /// <summary>The ball has been put somewhere else: the man who has it there has not just caught it.</summary>
    public void Forget() => (IsIn, aside, seen) = (false, default, new Vector3(float.PositiveInfinity));

    /// <param name="place">Where it would be seen without any hands.</param>
    /// <param name="palm">Where it comes to lie in the hands of who takes it.</param>
    /// <param name="isHeld">Play has it there already.</param>
    /// <returns>Where it is seen.</returns>
    public Vector3 Step(Vector3 place, Vector3? palm, bool isHeld)
    {
        var way = place - free;
        free = place;
        pace = isHeld ? pace : way.Length() / Clock.Delta;
        if (palm is not { } hand)
        {
            aside = IsIn ? seen - place : aside * ShareKept;
            (IsIn, first) = (false, null);
            return seen = place + aside;
        }
        if (IsIn || isHeld)
        {
            pace = Math.Max(pace, SlowestPace) * (IsIn ? 1 : Hastens);
            var (left, stride) = (hand - seen, pace * Clock.Delta);
            // From one hand into the other it has a way to go again.
            IsIn = left.Length() <= (IsIn ? FarthestAside : stride) || left.Length() > FarthestFromHand;
            seen = IsIn ? hand : seen + left * (stride / left.Length());
            aside = seen - place;
            return seen;
        }
        // Thrown from close by, it has not yet come over to its way.
        aside *= ShareKept;
        var ahead = pace > 0 ? Vector3.Dot(hand - place, way) / way.Length() : 0;
        var beside = pace > 0 ? hand - place - way * (ahead / way.Length()) : default;
        if (pace < SlowestPace || beside.Length() > FarthestAside)
        {
            first = null;
            return seen = place + aside;
        }
        var near = Math.Clamp(1 - Math.Abs(ahead) / pace / SecondsOfDrawing, 0, 1);
        first ??= ahead > 0 ? near : 1;
        IsIn = ahead <= 0 && ahead > -FarthestAside && first < 1;
        var drawn = near > first ? (near - first.Value) / (1 - first.Value) : 0;
        return seen = IsIn ? hand : place + Vector3.Lerp(aside, beside, drawn * drawn);
    }
}
