namespace Game;

/// <summary>A throw as it leaves the hand.</summary>
/// <param name="Shy">Whether it is aimed at the stumps, and hits them.</param>
public readonly record struct ChosenThrow(Vector3 Target, ThrowPlan Plan, Shy Shy);
