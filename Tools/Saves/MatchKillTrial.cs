using Engine;
using Game;
using Tools.Matches;

namespace Tools.Saves;

/// <summary>
/// Kills a real process while it plays a match, and goes on with what it has left: the match may lack one ball at most, it
/// ends as it would have, and each match is paid once.
/// </summary>
public sealed class MatchKillTrial
{
    /// <summary>Milliseconds from one ball to the next.</summary>
    private const int LongestWait = 160;

    /// <summary>An achievement brings at least so many coins for each such piece of gold; what it brings beyond stays below a win.</summary>
    private const int AchievementCoins = 1000, AchievementGold = 25;

    private readonly string folder;
    private readonly PlayedBall[] balls = PlayingForever.Balls();

    /// <summary>The score after each ball of the match that nothing disturbs.</summary>
    private readonly List<string> scores = [];
    private readonly string card;
    private readonly int reward;
    private int coins, gold;

    private MatchKillTrial(string folder)
    {
        this.folder = folder;
        var apart = Directory.CreateTempSubdirectory().FullName;
        using (var match = PlayingForever.Play(apart, balls, start: 0, resumes: false))
        {
            match.PlayUntil(() =>
            {
                if (match.Balls >= scores.Count)
                {
                    scores.Add(Score());
                }
                return MatchTrial.IsOver;
            });
            (card, reward) = (MatchCard.Write(), CONTROLLER.QPGift.RewardCoins());
            if (scores[^1][0] != '1' || CONTROLLER.Coins < reward)
            {
                throw new InvalidOperationException($"The balls of {nameof(PlayingForever)} bring no won super over any more: it needs another seed.");
            }
        }
        Directory.Delete(apart, recursive: true);
    }

    /// <returns>The first fault, or an empty text.</returns>
    public static string Run(string folder, int kills)
    {
        var trial = new MatchKillTrial(folder);
        for (var kill = 1; kill <= kills; kill++)
        {
            // Steps of primes spread the moments over the whole match. One of four is its end, which tells a line of its own.
            if (trial.FaultAfter(kill % 4 == 3 ? trial.scores.Count : 1 + kill * 17 % trial.scores.Count, TimeSpan.FromMilliseconds(kill * 37 % LongestWait)) is { } fault)
            {
                return $"after kill {kill}, {fault}";
            }
        }
        return "";
    }

    private static string Score() => string.Join(' ', new[] { Sides.UserClub, Sides.OpponentClub }
        .SelectMany(club => new[] { club.currentMatchScores, club.currentMatchBalls, club.currentMatchWickets, club.currentMatchExtras })
        .Prepend(CONTROLLER.currentInnings).Prepend(CONTROLLER.isSuperOverStarted ? 1 : 0));

    private string? FaultAfter(int lines, TimeSpan wait)
    {
        var told = Victim.KillAfter(lines, wait, PlayingForever.Word, folder);
        var last = PlainNumber.ReadInt(told[^1]) ?? 0;
        var kept = LookAtMatch();
        // The result may have been on the screen before the process could tell of it.
        var isOver = kept is null && last >= scores.Count - 2;
        var (played, paid) = (told.Count(line => line == PlayingForever.Over) + (isOver ? 1 : 0), Paid());
        return paid != played ? $"{paid} matches were paid instead of {played}"
            // Balls come so soon here that a match of one may not be on the disk at all.
            : kept is null ? isOver || last <= 1 ? null : $"the match is gone after ball {last}"
            : Math.Abs(kept.Value - last) > 1 ? $"the match stands at ball {kept} instead of {last}"
            : FaultOfRest(kept.Value);
    }

    /// <returns>The ball after which the saved match stands; null where there is none.</returns>
    private int? LookAtMatch()
    {
        QuickMatch.Enter();
        using var host = new Host(folder, seed: 1, window: false);
        Wallet.LoadCoinGoldDatasFromPlayerprefs();
        var isKept = AutoSave.LoadGame();
        Reached.Count($"match: killed {(!isKept ? "between two matches" : CONTROLLER.isSuperOver ? "in a super over" : $"in innings {CONTROLLER.currentInnings + 1}")}");
        return isKept ? scores.IndexOf(Score()) : null;
    }

    private string? FaultOfRest(int start)
    {
        using var match = PlayingForever.Play(folder, balls, start, resumes: true);
        var isWhole = match.PlayUntil();
        var paid = Paid();
        return !isWhole ? string.Join(' ', match.Faults)
            : MatchCard.Write() != card ? $"the match goes on otherwise from ball {start}:\n{MatchCard.Write()}\ninstead of\n{card}"
            : paid != 1 ? $"the match was paid {paid} times"
            : null;
    }

    /// <summary>How many wins have been paid since the last look, without what achievements have brought.</summary>
    private int Paid()
    {
        var achieved = (CONTROLLER.Gold - gold) / AchievementGold * AchievementCoins;
        var paid = (CONTROLLER.Coins - coins - achieved) / reward;
        (coins, gold) = (CONTROLLER.Coins, CONTROLLER.Gold);
        return paid;
    }
}
