namespace Game;

/// <summary>The dive of a fielder who cannot save the four any more.</summary>
public static class RopeDive
{
    /// <summary>The clip's number, or none.</summary>
    public static Take? Choose(ChaseView view)
    {
        var hopeless = view is { FromCentre: > GroundPlan.Rope - 4, Ball.Speed: > 14, BallPlace.Y: < .4f }
            && view.BallTime < view.TimeToPoint && view.BallFromBat < view.PointFromBat;
        return view.ToPoint switch
        {
            _ when !hopeless => null,
            > 5 and <= 6 when view.Company >= 15 => Dice.Below(0, 2) == 0 ? new Take(4) : Take.Towards(view.Right, 407),
            > 4.3f and <= 5 when view.Company >= 8 => new Take(3),
            _ => null,
        };
    }
}
