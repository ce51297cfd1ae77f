namespace Game;

/// <summary>An appeal for leg before is shown again with nobody in the way: where the ball pitched, and where it would have gone.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds for which the ball is watched where it has come to the stumps, and then from behind them.</summary>
    private const float FrozenSeconds = 2, ReverseSeconds = 2;

    private const float GlideSeconds = .8f;

    /// <summary>Seconds for which the bowler is seen before he lets the ball go.</summary>
    private const float ArmComesOver = .3f;

    /// <summary>
    /// High enough above the middle stumps that the ball only ever rises in the picture, and its spot is seen on the strip or
    /// beside it; then nearer, from where it pitches to the wicket.
    /// </summary>
    private static readonly Shot behindTheArm = new(new(0, 8.5f, -23), new(20, 0, 0), 20), nearTheWicket = new(new(0, 6, -12), new(16, 0, 0), 10);

    private readonly BallPath ballPath = Driver<BallPath>("BallPath");
    private readonly ReviewCard reviewCard = Driver<ReviewCard>("ReviewCard");

    /// <summary>When the ball came to the stumps; -1 before.</summary>
    private float rotatedReplayCameraForLBWappealFreezeTime;

    /// <summary>Where the pads stopped the ball, and by how much it was off its planned way there.</summary>
    private (float Metres, Vector3 Aside) stopped;

    private void BeginBallPath()
    {
        Tape.GoTo(Tape.Release - ArmComesOver);
        Replay.Show(ReplayView.BallPath, behindTheArm);
        Clock.Scale = .5f;
        rotatedReplayCameraForLBWappealFreezeTime = -1;
        ParticleRendererManager.StopRenderingAll();
        ballPath.Begin(delivery!.PlaceAfter(0));
    }

    private void FilmBallPath()
    {
        ShowImpactsAgain();
        var isStopped = Tape.Now > Tape.Outcome;
        if (isStopped)
        {
            FreezeTheBallForLBWAppeal();
        }
        if (Tape.Now >= Tape.Release)
        {
            ballPath.LeadTo(ballTransform.Position, isStopped);
        }
        var frozen = rotatedReplayCameraForLBWappealFreezeTime < 0 ? 0 : Clock.Now - rotatedReplayCameraForLBWappealFreezeTime;
        if (frozen > FrozenSeconds + (IsReviewed ? ReverseSeconds : 0))
        {
            SkipReplay();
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
            var metres = MetresTo(ballTransform.Position);
            stopped = (metres, ballTransform.Position - delivery!.PlaceAfter(metres));
            showAllPlayers(false);
            TellTheLine();
            GlideToTheStumps();
        }
        var toStumps = MetresTo(delivery!.AtStumps);
        var way = Math.Min(stopped.Metres + delivery.Speed * (Tape.Now - Tape.Outcome), toStumps);
        ballTransform.Position = delivery.PlaceAfter(way) + stopped.Aside * ((toStumps - way) / Math.Max(toStumps - stopped.Metres, .01f));
        if (way == toStumps && rotatedReplayCameraForLBWappealFreezeTime < 0)
        {
            (rotatedReplayCameraForLBWappealFreezeTime, Clock.Scale) = (Clock.Now, 1);
            var isHitting = LbwRule.IsHitting(ballHeightAtStump, ballSpotAtStump.Position.X);
            reviewCard.Add("Wickets", isHitting ? "Hitting" : "Missing", speaksForOut: isHitting);
        }
    }

    /// <summary>The ball's way over the ground from the hand to a place beyond or before the spot where it pitches.</summary>
    private float MetresTo(Vector3 place)
    {
        var spot = bowlingSpotTransform.Position;
        return delivery!.Length + (place.Z > spot.Z ? 1 : -1) * GroundDistance(spot, place);
    }

    /// <summary>Where it pitched, unless it met the pads on the full, and where it met them.</summary>
    private void TellTheLine()
    {
        var hasPitched = Tape.Pitch >= 0 && Tape.Pitch <= Tape.Outcome;
        if (hasPitched)
        {
            Tell("Pitching", bowlingSpotTransform.Position.X);
        }
        Tell("Impact", ballTransform.Position.X);

        // Outside the off stump a ball may pitch and still be out.
        void Tell(string asked, float x)
        {
            var line = LbwRule.Line(x, currentBatsmanHand);
            reviewCard.Add(asked, line, line == "In line" ? true : ballInline ? null : false);
        }
    }

    private void GlideToTheStumps()
    {
        var eye = replayCamera.Owner;
        eye.MoveTo(nearTheWicket.Place, GlideSeconds).Ease(Ease.InOutSine);
        eye.TurnTo(nearTheWicket.Angles, GlideSeconds).Ease(Ease.InOutSine);
        eye.Vary(replayCamera.FieldOfView, nearTheWicket.View, GlideSeconds, angle => replayCamera.FieldOfView = angle).Ease(Ease.InOutSine);
    }

    private void LookFromBehindTheStumps(float seconds)
    {
        replayCamera.Owner.Position = new Vector3(.9f - .25f * seconds, 1.5f, 14);
        replayCamera.Owner.LookAt(new Vector3(0, .3f, 7));
        replayCamera.FieldOfView = 24;
    }

    private void EndBallPath()
    {
        ballPath.Clear();
        reviewCard.HideMe();
        showAllPlayers(true);
    }
}
