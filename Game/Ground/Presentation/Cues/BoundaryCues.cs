namespace Game;

/// <summary>A boundary as commentators and crowd see it.</summary>
/// <param name="Runs">The striker's, before this ball.</param>
/// <param name="Ball">The last legal ball of the over before this one, counted from 0.</param>
/// <param name="InOver">Fours of this over, or sixes in a row, this one counted.</param>
/// <param name="SinceLast">Balls since the innings' last four or six.</param>
/// <param name="Overs">Of the match.</param>
public sealed record BoundaryMoment(int Runs, int StrikeRate, int Ball, int InOver, int SinceLast, int Overs, bool IsFinalOver)
{
    /// <summary>The innings' first ball.</summary>
    public bool IsFirstBall { get; init; }

    public bool IsLegal { get; init; } = true;

    /// <summary>No over follows this ball.</summary>
    public bool EndsInnings { get; init; }

    /// <summary>A six that goes far.</summary>
    public bool IsLong { get; init; }

    public bool IsAfterDot { get; init; }

    public bool IsAfterFour { get; init; }

    /// <summary>The commentators have no line for a woman's fifty with a six.</summary>
    public bool IsWomens { get; init; }

    /// <summary>Short and long matches remark on the end of a long wait; in the others each boundary counts.</summary>
    public int? LongWait => IsFinalOver ? null : Overs switch { >= 3 and <= 9 => 10, > 10 => 20, _ => null };

    public bool EndsOver => IsLegal && Ball == 4;
}

/// <summary>What is said of a boundary, and how loud the crowd gets: 3 to 5.</summary>
/// <param name="Then">A second remark.</param>
public readonly record struct BoundaryCues(int Cheer, Cue? Said, Cue? Then = null)
{
    public static readonly Cue OneBounce = new(CueEvent.OneBounceFour);

    /// <summary>The batsman's fifty or hundred is told: nobody tells it again when he raises his bat.</summary>
    public bool TellsMilestone => Said?.Event is CueEvent.Fifty or CueEvent.FiftyWithSix or CueEvent.HundredWithBoundary or CueEvent.QuickHundred;

    /// <summary>The commentators have no line for a second four in a row.</summary>
    public bool IsSilent => Said is null or { Event: CueEvent.SecondFour };

    public static BoundaryCues OfSix(BoundaryMoment six)
    {
        if (six.Runs is >= 44 and < 50)
        {
            return new(3, six.IsWomens ? null : new Cue(CueEvent.FiftyWithSix));
        }
        if (six.Runs is >= 94 and < 100)
        {
            return new(3, OfHundred(six));
        }
        if (six.EndsOver && six.InOver != 5)
        {
            return new(Math.Clamp(six.InOver, 3, 5), new Cue(CueEvent.LastBallSix));
        }
        if (six.LongWait is { } wait)
        {
            return new(3, six.SinceLast >= wait ? new Cue(CueEvent.SixAfterLongWait) : null);
        }
        return six.InOver switch
        {
            2 => new(3, new Cue(six.IsLong ? CueEvent.LongSecondSix : CueEvent.SecondSix)),
            3 => new(3, new Cue(six.IsLong ? CueEvent.LongThirdSix : CueEvent.ThirdSix)),
            4 => new(4, new Cue(six.IsLong ? CueEvent.LongFourthSix : CueEvent.Six)),
            5 => new(5, null),
            6 => new(5, new Cue(CueEvent.SixthSix)),
            _ => new(six.IsFirstBall ? 5 : 3, new Cue(six.IsLong ? CueEvent.LongSix : CueEvent.Six)),
        };
    }

    public static BoundaryCues OfFour(BoundaryMoment four, string shot, bool lofted, bool firstBounce)
    {
        if (four.Runs is (>= 46 and < 50) or (>= 96 and < 100))
        {
            return new(3, four.Runs < 50 ? new Cue(CueEvent.Fifty) : OfHundred(four));
        }
        if (four.EndsOver)
        {
            // One more treat before the ends change: there were others, and they do change.
            return new(Math.Clamp(four.InOver, 3, 5), new Cue(four is { InOver: > 1, EndsInnings: false } ? CueEvent.FourBeforeNextOver : CueEvent.LastBallFour));
        }
        var stroke = Stroke(shot, lofted, firstBounce);
        return four.InOver switch
        {
            1 when !four.IsFirstBall && four.LongWait is { } wait && four.SinceLast >= wait => new(3, new Cue(CueEvent.FourAfterLongWait), stroke),
            1 => new(four.IsFirstBall ? 5 : 3, stroke),
            2 => new(3, four.IsAfterFour ? new Cue(CueEvent.SecondFour) : null),
            _ => new(Math.Clamp(four.InOver - (four.IsAfterDot ? 1 : 0), 3, 5), new Cue(CueEvent.AnotherFour)),
        };
    }

    private static Cue OfHundred(BoundaryMoment moment) => new(moment.StrikeRate < 150 ? CueEvent.HundredWithBoundary : CueEvent.QuickHundred);

    private static Cue Stroke(string shot, bool lofted, bool firstBounce) => lofted && firstBounce && shot is not (
        "HelicoptorShot" or "Lofted3rdManGlance" or "LoftedOnDrive" or "LoftedOffDrive" or "LoftedPullShot" or "PullShot" or "HookShot")
        ? OneBounce
        : new(CueEvent.Four);
}
