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
        (CueEvent.LeftAlone, "WellLeft"),
        (CueEvent.MidWicketPush, "MidWicketPush"),
        (CueEvent.OnSidePush, "OnSidePush"),
        (CueEvent.SquarePush, "SquarePush"),
        (CueEvent.FrontPush, "FrontFootPush"),
        (CueEvent.BackFootDrive, "BackFootDrive BackFootPush BackFootStraightDrive BackfootPush"),
        (CueEvent.ReverseSweep, "ReverseSweep2"),
        (CueEvent.Sweep, "SweepShot SweepShot2"),
        (CueEvent.LegGlance, "LegGlance LegGlance_Frontfoot"),
        (CueEvent.Hook, "HookShot"),
        (CueEvent.Pull, "PullShot"),
        (CueEvent.WideHit, "WideHitLow"),
        (CueEvent.LateCut, "LateCut LateCut2"),
        (CueEvent.LoftedSquareCut, "LoftedSquareCut"),
        (CueEvent.SquareCut, "SquareCut SquareCut2"),
        (CueEvent.OffDrive, "OffDrive OffDrive3"),
        (CueEvent.OnDrive, "OnDrive"),
        (CueEvent.StraightDrive, "StraightDrive DownTheTrackSpin_StraightDrive"),
        (CueEvent.CoverDrive, "CoverDrive2"),
        (CueEvent.GroundStroke, "PellamScoop Lofted3rdManGlance Tessin_UnorthodoxShot"),
        (CueEvent.BackPush, "BackPush"),
        (CueEvent.DeepMidWicket, "DeepMidWicket"),
        (CueEvent.ExtraCoverDrive, "ExtraCoverDrive"),
        (CueEvent.PaddleSweep, "PaddleSweep"),
        (CueEvent.SwitchHit, "SwitchHit_To_Sweep"),
        (CueEvent.UnorthodoxShot, "UnOrthodoxShot1 UnOrthodoxShot2"));

    private static readonly Dictionary<string, Cue> inTheAir = Table(
        (CueEvent.LoftedSquareCut, "LoftedSquareCut LoftedReverseSweep"),
        (CueEvent.LoftedStraightDrive, "LoftedStraightDrive"),
        (CueEvent.LoftedSweep, "LoftedSweepShot"),
        (CueEvent.MidWicketSlog, "MidWicketSlog"),
        (CueEvent.OnSideSlog, "OnSideSlog"),
        (CueEvent.SquareSlog, "SquareSlog"),
        (CueEvent.StraightSlog, "StraightSlog"),
        (CueEvent.CoverSlog, "CoverSlog"),
        (CueEvent.HardLoft, "HookShot PullShot LoftedPullShot PellamScoop Tessin_UnorthodoxShot"),
        (CueEvent.LoftedCoverDrive, "LoftedCoverDrive"),
        (CueEvent.LoftedOnDrive, "LoftedOnDrive"),
        (CueEvent.LoftedOffDrive, "LoftedOffDrive"),
        (CueEvent.ReverseSweep, "ReverseSweep2"),
        (CueEvent.FineLoft, "LoftedReverseSweep2"),
        (CueEvent.Helicopter, "HelicoptorShot VarroHeliCopter_New"),
        (CueEvent.UpperCut, "UpperCut UpperCut2"));

    /// <summary>The crowd cheers a hit that may clear the rope.</summary>
    public bool IsCheered => Mood == 2;

    /// <summary>Who blocks the ball from his back foot has made no stride forward.</summary>
    public static Cue OfDefence(string clip)
    {
        var told = Dice.ForShow.OneOf(CueEvent.FrontDefence, CueEvent.Defence);
        return new(clip == "BackFootDefense" ? CueEvent.Defence : told);
    }

    /// <summary>A stroke along the ground that runs away from the fielders.</summary>
    /// <param name="goesToMidWicket">In the direction between square leg and the bowler.</param>
    /// <param name="isFar">The ball is well out of the ring.</param>
    /// <param name="isMistimed">Then nobody praises a drive.</param>
    public static StrokeRemark OfGroundStroke(string clip, bool goesToMidWicket, bool isFar, bool isMistimed)
    {
        var isMeant = clip switch
        {
            "MidWicketPush" => goesToMidWicket,
            "OffDrive" or "OffDrive3" => isFar && !isMistimed,
            "OnDrive" => !isMistimed,
            _ => true,
        };
        return new(isMeant && onTheGround.TryGetValue(clip, out var cue) ? cue : null);
    }

    /// <param name="carry">Metres to the first bounce.</param>
    /// <param name="isMistimed">Otherwise nobody blames the batsman, however short it falls: it may still go for four.</param>
    public static StrokeRemark? OfLoft(string clip, float carry, LoftReach reach, bool isMistimed)
    {
        if (carry <= reach.Poor)
        {
            return shortStrokes.Contains(clip) ? null : new(isMistimed ? Loft(CueEvent.PoorLoft) : null);
        }
        if (carry > reach.Huge)
        {
            return new(Loft(CueEvent.HugeLoft), 2);
        }
        return carry >= reach.Good
            ? new(inTheAir.GetValueOrDefault(clip, Loft(CueEvent.FineLoft)), 2)
            : new(Loft(clip is "LoftedPullShot" or "PullShot" ? CueEvent.LoftOfPull : CueEvent.Loft));
    }

    private static Cue Loft(CueEvent told) => new(told, Soon);

    private static Dictionary<string, Cue> Table(params (CueEvent Told, string Clips)[] rows) => rows
        .SelectMany(row => row.Clips.Split(' ').Select(clip => (clip, new Cue(row.Told, clip == "FrontFootPush" ? 0 : Soon))))
        .ToDictionary();
}
