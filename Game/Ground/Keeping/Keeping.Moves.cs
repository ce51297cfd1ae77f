namespace Game;

/// <summary>
/// The keeper as he is seen behind the batsman: he rises with the bounce, is in the ball's line before it comes and moves his
/// feet first. Play has him a step or two beside that, and decides there whether he holds it.
/// </summary>
public sealed partial class Keeping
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
    public bool IsKeepersBall => wicketKeeperStatus is KeeperStatus.None or KeeperStatus.CatchAttempt or KeeperStatus.CatchEnd
        && (play.edgeCatch || play.ballStatus == BallStatus.Bowling && play.action == GroundAction.BeforeContact);

    public void MoveKeeperToBall()
    {
        if (wicketKeeperStatus == KeeperStatus.StumpingAttempt)
        {
            play.Fielding.KeeperSeen.ComeBack();
        }
        if (!IsKeepersBall || play.Fielding.KeeperSeen.IsCelebrating)
        {
            return;
        }
        var seconds = (play.wicketKeeperTransform.Position.Z - AtHisHands - play.ballTransform.Position.Z) / Math.Max(play.horizontalSpeed, 1);
        if (play.Ball.Hand is not null || seconds <= 0 || Clock.Now < play.Bowling.ballReleasedTime + Running.SeesTheLine)
        {
            play.Fielding.KeeperSeen.Stay();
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
        var place = (play.ballTransform.Position + GroundPlan.Direction(play.ballAngle) * play.horizontalSpeed * seconds) with { Y = keeperReach.Height };
        var missing = play.wicketKeeperAnimation.Misses(place, seconds).X;
        play.Fielding.KeeperSeen.Reach(new Vector3(holdsTheBall ? missing : missing - Math.Sign(missing) * Fielding.BeyondFingers, 0, 0), seconds);
    }

    private void StepBehindTheLine(float seconds)
    {
        var (keeper, ball) = (play.wicketKeeperTransform.Position, play.ballTransform.Position);
        var line = play.edgeCatch ? ball.X + (keeper.Z - ball.Z) / MathF.Tan(play.ballAngle * FieldOfPlay.DEG2RAD) : PlaceFor(LineAt(play.Bowling.delivery!, keeper.Z), keeper);
        var way = line - play.Fielding.KeeperSeen.Place.X;
        var pace = Math.Min(Math.Abs(way) / seconds, QuickSteps);
        play.Fielding.KeeperSeen.Reach(new Vector3(line - keeper.X, 0, 0), Math.Abs(way) / Math.Max(pace, .01f));
        var moves = MoveFor(way, pace, seconds);
        if (moves != keeperMoves)
        {
            keeperMoves = moves;
            play.wicketKeeperAnimation.crossFadeCatch(moves, IsShuffling ? .4f : .2f);
        }
        play.wicketKeeperAnimation.setSpeed(IsShuffling ? Math.Clamp(pace / OneShuffle, .8f, 2.2f) : 1);
    }

    private string MoveFor(float way, float pace, float seconds)
    {
        if (pace > (IsShuffling ? Shuffling / 2 : Shuffling))
        {
            // He looks up the pitch: the side of x above 0 is on his left.
            return way > 0 ? "ShuffleLeft" : "ShuffleRight";
        }
        if (seconds < (play.IsSpinner ? RisesBehindStumps : RisesFarBack))
        {
            return play.ballNoOfBounce > 0 && KeeperReach.Of(play.wicketKeeperTransform.Position, play.ballTransform.Position, play.Ball.Flight).Height > ComesHigh ? "RiseHigh" : "Rise";
        }
        return keeperMoves.Length > 0 ? "GetReady" : "";
    }
}
