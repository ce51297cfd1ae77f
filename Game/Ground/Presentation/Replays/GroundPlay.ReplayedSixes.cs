namespace Game;

/// <summary>A six, seen in a replay from high behind the bat: one picture holds field, stands and the ball between them.</summary>
public abstract partial class GroundPlay
{
    private const float AboveTheField = 15, LongestSix = 2.5f;

    /// <summary>The picture stays as wide: its height for the distance of the ball.</summary>
    private const float SixPicture = .46f;

    private bool IsSix => ballHitTheBall && currentBallNoOfRuns == 6;

    private void TurnToTheSix()
    {
        var ball = ballTransform.Position;
        replayView = ReplayView.Six;
        Clock.Scale = Math.Clamp(RestOfTheReplay / LongestSix, .5f, 2);
        var eye = BehindTheStroke(ball, null, BesideTheLiveView) with { Y = AboveTheField };
        replayHand.Cut(eye, ball, beside: null, Vector3.Distance(eye, ball) * SixPicture);
    }

    /// <summary>The whole way of the ball shows behind it.</summary>
    private void FilmTheSix()
    {
        var ball = ballTransform.Position;
        replayHand.Follow(ball, beside: null, Vector3.Distance(replayCamera.Owner.Position, ball) * SixPicture);
    }
}
