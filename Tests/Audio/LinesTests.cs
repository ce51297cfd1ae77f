using System.Text.RegularExpressions;
using static Game.CueEvent;

namespace Tests;

/// <summary>What commentators say of all that the game can tell them.</summary>
public sealed partial class LinesTests : IDisposable
{
    /// <summary>These rightly pass without a word, and what no match of today brings about has none yet.</summary>
    private static readonly CueEvent[] silent =
    [
        PlainEnd, LateWin, ToughWin, CloseEnd, TwoMore, ThreeMore, BackFootDrive, Sweep, WideHit, SecondFour, ShortBallLeft, AllOutFast,
        Pitch, Skies, FieldByHand, Flipper, ReverseSwing, SlowBall, TopSpin, Declaration, WicketsInARow, SentBack, SentBackFromSecond, PowerPlay,
        MissedHatTrick, Break, FoursInARow, SecondInningsOfDays, Stadium, BestAllRounderOfSeries, BestBatterOfSeries, BestBowlerOfSeries,
        BestPlayerOfSeries, Rain,
    ];

    private static readonly Dictionary<string, string> sentences = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Lines"))
        .SelectMany(File.ReadAllLines).Select(line => line.Split('\t')).ToDictionary(line => line[1], line => line[2]);

    private readonly Hearing hearing = new();

    private SoundController Sound => hearing.Sound;

    public void Dispose() => hearing.Dispose();

    [Fact]
    public void Every_event_has_words_and_every_sentence_its_event()
    {
        // A throw after a fine stop has sentences of its own.
        var said = Enum.GetValues<CueEvent>().Append(Thrown)
            .SelectMany(told => Matches().SelectMany(_ => Said(told, 150)), (told, clip) => (told, clip)).ToLookup(row => row.told, row => row.clip);
        Assert.Equal(silent, Enum.GetValues<CueEvent>().Where(told => !said[told].Any(sentences.ContainsKey)));
        Assert.Equal(sentences.Keys.Order(), said.Where(clips => !silent.Contains(clips.Key)).SelectMany(clips => clips).Distinct().Order());
    }

    [Fact]
    public void Nobody_calls_a_woman_he()
    {
        Play();
        CONTROLLER.genderState = CONTROLLER.GenderState.Women;
        var said = Enum.GetValues<CueEvent>().Except([.. silent, FiftyWithSix]).SelectMany(told => Said(told, 150));
        Assert.DoesNotContain(said.Distinct(), clip => MaleWord().IsMatch(sentences[clip]));
    }

    /// <summary>From mid-off to third man, and from fine leg to mid-on.</summary>
    [Theory]
    [InlineData(2, 5, @"\b(square|fine) leg|leg side|on side|to leg|mid (on|wicket)|long on")]
    [InlineData(-5, -2, @"off side|\b(point|covers?|slips|third man)\b|(mid|long) off")]
    public void Nobody_hears_a_stroke_on_the_side_to_which_it_did_not_go(int first, int last, string otherSide)
    {
        Play();
        HashSet<CueEvent> told = [];
        for (var stroke = 0; stroke < 10_000; stroke++)
        {
            var (side, ball) = (Dice.UpTo(first, last), new FacedBall(Dice.Real(-.6f, 1.3f), Dice.Real(.1f, 2), Dice.OneOf("fast", "medium", "spin")));
            var (clip, reach) = (new ShotChoice(ball, Lofted: stroke % 2 == 0).For(side), LoftReach.Of(side));
            var remark = stroke % 2 == 0
                ? StrokeRemark.OfLoft(clip, reach.Good, reach, isMistimed: false)
                : StrokeRemark.OfGroundStroke(clip, goesToMidWicket: side == -3, isFar: true, isMistimed: false);
            told.UnionWith(remark?.Cue is { Event: var cue } ? [cue] : []);
        }
        Assert.DoesNotContain(told.SelectMany(cue => Said(cue, 50)).Distinct(), clip => Regex.IsMatch(sentences[clip].Replace("*", ""), otherSide));
    }

