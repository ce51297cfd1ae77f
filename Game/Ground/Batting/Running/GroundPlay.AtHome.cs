namespace Game;

/// <summary>What batsmen do who are in their ground while others have the ball.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds after the hit in which the striker ends his stroke, whatever has become of the ball.</summary>
    private const float FollowThrough = .8f;

    /// <summary>Metres that a keeper needs at the stumps.</summary>
    private const float KeepersRoom = 2.6f;

    private void MoveBatsmenAtHome()
    {
        if (IsBallLive && !isDead && !ballOnboundaryLine)
        {
            strikerScript.Linger();
            runnerScript.Linger();
        }
        else if (ballResult == "wicket" && !takingRun && Clock.Now > ballHitWithBatTime + FollowThrough)
        {
            strikerScript.HangHead();
        }
        strikerScript.StepAside(ballPickedByFielder && !takingRun ? StepForKeeper() : default);
    }

    /// <summary>A striker who has not run leaves the stumps to the keeper: a step down the pitch, and one aside.</summary>
    private Vector3 StepForKeeper()
    {
        var way = batsmanTransform.Position - wicketKeeperTransform.Position;
        return way.Length() < KeepersRoom ? new Vector3(way.X < 0 ? -.6f : .6f, 0, -1.2f) : default;
    }
}
