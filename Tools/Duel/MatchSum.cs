using System.Diagnostics;
using System.Globalization;
using Game;

namespace Tools.Duel;

/// <summary>Compares what two copies tell of their matches.</summary>
public sealed class MatchSum
{
    private static readonly string[] byAbsence = [$"{EndReason.Silence}", $"{EndReason.Interruptions}", $"{EndReason.Left}"];

    private readonly Stopwatch watch = Stopwatch.StartNew();
    private readonly List<string> told = [], endings = [], faults = [];
    private int matches, cards;

    /// <summary>Seconds that no ball may take once its bowler sets off.</summary>
    public double LongestBall { get; init; } = double.PositiveInfinity;

    /// <summary>Every card, page and ending that was not the same on both sides, and every ball that took too long.</summary>
    public string Faults => string.Join('\n', faults);

    /// <summary>Names every way in which a match can end.</summary>
    public static void ClaimEnds() => Reached.Claim(
        from reason in Enum.GetValues<EndReason>()
        from hostWon in new bool?[] { true, false, null }
        // What only a liar brings about, and what is always somebody's fault.
        where reason != EndReason.Apart && (hostWon is not null || reason is EndReason.Silence or EndReason.Interruptions or EndReason.Played)
        select $"{new MatchEnd(reason, hostWon)}");

    /// <param name="name">Says which match this is, should it not be alike.</param>
    /// <param name="one">What the host has told.</param>
    /// <returns>Whether it was alike.</returns>
    public bool Add(string name, IReadOnlyCollection<string> one, IReadOnlyCollection<string> other)
    {
        matches++;
        told.AddRange(one);
        told.AddRange(other);
        cards += CardsOf(one).Keys.Intersect(CardsOf(other).Keys).Count();
        var ends = EndsSeen(one, other);
        endings.AddRange(ends);
        string[] unlike = [.. UnlikeCards(one, other), .. UnlikeBalls(one, other), .. UnlikeEnds(one, other)];
        faults.AddRange(unlike.Select(fault => $"{name}: {fault}"));
        if (unlike.Length == 0)
        {
            Reached.Count(ends[0]);
        }
        return unlike.Length == 0;
    }

    /// <summary>
    /// A liar's cards may come apart, and then the match has to end by it, unless that was its last ball; whoever is honest tells
    /// nothing that is refused.
    /// </summary>
    private static IEnumerable<string> UnlikeCards(IReadOnlyCollection<string> one, IReadOnlyCollection<string> other)
    {
        var (mine, theirs, liar) = (CardsOf(one), CardsOf(other), LiarAmong(other));
        var isApart = one.Concat(other).Any(static line => line.StartsWith("over MatchEnd { Reason = Apart", StringComparison.Ordinal));
        foreach (var question in mine.Keys.Intersect(theirs.Keys))
        {
            if (mine[question] != theirs[question] && !((isApart || question == "end") && liar == "--lies"))
            {
                var pairs = mine[question].Split(' ').Zip(theirs[question].Split(' ')).Where(static pair => pair.First != pair.Second);
                yield return $"card {question}: {string.Join(", ", pairs)}";
            }
        }
        if (isApart && liar != "--lies")
        {
            yield return "the two came apart";
        }
        if (liar is null && Of([.. one, .. other], "refused").Sum(Number) is > 0 and var refused)
        {
            yield return $"{refused} texts were refused";
        }
    }

    /// <summary>What each of them has noticed itself, and what only one of them sees.</summary>
    private IEnumerable<string> UnlikeBalls(IReadOnlyCollection<string> one, IReadOnlyCollection<string> other)
    {
        string[] both = [.. one, .. other], compared = LiarAmong(other) is null ? ["toss", "speed", "scene"] : [];
        return
        [
            .. Of(both, "fault"),
            .. compared.SelectMany(shown => Of(one, shown).Zip(Of(other, shown)).Where(static pair => pair.First != pair.Second)
                .Select(pair => $"one sees the {shown} {pair.First}, and the other {pair.Second}")),
            .. Of(both, "ball").Where(seconds => Number(seconds) > LongestBall).Select(static seconds => $"a ball took {seconds} s"),
        ];
    }

