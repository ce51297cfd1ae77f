namespace Game;

/// <summary>How much a player gains or loses in one skill by what comes of a ball.</summary>
public sealed record SkillSteps(float One, float Two, float Three, float Four, float Six, float Dot, float Beaten, float Wicket, float Extra = 0)
{
    public static readonly SkillSteps
        Batting = new(.01f, .02f, .03f, .04f, .06f, -.01f, 0, -.1f),
        Timing = new(1, 2, 3, 4, 6, -.5f, -1, -1),
        Bowling = new(-.005f, -.01f, -.015f, -.02f, -.03f, .06f, .06f, .1f),
        SpecialBowling = new(4, 3, 2, -4, -5, 5, 6, 1, -1);

    /// <summary>A batsman's timing counts for more in short matches and less where play is hard.</summary>
    public static SkillSteps TimingIn(bool isLongMatch, string difficulty) => (difficulty, isLongMatch) switch
    {
        ("hard", false) => new(.5f, 1, 1.5f, 2, 3, -3, -4, -2),
        ("medium", false) => new(.75f, 1.5f, 2.25f, 3, 4.5f, -2, -3, -1),
        ("easy", false) => new(1, 2, 3, 4, 6, -1, -2, -1),
        ("hard", true) => new(.5f, 1, 1.5f, 2, 3, -4, -5, -2),
        ("medium", true) => new(.5f, 1, 1.5f, 2, 3, -3, -4, -1),
        ("easy", true) => new(.75f, 1.5f, 2.25f, 3, 4.5f, -2, -3, -1),
        _ => Timing,
    };

    public static SkillSteps SpecialBowlingIn(bool isLongMatch) => isLongMatch
        ? new(2, 1, 1, -4, -6, 3, 4, 4, -1)
        : new(3, 2, 1, -4, -6, 4, 6, 6, -1);

    /// <summary>For runs off the bat. Five and more count as four, unless the ball was a six.</summary>
    public float ForRuns(ScoredBall ball) => ball.Runs switch
    {
        0 => 0,
        1 => One,
        2 => Two,
        3 => Three,
        _ => ball.IsSix ? Six : Four,
    };

    public float ForBowler(ScoredBall ball, bool isBeaten) => Conceded(ball, isBeaten)
        + (ball is { IsWicket: true, WicketType: not WicketType.RunOut } ? Wicket : 0);

    private float Conceded(ScoredBall ball, bool isBeaten) => (ball.Runs, ball.Extras) switch
    {
        (0, 0) => isBeaten ? Beaten : Dot,
        (0, 4 or 5) => Four,
        (0, _) => Extra,
        _ => ForRuns(ball),
    };
}
