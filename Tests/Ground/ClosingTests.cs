using System.Numerics;

namespace Tests;

/// <summary>The player closes the window in the middle of a ball.</summary>
public sealed class ClosingTests
{
    /// <summary>He would take back a catch by it, and lose a six.</summary>
    [Theory]
    [InlineData(90, 26, 62, 10)]
    [InlineData(36, 20, 50, 14)]
    [InlineData(200, 12, 8, .8f)]
    public void A_ball_that_was_hit_counts_as_if_he_had_stayed(float angle, float speed, float landing, float height)
    {
        var (stayed, closed) = (Play(closes: false), Play(closes: true));

        Assert.NotNull(stayed);
        Assert.Equal(stayed, closed);

        BallReport? Play(bool closes)
        {
            using var match = new HeadlessMatch();
            match.Bowl();
            match.Ground.Batting.touchDeviceShotInput = true;
            match.Hit(BallFlight.Arc(angle, speed, landing, height, contactHeight: .5f));
            if (closes)
            {
                match.Close();
            }
            else
            {
                match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);
            }
            return match.Ground.report;
        }
    }

    /// <summary>Whoever can still play his stroke faces the ball again. Past his bat it breaks the stumps, or hits his pads.</summary>
    [Theory]
    [InlineData(7.5f, false, null)]
    [InlineData(7.5f, true, WicketType.Bowled)]
    [InlineData(7, true, WicketType.Lbw)]
    public void Only_a_ball_that_he_could_still_play_is_bowled_again(float length, bool isPast, int? wicket)
    {
        using var match = new HeadlessMatch();
        match.Bowl(new Vector3(0, 0, length));
        match.PlayUntil(() => match.Ball.Z > 0 && (match.Ground.ballStatus != BallStatus.Bowling || !isPast));

        match.Close();

        Assert.Equal(wicket, match.Ground.report?.Wicket);
    }

    /// <summary>The ball went on after he had minimised the window: its six was lost, and so was a wicket of the third umpire.</summary>
    [Fact]
    public void Who_closes_a_minimised_window_finds_a_decided_ball_counted_too()
    {
        var match = new HeadlessMatch(choose: () => CONTROLLER.ActionReplayToggle = 1);
        match.Bowl();
        match.Minimise();
        var ground = match.Ground;
        ground.BallEnd.ReportAfterReplay(new BallReport(Runs: 6, IsBoundary: true));
        match.PlayUntil(() => ground.replayModeValue);

        match.Close();
        match.Dispose();

        Assert.Equal(6, ground.report?.Runs);
    }
}
