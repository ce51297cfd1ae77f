namespace Game;

/// <summary>
/// The keeper as he is seen behind the batsman: he rises with the bounce, is in the ball's line before it comes and moves his
/// feet first. Play has him a step or two beside that, and decides there whether he holds it.
/// </summary>
public sealed partial class Keeping
{
    // Metres a second.
    private const float QuickestSteps = 2.8f;
    private const float SlowestShuffle = .45f; // from here on his feet must move
    private const float PaceOfShuffleClip = 1.25f; // of the clip of his side steps

    // Before the ball comes.
    private const float SecondsToRiseAtStumps = .5f;
    private const float SecondsToRiseFarBack = .75f;

    /// <summary>Metres beside him: an edge that flies square never comes to his line.</summary>
    private const float WidestEdge = 10;

    /// <summary>Metres: a ball from here on he meets standing.</summary>
    private const float HighBall = 1.2f;

    private string keeperMoves = "";

    private bool IsShuffling => keeperMoves.StartsWith("Shuffle", StringComparison.Ordinal);

    /// <summary>The ball comes to him, off the pitch or off an edge.</summary>
    public bool IsKeepersBall => play.wicketKeeperStatus is KeeperStatus.None or KeeperStatus.CatchAttempt or KeeperStatus.CatchEnd
        && (play.edgeCatch || play.ballStatus == BallStatus.Bowling && play.action == GroundAction.BeforeContact);

    public void MoveKeeperToBall()
    {
        if (play.wicketKeeperStatus == KeeperStatus.StumpingAttempt)
        {
            play.KeeperSeen.ComeBack();
        }
        if (!IsKeepersBall || play.KeeperSeen.IsCelebrating)
        {
            return;
        }
        var seconds = (play.wicketKeeperTransform.Position.Z - AtHisHands - play.ballTransform.Position.Z) / Math.Max(play.horizontalSpeed, 1);
        if (play.Ball.Hand is not null || seconds <= 0 || Clock.Now < play.ballReleasedTime + Footwork.SeesTheLine)
        {
            play.KeeperSeen.Stay();
        }
        else if (play.wicketKeeperStatus == KeeperStatus.CatchAttempt)
        {
            BringGloves(seconds);
        }
        else
        {
            StepBehindTheLine(seconds);
        }
    }

    /// <summary>What is left of the way he goes with the take itself; one that he misses just escapes him.</summary>
    private void BringGloves(float seconds)
    {
        var place = play.ballTransform.Position + GroundPlan.Direction(play.ballAngle) * play.horizontalSpeed * seconds;
        var missing = play.wicketKeeperAnimation.Misses(place with { Y = keeperReach.Height }, seconds).X;
        play.KeeperSeen.Reach(new Vector3(holdsTheBall ? missing : missing - Math.Sign(missing) * SeenHands.BeyondFingers, 0, 0), seconds);
    }

    private void StepBehindTheLine(float seconds)
    {
        var (keeper, ball) = (play.wicketKeeperTransform.Position, play.ballTransform.Position);
        var line = play.edgeCatch
            ? Math.Clamp(ball.X + (keeper.Z - ball.Z) / MathF.Tan(play.ballAngle * FieldOfPlay.DEG2RAD), keeper.X - WidestEdge, keeper.X + WidestEdge)
            : PlaceFor(LineAt(play.delivery!, keeper.Z), keeper);
        var way = line - play.KeeperSeen.Place.X;
        var pace = Math.Min(Math.Abs(way) / seconds, QuickestSteps);
        play.KeeperSeen.Reach(new Vector3(line - keeper.X, 0, 0), Math.Abs(way) / Math.Max(pace, .01f));
        var moves = MoveFor(way, pace, seconds);
        if (moves != keeperMoves)
        {
            keeperMoves = moves;
            play.wicketKeeperAnimation.crossFadeCatch(moves, IsShuffling ? .4f : .2f);
        }
        play.wicketKeeperAnimation.setSpeed(IsShuffling ? Math.Clamp(pace / PaceOfShuffleClip, .8f, 2.2f) : 1);
    }

    private string MoveFor(float way, float pace, float seconds)
    {
        if (pace > (IsShuffling ? SlowestShuffle / 2 : SlowestShuffle))
        {
            // The keeper looks up the pitch: the side of x above 0 is on his left.
            return way > 0 ? "ShuffleLeft" : "ShuffleRight";
        }
        if (seconds < (play.IsSpinner ? SecondsToRiseAtStumps : SecondsToRiseFarBack))
        {
            var reach = KeeperReach.Of(play.wicketKeeperTransform.Position, play.ballTransform.Position, play.Ball.Flight);
            return play.ballNoOfBounce > 0 && reach.Height > HighBall ? "RiseHigh" : "Rise";
        }
        return keeperMoves.Length > 0 ? "GetReady" : "";
    }
}
