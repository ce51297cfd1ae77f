/*
 * Covers wickets, dropped catches, stumpings, direct hits, streaks, appeals and reviews. Wickets
 * groups its events by when they may speak and how they take their turn, and Reviews adds the
 * decisions of umpires. The pickers work on each other through the sound controller: the queued
 * clips can hold back a catch, and nightModePlayed, set for the stump lights, holds back the
 * remarks that follow a wicket. Whether it is night is read at each pick.
 */
using static Game.CueEvent;
using static Game.LineChoice;

namespace Game;

/// <summary>Wickets and chances; appeals, umpires and the pictures that they ask for.</summary>
public sealed partial class Commentator
{
    /// <summary>
    /// A catch speaks into silence, or when no queued clip belongs to a streak. IsOfAStreak goes by
    /// words in the clip names, so renaming such clips changes which catches are held back.
    /// StumpLights sets nightModePlayed, and while that stays set the picker after it is shut, from
    /// HatTrick to Duck. The clips of wicketFollowupHattrick are split at entry 4: those before it
    /// tell of two in two, the rest of the hat trick.
    /// </summary>
    private LinePicker[] Wickets() =>
    [
        new()
        {
            // Night adds the first two clips of bailsLit to the common ones. Both bags are built
            // once, and the choice between them is made at each pick.
            [Bowled] = If(() => IsNight, Bag([.. clips.genericBowled, .. clips.bailsLit[..2]]), Bag(clips.genericBowled)),
            [NoBallCaught] = Any(clips.noBallWicket),
        },
        new()
        {
            When = () => IsSilent() || !sound.commentaryClips.Any(IsOfAStreak),
            Then = () => sound.After(8, sound.LowerCrowdAmbienceByOneLevel),
            Topic = Topic.Outcome,
            [Catch] = Bag(clips.ordinaryCatch),
            [FineCatch] = Any(clips.toughCatch[..4]),
            [KeepersDive] = Bag(clips.KeeperCatch),
            [CaughtBehind] = Bag(clips.catchKeeper),
            [SlipCatch] = Any(clips.catchSlipTaken),
        },
        new()
        {
            Topic = Topic.Outcome,
            [DroppedCatch] = Bag(clips.catchDropped),
            [RunOutAppeal] = If(IsSilent, Chance(2, 10, Bag(clips.genericAppeal))),
            [RunOut] = If(() => IsNight, Bag(clips.runOutNight), Bag(clips.runOut)),
        },
        new()
        {
            How = RemarkTurn.Interrupt,
            [StumpingAppeal] = Any(clips.stumpingAppeal),
            [NotStumped] = Any(clips.stumpingFailed),
            [Stumped] = Any(clips.stumpingSuccess, forMen: 2),
            [DirectHit] = Any(clips.directHit),
            [DirectHitForFour] = Any(clips.directHitBoundary),
            [ThrowMisses] = Any(clips.directHitMiss),
        },
        new() { When = IsFree, First = () => sound.nightModePlayed = true, [StumpLights] = Any(clips.bailsLit) },
        new()
        {
            When = () => !sound.nightModePlayed,
            [HatTrick] = Any(clips.wicketFollowupHattrick[4..]),
            [FirstWicket] = Chance(2, 3, Any([clips.wicketFollowupGeneric[0], clips.wicketFollowupGeneric[7], .. clips.firstWicket])),
            [AllOutCheaply] = Any([clips.wicketFollowupGeneric[2], .. clips.allOutCheaply]),
            [EndOfLongInnings] = Any(clips.wicketFollowupAboutBatsman),
            [FiveWickets] = Any([clips.wicketFollowupGeneric[6], .. clips.fiveWickets]),
            [TwoInTwo] = Any(clips.wicketFollowupHattrick[..4], forMen: 1),
            [AnotherInOver] = Chance(6, 10, Bag(clips.continousWicket)),
            [GoldenDuck] = Bag(clips.wicketFollowupGoldenDuck),
            [Duck] = Bag(clips.wicketFollowupDuck, forMen: 1),
        },
        new(WicketsInARow, Bag(clips.consecutiveWicket)),
        new(MissedHatTrick, Any(clips.missedHatTrick)) { When = IsFree },
    ];

    /// <summary>Wickets in a row are worth more than the present one.</summary>
    private static bool IsOfAStreak(string clip) => clip.Contains("Hat", StringComparison.OrdinalIgnoreCase)
        || clip.Contains("consecutive", StringComparison.Ordinal) || clip.Contains("Continous", StringComparison.Ordinal);

    /// <summary>
    /// These events have no condition at picker level, so they do not wait for the commentary to be
    /// free. StaysOut uses only the first six clips of DRSResultOut.
    /// </summary>
    private LinePicker[] Reviews()
    {
        // One bag for both uses in GivenOut, so a line drawn by day also counts as drawn at night.
        var givenOut = Bag(clips.umpireGivesOutAfterAppeal);
        return
        [
            new()
            {
                // The clips of bailsLit from entry 2 on are used here, while Bowled takes the two
                // before them, so the two events do not share a clip from that array.
                [GivenOut] = If(() => IsNight, Chance(6, 10, Any(clips.bailsLit[2..]), givenOut), givenOut),
                [GivenNotOut] = Bag(clips.appealTurnedDown),
                [ThirdUmpireAsked] = Any(clips.thirdUmpireReferral),
                [LegBefore] = Bag(clips.outLBW, forMen: 1),
                [LoudAppeal] = Any(clips.BatsmanOut),
                [HalfAppeal] = Any(clips.BatsmanNotOut),
                [BatterAsksForReview] = Any(clips.BatsmanAskedForReview),
                [CaptainAsksForReview] = Any(clips.CaptainAskedForReview),
                [StaysOut] = Any(clips.DRSResultOut[..6]),
                [StaysNotOut] = Any(clips.DRSResultNotOut),
                [OverturnedToOut] = Any(clips.DRSReversedOut),
                [OverturnedToNotOut] = Any(clips.DRSReversedNotOut),
            },
        ];
    }
}
