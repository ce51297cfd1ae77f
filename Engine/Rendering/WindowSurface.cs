using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>The window's picture as a canvas for flat drawing.</summary>
internal sealed class WindowSurface : IDisposable
{
    private const uint Rgba8 = 0x8058;

    // GLX hands out pointers for any name, so functions of EGL have to be refused by hand.
    private readonly GRContext skia = GRContext.CreateGl(
        GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : Window.Find(name)));

    /// <summary>
    /// Pictures on the card that no page shows any more make room beyond this, and leave after a while. The largest page
    /// needs three quarters of it.
    /// </summary>
    private const long MostBytesForAPixel = 40;

    /// <summary>A card has room for them, and to bring those of a page there again takes half of a picture's time.</summary>
    private static long MostUnseenMilliseconds => App.HasCard ? 60_000 : 2000;

    private Vector2 size;
    private byte[] texels = [];
    private GRBackendRenderTarget? target;
    private SKSurface? surface;

    private SKImageInfo Info => new((int)size.X, (int)size.Y, SKColorType.Rgba8888);

    /// <summary>A canvas of the window's present size.</summary>
    public SKCanvas Canvas
    {
        get
        {
            // The world's picture was drawn past Skia.
            skia.ResetContext();
            if (surface is null || size != App.Size)
            {
                surface?.Dispose();
                target?.Dispose();
                size = App.Size;
                skia.SetResourceCacheLimit((long)(size.X * size.Y) * MostBytesForAPixel);
                target = new GRBackendRenderTarget((int)size.X, (int)size.Y, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
                surface = SKSurface.Create(skia, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
            }
            surface.Canvas.RestoreToCount(1);
            return surface.Canvas;
        }
    }

    /// <param name="keepsUnseen">Pictures that no page shows any more stay for a while, in case that they come back.</param>
    public void Flush(bool keepsUnseen = true)
    {
        Still.Sweep();
        skia.Flush();
        skia.GetResourceCacheUsage(out _, out var before);
        skia.PurgeUnusedResources(keepsUnseen ? MostUnseenMilliseconds : 0);
        skia.GetResourceCacheUsage(out _, out var after);
        Heap.CountFreed(before - after);
    }

    /// <summary>Read and not snapped: Skia hands out its last snapshot again where only the world changed.</summary>
    public SKImage Read()
    {
        using var picture = new SKBitmap(Info);
        surface!.ReadPixels(Info, picture.GetPixels(), picture.RowBytes, 0, 0);
        return SKImage.FromBitmap(picture);
    }

    /// <summary>The same as mere texels, until they are asked for again.</summary>
    public unsafe ReadOnlySpan<byte> ReadTexels()
    {
        if (texels.Length != Info.BytesSize)
        {
            texels = new byte[Info.BytesSize];
        }
        fixed (byte* first = texels)
        {
            surface!.ReadPixels(Info, (nint)first, Info.RowBytes, 0, 0);
        }
        return texels;
    }

    public void Dispose()
    {
        Still.Sweep(all: true);
        surface?.Dispose();
        target?.Dispose();
        skia.Dispose();
    }
}
