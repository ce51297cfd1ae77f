namespace Game;

/// <summary>What a fielder is to do about the hit ball.</summary>
/// <param name="Aside">How far the ball's line passes him.</param>
/// <param name="ChasePoint">Along the ball's line, from the bat.</param>
public readonly record struct FieldTask(string Action, string Pickup, float Aside, float ChasePoint);

/// <summary>Chooses what one who goes for the ball does: he waits for it, reaches for it at once or runs.</summary>
/// <param name="pace">Metres a second that he runs.</param>
/// <param name="pickupSoFar">The nearest place where an earlier choice of this ball saw it picked up.</param>
public sealed class TaskChoice(HitBall ball, float pace, float pickupSoFar = 1000)
{
    // Metres from the bat.
    private const float NearestToWait = 15;
    private const float FarthestToWait = 40;
    private const float FarthestToReach = 25; // nearer to it there is only time to reach for the ball
    private const float FarthestCutOff = 35;
    private const float FarthestPickup = 80;

    /// <summary>Metres above the ground at his place.</summary>
    private const float HighestToStop = 1;

    /// <summary>Metres a second: a bowler has time to run for what comes back slower.</summary>
    private const float HardReturn = 15;

    private float pickup = pickupSoFar;

    /// <summary>The nearest place where the ball may be picked up: there the bowler looks.</summary>
    public float PickupDistance => Math.Min(pickup, FarthestPickup);

    public FieldTask For(FieldPlace fielder)
    {
        var angle = float.DegreesToRadians(GroundPlan.Between(ball.Bearing, fielder.Bearing));
        var (aside, foot) = (fielder.Distance * MathF.Sin(angle), fielder.Distance * MathF.Cos(angle));
        var height = ball.HeightAt(fielder.Position);
        if (fielder is { IsBowler: false, Distance: >= NearestToWait and <= FarthestToWait } && height < HighestToStop)
        {
            // The fielder need not run: the ball passes within a step of him, or within a dive.
            if (aside is >= SavePickup.NearestStep and <= SavePickup.FarthestStep)
            {
                return InLine(foot - 1);
            }
            if (aside is >= SavePickup.ShortestDive and <= SavePickup.LongestDive)
            {
                return InLine(foot);
            }
        }
        if (aside is >= QuickTake.NearestReach and <= QuickTake.WidestReach && fielder.Distance < FarthestToReach)
        {
            if (height < QuickTake.HighestTake)
            {
                pickup = Math.Min(pickup, foot);
            }
            if (height < QuickTake.HighestTry && (!fielder.IsBowler || ball.Speed >= HardReturn))
            {
                return new(FielderAction.GoForQuickCatch, PickupDirection.QuickCatch, aside, foot);
            }
        }
        return Chase(fielder, aside);

        FieldTask InLine(float place)
        {
            pickup = Math.Min(pickup, place);
            return new(FielderAction.GoForField, PickupDirection.FromBehind, aside, place);
        }
    }

    private FieldTask Chase(FieldPlace fielder, float aside)
    {
        var plan = ChasePlan.For(ball, fielder.Position, pace);
        if (plan.Catchable || (plan.Distance > ball.FirstBounce && (plan.Pickup == PickupDirection.Forward || plan.Distance <= FarthestCutOff)))
        {
            pickup = Math.Min(pickup, plan.Distance);
        }
        return new(FielderAction.GoForChase, plan.Pickup, aside, plan.Distance);
    }
}
