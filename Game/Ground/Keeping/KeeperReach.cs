namespace Game;

/// <summary>
/// Where a ball passes the keeper, who looks at the bat, and whether he gets there. <see cref="Keeping.ChooseHold"/> asks, and
/// lets him drop a few balls besides; <see cref="KeeperTake"/> only chooses how his way there looks.
/// </summary>
/// <param name="Aside">Metres beside him.</param>
/// <param name="Height">Metres above the ground.</param>
/// <param name="Side">"Left" or "Right".</param>
public readonly record struct KeeperReach(float Aside, float Height, string Side)
{
    /// <summary>Metres beside him that he gets to, at full length: wider balls pass him.</summary>
    private const float LongestDive = 1.75f;

    public bool IsWithinReach => Aside <= LongestDive;

    /// <param name="flight">The ball's way from where it is now.</param>
    public static KeeperReach Of(Vector3 keeper, Vector3 ball, BallFlight flight)
    {
        var (way, heading) = (keeper - ball, GroundPlan.Direction(flight.Angle));
        var ahead = way.X * heading.X + way.Z * heading.Z;
        var aside = way.X * heading.Z - way.Z * heading.X;
        var phase = flight.Phase + flight.PhaseRate * ahead / flight.Speed;
        return new(Math.Abs(aside), Math.Abs(BallArc.Height(flight.Height, phase)), aside > 0 ? "Right" : "Left");
    }
}
