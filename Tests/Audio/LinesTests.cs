using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>What commentators say of all that the game can tell them.</summary>
public sealed partial class LinesTests : IDisposable
{
    /// <summary>Events, and the situations of each that a match sends. Others are sent too, and rightly pass without a word.</summary>
    private static readonly (int Event, int[] Situations)[] sent =
    [
        (CueEvent.FirstInnings, [0]),
        (CueEvent.Chase, [0, 1, 2, 3]),
        (CueEvent.OffTheMark, [0, 1, 2, 3]),
        (CueEvent.GoodShot, [0, 4, 11, 12]),
        (CueEvent.Four, [0, 1, 2, 3, 6, 7, 9, 12, 13, 14, 15]),
        (CueEvent.LoftedShot, [0, 1, 2, 3, 4, 6, 9]),
        (CueEvent.Six, [0, 1, 2, 3, 4, 5, 6, 8, 9, 10, 11, 12, 13]),
        (CueEvent.Fifty, [0, 1, 2, 3]),
        (CueEvent.Hundred, [0, 1, 2, 3]),
        (CueEvent.HundredFifty, [0, 1]),
        (CueEvent.TwoHundred, [0]),
        (CueEvent.DotBall, [0, 1, 2]),
        (CueEvent.Beaten, [0]),
        (CueEvent.Bowled, [0]),
        (CueEvent.Catch, [0, 2, 3, 7, 8, 9]),
        (CueEvent.DroppedCatch, [0]),
        (CueEvent.RunOut, [0, 1]),
        (CueEvent.Decision, [0, 1, 2, 5]),
        (CueEvent.Review, [0, 1, 2, 3, 5, 6, 9, 10]),
        (CueEvent.FallOfWicket, [0, 1, 3, 4, 5, 6, 7, 8, 9, 10, 11]),
        (CueEvent.Extras, [0, 1, 2, 3, 5, 6]),
        (CueEvent.EndOfOver, [0, 1, 2, 3, 4, 5, 6, 7]),
        (CueEvent.FinalOver, [0]),
        (CueEvent.Injury, [0, 1]),
        (CueEvent.TripleHundred, [0]),
        (CueEvent.Defence, [0]),
        (CueEvent.Bouncer, [0, 1]),
        (CueEvent.Partnership, [0, 1, 2, 3, 4, 5, 6, 7]),
        (CueEvent.DiveForTheCrease, [0, 1]),
        (CueEvent.BowlersSide, [0, 1, 2]),
        (CueEvent.SpecialDelivery, [0, 2]),
        (CueEvent.Stumping, [0, 1, 2]),
        (CueEvent.Shot, [.. Enumerable.Range(0, 34)]),
        (CueEvent.NewBatter, [0, 1, 2, 3, 4, 5, 6]),
        (CueEvent.NewBowler, [0, 1, 2, 3, 4, 5, 6, 7, 8]),
        (CueEvent.RunStatus, [0, 3]),
        (CueEvent.LeftAlone, [0]),
        (CueEvent.MissedMilestone, [0, 1, 2]),
        (CueEvent.WinningShot, [0, 1, 2]),
        (CueEvent.DirectHit, [0, 1, 2]),
        (CueEvent.Fielding, [0, 1, 4, 6, 7, 8, 1]),
        (CueEvent.Highlights, [.. Enumerable.Range(0, 14)]),
        (CueEvent.FreeHit, [0, 1, 2]),
        (CueEvent.StumpLights, [0]),
        (CueEvent.WicketMaiden, [0]),
        (CueEvent.Celebration, [0]),
        (CueEvent.NoBallWicket, [0]),
        (CueEvent.Loss, [0, 1, 2, 3]),
        (CueEvent.Award, [0, 1, 2, 3]),
        (CueEvent.Toss, [0]),
        (CueEvent.Drive, [.. Enumerable.Range(0, 10)]),
        (CueEvent.FurtherHundred, [0]),
        (CueEvent.SameBowling, [0, 1, 2, 3, 4]),
        (CueEvent.LastOver, [0, 1]),
    ];

