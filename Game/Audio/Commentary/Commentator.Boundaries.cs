using static Game.LineChoice;

namespace Game;

/// <summary>Fours and sixes.</summary>
public sealed partial class Commentator
{
    private Dictionary<int, LinePicker> Boundaries() => new()
    {
        [CueEvent.Four] = Fours(),
        [CueEvent.Six] = Sixes(),
        [CueEvent.WinningShot] = new(
            Any([clips.WinningShot[0], .. clips.winningFour]),
            Any([.. clips.WinningShot[1..3], .. clips.winningSix]),
            Any([.. clips.WinningShot[3..], .. clips.winningRuns]))
        {
            How = Delivery.Flush,
        },
        [CueEvent.FoursInARow] = new(Only(clips.hatTrickFours[0]), Any(clips.hatTrickFours)) { When = IsFree },
    };

    private LinePicker Fours()
    {
        var four = Bag(clips.genericFourRuns);
        return new(four, four, four, four)
        {
            [5] = Any(clips.straightShotFourRuns),
            [6] = Bag(clips.loftedShotFourRuns),
            [7] = Bag(clips.byesBoundary),
            [9] = Any(clips.multipleBoundariesFourRuns),
            [10] = Only(clips.multipleBoundariesFourRuns[1]),
            [11] = Only(clips.multipleBoundariesFourRuns[0]),
            [12] = Any(clips.lastBallFourRuns[..^1]),
            [13] = Any(clips.lastBallFourRuns),
            [14] = four,
            [15] = Bag(clips.afterLongTimeFour),
        };
    }

    private LinePicker Sixes()
    {
        var (six, big) = (Bag(clips.genericSixRuns), Bag(clips.bigSixRuns, forMen: 2));
        var (another, last) = (Any([clips.multipleSixRuns[2], .. clips.anotherSix]), Any(clips.lastBallSixRuns));
        return new(
            six,
            big,
            OneOf(six, another),
            Chance(3, 14, Only(clips.multipleSixRuns[0]), big),
            Any([clips.multipleSixes[0], .. clips.fourSixes]),
            Chance(1, 14, Only(clips.multipleSixRuns[1]), big),
            six,
            big,
            another,
            last,
            last,
            Any([clips.multipleSixes[1], .. clips.sixSixes]),
            Bag(clips.afterLongTimeSix),
            Bag(clips.BackToBackSixRuns));
    }
}