    /// <summary>
    /// Such a blow meets the legs, and such a drive goes square or little straighter. Half an appeal may be for a ball that was
    /// hitting the stumps, but met the pads outside the off stump.
    /// </summary>
    [Theory]
    [InlineData(HalfAppeal, "leg side|high|missing")]
    [InlineData(HitBatter, "body|bruise|wears")]
    [InlineData(ExtraCoverDrive, "extra cover|mid off")]
    public void Nobody_hears_of_a_place_that_the_ball_never_met(CueEvent told, string elsewhere)
    {
        Play();
        Assert.DoesNotContain(Said(told, 50), clip => Regex.IsMatch(sentences[clip].Replace("*", ""), elsewhere));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Only_who_has_batted_last_falls_short(int battingClub, bool isSaid)
    {
        Play();
        CONTROLLER.BattingTeamIndex = battingClub;
        Assert.Equal(isSaid, Said(ClearLoss, 8).Any(clip => sentences[clip].Contains("fell short")));
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(6, false)]
    public void Half_the_side_is_out_with_five_down(int down, bool isSaid)
    {
        Play();
        Sides.BattingClub.currentMatchWickets = down;
        Assert.Equal(isSaid, Said(MiddleOrder, 8).Any(clip => sentences[clip].Contains("Half the side")));
    }

    [Theory]
    [InlineData("sunny", false)]
    [InlineData("night", true)]
    public void A_bowled_batter_is_told_by_the_lights_of_the_stumps_where_they_shine(string weather, bool isTold)
    {
        Play();
        CONTROLLER.weatherCondition = weather;
        Assert.Equal(isTold, Said(Bowled, 18).Any(clip => sentences[clip].Contains("light", StringComparison.OrdinalIgnoreCase)));
    }

    /// <param name="inOneOver">Remarks on ten such events in one over.</param>
    [Theory]
    [InlineData(Fielded, 1)]
    [InlineData(Thrown, 1)]
    [InlineData(DiveSaves, 3)]
    [InlineData(PoorLoft, 1)]
    [InlineData(LeftAlone, 3)]
    [InlineData(Bowled, 10)]
    public void Some_events_are_not_worth_many_words_in_an_over(CueEvent told, int inOneOver)
    {
        Play();
        Assert.Equal(inOneOver, Remarks());
        Sides.BattingClub.currentMatchBalls += 6;
        Assert.Equal(inOneOver, Remarks());

        int Remarks() => Enumerable.Range(0, 10).Count(_ => Sound.Commentator!.Pick(told) is not null);
    }

    /// <summary>Of a stop at extra cover, or in the covers, some ten times in a match of twenty overs.</summary>
    [Theory]
    [InlineData(Bowled, 7)]
    [InlineData(DriveToExtraCover, 3)]
    public void All_lines_of_a_situation_come_before_any_comes_again(CueEvent told, int lines)
    {
        Play();
        var rounds = Enumerable.Range(0, 3 * lines).Select(_ => Sound.Commentator!.Pick(told)!.Clip).Chunk(lines);
        Assert.All(rounds, round => Assert.Equal(lines, round.Distinct().Count()));
    }

    [Theory]
    [InlineData(Bowled)]
    [InlineData(Thrown)]
    public void Nobody_uses_the_same_words_twice_running(CueEvent told)
    {
        Play();
        var said = Said(told, 100);
        Assert.DoesNotContain(said.Zip(said.Skip(1)), static lines => lines.First == lines.Second);
    }

    [GeneratedRegex(@"(?<!third )\b(he|him|his|man|men)\b", RegexOptions.IgnoreCase)]
    private static partial Regex MaleWord();

    /// <summary>By day and by night, in both innings, between clubs of every place in the table.</summary>
    private static IEnumerable<int> Matches()
    {
        foreach (var (weather, innings, ranks) in new[] { ("day", 0, (1, 2)), ("night", 1, (6, 7)), ("day", 1, (1, 8)) })
        {
            Play(ranks);
            (CONTROLLER.weatherCondition, CONTROLLER.currentInnings) = (weather, innings);
            yield return innings;
        }
    }

    private static void Play((int Own, int Other) ranks = default)
    {
        CONTROLLER.TeamList = [new() { rank = $"{ranks.Own}" }, new() { rank = $"{ranks.Other}" }];
        (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex) = (0, 1);
        CONTROLLER.genderState = CONTROLLER.GenderState.Men;
        (CONTROLLER.DotInAOver, SoundController.dotBallCount) = (2, 1);
    }

    /// <summary>All that is said when an event comes again and again, each time in another over.</summary>
    private string[] Said(CueEvent told, int times) => [.. Enumerable.Range(0, times).Select(_ =>
    {
        Sides.BattingClub.currentMatchBalls += 6;
        CONTROLLER.TotalMatchBalls++;
        Sound.nightModePlayed = false;
        return Sound.Commentator!.Pick(told)?.Clip;
    }).OfType<string>()];
}
