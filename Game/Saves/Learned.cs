namespace Game;

/// <summary>What the computer's side has learned of the player in an innings: it stays with a match that he leaves.</summary>
/// <param name="Lofts">The share of perfect lofts among his last strokes.</param>
/// <param name="Ways">Those of his last strokes, in degrees.</param>
/// <param name="Balls">The last that he has bowled.</param>
public sealed record Learned(float Lofts, Queue<float> Ways, Queue<Vector3> Balls);
