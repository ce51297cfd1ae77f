namespace Game;

/// <summary>An appeal for leg before is shown again with nobody in the way: where the ball pitched, and where it would have gone.</summary>
public sealed partial class ReviewFilm(
    FieldOfPlay play, Appeals appeals, BallInPlay ballInPlay, Impacts impacts, ReplayDirector director)
{
    /// <summary>Seconds for which the ball is watched where it has come to the stumps, and then from behind them.</summary>
    private const float FrozenSeconds = 2;
    private const float ReverseSeconds = 2;

    private const float GlideSeconds = .8f;

    /// <summary>So long the bowler is seen before he lets the ball go.</summary>
    private const float SecondsBeforeRelease = .3f;

    /// <summary>
    /// High enough above the middle stumps that the ball only ever rises in the picture, and its spot is seen on the strip or
    /// beside it; then nearer, from where it pitches to the wicket.
    /// </summary>
    private static readonly Shot behindTheArm = new(new(0, 8.5f, -23), new(20, 0, 0), 20), nearTheWicket = new(new(0, 6, -12), new(16, 0, 0), 10);

    private readonly BallPath ballPath = FieldOfPlay.Driver<BallPath>("BallPath");
    private readonly ReviewCard reviewCard = FieldOfPlay.Driver<ReviewCard>("ReviewCard");

    /// <summary>When the ball came to the stumps; -1 before.</summary>
    private float rotatedReplayCameraForLBWappealFreezeTime;

    /// <summary>Where the pads stopped the ball, and by how much it was off its planned way there.</summary>
    private (float Metres, Vector3 Aside) stopped;

    public event Action? IsOver;

    private BallTape Tape => play.Tape;

    public void BeginBallPath()
    {
        Tape.GoTo(Tape.Release - SecondsBeforeRelease);
        director.Show(ReplayView.BallPath, behindTheArm);
        Clock.Scale = .5f;
        rotatedReplayCameraForLBWappealFreezeTime = -1;
        ParticleRendererManager.StopRenderingAll();
        ballPath.Begin(play.delivery!.PlaceAfter(0));
    }

    public void FilmBallPath()
    {
        impacts.ShowAgain();
        var isStopped = Tape.Now > Tape.Outcome;
        if (isStopped)
        {
            FreezeTheBallForLBWAppeal();
        }
        if (Tape.Now >= Tape.Release)
        {
            ballPath.LeadTo(play.ballTransform.Position, isStopped);
        }
        var frozen = rotatedReplayCameraForLBWappealFreezeTime < 0 ? 0 : Clock.Now - rotatedReplayCameraForLBWappealFreezeTime;
        if (frozen > FrozenSeconds + (play.GameModelScript.Replays.askedForReview ? ReverseSeconds : 0))
        {
            IsOver?.Invoke();
        }
        else if (frozen > FrozenSeconds)
        {
            LookFromBehindTheStumps(frozen - FrozenSeconds);
        }
    }

    /// <summary>The pads are not there: the ball flies on as it would have, and stands still beside or before the stumps.</summary>
    private void FreezeTheBallForLBWAppeal()
    {
        if (Tape.Now - Clock.Delta <= Tape.Outcome)
        {
            Tape.Show(Tape.Outcome);
            var metres = MetresTo(play.ballTransform.Position);
            stopped = (metres, play.ballTransform.Position - play.delivery!.PlaceAfter(metres));
            Formations.Show(play.Everybody, false);
            TellTheLine();
            GlideToTheStumps();
        }
        var toStumps = MetresTo(play.delivery!.AtStumps);
        var way = Math.Min(stopped.Metres + play.delivery.Speed * (Tape.Now - Tape.Outcome), toStumps);
        play.ballTransform.Position = play.delivery.PlaceAfter(way)
            + stopped.Aside * ((toStumps - way) / Math.Max(toStumps - stopped.Metres, .01f));
        if (way == toStumps && rotatedReplayCameraForLBWappealFreezeTime < 0)
        {
            (rotatedReplayCameraForLBWappealFreezeTime, Clock.Scale) = (Clock.Now, 1);
            var isHitting = LbwRule.IsHitting(play.ballHeightAtStump, play.ballSpotAtStump.Position.X);
            reviewCard.Add("Wickets", isHitting ? "Hitting" : "Missing", speaksForOut: isHitting);
        }
    }

    /// <summary>The ball's way over the ground from the hand to a place beyond or before the spot where it pitches.</summary>
    private float MetresTo(Vector3 place)
    {
        var spot = play.bowlingSpotTransform.Position;
        return play.delivery!.Length + (place.Z > spot.Z ? 1 : -1) * GroundPlan.Distance(spot, place);
    }

    /// <summary>Where it pitched, unless it met the pads on the full, and where it met them.</summary>
    private void TellTheLine()
    {
        var hasPitched = Tape.Pitch >= 0 && Tape.Pitch < Tape.Outcome;
        if (hasPitched)
        {
            var pitched = ballInPlay.pitchedX;
            Tell("Pitching", pitched, LbwRule.IsInLine(pitched, play.currentBatsmanHand));
        }
        Tell("Impact", play.ballTransform.Position.X, appeals.ballInline);

        // Outside the off stump a ball may pitch and still be out.
        void Tell(string asked, float x, bool canBeOut)
        {
            var line = LbwRule.Line(x, play.currentBatsmanHand);
            reviewCard.Add(asked, line, line == "In line" ? true : canBeOut ? null : false);
        }
    }

    private void GlideToTheStumps()
    {
        var eye = play.replayCamera.Owner;
        eye.MoveTo(nearTheWicket.Place, GlideSeconds).Ease(Ease.InOutSine);
        eye.TurnTo(nearTheWicket.Angles, GlideSeconds).Ease(Ease.InOutSine);
        eye.Vary(play.replayCamera.FieldOfView, nearTheWicket.View, GlideSeconds,
            angle => play.replayCamera.FieldOfView = angle).Ease(Ease.InOutSine);
    }

    private void LookFromBehindTheStumps(float seconds)
    {
        play.replayCamera.Owner.Position = new Vector3(.9f - .25f * seconds, 1.5f, 14);
        play.replayCamera.Owner.LookAt(new Vector3(0, .3f, 7));
        play.replayCamera.FieldOfView = 24;
    }

    public void EndBallPath()
    {
        ballPath.Clear();
        reviewCard.HideMe();
        Formations.Show(play.Everybody, true);
    }
}
