using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A small picture over that of another camera. Its own stays switched off.</summary>
/// <param name="Box">In units of the canvas, from the middle of its lower edge; what lies above that is negative.</param>
public sealed record Inset(Camera Camera, SKRect Box)
{
    /// <summary>Whether a place as a camera sees it on the screen lies behind the small picture, or below it.</summary>
    public bool Covers(Vector3 seen) =>
        seen.Z > 0 && seen.Y < -Box.Top * Overlay.Scale && MathF.Abs(seen.X - App.Size.X / 2 - Box.MidX * Overlay.Scale) < Box.Width / 2 * Overlay.Scale;
}
