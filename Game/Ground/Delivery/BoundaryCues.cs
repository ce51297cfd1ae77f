namespace Game;

/// <summary>A boundary as commentators and crowd see it.</summary>
/// <param name="Runs">The striker's, before this ball.</param>
/// <param name="Ball">The legal ball of the over, from 0.</param>
/// <param name="InOver">Fours of this over, or sixes in a row, this one counted.</param>
/// <param name="SinceLast">Balls since the innings' last four or six.</param>
/// <param name="Overs">Of the match.</param>
public sealed record BoundaryMoment(int Runs, int StrikeRate, int Ball, int InOver, int SinceLast, int Overs, bool IsFinalOver)
{
    /// <summary>The innings' first ball.</summary>
    public bool IsFirstBall { get; init; }

    public bool IsLegal { get; init; } = true;

    /// <summary>A six that goes far.</summary>
    public bool IsLong { get; init; }

    public bool IsAfterDot { get; init; }

    public bool IsAfterFour { get; init; }

    /// <summary>The over had a six before.</summary>
    public bool IsAfterSix { get; init; }

    /// <summary>The commentators have no line for a woman's fifty with a six.</summary>
    public bool IsWomens { get; init; }

    /// <summary>Short and long matches remark on the end of a long wait; in the others each boundary counts.</summary>
    public int? LongWait => IsFinalOver ? null : Overs switch { >= 3 and <= 9 => 10, > 10 => 20, _ => null };

    public bool IsLastButOne => IsLegal && Ball == 4;
}

/// <summary>What is said of a boundary, and how loud the crowd gets: 3 to 5.</summary>
/// <param name="Then">A second remark.</param>
public readonly record struct BoundaryCues(int Cheer, Cue? Said, Cue? Then = null)
{
    public static readonly Cue OneBounce = new(CueEvent.Four, 6);

    public static BoundaryCues OfSix(BoundaryMoment six)
    {
        if (six.Runs is >= 44 and < 50)
        {
            return new(3, six.IsWomens ? null : new Cue(CueEvent.Fifty, 1));
        }
        if (six.Runs is >= 94 and < 100)
        {
            return new(3, OfHundred(six));
        }
        if (six.IsLastButOne && six.InOver != 5)
        {
            return new(Math.Clamp(six.InOver, 3, 5), new Cue(CueEvent.Six, six.IsAfterSix ? 10 : 9));
        }
        if (six.LongWait is { } wait)
        {
            return new(3, six.SinceLast >= wait ? new Cue(CueEvent.Six, 12) : null);
        }
        return six.InOver switch
        {
            2 => new(3, new Cue(CueEvent.Six, six.IsLong ? 3 : 13)),
            3 => new(3, new Cue(CueEvent.Six, six.IsLong ? 5 : 2)),
            4 => new(4, new Cue(CueEvent.Six, six.IsLong ? 4 : 6)),
            5 => new(5, null),
            6 => new(5, new Cue(CueEvent.Six, 11)),
            _ => new(six.IsFirstBall ? 5 : 3, new Cue(CueEvent.Six, six.IsLong ? 1 : 0)),
        };
    }

    public static BoundaryCues OfFour(BoundaryMoment four, string shot, bool lofted, bool firstBounce)
    {
        if (four.Runs is (>= 46 and < 50) or (>= 96 and < 100))
        {
            return new(3, four.Runs < 50 ? new Cue(CueEvent.Fifty, 0) : OfHundred(four));
        }
        if (four.IsLastButOne)
        {
            return new(Math.Clamp(four.InOver, 3, 5), new Cue(CueEvent.Four, 13));
        }
        var stroke = Stroke(shot, lofted, firstBounce);
        return four.InOver switch
        {
            1 when !four.IsFirstBall && four.LongWait is { } wait && four.SinceLast >= wait => new(3, new Cue(CueEvent.Four, 15), stroke),
            1 => new(four.IsFirstBall ? 5 : 3, stroke),
            2 => new(3, four.IsAfterFour ? new Cue(CueEvent.Four, 8) : null),
            _ => new(Math.Clamp(four.InOver - (four.IsAfterDot ? 1 : 0), 3, 5), new Cue(CueEvent.Four, 9)),
        };
    }

    private static Cue OfHundred(BoundaryMoment moment) => new(CueEvent.Hundred, moment.StrikeRate < 150 ? 1 : 2);

    private static Cue Stroke(string shot, bool lofted, bool firstBounce) => shot switch
    {
        "HelicoptorShot" or "Lofted3rdManGlance" or "LoftedOnDrive" or "LoftedOffDrive" or "LoftedPullShot" or "PullShot" or "HookShot"
            => new(CueEvent.Four, lofted ? 2 : 0),
        _ when lofted && firstBounce => OneBounce,
        _ => new(CueEvent.Four, lofted ? 3 : 1),
    };
}
