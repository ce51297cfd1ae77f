namespace Game;

/// <summary>A ball that was struck high, seen in a replay from above and behind the bat: lawn and catcher are below it, or the stands into which it falls.</summary>
public abstract partial class GroundPlay
{
    private const float AboveTheField = 12, LongestSix = 2.5f, SixView = 13;

    /// <summary>What rises higher is shown so.</summary>
    private const float SkyHigh = 7;

    /// <summary>So far inside the rope a fielder looks after a six.</summary>
    private const float InsideTheRope = 6;

    private bool IsSix => ballHitTheBall && currentBallNoOfRuns == 6;

    private void TurnToTheHighBall()
    {
        replayView = ReplayView.HighBall;
        Clock.Scale = Math.Clamp(RestOfTheReplay / (IsSix ? LongestSix : LongestFlight), .5f, 2);
        var ball = ballTransform.Position;
        replayHand.Cut(BehindTheStroke(ball, null, BesideTheLiveView) with { Y = AboveTheField }, ball, UnderTheBall(), IsSix ? SixView : FieldView);
    }

    /// <summary>The whole way of the ball shows behind it.</summary>
    private void FilmTheHighBall() => replayHand.Follow(ballTransform.Position, UnderTheBall(), IsSix ? SixView : FieldView);

    private Vector3? UnderTheBall() => IsSixInTheAir ? BelowTheSix : BesideTheBall();

    /// <summary>The last lawn on its way into the stands.</summary>
    private Vector3 BelowTheSix
    {
        get
        {
            var place = IsLeaving ? ballCatchingSpotTransform.Position : ballTransform.Position;
            return place with { Y = 0 } * ((Boundary.Rope - InsideTheRope) / GroundPlan.FromCentre(place));
        }
    }
}
