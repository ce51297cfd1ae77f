namespace Game;

/// <summary>The dive of a fielder who comes a step too late for a ball along the ground.</summary>
public static class LateDive
{
    /// <summary>Seconds before the ball passes at which he throws himself.</summary>
    private const float Soonest = .15f, Latest = .3f;

    /// <summary>Metres between the ball and his fingers as it passes. Nearer than that, a slide at the last moment may still stop it.</summary>
    private const float Narrowest = .8f, Widest = 2.1f;

    private const float SlowestBall = 12, Knee = .6f;

    /// <summary>Metres before the rope in which nobody saves anything any more: he would only slide along it.</summary>
    private const float LostBeforeTheRope = 4;

    public static bool IsTried(ChaseView view) =>
        view is { IsBowler: false, Ball.Speed: > SlowestBall, BallPlace.Y: < Knee, Height: < Knee, BallTime: > Soonest and < Latest, Company: > 4 }
        && view.ToPoint - Reach(view.BallTime) is > Narrowest and < Widest
        && GroundPlan.FromCentre(view.ChasePoint) < GroundPlan.Rope - LostBeforeTheRope;

    /// <summary>How far before the place of his jump his hands are after some seconds.</summary>
    private static float Reach(float seconds) => .5f + 7.3f * seconds;
}
