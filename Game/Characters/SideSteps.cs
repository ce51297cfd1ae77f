namespace Game;

/// <summary>Somebody makes room beside the place that he has in play: he gets into his steps, and slows down as he arrives.</summary>
internal sealed class SideSteps
{
    /// <summary>Metres a second.</summary>
    private const float FullSpeed = 1.5f;

    /// <summary>Metres a second by which he gets faster in a second.</summary>
    private const float Acceleration = 2.5f;

    /// <summary>Whoever is as near as this has arrived.</summary>
    private const float MetresFromThere = .005f;

    private Vector3 pace;

    /// <summary>How far he is away from his place.</summary>
    public Vector3 Way { get; private set; }

    /// <returns>False where he stands in his place and shall stay there.</returns>
    public bool Towards(Vector3 way)
    {
        var left = way - Way;
        if (left == default)
        {
            return Way != default;
        }
        var wanted = left / left.Length() * MathF.Min(FullSpeed, MathF.Sqrt(2 * Acceleration * left.Length()));
        var change = wanted - pace;
        pace += change * MathF.Min(1, Acceleration * Clock.Delta / MathF.Max(change.Length(), .001f));
        Way = left.Length() < MetresFromThere ? way : Way + pace * Clock.Delta;
        return true;
    }
}
