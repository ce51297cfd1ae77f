/*
 * Draws one store effect into the widget's box. Paint sends a moving picture straight to PaintNow,
 * while one at rest goes through Draw into an image that is held in still until the effect or the
 * size changes. PaintNow picks the colour and the moment and hands them to DrawTrail or DrawHit.
 * Both reckon their places from Box, so the same code serves the screen and the kept image.
 */
using SkiaSharp;

namespace Game;

/// <summary>
/// A trail behind a flying ball, or the flash where the bat meets it. It moves while the player looks at it; at rest it is
/// hundreds of circles that never change, so it is drawn once and kept.
/// </summary>
/// <param name="kind"><see cref="Effects.Trails"/> or <see cref="Effects.Hits"/>.</param>
internal sealed class EffectPicture(int kind, int effect, bool moves) : Widget
{
    private const int Steps = 160, Sparks = 60, Rays = 18;
    private const float Round = 2.4f;

    /// <summary>Units around the box that the effect may reach, and pixels for each of them.</summary>
    private const float Margin = 12, Sharpness = 2;

    /// <summary>
    /// Effect is the index into these lists, so a shelf may not have more effects than its list has
    /// colours: 0 to 5 work, 6 would throw.
    /// </summary>
    private static readonly SKColor[]
        trails = [new(0xFFFF5A1F), new(0xFF6B5BFF), new(0xFFFFC83D), new(0xFFD5E2F2), new(0xFF3BC9FF), new(0xFFFF2E5C)],
        hits = [new(0xFFFFE25A), new(0xFFFF8A2A), new(0xFF58B9FF), new(0xFFFF5F3B), new(0xFFB18CFF), new(0xFFB0814F)];

    private (int Effect, SKSize Size, SKImage Picture)? still;

    public int Effect { get; set; } = effect;

    protected override bool TellPaint(ref HashCode look)
    {
        // The hash holds the effect but not the clock that a moving picture follows, so the answer
        // is true only at rest.
        look.Add(Effect);
        return !moves;
    }

    protected override void Paint(SKCanvas canvas)
    {
        if (moves)
        {
            PaintNow(canvas);
            return;
        }
        // Rays reach past the box: at a height of 70 the longest ends about 45 from the middle,
        // and the box alone gives 35. With the margin it is 47, so nothing is cut off.
        var room = SKRect.Inflate(Box, Margin, Margin);
        // Only effect and size count. Draw takes the position out of the image, so a tile that
        // merely moves keeps its picture.
        if (still is not { } kept || kept.Effect != Effect || kept.Size != room.Size)
        {
            still?.Picture.Dispose();
            still = kept = (Effect, room.Size, Draw(room));
        }
        canvas.DrawImage(kept.Picture, room, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    private SKImage Draw(SKRect room)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)(room.Width * Sharpness), (int)(room.Height * Sharpness)));
        surface.Canvas.Scale(Sharpness);
        // This must follow the scaling, so that room.Left lands on pixel 0. The other way round, a
        // left edge of 100 would land on 2 * 100 - 100 = 100.
        surface.Canvas.Translate(-room.Left, -room.Top);
        PaintNow(surface.Canvas);
        return surface.Snapshot();
    }

    private void PaintNow(SKCanvas canvas)
    {
        var colour = (kind == Effects.Trails ? trails : hits)[Effect];
        // Runs from 0 up to 1 and starts again. At rest a flash stands at .62, wide open and with
        // 1 - .62 * .62, about .62, of its light left.
        var time = moves ? Clock.Real % Round / Round : .62f;
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Plus };
        if (kind == Effects.Trails)
        {
            DrawTrail(canvas, paint, colour, moves ? Ease.InOutSine(time) : 1);
        }
        else
        {
            DrawHit(canvas, paint, colour, time);
        }
    }

    /// <summary>
    /// An arc from .08 to .88 of the width. Its height lies .24 below the middle at 0, .02 at .5
    /// and .26 at 1, as y grows downwards.
    /// </summary>
    private SKPoint Way(float part) => new(Box.Left + Box.Width * (.08f + .8f * part), Box.MidY + Box.Height * (.24f - .9f * part + .92f * part * part));

    private void DrawTrail(SKCanvas canvas, SKPaint paint, SKColor colour, float head)
    {
        var size = Box.Height * .16f;
        for (var step = 0; step < Steps; step++)
        {
            var part = (float)step / Steps;
            var at = Way(head * part);
            // Each circle is nearly invisible, but they overlap and the Plus blend adds them up,
            // so the trail brightens towards the ball.
            paint.Color = colour.Fade(.012f + .05f * part * part);
            canvas.DrawCircle(at, size * (.15f + 1.15f * part), paint);
            paint.Color = colour.Light(.6f).Fade(.05f * part * part * part);
            canvas.DrawCircle(at, size * .8f * part, paint);
        }
        for (var spark = 0; spark < Sparks; spark++)
        {
            // The sparks stray up to 2.5 sizes from the path at the tail and only 1 at the ball.
            var (part, aside) = (Spread(spark, 7.31f), Spread(spark, 3.77f) - .5f);
            var at = Way(head * part);
            paint.Color = colour.Light(.5f).Fade(.3f + .6f * part);
            canvas.DrawCircle(at.X, at.Y + aside * size * (5 - 3 * part), size * .03f * (1 + 3 * Spread(spark, 1.9f)), paint);
        }
        BallPicture.Draw(canvas, Way(head), size, 360 * head);
    }

    private void DrawHit(SKCanvas canvas, SKPaint paint, SKColor colour, float time)
    {
        var (middle, radius) = (new SKPoint(Box.MidX, Box.MidY), Box.Height * .62f * Ease.OutCubic(time));
        var left = 1 - time * time;
        // Six discs around one middle: the centre is covered by all of them and the rim by one,
        // which makes the glow fall off outwards.
        for (var glow = 6; glow > 0; glow--)
        {
            paint.Color = colour.Fade(.16f * left);
            canvas.DrawCircle(middle, radius * glow / 6, paint);
        }
        (paint.StrokeCap, paint.StrokeWidth) = (SKStrokeCap.Round, Box.Height * .018f);
        for (var ray = 0; ray < Rays; ray++)
        {
            // Each ray has a sector of 20 degrees and is shifted by less than 8, so the rays look
            // uneven but never cross.
            var (turn, length) = (MathF.Tau * (ray + .4f * Spread(ray, 5.1f)) / Rays, radius * (.6f + .5f * Spread(ray, 2.3f)));
            var way = new SKPoint(MathF.Cos(turn), MathF.Sin(turn));
            paint.Color = colour.Light(.4f).Fade(left);
            canvas.DrawLine(
                middle.X + way.X * length * .55f, middle.Y + way.Y * length * .55f, middle.X + way.X * length, middle.Y + way.Y * length, paint);
        }
        BallPicture.Draw(canvas, middle, Box.Height * .1f, 40);
    }

    /// <summary>The same scattered number each time, 0 to 1.</summary>
    private static float Spread(int place, float step) => (place + 1) * step * .618f % 1;
}
