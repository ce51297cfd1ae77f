/*
 * Builds the pickers that answer the opening of a match, new batters, chases, results, awards,
 * breaks and weather. Situations, Openings and Rarities only assemble them while the commentator
 * is constructed; the functions they hand over run later, when an event is picked. Clip arrays are
 * therefore sliced once, while wickets, ranks and innings are read at each pick. The functions
 * from NewInMiddleOrder and LostClearly keep their own bag or turn between picks. Openings and
 * Celebration also change the crowd's noise through the shared sound controller.
 */
using static Game.CueEvent;
using static Game.LineChoice;

namespace Game;

/// <summary>The frame of a match: its openings, who comes in, how it ends and who was best.</summary>
public sealed partial class Commentator
{
    /// <summary>
    /// Innings are counted from zero, so 1 is the second innings, in which a target is chased.
    /// </summary>
    private static bool IsChase => CONTROLLER.currentInnings == 1;

    /// <summary>
    /// Events are grouped by what they share: toss and highlights wait until the commentary is
    /// free, awards have no such condition, and the celebration applauds and is marked Apart.
    /// BatsmanGeneric is split without overlap: entries 0 to 3 greet a new batter, 4 to 7 the
    /// middle order, 8 onwards the tail. A range that reaches past the end of its array throws
    /// while the commentator is built, so a shortened clip array can stop construction.
    /// </summary>
    private LinePicker[] Situations() =>
    [
        Openings(),
        new()
        {
            [EasyChase] = Any(clips.secondInningsIntroEasy),
            [FairChase] = Any(clips.secondInningsIntroMedium),
            [ToughChase] = Any(clips.secondInningsIntroTough),
            [HurtBatter] = Bag(clips.injuryClip),
            [HitBatter] = Bag(clips.batsmanMissedShot),
            [BowlerBatsEarly] = Bag(clips.LowOrder),
            [FairBatterLate] = Bag(clips.MiddleOrder),
            [GoodBatterLate] = Bag(clips.TopOrder),
            [Openers] = Any(clips.batsmanIntroOpenning),
            [NewBatter] = Bag(clips.BatsmanGeneric[..4]),
            [MiddleOrder] = NewInMiddleOrder(),
            [Tail] = Bag(clips.BatsmanGeneric[8..]),
            [NarrowLoss] = InTurn([clips.matchLostGeneric[0], clips.matchLostGeneric[3], .. clips.lostNarrowly]),
            [ClearLoss] = LostClearly(),
            [LossWithTheBat] = Any([clips.matchLostBowling[0], .. clips.lostWithTheBat]),
            [LossWithTheBall] = Any([clips.matchLostBowling[1], .. clips.lostWithTheBall]),
        },
        new()
        {
            When = IsFree,
            [CueEvent.Toss] = Any(clips.TossIntro),
            [GoodBatting] = Any(clips.highlightsGoodBatting[..4]),
            [GoodBowling] = Any(clips.highlightsGoodBowling[..3]),
            [PoorBatting] = Any(clips.highlightsPoorBatting[..4]),
            [PoorBowling] = Any(clips.highlightsPoorBowling[..3]),
        },
        new()
        {
            [BestAllRounder] = Any(clips.momAllRounder),
            [BestBatter] = Any(clips.momBatsman),
            [BestBowler] = Any(clips.momBowler),
            [BestPlayer] = Any(clips.momGeneral),
            [BestAllRounderOfSeries] = Any(clips.mosAllRounder),
            [BestBatterOfSeries] = Any(clips.mosBatsman),
            [BestBowlerOfSeries] = Any(clips.mosBowler),
            [BestPlayerOfSeries] = Any(clips.mosGeneral),
        },
        new() { First = Applaud, How = RemarkTurn.Apart, [Celebration] = Any(clips.matchResultVictory) },
    ];

