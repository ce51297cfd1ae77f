using static Game.LineChoice;

namespace Game;

/// <summary>A batter's runs, and those of two together.</summary>
public sealed partial class Commentator
{
    private Dictionary<int, LinePicker> Milestones()
    {
        var partnership = Bag(clips.partnershipCommentary);
        return new()
        {
            [CueEvent.Fifty] = new(Any(clips.fiftyRuns), Any(clips.SixFifty), Any(clips.QuickFifty), Any(clips.fiftyRuns)) { First = () => Cheer(3) },
            [CueEvent.Hundred] = new(Any(clips.hundredRuns), Any(clips.BoundaryHundred), Any(clips.QuickHundred), Any(clips.QuickHundred))
            {
                First = () => Cheer(3),
            },
            [CueEvent.HundredFifty] = new(Any(clips.hundredFiftyRuns), Any(clips.QuickhundredFifty)) { First = () => Cheer(3) },
            [CueEvent.TwoHundred] = new(Any(clips.twoHundredRuns)) { First = () => Cheer(4) },
            [CueEvent.TripleHundred] = new() { Otherwise = Any(clips.tripleHundred) },
            [CueEvent.FurtherHundred] = new() { Otherwise = Bag(clips.aboveTripleHundred) },
            [CueEvent.MissedMilestone] = new(Any(clips.missed50), Any(clips.missed100), Any(clips.missed200)),
            [CueEvent.Partnership] = new(
                Any(clips.partnershipFifty),
                Any(clips.partnershipCentury),
                Any(clips.partnershipDoubleCentury),
                Any(clips.partnershipTripleCentury),
                Any(clips.partnershipQuadaCentury),
                Any(clips.partnershipPentaCentury),
                partnership,
                Any(clips.partnershipCommentary[..^1])),
        };
    }

    private void Cheer(int loudness)
    {
        sound.weightageValue = loudness;
        sound.Run(sound.PlayCheerSoundAmbience);
    }
}
