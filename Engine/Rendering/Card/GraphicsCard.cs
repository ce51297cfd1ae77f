namespace Engine;

/// <summary>What draws, by the name that its driver gives.</summary>
internal static class GraphicsCard
{
    /// <summary>Programs that draw with the processor, cards that only stand for another one, and the smallest that processors bring along.</summary>
    private static readonly string[] weak =
        ["llvmpipe", "softpipe", "swrast", "lavapipe", "swiftshader", "software", "basic render", "gdi generic", "svga3d", "virgl", "hd graphics", "iris"];

    /// <summary>What newer processors bring along is strong enough all the same: Ultra becomes as fine there as it can in time.</summary>
    private const string StrongAfterAll = "iris(r) xe";

    /// <summary>Whether it has power to spare.</summary>
    public static bool IsStrong(string? name) =>
        !string.IsNullOrWhiteSpace(name) && (Has(name, StrongAfterAll) || !weak.Any(part => Has(name, part)));

    private static bool Has(string name, string part) => name.Contains(part, StringComparison.OrdinalIgnoreCase);
}
