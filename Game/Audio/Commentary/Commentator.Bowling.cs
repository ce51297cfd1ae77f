using static Game.CueEvent;
using static Game.LineChoice;

namespace Game;

/// <summary>Bowlers, their balls and their overs.</summary>
public sealed partial class Commentator
{
    /// <summary>The balls of the innings at which a remark of the kind was last made.</summary>
    private int CurrentBallNumberManual, CurrentBallNumberSide;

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
    ];
}
