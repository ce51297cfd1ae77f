using System.Globalization;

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
