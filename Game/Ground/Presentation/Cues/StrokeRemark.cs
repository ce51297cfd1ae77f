namespace Game;

/// <summary>What is said of a stroke, and how the crowd takes it, once it is seen where the ball goes.</summary>
/// <param name="Mood">Of the crowd: 1 for applause, 2 for joy.</param>
public sealed record StrokeRemark(Cue? Cue, int Mood = 1)
{
    private const float Soon = .1f;

    /// <summary>Cuts go far enough where others fall short.</summary>
    private static readonly HashSet<string> shortStrokes =
        ["LateCut", "LateCut2", "SquareCut", "SquareCut2", "BackFootDefense", "FrontFootDefense", "WellLeftNormalHeight"];

    private static readonly Dictionary<string, Cue> onTheGround = Table(
        (CueEvent.LeftAlone, 0, "WellLeft"),
        (CueEvent.Shot, 15, "MidWicketPush"),
        (CueEvent.Shot, 19, "OnSidePush"),
        (CueEvent.Shot, 23, "SquarePush"),
        (CueEvent.Shot, 3, "FrontFootPush"),
        (CueEvent.GoodShot, 5, "BackFootDrive BackFootPush BackFootStraightDrive BackfootPush"),
        (CueEvent.Shot, 21, "ReverseSweep2"),
        (CueEvent.GoodShot, 6, "SweepShot SweepShot2"),
        (CueEvent.Shot, 7, "LegGlance LegGlance_Frontfoot"),
        (CueEvent.Shot, 5, "HookShot"),
        (CueEvent.GoodShot, 4, "PullShot"),
        (CueEvent.GoodShot, 7, "WideHitLow"),
        (CueEvent.Shot, 6, "LateCut LateCut2"),
        (CueEvent.Shot, 12, "LoftedSquareCut"),
        (CueEvent.Shot, 22, "SquareCut SquareCut2"),
        (CueEvent.Shot, 17, "OffDrive OffDrive3"),
        (CueEvent.Shot, 18, "OnDrive"),
        (CueEvent.Shot, 25, "StraightDrive DownTheTrackSpin_StraightDrive"),
        (CueEvent.Shot, 0, "CoverDrive2"),
        (CueEvent.GoodShot, 0, "PellamScoop Lofted3rdManGlance Tessin_UnorthodoxShot"),
        (CueEvent.Shot, 28, "BackPush"),
        (CueEvent.Shot, 29, "DeepMidWicket"),
        (CueEvent.Shot, 30, "ExtraCoverDrive"),
        (CueEvent.Shot, 31, "PaddleSweep"),
        (CueEvent.Shot, 32, "SwitchHit_To_Sweep"),
        (CueEvent.Shot, 33, "UnOrthodoxShot1 UnOrthodoxShot2"));

    private static readonly Dictionary<string, Cue> inTheAir = Table(
        (CueEvent.Shot, 12, "LoftedSquareCut LoftedReverseSweep"),
        (CueEvent.Shot, 13, "LoftedStraightDrive"),
        (CueEvent.Shot, 14, "LoftedSweepShot"),
        (CueEvent.Shot, 16, "MidWicketSlog"),
        (CueEvent.Shot, 20, "OnSideSlog"),
        (CueEvent.Shot, 24, "SquareSlog"),
        (CueEvent.Shot, 26, "StraightSlog"),
        (CueEvent.Shot, 1, "CoverSlog"),
        (CueEvent.LoftedShot, 4, "HookShot PullShot LoftedPullShot PellamScoop Tessin_UnorthodoxShot"),
        (CueEvent.Shot, 8, "LoftedCoverDrive"),
        (CueEvent.Shot, 9, "LoftedOnDrive"),
        (CueEvent.Shot, 10, "LoftedOffDrive"),
        (CueEvent.Shot, 21, "ReverseSweep2"),
        (CueEvent.LoftedShot, 6, "LoftedReverseSweep2"),
        (CueEvent.Shot, 27, "UpperCut UpperCut2"));

    /// <summary>The crowd cheers a hit that may clear the rope.</summary>
    public bool IsCheered => Mood == 2;

    /// <summary>A stroke along the ground that runs away from the fielders.</summary>
    /// <param name="goesToMidWicket">In the direction between square leg and the bowler.</param>
    /// <param name="isFar">The ball is well out of the ring.</param>
    public static StrokeRemark OfGroundStroke(string clip, bool goesToMidWicket, bool isFar)
    {
        var isMeant = clip switch
        {
            "MidWicketPush" => goesToMidWicket,
            "OffDrive" or "OffDrive3" => isFar,
            _ => true,
        };
        return new(isMeant && onTheGround.TryGetValue(clip, out var cue) ? cue : null);
    }

    /// <param name="carry">Metres to the first bounce.</param>
    /// <param name="runsToRope">It may go for four, however short it falls.</param>
    public static StrokeRemark? OfLoft(string clip, float carry, LoftReach reach, bool runsToRope = false)
    {
        if (carry <= reach.Poor)
        {
            return shortStrokes.Contains(clip) ? null : new(runsToRope ? null : Loft(9));
        }
        if (carry > reach.Huge)
        {
            return new(Loft(2), 2);
        }
        return carry >= reach.Good
            ? new(inTheAir.GetValueOrDefault(clip, Loft(3)), 2)
            : new(Loft(clip is "LoftedPullShot" or "PullShot" ? 1 : 0));
    }

    private static Cue Loft(int subType) => new(CueEvent.LoftedShot, subType, Soon);

    private static Dictionary<string, Cue> Table(params (int Code, int SubType, string Clips)[] rows) => rows
        .SelectMany(row => row.Clips.Split(' ').Select(clip => (clip, new Cue(row.Code, row.SubType, clip == "FrontFootPush" ? 0 : Soon))))
        .ToDictionary();
}
