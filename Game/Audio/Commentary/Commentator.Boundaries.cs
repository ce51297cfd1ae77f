/*
 * Ties the events of fours, sixes and winning hits to the clips that may be spoken for them.
 * Boundaries builds two pickers: one under the topic of the outcome, and one for the winning hit,
 * which takes its turn by flushing. The choice of a line is left to the functions stored under the
 * events.
 */
using static Game.CueEvent;
using static Game.LineChoice;

namespace Game;

/// <summary>Fours and sixes.</summary>
public sealed partial class Commentator
{
    private LinePicker[] Boundaries()
    {
        // Both are made once and used under several events, so Six and ThirdSix work with the same
        // function, as do the long sixes.
        var (six, long6) = (Bag(clips.genericSixRuns), Bag(clips.bigSixRuns, forMen: 2));
        return
        [
            new()
            {
                // Some clips are picked by their place: multipleSixRuns needs at least three
                // entries and WinningShot too, or building the table throws.
                Topic = Topic.Outcome,
                [Four] = Bag(clips.genericFourRuns),
                [OneBounceFour] = Bag(clips.loftedShotFourRuns),
                [FourByes] = Bag(clips.byesBoundary),
                [AnotherFour] = Any(clips.multipleBoundariesFourRuns),
                [LastBallFour] = Any(clips.lastBallFourRuns),
                [FourAfterLongWait] = Bag(clips.afterLongTimeFour),
                [Six] = six,
                [LongSix] = long6,
                [SecondSix] = Bag(clips.BackToBackSixRuns),
                [LongSecondSix] = Chance(3, 14, Only(clips.multipleSixRuns[0]), long6),
                [ThirdSix] = OneOf(six, Any([clips.multipleSixRuns[2], .. clips.anotherSix])),
                [LongThirdSix] = Chance(1, 14, Only(clips.multipleSixRuns[1]), long6),
                [LongFourthSix] = Any([clips.multipleSixes[0], .. clips.fourSixes]),
                [SixthSix] = Any([clips.multipleSixes[1], .. clips.sixSixes]),
                [LastBallSix] = Any(clips.lastBallSixRuns),
                [SixAfterLongWait] = Bag(clips.afterLongTimeSix),
            },
            new()
            {
                How = RemarkTurn.Flush,
                [WinningFour] = Any([clips.WinningShot[0], .. clips.winningFour]),
                [WinningSix] = Any([.. clips.WinningShot[1..3], .. clips.winningSix]),
                [WinningRuns] = Any([.. clips.WinningShot[3..], .. clips.winningRuns]),
            },
        ];
    }
}
