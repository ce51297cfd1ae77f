namespace Game;

/// <summary>The map and the buttons lie over the picture: they fade while somebody is behind them who matters.</summary>
public static class RoundParts
{
    /// <summary>What is left of one then, and the part of the way that it goes there in a step.</summary>
    private const float Faint = .3f, Fading = .15f;

    /// <param name="watched">Places on the ground that a viewer looks at.</param>
    /// <param name="isOver">The ball is, and with it all use of the part.</param>
    public static void MakeWay(this Widget part, IEnumerable<Vector3> watched, bool isOver = false) =>
        part.Alpha += ((isOver ? 0 : watched.Any(place => IsBehind(part, place)) ? Faint : 1) - part.Alpha) * Fading;

    private static bool IsBehind(Widget part, Vector3 place)
    {
        var (at, unit) = (Camera.Current!.OnScreen(place), MathF.Min(App.Size.X / 1280, App.Size.Y / 720));
        return at.Z > 0 && part.Box.Contains(at.X / unit, (App.Size.Y - at.Y) / unit);
    }
}
