namespace Game;

/// <summary>How the striker plays a ball.</summary>
/// <param name="Clip">The stroke; see <see cref="ShotVariables"/>.</param>
/// <param name="BatComes">Seconds by which the bat comes after the ball, below 0 before it; 0 where they meet.</param>
/// <param name="IsPerfect">It is timed to perfection.</param>
public readonly record struct ChosenStroke(string Clip, bool IsLofted, float BatComes, bool IsPerfect = false);