    private static IEnumerable<string> UnlikeEnds(IReadOnlyCollection<string> one, IReadOnlyCollection<string> other)
    {
        var (myPages, theirPages) = (Of(one, "page"), Of(other, "page"));
        if (myPages is [var page] && theirPages is [var theirPage] && page != theirPage)
        {
            yield return $"the result pages say {page} and {theirPage}";
        }
        string[] ends = [.. Of(one, "over"), .. Of(other, "over")], seen = EndsSeen(one, other);
        var culpritWins = $"HostWon = {one.Contains("guilty")}";
        if (one.Contains("guilty") != other.Contains("guilty")
            && seen.Any(end => byAbsence.Any(end.Contains) && end.Contains(culpritWins, StringComparison.Ordinal)))
        {
            yield return $"who was not there wins: {seen[0]}";
        }
        var (myCards, theirCards) = (CardsOf(one).Count, CardsOf(other).Count);
        var isPlayedOut = myPages.Length == theirPages.Length && seen.Any(static end => end.Contains("Played", StringComparison.Ordinal));
        if (ends.Length != 2 || seen is not [{ Length: > 0 }] || (isPlayedOut && myCards != theirCards))
        {
            yield return $"ends as {string.Join(" and as ", ends)}, with {myCards} and {theirCards} cards";
        }
    }

    /// <summary>Whoever is gone does not say how he sees the end.</summary>
    private static string[] EndsSeen(IEnumerable<string> one, IEnumerable<string> other) =>
        [.. Of(one, "over").Concat(Of(other, "over")).Where(static end => end != "gone").Distinct()];

    /// <summary>How the guest lies, if he does.</summary>
    private static string? LiarAmong(IEnumerable<string> guest) => guest.FirstOrDefault(static line => line.StartsWith("--", StringComparison.Ordinal));

    public void Write()
    {
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{matches} matches in {watch.Elapsed.TotalSeconds:f0} s: {cards} cards, {faults.Count} cards or endings different; {Of(told, "refused").Sum(Number)} texts refused"));
        Console.WriteLine($"endings: {Count(endings)}");
        Console.WriteLine($"{Of(told, "alike").Length} balls alike before the score is taken over, {Of(told, "unlike").Length} otherwise; results: {Count(Of(told, "result"))}");
        Spread("one waits for the other at a question", Of(told, "waited"));
        Spread("a ball takes", Of(told, "ball"));
        Spread("a followed ball stands still", Of(told, "held"));
        foreach (var line in faults.Concat(Of(told, "unlike")).Concat(Of(told, "note")).Take(20))
        {
            Console.WriteLine($"  {line}");
        }
    }

    /// <summary>By the question to which a side had come.</summary>
    private static Dictionary<string, string> CardsOf(IEnumerable<string> side) =>
        Of(side, "card").Select(static line => line.Split(' ', 2)).ToDictionary(static line => line[0], static line => line[1]);

    private static void Spread(string what, string[] values)
    {
        if (values.Length > 0)
        {
            var all = values.Select(Number).Order().ToArray();
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{what}: half of {all.Length} under {all[all.Length / 2]:f2} s, nine of ten under {all[all.Length * 9 / 10]:f2}, most {all[^1]:f1}"));
        }
    }

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    private static string Count(IEnumerable<string> words) =>
        string.Join(", ", words.CountBy(static word => word).OrderByDescending(static pair => pair.Value).Select(static pair => $"{pair.Value} {pair.Key}"));

    private static string[] Of(IEnumerable<string> lines, string kind) =>
        [.. lines.Where(line => line == kind || line.StartsWith(kind + " ", StringComparison.Ordinal))
            .Select(line => line[Math.Min(line.Length, kind.Length + 1)..])];
}
