/*
 * Supplies the lines for appeals, umpires' decisions and reviews, all in one picker without a
 * condition of its own; only being given out depends on the time of day.
 */
using static Game.CueEvent;
using static Game.LineChoice;

namespace Game;

/// <summary>Appeals, umpires and the pictures that they ask for.</summary>
public sealed partial class Commentator
{
    private LinePicker[] Reviews()
    {
        // Held in a variable because GivenOut uses it in two places: day and night then draw from
        // one bag.
        var givenOut = Bag(clips.umpireGivesOutAfterAppeal);
        return
        [
            new()
            {
                // IsNight is read at each pick. At night the lines on lit bails, from entry 2 on,
                // get a chance of 6 in 10, and otherwise the common bag speaks.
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
