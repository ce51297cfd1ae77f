namespace Game;

/// <summary>An appeal for leg before is shown again with nobody in the way: where the ball pitched, and where it would have gone.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds for which the ball is watched where it has come to the stumps, and then from behind them.</summary>
    private const float FrozenSeconds = 2, ReverseSeconds = 2;

    private const float GlideSeconds = .8f;

    /// <summary>Metres after which the ball is clear of the bowler's hand.</summary>
    private const float OutOfHand = .5f;

    private readonly BallPath ballPath = Driver<BallPath>("BallPath");
    private readonly ReviewCard reviewCard = Driver<ReviewCard>("ReviewCard");

    /// <summary>When the ball came to the stumps; -1 before.</summary>
    private float rotatedReplayCameraForLBWappealFreezeTime;

    /// <summary>Where the pads stopped the ball, and by how much it was off its planned way there.</summary>
    private (float Metres, Vector3 Aside) stopped;

    private void BeginBallPath()
    {
        Film(ReplayView.BallPath, new(new(0, 3.4f, -19), new(5.3f, 0, 0), 12));
        Clock.Scale = .5f;
        rotatedReplayCameraForLBWappealFreezeTime = -1;
        ParticleRendererManager.StopRenderingAll();
        ballPath.Begin(delivery!.PlaceAfter(OutOfHand));
    }

    private void FilmBallPath()
    {
        ShowImpactsAgain();
        var isStopped = replaySeconds > recordedOutcome;
        if (isStopped)
        {
            FreezeTheBallForLBWAppeal();
        }
        ballPath.LeadTo(ballTransform.Position, isStopped);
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
        if (replaySeconds - Clock.Delta <= recordedOutcome)
        {
            ballRecording!.Show(recordedOutcome);
            var metres = MetresTo(ballTransform.Position);
            stopped = (metres, ballTransform.Position - delivery!.PlaceAfter(metres));
            showAllPlayers(false);
            reviewCard.Add("Pitching", ballInline ? "In line" : "Outside", speaksForOut: ballInline);
            GlideToTheStumps();
        }
        var toStumps = MetresTo(delivery!.AtStumps);
        var way = Math.Min(stopped.Metres + delivery.Speed * (replaySeconds - recordedOutcome), toStumps);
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

    private void GlideToTheStumps()
    {
        Vector3 place = new(ballOriginGO.Position.X > 0 ? -1.7f : 1.7f, 1.3f, 2.2f), stumps = new(0, .45f, 9.6f);
        var eye = replayCamera.Owner;
        eye.MoveTo(place, GlideSeconds).Ease(Ease.InOutSine);
        eye.TurnTo(Aim.Angles(place, stumps), GlideSeconds).Ease(Ease.InOutSine);
        eye.Vary(replayCamera.FieldOfView, 28, GlideSeconds, angle => replayCamera.FieldOfView = angle).Ease(Ease.InOutSine);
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
