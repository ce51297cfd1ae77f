namespace Game;

/// <summary>What batsmen do who are in their ground while others have the ball.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Metres that a keeper needs at the stumps.</summary>
    private const float KeepersRoom = 2.6f;

    /// <summary>Metres that they go down the pitch, how far from its middle they are home, and how far aside the striker makes room.</summary>
    private const float FarOut = 1.5f, BehindTheLine = 9.1f, KeepersSide = 1.1f;

    /// <summary>Metres that the non-striker gains while the ball is on its way.</summary>
    private const float BacksUp = 1.3f;

    /// <summary>The non-striker goes on down the pitch with the ball.</summary>
    private void BackUpFarther() => runnerScript.StepAside(new Vector3(0, 0, BacksUp));

    private void MoveBatsmenAtHome()
    {
        if (IsBallLive && !isDead && !ballOnboundaryLine)
        {
            strikerScript.WaitAtHome(ballPickedByFielder);
            runnerScript.WaitAtHome(ballPickedByFielder);
        }
        strikerScript.StepAside(StepsOut(strikerScript) + (ballPickedByFielder && !takingRun ? StepForKeeper() : default));
        runnerScript.StepAside(StepsOut(runnerScript));
    }

    /// <summary>Down the pitch for a run that may still be there, and behind his line as soon as somebody has the ball.</summary>
    private Vector3 StepsOut(BatsmanPlay man)
    {
        var z = man.Owner.Position.Z;
        return takingRun || !IsBallLive || man.action != BatsmanAction.None ? default
            : ballPickedByFielder ? new Vector3(0, 0, MathF.CopySign(BehindTheLine, z) - z)
            : man.IsLingering && !isDead ? new Vector3(0, 0, -MathF.CopySign(FarOut, z))
            : default;
    }

    /// <summary>A striker who has not run leaves the stumps to the keeper.</summary>
    private Vector3 StepForKeeper()
    {
        var way = batsmanTransform.Position - wicketKeeperTransform.Position;
        return way.Length() < KeepersRoom ? new Vector3(way.X < 0 ? -KeepersSide : KeepersSide, 0, 0) : default;
    }
}
