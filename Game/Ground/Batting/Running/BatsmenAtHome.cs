namespace Game;

/// <summary>Batsmen in their ground while others have the ball. It is only seen: play has them at their creases.</summary>
public sealed class BatsmenAtHome(FieldOfPlay play, BackingUp backingUp, BallEnd ballEnd, Taking taking)
{
    /// <summary>Metres that they go down the pitch for a run that may still be there.</summary>
    private const float StepsOutMetres = 1.5f;

    /// <summary>Metres from the middle of the pitch at which they are home.</summary>
    private const float HomeZ = 9.1f;

    /// <summary>Metres that the non-striker gains while the ball is on its way.</summary>
    private const float BackingUpMetres = 1.3f;

    /// <summary>The non-striker goes on down the pitch with the ball, but not where the scene of a review has put him meanwhile.</summary>
    public void BackUpFarther()
    {
        if (play.runnerScript.status != BatsmanStatus.Idle)
        {
            play.runnerScript.StepAside(new Vector3(0, 0, BackingUpMetres));
        }
    }

    public void Move()
    {
        if (play.IsBallLive && !ballEnd.isDead)
        {
            play.strikerScript.WaitAtHome(taking.ballPickedByFielder);
            play.runnerScript.WaitAtHome(taking.ballPickedByFielder);
        }
        StepAside(play.strikerScript, play.wicketKeeperTransform.Position);
        StepAside(play.runnerScript, play.BowlerInField.Place);
    }

    /// <summary>Batsmen in their ground leave room for the throw and for the man who waits for it.</summary>
    private void StepAside(BatsmanPlay man, Vector3 taker)
    {
        var (place, way) = (man.Owner.Position, StepsOut(man));
        if (!play.takingRun && taking.ballPickedByFielder)
        {
            way.X = RoomForThrow.Aside(place + way, taker, backingUp.ThrownFrom);
        }
        else if (play.takingRun && play.ballStatus == BallStatus.Throw && play.Ball.Hand is null && Math.Abs(place.Z) > HomeZ)
        {
            way = RoomForThrow.AsHeSlowsDown(place, man.Way, play.ballTransform.Position, GroundPlan.Direction(play.ballAngle) * play.horizontalSpeed);
        }
        man.StepAside(way);
    }

    /// <summary>Down the pitch for a run that may still be there, and behind his line as soon as somebody has the ball.</summary>
    private Vector3 StepsOut(BatsmanPlay man)
    {
        var z = man.Owner.Position.Z;
        return play.takingRun || !play.IsBallLive || man.action != BatsmanAction.None ? default
            : taking.ballPickedByFielder ? new Vector3(0, 0, MathF.CopySign(HomeZ, z) - z)
            : man.IsLingering && !ballEnd.isDead ? new Vector3(0, 0, -MathF.CopySign(StepsOutMetres, z))
            : default;
    }
}
