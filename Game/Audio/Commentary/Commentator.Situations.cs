/*
 * Maps the events of a match's opening, chase, injuries, new batters, highlights, result and toss
 * to their pickers. Situations builds the map, and Openings and Highlights supply its longest
 * lists. Within a picker the lines are told apart by position, so inserting or moving one shifts
 * those after it. The innings and the ranks are read when a line is asked for, whereas clip arrays
 * are cut while the map is built.
 */
using static Game.LineChoice;

namespace Game;

/// <summary>The frame of a match: its openings, who comes in, and how it ends.</summary>
public sealed partial class Commentator
{
    /// <summary>
    /// Innings count from zero: in play mode 4 the chase is the fourth innings, number 3, and in
    /// other modes the second, number 1.
    /// </summary>
    private static bool IsChase => CONTROLLER.currentInnings == (CONTROLLER.PlayModeSelected == 4 ? 3 : 1);

    /// <summary>
    /// The sixth line of NewBatter depends on the innings: a chase draws on entries 4 to 7 of
    /// BatsmanGeneric, other innings leave out entry 5. Toss lists no lines by position and answers
    /// through Otherwise.
    /// </summary>
    private Dictionary<int, LinePicker> Situations()
    {
        // Fills both the third and the fourth place of Chase, so the two share one function.
        var steepChase = Any(clips.secondInningsIntroTough);
        return new()
        {
            [CueEvent.FirstInnings] = Openings(),
            [CueEvent.Chase] = new(Any(clips.secondInningsIntroEasy), Any(clips.secondInningsIntroMedium), steepChase, steepChase),
            [CueEvent.Injury] = new(Bag(clips.injuryClip), Bag(clips.batsmanMissedShot)),
            [CueEvent.NewBatter] = new(
                Bag(clips.LowOrder),
                Bag(clips.MiddleOrder),
                Bag(clips.TopOrder),
                Bag(clips.BatsmanGeneric[..4]),
                Any(clips.batsmanIntroOpenning),
                If(() => IsChase, Bag(clips.BatsmanGeneric[4..8]), Bag([clips.BatsmanGeneric[4], .. clips.BatsmanGeneric[6..8]])),
                Bag(clips.BatsmanGeneric[8..])),
            [CueEvent.Highlights] = new(Highlights.Select(Only)) { When = IsFree },
            [CueEvent.Celebration] = new(Any(clips.matchResultVictory), Any(clips.matchWinTM)) { First = Applaud, How = Delivery.Apart },
            [CueEvent.Loss] = new(
                InTurn([clips.matchLostGeneric[0], clips.matchLostGeneric[3], .. clips.lostNarrowly]),
                InTurn([.. clips.matchLostGeneric[1..3], .. clips.lostClearly]),
                Any([clips.matchLostBowling[0], .. clips.lostWithTheBat]),
                Any([clips.matchLostBowling[1], .. clips.lostWithTheBall])),
            [CueEvent.Toss] = new() { When = IsFree, Otherwise = Any(clips.TossIntro) },
        };
    }

    /// <summary>
    /// The position carries the meaning: 0 to 3 are good batting, 4 to 6 good bowling, 7 to 10 poor
    /// batting and 11 to 13 poor bowling.
    /// </summary>
    private string[] Highlights =>
    [
        .. clips.highlightsGoodBatting[..4], .. clips.highlightsGoodBowling[..3],
        .. clips.highlightsPoorBatting[..4], .. clips.highlightsPoorBowling[..3],
    ];

    /// <summary>The crowd wakes up for the first words. Single matches open with the clubs' places in the table, others with the round.</summary>
    private LinePicker Openings() => new(
        SingleMatch(),
        Any(clips.gameIntroQuarterFinal[..2]),
        Any(clips.gameIntroSemiFinal[..2]),
        Any(clips.gameIntroFinal[..3]),
        Only(clips.gameIntroQuarterFinal[1]),
        Only(clips.gameIntroQuarterFinal[0]),
        Only(clips.gameIntroSemiFinal[1]),
        Any(clips.BlitzIntro),
        Any(clips.T20Intro),
        Any(clips.WorldCupIntro),
        Any(clips.AsiaSeries),
        Any(clips.ODISeries),
        Any(clips.TriSeries),
        Any(clips.Ashes),
        Any(clips.VornIndia),
        Any(clips.VornPakistan),
        Any(clips.VornBangladesh),
        Any(clips.VornAussie),
        Any(clips.eliminatorIntro))
    {
        First = sound.RaiseCrowdAmbienceByOneLevel,
        Then = () => sound.After(5, sound.LowerCrowdAmbienceByOneLevel),
    };

    /// <summary>
    /// The three groups of lines are built once, but the ranks are parsed anew at each pick; a rank
    /// that is no whole number gives null.
    /// </summary>
    private Func<string?> SingleMatch()
    {
        var intro = clips.gameIntro;
        var (unequal, strong, equal) = (
            OneOf(Any(clips.gameIntroGeneric[..4]), Any(intro[1..4])),
            OneOf(Any(clips.gameIntroGeneric[..5]), Any([intro[4], intro[6], intro[7]])),
            OneOf(Any(clips.gameIntroGeneric[..5]), Any(intro[5..7])));
        // Ranks 3 and 5 are 2 apart, so strong is chosen; with 5 and 3 the user's own rank is no
        // longer below 5, and equal is chosen.
        return () => !int.TryParse(Sides.UserClub.rank, out var own) || !int.TryParse(Sides.OpponentClub.rank, out var other) ? null
            : Math.Abs(own - other) >= 3 ? unequal()
            : own < 5 ? strong()
            : equal();
    }

    private void Applaud()
    {
        sound.FadeCommentary(.7f);
        sound.PlayOneTimeCrowdAmbience(1);
    }
}
