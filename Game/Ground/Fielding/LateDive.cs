namespace Game;

/// <summary>The dive of a fielder who comes a step too late for a ball along the ground.</summary>
public static class LateDive
{
    // Until the ball passes him, as he throws himself.
    private const float FewestSeconds = .15f;
    private const float MostSeconds = .3f;

    // Metres.
    private const float NarrowestMiss = .8f; // between the ball and his fingers; nearer, a slide at the last moment may still stop it
    private const float WidestMiss = 2.1f;
    private const float KneeHeight = .6f;
    private const float LostBeforeTheRope = 4; // so near to the rope nobody saves anything any more: he would only slide along it

    /// <summary>Metres a second.</summary>
    private const float SlowestBall = 12;

    public static bool IsTried(ChaseView view) =>
        view is { IsBowler: false, Ball.Speed: > SlowestBall, BallPlace.Y: < KneeHeight, Height: < KneeHeight, Company: > 4 }
        && view.BallTime is > FewestSeconds and < MostSeconds
        && view.ToPoint - Reach(view.BallTime) is > NarrowestMiss and < WidestMiss
        && GroundPlan.FromCentre(view.ChasePoint) < GroundPlan.Rope - LostBeforeTheRope;

    /// <summary>How far before the place of his jump his hands are after some seconds.</summary>
    private static float Reach(float seconds) => .5f + 7.3f * seconds;
}
