using System.Numerics;

namespace Engine;

/// <summary>How the camera's picture is set, as a broadcast does for each ground and hour.</summary>
/// <param name="Exposure">How wide the camera is open.</param>
/// <param name="Contrast">How far light and dark are drawn apart, 0 to 1: beyond that highlights would turn dark again.</param>
/// <param name="Richness">How strong colours are.</param>
/// <param name="Balance">Factors on red, green and blue.</param>
public sealed record Grade(float Exposure, float Contrast, float Richness, Vector3 Balance)
{
    /// <summary>No colour is pure: each keeps so much of its own, takes so much of the grey, and shadows are cool.</summary>
    private static readonly Vector3 own = new(.972f, .927f, .910f), grey = new(.050f, .070f, .060f),
        shadows = new(.006f, .013f, .027f), brightness = new(.30f, .59f, .11f);

    public static Grade Plain { get; } = new(1.3f, .45f, 1, Vector3.One);

    /// <summary>What a strength is multiplied with: the first number, and itself times the second less itself times the third.</summary>
    internal Vector3 Curve { get; } = new(1 - Contrast, 3 * Contrast, 2 * Contrast);

    /// <summary>Takes a colour to the one that is seen.</summary>
    internal Matrix4x4 Colours { get; } = Mix(own * Richness * Balance, (grey + new Vector3(1 - Richness)) * Balance);

    private static Matrix4x4 Mix(Vector3 own, Vector3 grey) => new(
        own.X + grey.X * brightness.X, grey.Y * brightness.X, grey.Z * brightness.X, 0,
        grey.X * brightness.Y, own.Y + grey.Y * brightness.Y, grey.Z * brightness.Y, 0,
        grey.X * brightness.Z, grey.Y * brightness.Z, own.Z + grey.Z * brightness.Z, 0,
        shadows.X, shadows.Y, shadows.Z, 1);
}
