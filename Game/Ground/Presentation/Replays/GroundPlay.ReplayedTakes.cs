namespace Game;

/// <summary>Who takes the ball, seen in a replay from another side than before.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Farther than this from a ball nobody belongs into its picture, and from here on he has it soon.</summary>
    private const float Beside = 32, AtTheBall = 12;

    /// <summary>Degrees by which the camera stands beside the one that filmed him live.</summary>
    private const float BesideTheLiveView = 24;

    /// <summary>Somebody waits under a catch, or has the ball in a moment.</summary>
    private bool HasItSoon => savedSummary == "catch" && replaySeconds > recordedOutcome - BeforeCatch
        ? IsNearTheBall(InsideTheField)
        : IsNearTheBall(AtTheBall) && ballTransform.Position.Y < AboveHim;

    private void TurnToTheTaker(Fielder taker)
    {
        replayView = ReplayView.Taker;
        // Nobody may hide him as the ball comes to him: until then all of them run.
        ballRecording!.Show(WhenTheBallIsNearest(taker));
        var eye = BehindTheStroke(ballTransform.Position, taker, BesideTheLiveView);
        ballRecording.Show(replaySeconds);
        var (ball, man) = PictureAgain();
        ShowUmpires(false);
        replayHand.CutToBoth(eye, ball, man, TakePicture);
    }

    private float WhenTheBallIsNearest(Fielder taker)
    {
        var (nearest, when) = (float.PositiveInfinity, replaySeconds);
        for (var seconds = replaySeconds; seconds < ballRecording!.Seconds; seconds += .1f)
        {
            ballRecording.Show(seconds);
            var away = GroundDistance(taker.Place, ballTransform.Position);
            (nearest, when) = away < nearest ? (away, seconds) : (nearest, when);
        }
        return when;
    }

    private void FilmTheTaker()
    {
        var (ball, man) = PictureAgain();
        replayHand.FollowBoth(ball, man, TakePicture);
    }

    /// <summary>He and the ball, until a throw leaves him.</summary>
    private (Vector3 Ball, Vector3 Man) PictureAgain() =>
        ballStatus == BallStatus.Throw && !IsThrowLost ? (PlaceOfTheBall, PlaceOfTheBall) : (ballTransform.Position, Taker!.Place);

    private bool IsNearTheBall(float metres) => Taker is { } taker && GroundDistance(taker.Place, ballTransform.Position) < metres;

    /// <summary>Who waits for the ball, or runs to where a high one comes down.</summary>
    private Vector3? BesideTheBall() =>
        IsLeaving ? null
        : IsStruckHigh ? Catcher?.Place ?? ballCatchingSpotTransform.Position
        : IsNearTheBall(Beside) ? Taker!.Place
        : null;
}
