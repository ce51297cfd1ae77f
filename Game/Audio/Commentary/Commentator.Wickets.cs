using static Game.LineChoice;

namespace Game;

/// <summary>Wickets and chances.</summary>
public sealed partial class Commentator
{
    private Dictionary<int, LinePicker> Wickets()
    {
        var bowled = Bag(clips.genericBowled);
        return new()
        {
            [CueEvent.Bowled] = new(bowled, bowled),
            [CueEvent.Catch] = Catches(),
            [CueEvent.DroppedCatch] = new(Bag(clips.catchDropped), Bag(clips.catchSlipMissed)),
            [CueEvent.RunOut] = new(
                If(IsSilent, Chance(2, 10, Bag(clips.genericAppeal))),
                If(() => IsNight, Bag(clips.runOutNight), Bag(clips.runOut))),
            [CueEvent.FallOfWicket] = Falls(),
            [CueEvent.Stumping] = new(Any(clips.stumpingAppeal), Any(clips.stumpingFailed), Any(clips.stumpingSuccess, forMen: 2))
            {
                How = Delivery.Interrupt,
            },
            [CueEvent.WicketsInARow] = new() { Otherwise = Bag(clips.consecutiveWicket) },
            [CueEvent.MissedHatTrick] = new() { When = IsFree, Otherwise = Any(clips.missedHatTrick) },
            [CueEvent.DirectHit] = new(Any(clips.directHit), Any(clips.directHitBoundary), Any(clips.directHitMiss))
            {
                How = Delivery.Interrupt,
            },
            [CueEvent.StumpLights] = new(Any(clips.bailsLit), Any(clips.bailsLit[2..]))
            {
                When = IsFree,
                First = () => sound.nightModePlayed = true,
            },
            [CueEvent.NoBallWicket] = new() { Otherwise = Any(clips.noBallWicket) },
        };
    }

    private LinePicker Catches()
    {
        var (ordinary, dive) = (Bag(clips.ordinaryCatch), Bag(clips.KeeperCatch));
        return new(
            ordinary,
            OneOf(Any(clips.quickCatch), ordinary, ordinary),
            Any(clips.toughCatch[..4]),
            Any(clips.toughCatch[..4]),
            Bag(clips.toughCatch[1..]),
            OneOf(ordinary, ordinary, Any(clips.quickCatch), dive, dive),
            OneOf(Any(clips.toughCatch[..4]), dive),
            dive,
            Bag(clips.catchKeeper),
            Any(clips.catchSlipTaken))
        {
            When = () => IsSilent() || !sound.commentaryClips.Any(IsOfAStreak),
            Then = () => sound.After(8, sound.LowerCrowdAmbienceByOneLevel),
        };
    }

    /// <summary>Wickets in a row are worth more than the present one.</summary>
    private static bool IsOfAStreak(string clip) => clip.Contains("Hat", StringComparison.OrdinalIgnoreCase)
        || clip.Contains("consecutive", StringComparison.Ordinal) || clip.Contains("Continous", StringComparison.Ordinal);

    private LinePicker Falls()
    {
        var (first, cheaplyOut, five, breakthrough) =
            (clips.wicketFollowupGeneric[0], clips.wicketFollowupGeneric[2], clips.wicketFollowupGeneric[6], clips.wicketFollowupGeneric[7]);
        var longInnings = Any(clips.wicketFollowupAboutBatsman);
        return new()
        {
            When = () => !sound.nightModePlayed,
            [0] = Any(clips.wicketFollowupHattrick[4..]),
            [1] = Chance(2, 3, Any([first, breakthrough, .. clips.firstWicket])),
            [3] = Any([cheaplyOut, .. clips.allOutCheaply]),
            [4] = longInnings,
            [5] = longInnings,
            [6] = longInnings,
            [7] = Any([five, .. clips.fiveWickets]),
            [8] = Any(clips.wicketFollowupHattrick[..4], forMen: 1),
            [9] = Chance(6, 10, Bag(clips.continousWicket)),
            [10] = Bag(clips.wicketFollowupGoldenDuck),
            [11] = Bag(clips.wicketFollowupDuck, forMen: 1),
            [12] = Any(clips.wicketFollowupInningsShape),
            [13] = Any(clips.wicketFollowupInningsShape),
        };
    }
}
