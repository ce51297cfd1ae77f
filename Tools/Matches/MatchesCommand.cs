/*
 * Plays random matches, one per seed, and reports those in which faults were found. Run sets up
 * each match in a temporary folder, hands it to Play and adds up its balls and faults. Play closes
 * the game by chance after a ball, reopens it, and counts in Reached the stage gone on with and
 * the way the match ended. Run claims the same names beforehand, so both must take them from
 * stages, ends and GoneOn.
 */
using System.Globalization;
using Engine;
using Game;

namespace Tools.Matches;

internal sealed class MatchesCommand : Command
{
    /// <summary>After one ball of so many the game is closed, more often in a super over. Until then it may go on for so many steps.</summary>
    private const int ClosedOnceIn = 12, ClosedInSuperOver = 3, MostSteps = 30;

    /// <summary>By chance alone, two or three matches of a hundred end level.</summary>
    private const int LevelOnceIn = 3;

    /// <summary>
    /// The order matters, for Play picks by index: currentInnings plus 2 in a super over for a
    /// stage, 1 for won plus 2 after a super over for an end.
    /// </summary>
    private static readonly string[]
        stages = ["the first innings", "the second innings", "a super over", "the second half of a super over"], ends = ["lost", "won", "lost in a super over", "won in a super over"];

    public override string Usage => "matches COUNT [--from SEED]     plays random matches, closes the game now and then, and counts each of them again";

    public override int? Run(string[] words)
    {
        if (!int.TryParse(words.FirstOrDefault(), CultureInfo.InvariantCulture, out var count))
        {
            return null;
        }
        var first = Number(words, "--from", 1);
        Reached.Claim(stages.Select(GoneOn).Concat(ends));
        var (faulty, balls) = (0, 0);
        for (var seed = first; seed < first + count; seed++)
        {
            var folder = Directory.CreateTempSubdirectory().FullName;
            // Seeds divisible by three are steered towards a level score. The block disposes of
            // the match before its folder is deleted.
            using (var match = MatchTrial.AtRandom(seed, seed % LevelOnceIn == 0 ? HoldLevel : null, folder))
            {
                Play(match, new Draws(seed));
                balls += match.Balls;
                if (match.Faults.Count > 0)
                {
                    faulty++;
                    Console.WriteLine($"match {seed}: {match.Faults[0]} (and {match.Faults.Count - 1} more)");
                }
            }
            Directory.Delete(folder, recursive: true);
        }
        Console.WriteLine($"{count} matches, {balls} balls, {faulty} with faults.");
        return faulty == 0 ? 0 : 1;
    }

    private static string GoneOn(string stage) => $"gone on with in {stage}";

    /// <summary>A chase without wickets, which ends level if it has balls enough.</summary>
    private static PlayedBall HoldLevel() => (CONTROLLER.TargetToChase - 1 - Sides.BattingClub.currentMatchScores) switch
    {
        _ when CONTROLLER.currentInnings == 0 || CONTROLLER.isSuperOver => PlayedBall.Random(),
        (>= 0 and <= 3) and var lacking => PlayedBall.Hit(lacking),
        (4 or 6) and var lacking => PlayedBall.Boundary(lacking),
        5 => PlayedBall.Hit(2),
        _ => PlayedBall.Random() is { IsWicket: false } ball ? ball : PlayedBall.Hit(1),
    };

    private static void Play(MatchTrial match, Draws luck)
    {
        var last = 0;
        while (match.PlayUntil(() => MatchTrial.IsOver || IsClosed()) && !MatchTrial.IsOver)
        {
            match.Wait(luck.Below(0, MostSteps));
            if (!MatchTrial.IsOver)
            {
                match.Reopen();
                // A stage counts as gone on with only once the balls exceed those at the last
                // look, or the match is over.
                match.PlayUntil(() => match.Balls > last || MatchTrial.IsOver);
                Reached.Count(GoneOn(stages[CONTROLLER.currentInnings + (CONTROLLER.isSuperOver ? 2 : 0)]));
            }
        }
        if (MatchTrial.IsOver)
        {
            var result = MatchTrial.Match.Result;
            // WonBy 0 counts as won: with a super over that gives 1 + 2 = 3, "won in a super
            // over".
            Reached.Count(ends[(result.WonBy == 0 ? 1 : 0) + (result.SuperOver.Length > 0 ? 2 : 0)]);
        }

        bool IsClosed()
        {
            // PlayUntil may ask many times during one ball; luck is drawn only when the count has
            // grown, so each ball gets one chance at most.
            var isNew = match.Balls > last;
            last = match.Balls;
            return isNew && luck.Below(0, CONTROLLER.isSuperOver ? ClosedInSuperOver : ClosedOnceIn) == 0;
        }
    }
}
