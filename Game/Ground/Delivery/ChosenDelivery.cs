namespace Game;

/// <summary>A ball as it is let go: all that decides its way to the striker.</summary>
/// <param name="Hand">Where it leaves the hand.</param>
/// <param name="Spot">Where it shall pitch.</param>
/// <param name="Speed">Metres a second.</param>
/// <param name="Bounce">Share of its height that the pitch gives back.</param>
/// <param name="OverStep">Metres by which the bowler oversteps; 0 for a fair ball.</param>
public readonly record struct ChosenDelivery(Vector3 Hand, Vector3 Spot, float Speed, BallTurn Turn, float Bounce, float OverStep)
{
    public DeliveryFlight Flight => DeliveryFlight.Plan(Hand, Spot, Speed, Turn.Spin, Bounce);
}
