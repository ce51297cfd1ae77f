namespace Game;

/// <summary>
/// The keeper as he is seen behind the batsman: he rises with the bounce, is in the ball's line before it comes and moves his
/// feet first. Play has him a step or two beside that, and decides there whether he holds it.
/// </summary>
public abstract partial class GroundPlay
{
    /// <summary>Metres a second at most, and from where on his feet must move.</summary>
    private const float QuickSteps = 2.8f, Shuffling = .45f;

    /// <summary>Metres a second of his side steps at their own pace.</summary>
    private const float OneShuffle = 1.25f;

    /// <summary>Seconds before the ball comes in which he rises, up to the stumps and far back.</summary>
    private const float RisesBehindStumps = .5f, RisesFarBack = .75f;

    /// <summary>A ball from this height on he meets standing.</summary>
    private const float ComesHigh = 1.2f;

    private string keeperMoves = "";

    private bool IsShuffling => keeperMoves.StartsWith("Shuffle", StringComparison.Ordinal);

    /// <summary>The ball comes to him, off the pitch or off an edge.</summary>
    private bool IsKeepersBall => wicketKeeperStatus is KeeperStatus.None or KeeperStatus.CatchAttempt or KeeperStatus.CatchEnd
        && (edgeCatch || ballStatus == BallStatus.Bowling && action == GroundAction.BeforeContact);

    private void MoveKeeperToBall()
    {
        if (wicketKeeperStatus == KeeperStatus.StumpingAttempt)
        {
            KeeperSeen.ComeBack();
        }
        if (!IsKeepersBall || KeeperSeen.IsCelebrating)
        {
            return;
        }
        var seconds = (wicketKeeperTransform.Position.Z - AtHisHands - ballTransform.Position.Z) / Math.Max(horizontalSpeed, 1);
        if (Ball.Hand is not null || seconds <= 0 || Clock.Now < ballReleasedTime + SeesTheLine)
        {
            KeeperSeen.Stay();
        }
        else if (wicketKeeperStatus == KeeperStatus.CatchAttempt)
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
        var place = (ballTransform.Position + GroundPlan.Direction(ballAngle) * horizontalSpeed * seconds) with { Y = keeperReach.Height };
        var missing = wicketKeeperAnimation.Misses(place, seconds).X;
        KeeperSeen.Reach(new Vector3(holdsTheBall ? missing : missing - Math.Sign(missing) * BeyondFingers, 0, 0), seconds);
    }

    private void StepBehindTheLine(float seconds)
    {
        var (keeper, ball) = (wicketKeeperTransform.Position, ballTransform.Position);
        var line = edgeCatch ? ball.X + (keeper.Z - ball.Z) / MathF.Tan(ballAngle * DEG2RAD) : PlaceFor(LineAt(delivery!, keeper.Z), keeper);
        var way = line - KeeperSeen.Place.X;
        var pace = Math.Min(Math.Abs(way) / seconds, QuickSteps);
        KeeperSeen.Reach(new Vector3(line - keeper.X, 0, 0), Math.Abs(way) / Math.Max(pace, .01f));
        var moves = MoveFor(way, pace, seconds);
        if (moves != keeperMoves)
        {
            keeperMoves = moves;
            wicketKeeperAnimation.crossFadeCatch(moves, IsShuffling ? .4f : .2f);
        }
        wicketKeeperAnimation.setSpeed(IsShuffling ? Math.Clamp(pace / OneShuffle, .8f, 2.2f) : 1);
    }

    private string MoveFor(float way, float pace, float seconds)
    {
        if (pace > (IsShuffling ? Shuffling / 2 : Shuffling))
        {
            // He looks up the pitch: the side of x above 0 is on his left.
            return way > 0 ? "ShuffleLeft" : "ShuffleRight";
        }
        if (seconds < (IsSpinner ? RisesBehindStumps : RisesFarBack))
        {
            return ballNoOfBounce > 0 && KeeperReach.Of(wicketKeeperTransform.Position, ballTransform.Position, Ball.Flight).Height > ComesHigh ? "RiseHigh" : "Rise";
        }
        return keeperMoves.Length > 0 ? "GetReady" : "";
    }
}
