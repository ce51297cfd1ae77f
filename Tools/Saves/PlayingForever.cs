using Engine;
using Game;
using Tools.Matches;

namespace Tools.Saves;

/// <summary>Plays the same match again and again, and tells of each ball once it is scored.</summary>
internal sealed class PlayingForever : Command
{
    public const string Word = "play-forever", Over = "over";

    /// <summary>In milliseconds. It takes a player 30 times as long.</summary>
    private const int BetweenBalls = 150;

    public override string Usage => $"{Word} FOLDER             plays without end; \"kills\" ends it";

    public override int? Run(string[] words)
    {
        if (words.Length != 1)
        {
            return null;
        }
        var balls = Balls();
        while (true)
        {
            using var match = Play(words[0], balls, start: 0, resumes: false);
            var told = 0;
            match.PlayUntil(() =>
            {
                if (match.Balls > told)
                {
                    Console.WriteLine(told = match.Balls);
                    Task.Delay(BetweenBalls).Wait();
                    // No machine is so busy that a player bowls the next ball sooner.
                    Preferences.WaitForDisk();
                }
                return MatchTrial.IsOver;
            });
            Console.WriteLine(Over);
        }
    }

    /// <summary>A match of two overs that ends level. The player's side wins its super over, so that it brings in coins.</summary>
    public static PlayedBall[] Balls()
    {
        using var host = new Host("", seed: 43, window: false);
        return [.. Enumerable.Range(0, 200).Select(_ => PlayedBall.Random())];
    }

    public static MatchTrial Play(string folder, PlayedBall[] balls, int start, bool resumes)
    {
        var match = new MatchTrial(seed: 5, overs: 0, () => balls[start++], folder, resumes) { HasFixedBowlers = true };
        Wallet.LoadCoinGoldDatasFromPlayerprefs();
        return match;
    }
}
