using static Game.LineChoice;

namespace Game;

/// <summary>Appeals, umpires and the pictures that they ask for.</summary>
public sealed partial class Commentator
{
    private Dictionary<int, LinePicker> Reviews()
    {
        var givenOut = Bag(clips.umpireGivesOutAfterAppeal);
        return new()
        {
            [CueEvent.Decision] = new(
                If(() => IsNight, Chance(6, 10, Any(clips.bailsLit[2..]), givenOut), givenOut),
                Bag(clips.appealTurnedDown),
                Any(clips.thirdUmpireReferral),
                givenOut,
                If(IsSilent, Chance(2, 10, Any(clips.genericAppeal[..4]))),
                Bag(clips.outLBW, forMen: 1)),
            [CueEvent.Review] = new(
                Any(clips.BatsmanOut),
                Any(clips.BatsmanNotOut),
                Any(clips.BatsmanAskedForReview),
                Any(clips.CaptainAskedForReview),
                Any(clips.UmpireDRS),
                Any(clips.DRSResultOut[..6]),
                Any(clips.DRSResultNotOut),
                Any(clips.BatsmanDRSReview),
                Any(clips.BowlingDRSReview),
                Any(clips.DRSReversedOut),
                Any(clips.DRSReversedNotOut),
                Any(clips.drsSaved)),
        };
    }
}
