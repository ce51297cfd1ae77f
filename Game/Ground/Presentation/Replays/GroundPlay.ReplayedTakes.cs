namespace Game;

/// <summary>Who takes the ball, seen in a replay from low down with the stands behind him.</summary>
public abstract partial class GroundPlay
{
    /// <summary>He is seen large, at most in so many metres from top to bottom.</summary>
    private const float WidestTakerPicture = 5.4f;

    /// <summary>Farther than this from a ball nobody belongs into its picture, and from here on he has it soon.</summary>
    private const float Beside = 32, AtTheBall = 12;

    /// <summary>Nearer than this to the ball he is seen before the stands that are nearest to him.</summary>
    private const float AllButThere = 3;

    /// <summary>Here somebody may run past a low camera at any time.</summary>
    private static readonly Vector3[] runningLane = [.. from x in new[] { -2, 2 } from z in new[] { -10, -5, 0, 5, 10 } select new Vector3(x, 0, z)];

    /// <summary>Somebody waits under a catch, or has the ball in a moment.</summary>
    private bool HasItSoon => savedSummary == "catch" && replaySeconds > recordedOutcome - BeforeCatch
        ? IsNearTheBall(InsideTheField)
        : IsNearTheBall(AtTheBall) && ballTransform.Position.Y < AboveHim;

    private void TurnToTheTaker(Fielder taker)
    {
        replayView = ReplayView.Taker;
        var (place, beside, metres, most) = PictureAgain();
        replayHand.Cut(BehindTheChase(taker), place, beside, metres, most);
    }

    private void FilmTheTaker()
    {
        if (fielderAppealForRunOut && replaySeconds > RecordedBails - 1)
        {
            SetRunoutCamera();
            return;
        }
        var (place, beside, metres, most) = PictureAgain();
        replayHand.Follow(place, beside, metres, most);
    }

    /// <summary>He and the ball, or he alone: a high one falls into his picture, and a throw leaves it.</summary>
    private (Vector3 Ball, Vector3? Beside, float Metres, float Most) PictureAgain() =>
        ballStatus == BallStatus.Throw && !IsThrowLost ? (PlaceOfTheBall, null, TakerPicture, WidestTakerPicture)
        : ballTransform.Position.Y <= AboveHim ? (ballTransform.Position with { Y = 0 }, Taker!.Place, TakerPicture, WidestTakerPicture)
        : savedSummary == "catch" || IsFallingNow ? (Taker!.Place, null, TakerPicture, WidestTakerPicture)
        : (ballTransform.Position, Taker!.Place, ChasePicture, AnyWidth);

    private bool IsNearTheBall(float metres) => Taker is { } taker && GroundDistance(taker.Place, ballTransform.Position) < metres;

    /// <summary>Who waits for the ball, or runs to where a high one comes down.</summary>
    private Vector3? BesideTheBall() =>
        IsLeaving ? null
        : IsStruckHigh ? Catcher?.Place ?? ballCatchingSpotTransform.Position
        : IsNearTheBall(Beside) ? Taker!.Place
        : null;

    /// <summary>
    /// Ball and fielder are both before the camera, and nobody stands before the place where they meet. Until then they come
    /// together along one line: seen from its end they are never far apart.
    /// </summary>
    private Vector3 BehindTheChase(Fielder taker)
    {
        var ball = ballTransform.Position with { Y = 0 };
        var (near, far) = GroundPlan.FromCentre(taker.Place) < GroundPlan.FromCentre(ball) ? (taker.Place, ball) : (ball, taker.Place);
        var behind = GroundPlan.Distance(near, far) > AllButThere ? far : StandsBehind(near);
        return ClearView.Of(near, behind, away: 24, CloseHeight, [.. PeopleBeside(ball, taker.Body), .. OthersWays(taker), .. runningLane, .. KeepersWay], taker.ChasePoint, far);
    }

    /// <summary>They run to the same ball and stop when he has it, with their backs to the camera.</summary>
    private IEnumerable<Vector3> OthersWays(Fielder taker) => ActiveFielders.Where(other => other != taker).SelectMany(other => Way(other.Place, taker.ChasePoint));

    /// <summary>He runs up to his stumps once the ball is hit.</summary>
    private IEnumerable<Vector3> KeepersWay => Way(wicketKeeperTransform.Position, stump1Spot.Position);

    private static IEnumerable<Vector3> Way(Vector3 from, Vector3 to) => Enumerable.Range(1, 4).Select(part => Vector3.Lerp(from, to, part / 4f));
}
