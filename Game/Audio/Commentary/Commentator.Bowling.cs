using static Game.LineChoice;

namespace Game;

/// <summary>Bowlers, their balls and their overs.</summary>
public sealed partial class Commentator
{
    /// <summary>The balls of the innings at which a remark of the kind was last made.</summary>
    private int CurrentBallNumberManual, CurrentBallNumberSide;

    private Dictionary<int, LinePicker> Bowling() => new()
    {
        [CueEvent.Beaten] = Beaten(),
        [CueEvent.BeatenAgain] = Beaten(),
        [CueEvent.Extras] = new(
            Bag(clips.noBall[..4]),
            Any(clips.noBall[4..]),
            Bag(clips.noBallExtra),
            Bag(clips.wideBall),
            Any(clips.wideBall),
            Bag(clips.wideBallExtra),
            Bag(clips.freeHit)),
        [CueEvent.EndOfOver] = new(
            Bag(clips.maidenOverEnds),
            Bag(clips.economicalOverEnds, forMen: 1),
            Any(clips.overEndDot),
            Any(clips.overEndSingle),
            Any(clips.overEndDouble),
            Bag(clips.ordinaryOverEnds),
            Any(clips.lessExpensiveOverEnds),
            Bag(clips.expensiveOverEnds, forMen: 1)),
        [CueEvent.FinalOver] = new(Any(clips.finalOverCommences)),
        [CueEvent.Bouncer] = new(Bag(clips.bouncerCommentary), Bag(clips.bouncerWide)),
        [CueEvent.BowlersSide] = new(Bag(clips.genericSideChange), Any(clips.aroundTheWicket), Any(clips.overTheWicket))
        {
            When = () => CurrentBallNumberSide != CONTROLLER.TotalMatchBalls,
            First = () => CurrentBallNumberSide = CONTROLLER.TotalMatchBalls,
        },
        [CueEvent.SpecialDelivery] = new(
            Any(clips.doosraBall),
            Any(clips.flipperBall),
            Any(clips.googlyBall),
            Any(clips.reverseSwing),
            Any(clips.slowBall),
            Any(clips.topSpin)),
        [CueEvent.NewBowler] = new(
            Any(clips.fastBowler, forMen: 1),
            Any(clips.offSpinBowler),
            Any(clips.legSpinBowler, forMen: 1),
            Any(clips.mediumFastBowler),
            Only(clips.fastBowler[0]),
            Only(clips.offSpinBowler[0]),
            Only(clips.legSpinBowler[0]),
            Only(clips.mediumFastBowler[0]),
            Any(clips.bowlingIntroGeneric))
        {
            When = IsFree,
        },
        [CueEvent.FreeHit] = new(
            Any([clips.freeHitChance[0], .. clips.freeHitCatch]), Any([clips.freeHitChance[1], .. clips.freeHitStop]), Bag(clips.freeHitMiss))
        {
            How = Delivery.Interrupt,
        },
        [CueEvent.WicketMaiden] = new() { How = Delivery.Interrupt, Otherwise = Bag(clips.maidenWicket) },
        [CueEvent.SameBowling] = new(
            Any(clips.bowlerBackFast),
            Any(clips.bowlerBackOffSpin),
            Any(clips.bowlerBackLegSpin),
            Any(clips.bowlerBackMedium),
            Any(clips.bowlerLastSpell)),
        [CueEvent.LastOver] = new(Bag(clips.lastOverBoundary), Bag(clips.lastOverWicket)),
    };

    private LinePicker Beaten()
    {
        var beaten = Bag(clips.GoodBallLeftBeaten);
        return new(Chance(5, 100, Any(clips.GoodBallSwing), beaten), beaten, beaten, beaten, beaten, beaten);
    }
}