    private static readonly Dictionary<string, string> sentences = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Lines"))
        .SelectMany(File.ReadAllLines).Select(line => line.Split('\t')).ToDictionary(line => line[1], line => line[2]);

    private readonly Hearing hearing = new();

    private SoundController Sound => hearing.Sound;

    public void Dispose() => hearing.Dispose();

    [Fact]
    public void Every_event_has_words_and_every_sentence_its_event()
    {
        var said = new HashSet<string>();
        var silent = sent.SelectMany(row => row.Situations, (row, situation) => (row.Event, situation)).Where(cue =>
        {
            var clips = Matches().SelectMany(_ => Said(cue.Event, cue.situation, 150)).ToHashSet();
            said.UnionWith(clips);
            return clips.Count == 0;
        });
        Assert.Empty(silent);
        Assert.Equal(sentences.Keys.Order(), said.Order());
    }

    /// <summary>Whatever the code asks for by a number is said in a sentence, or passes without a word.</summary>
    [Fact]
    public void No_cue_lacks_its_sentence()
    {
        var cues = Directory.GetFiles(Path.Combine(Here(), "../../Game"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(static file => NumberedCue().Matches(File.ReadAllText(file)))
            .SelectMany(static cue => cue.Groups["situation"].Captures.Select(number => (Event: cue.Groups["event"].Value, Situation: int.Parse(number.Value))))
            .Distinct().ToArray();
        Assert.InRange(cues.Length, 100, 1000);

        Assert.Empty(Matches().SelectMany(_ => cues.Where(cue =>
            Said((int)typeof(CueEvent).GetField(cue.Event)!.GetValue(null)!, cue.Situation, 50).Except(sentences.Keys).Any())).Distinct());
    }

    [Fact]
    public void Nobody_calls_a_woman_he()
    {
        Play();
        CONTROLLER.genderState = CONTROLLER.GenderState.Women;
        var said = sent.Where(row => row.Event != CueEvent.Fifty).SelectMany(row => row.Situations.SelectMany(situation => Said(row.Event, situation, 150)));
        Assert.DoesNotContain(said.Distinct(), clip => MaleWord().IsMatch(sentences[clip]));
    }

    /// <param name="inOneOver">Remarks on ten such events in one over.</param>
    [Theory]
    [InlineData(CueEvent.Fielding, 0, 1)]
    [InlineData(CueEvent.Fielding, 1, 1)]
    [InlineData(CueEvent.Fielding, 2, 3)]
    [InlineData(CueEvent.LoftedShot, 9, 1)]
    [InlineData(CueEvent.LeftAlone, 0, 3)]
    [InlineData(CueEvent.Bowled, 0, 10)]
    public void Some_events_are_not_worth_many_words_in_an_over(int code, int situation, int inOneOver)
    {
        Play();
        Assert.Equal(inOneOver, Remarks());
        Sides.BattingClub.currentMatchBalls += 6;
        Assert.Equal(inOneOver, Remarks());

        int Remarks() => Enumerable.Range(0, 10).Count(_ => Sound.Commentator!.Pick(code, situation) is not null);
    }

    [Fact]
    public void All_lines_of_a_situation_come_before_any_comes_again()
    {
        Play();
        var rounds = Enumerable.Range(0, 21).Select(_ => Sound.Commentator!.Pick(CueEvent.Bowled, 0)!.Clip).Chunk(7);
        Assert.All(rounds, round => Assert.Equal(7, round.Distinct().Count()));
    }

    /// <summary>One number, or two of which something chooses.</summary>
    [GeneratedRegex(@"CueEvent\.(?<event>\w+), (?:[^,;]*? \? )?(?<situation>\d+)(?: : (?<situation>\d+))?[,)]")]
    private static partial Regex NumberedCue();

    private static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;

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
    private string[] Said(int code, int situation, int times) => [.. Enumerable.Range(0, times).Select(_ =>
    {
        Sides.BattingClub.currentMatchBalls += 6;
        CONTROLLER.TotalMatchBalls++;
        Sound.nightModePlayed = false;
        return Sound.Commentator!.Pick(code, situation)?.Clip;
    }).OfType<string>()];
}
