namespace Game;

/// <summary>Which camera spot round the ground shows a stroke best, by its direction in degrees.</summary>
public static class ReplaySpots
{
    private static readonly int[] inner = [330, 0, 30, 90, 180, 210, 240, 270, 210, 330, 0, 300];

    /// <summary>A spot near the pitch, for balls that stay in the field.</summary>
    public static string Inner(float angle) => $"ReplayControl/InsideCircle/Control_{inner[Sector(angle, 30, inner.Length)]}";

    /// <summary>A spot at the rope.</summary>
    public static string Outfield(float angle) => angle switch
    {
        > 180 and <= 185 => "ReplayControl/Control_160",
        _ => $"ReplayControl/Control_{Sector(angle, 20, 18) * 20}",
    };

    /// <summary>A sector holds its upper bound but not its lower one; the first holds both.</summary>
    private static int Sector(float angle, float width, int sectors) =>
        Math.Clamp((int)MathF.Ceiling(angle / width) - 1, 0, sectors - 1);
}
