namespace Game;

/// <summary>While the ball is in the air the keeper steps into its line, so that he need not throw himself at it.</summary>
public sealed partial class Keeping
{
    private const float StepPace = 1.5f; // metres a second

    // Metres.
    private const float FarthestStep = 1.2f;
    private const float InLine = .2f; // nearer than this to the line his arms do the rest
    private const float UpToTheStumps = 4; // from the batsman to a keeper who stands up to the stumps
    private const float BesideTheBatsman = .8f; // there he keeps so far beside the batsman that both can be seen
    private const float BehindHisLegs = .35f; // unless the ball goes so far past him on the other side

    private void StepIntoLine()
    {
        if (play.delivery is not { } ball || Clock.Now < play.ballReleasedTime + Footwork.SeesTheLine)
        {
            return;
        }
        var keeper = play.wicketKeeperTransform.Position;
        var way = PlaceFor(LineAt(ball, keeper.Z), keeper) - keeper.X;
        var steps = Math.Abs(way) > InLine && Math.Abs(keeper.X + Math.Sign(way) * StepPace * Clock.Delta - play.KeeperPlace().X) < FarthestStep;
        if (steps)
        {
            play.wicketKeeperTransform.Position = keeper with { X = keeper.X + Math.Sign(way) * StepPace * Clock.Delta };
        }
    }

    /// <summary>Where he takes a ball that passes there.</summary>
    private float PlaceFor(float line, Vector3 keeper)
    {
        var batsman = play.batsmanTransform.Position;
        var side = Math.Sign(play.KeeperPlace().X - batsman.X);
        var isFree = keeper.Z - batsman.Z > UpToTheStumps || (line - batsman.X) * side < -BehindHisLegs;
        return isFree ? line : batsman.X + side * Math.Max((line - batsman.X) * side, BesideTheBatsman);
    }

    /// <summary>Where the ball passes a place along the pitch, if nobody plays it.</summary>
    private static float LineAt(DeliveryFlight ball, float z) =>
        float.Lerp(ball.AtCrease.X, ball.AtStumps.X, (z - ball.AtCrease.Z) / (ball.AtStumps.Z - ball.AtCrease.Z));
}
