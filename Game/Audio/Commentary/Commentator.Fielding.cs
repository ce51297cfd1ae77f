using static Game.CueEvent;
using static Game.LineChoice;

namespace Game;

/// <summary>Stops, dives and throws.</summary>
public sealed partial class Commentator
{
    /// <summary>The over in which no more fine stops are praised, and how many were before that.</summary>
    private int GoodFieldingOver = -1, GoodFieldingCount = -1;

    private LinePicker[] Fielding()
    {
        var (normalThrow, goodThrow) = (Any(clips.fieldingThrowNormal), Any(clips.fieldingThrowGood));
        return
        [
            new()
            {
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

    private Func<string?> FineStop(Func<string?> line) => Stop("Good", Remember(sound.RaiseCrowdAmbienceByOneLevel, line));

    /// <summary>Three are praised; then the rest of that over passes without.</summary>
    private Func<string?> FineStop(string[] dives)
    {
        var line = Any([.. clips.fieldingGood, .. dives]);
        return FineStop(If(() => Over != GoodFieldingOver, Remember(CountFineStop, line)));
    }

    private void CountFineStop() => (GoodFieldingCount, GoodFieldingOver) = GoodFieldingCount switch
    {
        1 => (2, GoodFieldingOver),
        2 => (3, Over),
        _ => (1, GoodFieldingOver),
    };
}
