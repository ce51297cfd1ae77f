using SkiaSharp;

namespace Engine;

/// <summary>A small picture over that of another camera. Its own stays switched off.</summary>
/// <param name="Box">In units of the canvas, from its upper left corner.</param>
public sealed record Inset(Camera Camera, SKRect Box);