    /// <summary>The crowd wakes up for the first words. Single matches open with the clubs' places in the table, others with the round.</summary>
    private LinePicker Openings() => new(
        MatchBegins,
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
    /// Goes by the ranks of both clubs, read as text at each pick; if either is not a whole number,
    /// the result is null. Ranks 2 and 6 are 4 apart, so unequal speaks; 4 and 6 give strong, as
    /// the user's own rank is below 5; 6 and 7 give equal.
    /// </summary>
    private Func<string?> SingleMatch()
    {
        var intro = clips.gameIntro;
        // Ranges leave out their end, so intro[1..4] means entries 1, 2 and 3. Entry 6 serves both
        // strong and equal, and entry 7 means that gameIntro needs at least eight clips.
        var (unequal, strong, equal) = (
            OneOf(Any(clips.gameIntroGeneric[..4]), Any(intro[1..4])),
            OneOf(Any(clips.gameIntroGeneric[..5]), Any([intro[4], intro[6], intro[7]])),
            OneOf(Any(clips.gameIntroGeneric[..5]), Any(intro[5..7])));
        // The gap is tested first: ranks 1 and 4 already count as unequal, though own is below 5.
        // After that the opponent's rank no longer matters.
        return () => !int.TryParse(Sides.UserClub.rank, out var own) || !int.TryParse(Sides.OpponentClub.rank, out var other) ? null
            : Math.Abs(own - other) >= 3 ? unequal()
            : own < 5 ? strong()
            : equal();
    }

    /// <summary>The first line is for a chase alone, the last for five down.</summary>
    private Func<string?> NewInMiddleOrder()
    {
        // Created once and captured by the function below, so one bag serves all the batters who
        // come in.
        var (bag, generic) = (new ShuffleBag(), clips.BatsmanGeneric);
        // The order matters, because the draw below narrows the choice from either end.
        string[] lines = [generic[5], generic[4], generic[7], generic[6]];
        // The second bound is exclusive, since 4 is the length of the array. With six wickets down
        // in a first innings the bounds are 1 and 3, which leaves indexes 1 and 2; in a chase with
        // two down all four lines are open.
        return () => lines[bag.Draw(IsChase ? 0 : 1, Sides.BattingClub.currentMatchWickets > 5 ? 3 : 4)];
    }

    /// <summary>Only who has batted last can have fallen short.</summary>
    private Func<string?> LostClearly()
    {
        // Entry 2 of matchLostGeneric is also among the lines taken in turn; it is kept aside so
        // that it can be recognised by its text.
        var (next, fellShort) = (InTurn([.. clips.matchLostGeneric[1..3], .. clips.lostClearly]), clips.matchLostGeneric[2]);
        // When that line comes up and the user is not batting, it is passed over by asking for the
        // next one, so its turn is used up unheard.
        return () => next() is var line && line == fellShort && !Sides.UserBats ? next() : line;
    }

    /// <summary>
    /// Handed to the Celebration picker as its First step; it acts on the sound alone and chooses
    /// no line. The commentary is faded before the crowd is started.
    /// </summary>
    private void Applaud()
    {
        sound.FadeCommentary(.7f);
        sound.PlayOneTimeCrowdAmbience(1);
    }

    /// <summary>Weather, breaks and series. No match of today tells of them, but commentators have an answer to every <see cref="CueEvent"/>.</summary>
    private LinePicker[] Rarities() =>
    [
        new(Pitch, Any(clips.PitchDead), Any(clips.PitchDusty), Any(clips.PitchGreen)),
        new(Skies, Any(clips.WeatherClear), Any(clips.WeatherCloudy), Any(clips.WeatherOverCast), Any(clips.WeatherNight)),
        new(Declaration, Bag(clips.declare), Bag(clips.followOn), Any(clips.followOnCancel)) { How = RemarkTurn.Apart },
        new(Break, Any(clips.lunchBreak), Any(clips.teaBreak), Any(clips.dayBreak), Any(clips.postDinner))
        {
            When = () => !CONTROLLER.isLoadingpage,
            First = sound.SkipCommentary,
            How = RemarkTurn.Apart,
        },
        new(SecondInningsOfDays, clips.testSecondIntro.Select(Only)),
        new(Stadium, clips.stadiumIntro.Select(Only)),
        new(
            Rain,
            Bag(clips.rainMatchInterrupt),
            Bag(clips.rainMatchInterrupt_Cover),
            Bag(clips.rainMatchResumewithoutdls),
            Bag(clips.rainAfterDLSnolostoversin1stinnings),
            Bag(clips.rainAfterDLSnolostoversin2ndinnings),
            Bag(clips.rainAfterDLSoversreducedin2ndinnings),
            Bag(clips.rainAfterDLSoversreducedandtargetLOW),
            Bag(clips.rainAfterDLSoversreducedandtargetMEDIUM),
            Bag(clips.rainAfterDLSoversreducedandtargetHIGH))
        {
            When = IsFree,
        },
    ];
}
