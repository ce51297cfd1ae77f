namespace Game;

/// <summary>A ball that was struck high, seen in a replay from above and behind the bat: lawn and catcher are below it, or the stands into which it falls.</summary>
public abstract partial class GroundPlay
{
    private const float LongestSix = 2.5f;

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
        replayHand.CutToBoth(BehindTheStroke(ball, null, BesideTheLiveView) with { Y = OverASix }, ball, UnderTheBall(), LeastPicture);
    }

    /// <summary>The whole way of the ball shows behind it.</summary>
    private void FilmTheHighBall()
    {
        if (IsWicketShownNear && replaySeconds > recordedOutcome - BeforeHands)
        {
            ShowTheHands();
            return;
        }
        replayHand.FollowBoth(ballTransform.Position, UnderTheBall(), LeastPicture);
    }

    private Vector3 UnderTheBall() => IsSixInTheAir ? BelowTheSix : BesideTheBall() ?? ballTransform.Position with { Y = 0 };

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
