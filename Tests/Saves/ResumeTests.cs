using System.Globalization;
using System.Text.RegularExpressions;

namespace Tests;

public sealed class ResumeTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tarvo").FullName;

    /// <summary>Two overs that end level and go to a super over, and five that do not.</summary>
    [Theory]
    [InlineData(36)]
    [InlineData(7)]
    public void A_match_left_after_any_ball_ends_with_the_same_card(int dice)
    {
        PlayedBall[] balls;
        using (new Host("", seed: dice, window: false))
        {
            balls = [.. Enumerable.Range(0, 200).Select(_ => PlayedBall.Random())];
        }
        string card;
        int count;
        using (var match = Play(start: 0))
        {
            Assert.True(match.PlayUntil(), string.Join('\n', match.Faults));
            (card, count) = (Card(), match.Balls);
        }

        for (var left = 1; left < count; left++)
        {
            int played;
            using (var match = Play(start: 0))
            {
                match.PlayUntil(() => match.Balls == left);
                match.Wait(left % 9);
                played = match.Balls;
                if (MatchTrial.IsOver)
                {
                    Assert.False(AutoSave.HasMatch);
                    continue;
                }
            }
            using var rest = Play(played, resumes: true);
            Assert.True(rest.PlayUntil(), $"left after ball {played}: {string.Join('\n', rest.Faults)}");
            Assert.Equal($"left after {left} and {left % 9} steps\n{card}", $"left after {left} and {left % 9} steps\n{Card()}");
        }

        MatchTrial Play(int start, bool resumes = false) => new(seed: 5, overs: dice % 2, () => balls[start++], folder, resumes) { HasFixedBowlers = true };
    }

    /// <summary>Every number of the record in turn becomes one that no match can have.</summary>
    [Theory]
    [InlineData("-7")]
    [InlineData("20")]
    [InlineData("99999")]
    public void An_impossible_number_is_refused_or_does_no_harm(string number)
    {
        string text;
        using (var match = new MatchTrial(seed: 4, dataFolder: folder))
        {
            match.PlayUntil(() => match.Balls == 15);
            AutoSave.SaveNow();
            text = AutoSave.ReadFile();
        }
        foreach (Match value in Regex.Matches(text[..text.IndexOf("<players>", StringComparison.Ordinal)], @"(?<=<(\w+)>)-?\d+(?=</\1>)"))
        {
            using (new Host(folder, seed: 1, window: false))
            {
                AutoSave.WriteFile($"{text[..value.Index]}{number}{text[(value.Index + value.Length)..]}");
                if (!AutoSave.LoadGame())
                {
                    continue;
                }
            }
            using var match = new MatchTrial(seed: 4, dataFolder: folder, resumes: true);
            Assert.True(match.PlayUntil(() => match.Balls == 7 || MatchTrial.IsOver), $"{value.Groups[1].Value} {number}: {string.Join('\n', match.Faults)}");
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Both innings in full.</summary>
    private static string Card() => string.Join('\n', new[] { Sides.UserClub, Sides.OpponentClub }
        .Select(club => Line(club.currentMatchScores, club.currentMatchWickets, club.currentMatchBalls, club.currentMatchExtras))
        .Concat(CONTROLLER.PlayingTeamList.SelectMany(side => side.PlayerList).Select(player => player.PlayerName + ": " + Line(
            player.BatsmanList.Status, player.BatsmanList.Status1, player.BatsmanList.RunsScored, player.BatsmanList.BallsPlayed,
            player.BatsmanList.Fours, player.BatsmanList.Sixes, player.BatsmanList.FOW, player.BowlerList.BallsBowled,
            player.BowlerList.Maiden, player.BowlerList.RunsGiven, player.BowlerList.Wicket)))
        .Append(CONTROLLER.overData));

    private static string Line(params object[] values) =>
        string.Join(' ', values.Select(value => Convert.ToString(value, CultureInfo.InvariantCulture)));
}
