/*
 * Ties the events of bowling and fielding to their lines, and keeps the little memory that stops
 * remarks from coming too often. Bowling and Fielding build the pickers; their conditions and
 * actions run later, when an event is handled. Ball counts and the count of fine stops live here,
 * while flags about the fielding are left on the sound object, where the line for a throw reads
 * how the ball was stopped.
 */
using static Game.CueEvent;
using static Game.LineChoice;

namespace Game;

/// <summary>Bowlers and their overs, and fielders: stops, dives and throws.</summary>
public sealed partial class Commentator
{
    /// <summary>The balls of the innings at which a remark of the kind was last made.</summary>
    private int CurrentBallNumberManual, CurrentBallNumberSide;

    /// <summary>The over in which no more fine stops are praised, and how many were before that.</summary>
    private int GoodFieldingOver = -1, GoodFieldingCount = -1;

    /// <summary>
    /// Lines are grouped by the condition they share, since When and First belong to a whole
    /// picker. For a change of side, First stores the ball count that When compares, so the group
    /// stays shut until another ball is counted. Clips cut by place need their order kept: the
    /// first four of noBall serve the first no-ball, the rest the second.
    /// </summary>
    private LinePicker[] Bowling() =>
    [
        new()
        {
            [Beaten] = Chance(5, 100, Any(clips.GoodBallSwing), Bag(clips.GoodBallLeftBeaten)),
            [NoBall] = Bag(clips.noBall[..4]),
            [SecondNoBall] = Any(clips.noBall[4..]),
            [ManyNoBalls] = Bag(clips.noBallExtra),
            [Wide] = Bag(clips.wideBall),
            [ManyWides] = Bag(clips.wideBallExtra),
            [FreeHit] = Bag(clips.freeHit),
            [Bouncer] = Bag(clips.bouncerCommentary),
            [BouncerWide] = Bag(clips.bouncerWide),
            [Doosra] = Any(clips.doosraBall),
            [Flipper] = Any(clips.flipperBall),
            [Googly] = Any(clips.googlyBall),
            [ReverseSwing] = Any(clips.reverseSwing),
            [SlowBall] = Any(clips.slowBall),
            [TopSpin] = Any(clips.topSpin),
            [MaidenOver] = Bag(clips.maidenOverEnds),
            [TightOver] = Bag(clips.economicalOverEnds, forMen: 1),
            [DotEndsOver] = Any(clips.overEndDot),
            [SingleEndsOver] = Any(clips.overEndSingle),
            [TwoEndOver] = Any(clips.overEndDouble),
            [OrdinaryOver] = Bag(clips.ordinaryOverEnds),
            [CostlyOver] = Any(clips.lessExpensiveOverEnds),
            [VeryCostlyOver] = Bag(clips.expensiveOverEnds, forMen: 1),
            [FinalOver] = Any(clips.finalOverCommences),
            [BoundaryInFinalOver] = Bag(clips.lastOverBoundary),
            [WicketInFinalOver] = Bag(clips.lastOverWicket),
            [FastAgain] = Any(clips.bowlerBackFast),
            [OffSpinAgain] = Any(clips.bowlerBackOffSpin),
            [LegSpinAgain] = Any(clips.bowlerBackLegSpin),
            [MediumPaceAgain] = Any(clips.bowlerBackMedium),
            [LastSpell] = Any(clips.bowlerLastSpell),
        },
        new()
        {
            When = () => CurrentBallNumberSide != CONTROLLER.TotalMatchBalls,
            First = () => CurrentBallNumberSide = CONTROLLER.TotalMatchBalls,
            [ChangeOfSide] = Bag(clips.genericSideChange),
            [RoundTheWicket] = Any(clips.aroundTheWicket),
            [OverTheWicket] = Any(clips.overTheWicket),
        },
        new()
        {
            When = IsFree,
            [FastBowler] = Any(clips.fastBowler, forMen: 1),
            [OffSpinner] = Any(clips.offSpinBowler),
            [LegSpinner] = Any(clips.legSpinBowler, forMen: 1),
            [MediumPacer] = Any(clips.mediumFastBowler),
            [ChangeOfBowling] = Only(clips.fastBowler[0]),
            [ChangeToOffSpin] = Only(clips.offSpinBowler[0]),
            [ChangeToLegSpin] = Only(clips.legSpinBowler[0]),
            [ChangeToMediumPace] = Only(clips.mediumFastBowler[0]),
            [PartTimer] = Any(clips.bowlingIntroGeneric),
        },
        new()
        {
            How = RemarkTurn.Interrupt,
            [FreeHitCaught] = Any([clips.freeHitChance[0], .. clips.freeHitCatch]),
            [FreeHitStopped] = Any([clips.freeHitChance[1], .. clips.freeHitStop]),
            [FreeHitWasted] = Bag(clips.freeHitMiss),
            [WicketMaiden] = Bag(clips.maidenWicket),
        },
        // No match of today tells of it. Each change is worth a remark, unlike one of the bowler's side; only after a whole innings none is.
        new(FieldByHand, Bag(clips.manualField), Any(clips.powerPlayOnChange))
        {
            When = () => CurrentBallNumberManual != CONTROLLER.totalOvers * RunRate.BallsOfAnOver,
            First = () => CurrentBallNumberManual = CONTROLLER.TotalMatchBalls,
        },
        new(PowerPlay, Bag(clips.powerPlayStarted), Bag(clips.powerPlayEnded)) { When = () => IsFree() && !IsJustResumed() },
    ];

