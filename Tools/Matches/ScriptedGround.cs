using System.Numerics;
using Engine;
using Game;

namespace Tools.Matches;

/// <summary>A ground without players: it reports the balls that it is given and answers whatever the match asks.</summary>
internal sealed class ScriptedGround(MatchTrial trial) : Component, IMatchGround
{
    private PlayedBall ball = new();
    private MatchPlay? match;

    public BallFacts Facts => new()
    {
        IsMissedByKeeper = ball.IsMissedByKeeper,
        HasByes = ball is { IsLegal: true, Extras: > 0 },
        HasDirectHit = ball.HasDirectHit,
        IsThrownToKeeper = ball.Crossed,
        Fielder = "FIELDER",
        Timing = "",
    };

    public BallTrace Trace { get; } = new();

    public string bowlerSide => "right";

    public bool ballReleased => false;

    public bool isUmpireInAction => false;

    public Vector3[]? manualFieldPosition { get; set; }

    public Learned? Learned { get; set; }

    public bool lineFreeHit { get; set; }

    private MatchPlay Match => match ??= MatchPlay.Live!;

    public bool getOverStepBall() => ball.IsNoBall;

    public bool getLineFreeHitBall() => CONTROLLER.isFreeHitBall;

    public float ReturnAngle() => 0;

    public float GetStrikerZPos() => ball.Crossed ? -1 : 1;

    public void StandBy()
    {
    }

    public void Park()
    {
    }

    public void ShowBarChart()
    {
    }

    public void showAnimation() => Match.afterCutScene();

    public void BowlNextBall(string batting, string bowling)
    {
        CONTROLLER.currentBallUpdateToDateBase = false;
        CONTROLLER.CurrentBowlerIndex = trial.Bowler ?? CONTROLLER.CurrentBowlerIndex;
        After(0, Report);
    }

    public void StartBowling()
    {
    }

    public void NewInnings()
    {
    }

    public void NewOver()
    {
    }

    public void ShowReplay() => SkipReplay();

    public void SkipReplay() => Match.Replays.ReplayCompleted();

    public void GameIsPaused(bool pause)
    {
    }

    private void Report()
    {
        if (Match is { Pause.isGamePaused: true, Pause.PauseButtonPressed: false })
        {
            // A match that is gone on with has still to be counted in.
            After(.01f, Report);
            return;
        }
        ball = trial.NextBall();
        var (striker, partner, bowler) = (CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex, CONTROLLER.CurrentBowlerIndex);
        trial.Note(ball, striker, bowler);
        Match.UpdateCurrentBall(
            ball.IsLegal ? 1 : 0, ball.IsFaced ? 1 : 0, ball.Runs, ball.Extras, striker, ball.IsWicket ? 1 : 0, Math.Max(0, ball.Wicket),
            bowler, ball.Wicket == WicketType.RunOut ? (ball.Crossed ? NewcomersEnd.Bowlers : NewcomersEnd.Strikers) : 3, ball.IsNonStrikerOut ? partner : striker, ball.IsBoundary);
        trial.Check();
    }
}
