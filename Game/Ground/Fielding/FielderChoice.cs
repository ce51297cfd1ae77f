namespace Game;

/// <summary>A fielder as the choice sees him; slot 10 is the bowler.</summary>
/// <param name="Bearing">From the bat, in degrees.</param>
/// <param name="Distance">From the bat.</param>
public readonly record struct FieldPlace(int Slot, Vector3 Position, float Bearing, float Distance);

/// <summary>What a fielder is to do about the hit ball.</summary>
/// <param name="Aside">How far the ball's line passes him.</param>
/// <param name="ChasePoint">Along the ball's line, from the bat.</param>
public readonly record struct FieldTask(int Slot, string Action, string Pickup, float Aside, float ChasePoint);

/// <summary>
/// Chooses who goes for the hit ball, and how: everybody who stands near its line, as seen from the bat. How near that is,
/// <see cref="FieldPace"/> says; whoever stands nearest always goes. Where two of them come together, <see cref="PairRule"/>
/// says who leaves it to the other.
/// </summary>
/// <param name="pickupSoFar">The nearest place where an earlier choice of this ball saw it picked up.</param>
public sealed class FielderChoice(HitBall ball, FieldPace pace, float pickupSoFar = 1000)
{
    private const int Bowler = 10; // his slot
    private const float FarthestPickup = 80; // metres from the bat

    private float pickup = pickupSoFar;

    /// <summary>The nearest place where the ball may be picked up: there the bowler looks.</summary>
    public float PickupDistance => Math.Min(pickup, FarthestPickup);

    public bool Goes(FieldPlace fielder) => GroundPlan.Between(ball.Bearing, fielder.Bearing) < pace.DegreesAside;

    /// <summary>What one who goes does: he waits for the ball, reaches for it at once or runs.</summary>
    public FieldTask Task(FieldPlace fielder)
    {
        var angle = float.DegreesToRadians(GroundPlan.Between(ball.Bearing, fielder.Bearing));
        var (aside, foot) = (fielder.Distance * MathF.Sin(angle), fielder.Distance * MathF.Cos(angle));
        var height = ball.HeightAt(fielder.Position);
        if (fielder is { Slot: < Bowler, Distance: >= 15 and <= 40 } && height < 1)
        {
            // He need not run: it passes within a step of him, or within a dive (see SavePickup).
            if (aside is >= .5f and <= 1.2f)
            {
                return InLine(foot - 1);
            }
            if (aside is >= 2.5f and <= 3)
            {
                return InLine(foot);
            }
        }
        if (aside is >= .5f and <= 2.3f && fielder.Distance < 25)
        {
            // Close to the bat there is only time to reach for it (see QuickBall).
            if (height < 2.3f)
            {
                pickup = Math.Min(pickup, foot);
            }
            if (height < 4 && (fielder.Slot != Bowler || ball.Speed >= 15))
            {
                return new(fielder.Slot, FielderAction.GoForQuickCatch, PickupDirection.QuickCatch, aside, foot);
            }
        }
        return Chase(fielder, aside);

        FieldTask InLine(float place)
        {
            pickup = Math.Min(pickup, place);
            return new(fielder.Slot, FielderAction.GoForField, PickupDirection.FromBehind, aside, place);
        }
    }

    private FieldTask Chase(FieldPlace fielder, float aside)
    {
        var plan = ChasePlan.For(ball, fielder.Position, pace.Speed);
        if (plan.Catchable || (plan.Distance > ball.FirstBounce && (plan.Pickup == PickupDirection.Forward || plan.Distance <= 35)))
        {
            pickup = Math.Min(pickup, plan.Distance);
        }
        return new(fielder.Slot, FielderAction.GoForChase, plan.Pickup, aside, plan.Distance);
    }
}
