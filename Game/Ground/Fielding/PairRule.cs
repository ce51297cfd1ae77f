namespace Game;

/// <summary>What two fielders who come close to each other do about it.</summary>
public enum Yielding
{
    Neither,
    FirstStops,
    SecondStops,
    FirstGivesWay,
    SecondGivesWay,
    FirstReacts,
    SecondReacts,
}

/// <summary>A fielder who goes for the ball, seen by another.</summary>
/// <param name="Chases">He runs after the ball from behind.</param>
/// <param name="ToBall">His distance from the ball.</param>
/// <param name="ToPoint">His distance from where he means to meet it.</param>
public readonly record struct Chaser(string Action, bool Chases, float ToBall, float ToPoint)
{
    public bool Takes => Action is FielderAction.WaitToPick or FielderAction.PickupAttempt;

    /// <summary>He can still be stopped: whoever has thrown himself at the ball carries on.</summary>
    public bool IsFree => Action is FielderAction.GoForChase or FielderAction.StopChasing or FielderAction.WaitToPick;
}

/// <summary>Keeps two fielders from running into each other.</summary>
public static class PairRule
{
    // Metres.
    private const float Near = 8; // between two men who have to settle who takes the ball
    private const float InSight = 24; // who runs after the ball leaves it to a man ahead of it who has but few steps to go
    private const float FewSteps = 3;
    private const float AtBall = 2.5f; // whoever is so near to a slow ball takes it
    private const float NearToStop = 5; // to one who already leaves the ball to another
    private const float NearToReact = 4;

    /// <param name="isBallSlow">Both can catch up with it.</param>
    public static Yielding Settle(Chaser first, Chaser second, float apart, bool isBallSlow = false)
    {
        if (apart < InSight && !isBallSlow && (LeavesItTo(first, second) || LeavesItTo(second, first)))
        {
            return first.Chases ? Yielding.FirstStops : Yielding.SecondStops;
        }
        if (apart >= Near)
        {
            return Yielding.Neither;
        }
        if (first.Takes && second.IsFree)
        {
            return Yielding.SecondStops;
        }
        if (second.Takes && first.IsFree)
        {
            return Yielding.FirstStops;
        }
        return (first.Action, second.Action) switch
        {
            (FielderAction.GoForChase, FielderAction.GoForChase) => BothRun(first, second, isBallSlow),
            (FielderAction.StopChasing, _) when apart < NearToStop => Yielding.FirstStops,
            (_, FielderAction.StopChasing) when apart < NearToStop => Yielding.SecondStops,
            (FielderAction.StopAndWatchOtherFielder, _) when apart < NearToReact => Yielding.FirstReacts,
            (_, FielderAction.StopAndWatchOtherFielder) when apart < NearToReact => Yielding.SecondReacts,
            _ => Yielding.Neither,
        };
    }

    private static bool LeavesItTo(Chaser behind, Chaser ahead) => behind is { Chases: true, Action: FielderAction.GoForChase }
        && ahead is { Chases: false, Action: FielderAction.GoForChase or FielderAction.WaitToPick, ToPoint: < FewSteps };

    private static Yielding BothRun(Chaser first, Chaser second, bool isBallSlow) => (first.Chases, second.Chases) switch
    {
        _ when isBallSlow && Math.Min(first.ToBall, second.ToBall) < AtBall =>
            first.ToBall < second.ToBall ? Yielding.SecondStops : Yielding.FirstStops,
        (true, true) => first.ToBall < second.ToBall ? Yielding.SecondStops : Yielding.FirstStops,
        (false, false) => first.ToPoint < second.ToPoint ? Yielding.SecondGivesWay : Yielding.FirstGivesWay,
        (true, false) => Yielding.FirstStops,
        (false, true) => Yielding.SecondStops,
    };
}
