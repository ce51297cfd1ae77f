namespace Game;

/// <summary>A ball that was struck high, seen in a replay from above and behind the bat: lawn and catcher are below it, or the stands into which it falls.</summary>
public abstract partial class GroundPlay
{
    private const float AboveTheField = 23, LongestSix = 2.5f;

    /// <summary>What rises higher is shown so.</summary>
    private const float SkyHigh = 7;

    /// <summary>So far out a six has left the field behind, and the picture closes in on the spectators who want it.</summary>
    private const float OverTheLawn = 55, CatchersView = 10;

    private bool IsSix => ballHitTheBall && currentBallNoOfRuns == 6;

    private void TurnToTheHighBall()
    {
        replayView = ReplayView.HighBall;
        Clock.Scale = Math.Clamp(RestOfTheReplay / (IsSix ? LongestSix : LongestFlight), .5f, 2);
        var ball = ballTransform.Position;
        replayHand.Cut(BehindTheStroke(ball, null, BesideTheLiveView) with { Y = AboveTheField }, ball, UnderTheBall(), FieldView);
    }

    /// <summary>The whole way of the ball shows behind it.</summary>
    private void FilmTheHighBall()
    {
        var ball = ballTransform.Position;
        if (IsSix && GroundPlan.FromCentre(ball) > OverTheLawn)
        {
            replayHand.Follow(ball, null, CatchersView, CatchersView);
            return;
        }
        replayHand.Follow(ball, UnderTheBall(), FieldView);
    }

    private Vector3? UnderTheBall() => IsLeaving ? AtTheRope(ballCatchingSpotTransform.Position) : BesideTheBall();

    /// <summary>The last lawn on the way to a place in the stands.</summary>
    private static Vector3 AtTheRope(Vector3 place) => place with { Y = 0 } * (Boundary.Rope / GroundPlan.FromCentre(place));
}
