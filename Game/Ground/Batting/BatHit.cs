namespace Game;

/// <summary>All that the bat decides.</summary>
/// <param name="Place">Where it meets the ball.</param>
/// <param name="ToSlips">Off the edge past the keeper.</param>
/// <param name="ToKeeper">Off the edge into his gloves.</param>
public readonly record struct BatHit(Vector3 Place, BallFlight Flight, HitKind Kind, bool ToSlips, bool ToKeeper);
