namespace Game;

/// <summary>What a live picture is about.</summary>
/// <param name="Place">Where it is, or who.</param>
/// <param name="Metres">What the picture shows there at least from top to bottom.</param>
/// <param name="Most">What it shows there at most, even if the stands stay out of it.</param>
/// <param name="Beside">What else is seen where there is room.</param>
internal readonly record struct Subject(Vector3 Place, float Metres, float Most = float.PositiveInfinity, Vector3? Beside = null);