    /// <summary>A match that was taken up again keeps its power play to itself once.</summary>
    private bool IsJustResumed()
    {
        // Asked only after IsFree has said yes, because asking uses the flag up; the other way
        // round, a busy moment would spend it without a power play having been held back.
        var isResumed = CONTROLLER.isLoadingpage || sound.isFromAutoSave;
        // Cleared even when isLoadingpage alone gave the answer. That one is not reset here and
        // keeps power plays quiet as long as it is set.
        sound.isFromAutoSave = false;
        return isResumed;
    }

    /// <summary>
    /// Stops write FieldingType and Thrown reads it, so the stop has to be handled before its
    /// throw. DiveInVain leaves the type as it was.
    /// </summary>
    private LinePicker[] Fielding()
    {
        // Both are ready beforehand, but the choice between them is made when the throw is told,
        // as the condition is a lambda.
        var (normalThrow, goodThrow) = (Any(clips.fieldingThrowNormal), Any(clips.fieldingThrowGood));
        return
        [
            new()
            {
                // The kind is set outside the checks for a free moment and for once per over,
                // GenField inside them.
                [Fielded] = Stop("Normal", OncePerOver(Remember(() => sound.GenField = true, Bag(clips.fieldingGeneric)))),
                [Thrown] = WhenFree(OncePerOver(Remember(() => sound.fieldThrow = true, If(() => sound.FieldingType == "Normal", normalThrow, goodThrow)))),
                [DiveSaves] = FineStop(clips.diveFieldingSuccess[..3]),
                [SlideSaves] = FineStop(clips.diveFieldingSuccess[3..6]),
                [DiveInVain] = Chance(8, 10, Bag(clips.diveFieldingMiss)),
                [GoodStop] = FineStop(Remember(() => sound.goodField = true, Bag(clips.fieldingGood))),
                [DiveInTheRing] = FineStop(Remember(() => sound.DiveField = true, Bag(clips.diveFieldingGood))),
                [DiveInTheDeep] = FineStop(Remember(() => sound.DiveField = true, Bag(clips.diveFieldingSuccess))),
            },
        ];
    }

    /// <summary>How the ball was stopped is remembered for what is said of the throw.</summary>
    private Func<string?> Stop(string kind, Func<string?> line) => Remember(() => sound.FieldingType = kind, WhenFree(line));

    /// <summary>
    /// The method is bound to the sound object while the table is built, so that object must exist
    /// by then; the lambdas look it up when they run.
    /// </summary>
    private Func<string?> FineStop(Func<string?> line) => Stop("Good", Remember(sound.RaiseCrowdAmbienceByOneLevel, line));

    /// <summary>Three are praised; then the rest of that over passes without.</summary>
    private Func<string?> FineStop(string[] dives)
    {
        // DiveSaves brings the first three dives and SlideSaves the next three, so
        // diveFieldingSuccess needs six entries or more.
        var line = Any([.. clips.fieldingGood, .. dives]);
        // The count stands behind the check, so stops in the closed over do not add to it.
        return FineStop(If(() => Over != GoodFieldingOver, Remember(CountFineStop, line)));
    }

    /// <summary>
    /// The count runs on across overs: from -1 it goes to 1, 2 and 3, and the third stop closes the
    /// over in which it falls. Two stops in over 4 and one in over 7 close over 7. The next one
    /// counted after that starts at 1 again, while the closed over stays noted until another third
    /// stop replaces it.
    /// </summary>
    private void CountFineStop() => (GoodFieldingCount, GoodFieldingOver) = GoodFieldingCount switch
    {
        1 => (2, GoodFieldingOver),
        2 => (3, Over),
        _ => (1, GoodFieldingOver),
    };
}
