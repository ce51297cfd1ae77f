/*
 * Makes the square textures of the particles. Four are drawn with Skia through Of, which puts the
 * origin in the middle and returns the pixels; Puff is computed texel by texel from noise. Each
 * Texture is given a function that yields its bytes.
 */
using SkiaSharp;

namespace Game;

/// <summary>White shapes that particles wear.</summary>
internal static class EffectPaint
{
    private const int Size = 128;

    public static readonly Texture
        Glint = Of(static (canvas, paint) =>
        {
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Solid, 4);
            canvas.DrawPath(Spikes(4, Size * .46f, Size * .05f), paint);
        }),
        Flake = Of(static (canvas, paint) =>
        {
            (paint.Style, paint.StrokeWidth, paint.StrokeCap) = (SKPaintStyle.Stroke, 6, SKStrokeCap.Round);
            for (var arm = 0; arm < 6; arm++)
            {
                // With its round cap the arm reaches 55 of the 64 texels to the edge.
                canvas.DrawLine(0, 0, 0, -52, paint);
                canvas.DrawLine(0, -28, 15, -42, paint);
                canvas.DrawLine(0, -28, -15, -42, paint);
                canvas.RotateDegrees(60);
            }
        }),
        Ring = Of(static (canvas, paint) =>
        {
            (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, 5);
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Solid, 7);
            canvas.DrawCircle(0, 0, Size * .39f, paint);
        }),
        Flare = Of(static (canvas, paint) =>
        {
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2);
            for (var ray = 0; ray < 22; ray++)
            {
                // A noise of 0 gives 30.7 texels and one of 1 gives 61.4, just inside the edge.
                var length = Size * (.24f + .24f * Noise.Random(ray, 1, 1));
                using var shade = SKShader.CreateRadialGradient(default, length, [SKColors.White, SKColors.White.Fade(0)], SKShaderTileMode.Clamp);
                using var beam = new SKPathBuilder();
                beam.MoveTo(-3.4f, 0);
                beam.LineTo(0, -length);
                beam.LineTo(3.4f, 0);
                beam.Close();
                using var path = beam.Detach();
                paint.Shader = shade;
                canvas.DrawPath(path, paint);
                canvas.RotateDegrees(360 / 22f);
            }
            // The shader of the last ray is already disposed, so the paint must let go of it.
            paint.Shader = null;
        }),
        Puff = new(Size, Size, static () =>
        {
            var texels = new byte[Size * Size * 4];
            for (var texel = 0; texel < Size * Size; texel++)
            {
                var (x, y) = (texel % Size / (float)Size, texel / Size / (float)Size);
                var away = 2 * MathF.Sqrt((x - .5f) * (x - .5f) + (y - .5f) * (y - .5f));
                // The second factor is 1 up to .75 of the way out and 0 at the rim, so noise
                // cannot leave a hard border. With noise at .5, halfway out gives .625.
                var thick = Math.Clamp(1.25f * (1 - away) + .9f * (Noise.Layers(x * 4, y * 4, 4, 4, 5) - .5f), 0, 1) * Math.Clamp(4 * (1 - away), 0, 1);
                // Equal bytes in all four channels are white with premultiplied alpha, as Of
                // yields too.
                texels.AsSpan(texel * 4, 4).Fill((byte)(255 * thick));
            }
            return texels;
        });

    private static Texture Of(Action<SKCanvas, SKPaint> draw) => new(Size, Size, () =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        surface.Canvas.Translate(Size / 2f, Size / 2f);
        draw(surface.Canvas, paint);
        paint.MaskFilter?.Dispose();
        using var pixels = surface.PeekPixels();
        // The span points into the surface, which is freed on return, hence the copy.
        return pixels.GetPixelSpan().ToArray();
    });

    private static SKPath Spikes(int count, float far, float near)
    {
        using var path = new SKPathBuilder();
        path.AddPoly([.. Enumerable.Range(0, 2 * count).Select(corner =>
        {
            // Corner 0 points up; even corners are tips and odd ones notches, 45 degrees apart for
            // a count of 4.
            var (sin, cos) = MathF.SinCos(MathF.PI * corner / count);
            var radius = corner % 2 == 0 ? far : near;
            return new SKPoint(sin * radius, -cos * radius);
        })], close: true);
        return path.Detach();
    }
}
