/*
 * Gathers the lines for a batter's fifties and hundreds, for those narrowly missed and for
 * partnerships. Milestones builds the pickers once, and Cheer is what two of them do First, so the
 * crowd's answer hangs on the picker and not on the single line.
 */
using static Game.CueEvent;
using static Game.LineChoice;

namespace Game;

/// <summary>A batter's runs, and those of two together.</summary>
public sealed partial class Commentator
{
    /// <summary>
    /// The split into three pickers follows the crowd: scores from fifty to a hundred and fifty
    /// cheer with 3, two hundred with 4, and the rest do not call Cheer. Moving an event to another
    /// picker therefore changes its cheer too. GoodPairInLastOver leaves out the last clip of
    /// partnershipCommentary, which GoodPair keeps.
    /// </summary>
    private LinePicker[] Milestones() =>
    [
        new()
        {
            // Wrapped in a lambda so that the cheer waits for a pick instead of sounding while the
            // pickers are built.
            First = () => Cheer(3),
            [Fifty] = Any(clips.fiftyRuns),
            [FiftyWithSix] = Any(clips.SixFifty),
            [QuickFifty] = Any(clips.QuickFifty),
            [Hundred] = Any(clips.hundredRuns),
            [HundredWithBoundary] = Any(clips.BoundaryHundred),
            [QuickHundred] = Any(clips.QuickHundred),
            [HundredFifty] = Any(clips.hundredFiftyRuns),
            [QuickHundredFifty] = Any(clips.QuickhundredFifty),
        },
        new() { First = () => Cheer(4), [TwoHundred] = Any(clips.twoHundredRuns) },
        new()
        {
            [TripleHundred] = Any(clips.tripleHundred),
            [FurtherHundred] = Bag(clips.aboveTripleHundred),
            [MissedFifty] = Any(clips.missed50),
            [MissedHundred] = Any(clips.missed100),
            [MissedTwoHundred] = Any(clips.missed200),
            [FiftyTogether] = Any(clips.partnershipFifty),
            [HundredTogether] = Any(clips.partnershipCentury),
            [TwoHundredTogether] = Any(clips.partnershipDoubleCentury),
            [ThreeHundredTogether] = Any(clips.partnershipTripleCentury),
            [FourHundredTogether] = Any(clips.partnershipQuadaCentury),
            [FiveHundredTogether] = Any(clips.partnershipPentaCentury),
            [GoodPair] = Bag(clips.partnershipCommentary),
            [GoodPairInLastOver] = Any(clips.partnershipCommentary[..^1]),
        },
    ];

    private void Cheer(int loudness)
    {
        // The loudness travels through a field of the controller and not as an argument, so it is
        // stored before the cheer is run.
        sound.weightageValue = loudness;
        sound.Run(sound.PlayCheerSoundAmbience);
    }
}
