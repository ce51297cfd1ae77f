/*
 * Shows the field as a round map on a square of 176 units, which a factor brings to the wanted
 * size. The ground never changes and is handed over once, in the constructor, as a Still.
 * PaintOver adds what moves: first the arrow of the stroke, then the people, then the ball, so
 * that the ball is never hidden. ShowAim sets the arrow and starts its growth, and HideAim takes
 * it away.
 */
using SkiaSharp;

namespace Game;

/// <summary>The field from above. Places are metres from the middle, x across and z along the pitch; the striker's end is up.</summary>
public sealed class MiniMap : Widget
{
    private const float Size = 176;
    /// <summary>
    /// The rim for dots is 81 units from the middle, so places up to about 68 metres away are shown
    /// true to scale.
    /// </summary>
    private const float UnitsForAMetre = 1.18f;
    private const float SecondsToGrow = .5f;
    private const float Radius = Size / 2;

    private static readonly SKPoint middle = new(Radius, Radius);

    private readonly float scale;

    /// <summary>How much of the arrow is to be seen yet.</summary>
    private float grown;

    public MiniMap(float scale = 1)
    {
        this.scale = scale;
        (Width, Height) = (Size * scale, Size * scale);
        Fill(new Still(new Drawing(Size * scale, Size * scale, PaintGround) { Look = static () => 0 }));
    }

    /// <summary>Where everybody stands and in which colour, the ones drawn last on top.</summary>
    public IEnumerable<(Vector2 Place, SKColor Colour)> People { get; set; } = [];

    /// <summary>
    /// Null while there is no ball to show.
    /// </summary>
    public Vector2? Ball { get; set; }

    /// <summary>Where the player's stroke goes: from the striker's place, in degrees from straight up, to the right.</summary>
    public (Vector2 From, float Degrees)? Aim { get; private set; }

    /// <summary>An arrow grows out of the striker.</summary>
    public void ShowAim(Vector2 from, float degrees)
    {
        Aim = (from, degrees);
        // An earlier arrow that is still growing would go on writing to the same field.
        StopTweens();
        this.Vary(0, 1, SecondsToGrow, part => grown = part).Ease(Ease.OutCubic);
    }

    public void HideAim() => Aim = null;

    private void PaintGround(SKCanvas canvas, SKRect place)
    {
        var box = SKRect.Create(Size, Size);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Save();
        canvas.Translate(place.Left, place.Top);
        canvas.Scale(scale);
        new Skin(Tone.Ink.Fade(.9f), Radius: Radius, Shadow: 8).Draw(canvas, box);

        using (var grass = Outline.Slab(SKRect.Inflate(box, -5, -5), Radius - 5))
        {
            canvas.Save();
            canvas.ClipPath(grass, antialias: true);
            // Clear keeps to the clip, so it fills just the round lawn.
            canvas.Clear(new SKColor(0xFF2F7D32));
            paint.Color = SKColors.White.Fade(.055f);
            // Every second one of eight bands, each 22 wide, is a little lighter.
            for (var stripe = 0; stripe < 8; stripe += 2)
            {
                canvas.DrawRect(stripe * Size / 8, 0, Size / 8, Size, paint);
            }
            canvas.Restore();
        }

        (paint.IsStroke, paint.StrokeWidth, paint.Color) = (true, 1.5f, SKColors.White.Fade(.85f));
        canvas.DrawCircle(middle, Radius - 9, paint);
        using (var dashes = SKPathEffect.CreateDash([4, 4], 0))
        {
            (paint.PathEffect, paint.Color) = (dashes, SKColors.White.Fade(.45f));
            canvas.DrawOval(middle.X, middle.Y, 36, 44, paint);
            // The effect is disposed with this block, while the paint is still needed for the
            // pitch.
            paint.PathEffect = null;
        }
        (paint.IsStroke, paint.Color) = (false, new SKColor(0xFFE3CF9E));
        canvas.DrawRect(middle.X - 4, middle.Y - 13, 8, 26, paint);
        canvas.Restore();
    }

    protected override void PaintOver(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Translate(Box.Left, Box.Top);
        canvas.Scale(scale);
        // With no aim set, Rehearsal.IsDirect puts an arrow in the middle, pointing straight up.
        // It is drawn at full length, since only ShowAim makes one grow.
        if ((Aim ?? (Rehearsal.IsDirect ? (default, 0) : null)) is { } aim)
        {
            DrawAim(canvas, At(aim.From), aim.Degrees, Aim is null ? 1 : grown, paint);
        }
        foreach (var (place, colour) in People)
        {
            Dot(place, colour, 4.4f);
        }
        if ((Ball ?? (Rehearsal.IsDirect ? default(Vector2) : null)) is { } ball)
        {
            Dot(ball, SKColors.White, 3.2f);
        }

        SKPoint At(Vector2 place)
        {
            // At least 1, and more for places beyond the rim, which are drawn on it in their true
            // direction. At 100 metres, 118 units against 81 give 1.46, and the dot lands 81 from
            // the middle.
            var far = Math.Max(1, place.Length() * UnitsForAMetre / (Radius - 7));
            // The canvas counts downwards, so z is subtracted: 10 metres up the pitch is 11.8
            // units higher on the map.
            return new SKPoint(middle.X + place.X * UnitsForAMetre / far, middle.Y - place.Y * UnitsForAMetre / far);
        }

        void Dot(Vector2 place, SKColor colour, float size)
        {
            // A larger disc beneath leaves a dark edge of 1.6 around the dot.
            paint.Color = Tone.Ink;
            canvas.DrawCircle(At(place), size + 1.6f, paint);
            paint.Color = colour;
            canvas.DrawCircle(At(place), size, paint);
        }
    }

    private static void DrawAim(SKCanvas canvas, SKPoint from, float degrees, float length, SKPaint paint)
    {
        // Points up with its foot at the origin, so that it turns and grows about the striker's
        // place.
        using var arrow = Outline.Polygon(
            1.5f, new(-4, 0), new(-4, -48), new(-11, -48), new(0, -66), new(11, -48), new(4, -48), new(4, 0));
        using var shade = SKShader.CreateLinearGradient(
            default, new SKPoint(0, -60), [Tone.Optic.Fade(.1f), Tone.Optic], SKShaderTileMode.Clamp);
        canvas.Save();
        canvas.Translate(from.X, from.Y);
        canvas.RotateDegrees(degrees);
        // Applied within the rotation, this stretches the arrow along its own direction and keeps
        // its width.
        canvas.Scale(1, length);
        (paint.Shader, paint.Color) = (shade, SKColors.Black);
        canvas.DrawPath(arrow, paint);
        // The caller goes on to paint the dots with this paint, and the shader is disposed on
        // return.
        paint.Shader = null;
        canvas.Restore();
    }
}
