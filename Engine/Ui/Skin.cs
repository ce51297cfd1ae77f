/*
 * Paints a box in layers from the bottom up: soft shadow, fill in one colour or a gradient, the
 * bar, and last the outline. Shadow, fill and outline all start from the same box, radius and
 * slant, so they fit each other. A skin cannot be changed: Worked returns a copy for a touched
 * control, and the shared presets stay as they are.
 */
using SkiaSharp;

namespace Engine;

/// <summary>How a surface looks: its fill from top to bottom, corners, outline, slanted ends, shadow and the bar at its left end.</summary>
public sealed record Skin(
    SKColor Top,
    SKColor? Bottom = null,
    float Radius = 8,
    SKColor? Edge = null,
    float Slant = 0,
    float Shadow = 0,
    SKColor? Bar = null)
{
    /// <summary>
    /// Out of 255, so at most about 4 % shows through.
    /// </summary>
    private const int SolidAlpha = 244;

    public static readonly Skin
        None = new(SKColors.Transparent),
        Card = new(Tone.Slate8.Fade(.94f), Tone.Slate9.Fade(.94f), 12, SKColors.White.Fade(.08f), Shadow: 10),
        Glass = new(Tone.Slate8.Fade(.88f), Tone.Ink.Fade(.9f), 12, SKColors.White.Fade(.1f), Shadow: 8),
        Row = new(Tone.Slate7.Fade(.72f), Radius: 5),
        OtherRow = new(Tone.Slate7.Fade(.4f), Radius: 5),
        Field = new(Tone.Ink.Fade(.75f), Edge: SKColors.White.Fade(.16f));

    /// <summary>Next to nothing shows through.</summary>
    internal bool IsSolid => Slant == 0 && Math.Min(Top.Alpha, (Bottom ?? Top).Alpha) >= SolidAlpha;

    /// <summary>The surface of a control under the mouse, and pushed in; both from 0 to 1.</summary>
    public Skin Worked(float warmth, float depth) => this with
    {
        Top = Worked(Top, warmth, depth),
        Bottom = Bottom is { } bottom ? Worked(bottom, warmth, depth) : null,
        Edge = Edge is { } edge ? edge.Mix(SKColors.White.Fade(.6f), warmth) : warmth > 0 ? SKColors.White.Fade(.6f * warmth) : null,
    };

    public void Draw(SKCanvas canvas, SKRect box)
    {
        if (Top.Alpha == 0 && Bottom is null && Edge is null)
        {
            return;
        }
        if (Shadow > 0)
        {
            SoftShadow.Draw(canvas, box, this);
        }
        using var path = Outline.Slab(box, Radius, Slant);
        // With a gradient the shader gives the colours and the paint only its alpha, which is why
        // it has to be opaque.
        using var paint = new SKPaint { IsAntialias = true, Color = Bottom is null ? Top : SKColors.Black };
        if (Bottom is { } bottom)
        {
            using var shade = SKShader.CreateLinearGradient(
                new SKPoint(box.Left, box.Top), new SKPoint(box.Left, box.Bottom), [Top, bottom], SKShaderTileMode.Clamp);
            paint.Shader = shade;
            canvas.DrawPath(path, paint);
            // The same paint draws the bar and the edge in plain colours, and the shader is freed
            // at the end of this block.
            paint.Shader = null;
        }
        else
        {
            canvas.DrawPath(path, paint);
        }
        if (Bar is { } bar)
        {
            // The clip cuts the bar to the rounded or slanted end; restoring lifts it before the
            // outline is drawn.
            canvas.Save();
            canvas.ClipPath(path, antialias: true);
            paint.Color = bar;
            canvas.DrawRect(box.Left, box.Top, 5, box.Height, paint);
            canvas.Restore();
        }
        if (Edge is { } edge)
        {
            // Half of the 1.5 wide stroke lies on each side of its path, so moving the path in by
            // .75 keeps the outline within the box.
            using var inner = Outline.Slab(SKRect.Inflate(box, -.75f, -.75f), Radius - .75f, Slant);
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = 1.5f;
            paint.Color = edge;
            canvas.DrawPath(inner, paint);
        }
    }

    /// <summary>
    /// The old alpha is put back last, so a translucent surface stays as translucent as it was.
    /// </summary>
    private static SKColor Worked(SKColor colour, float warmth, float depth) =>
        colour.Light(.14f * warmth).Dark(.25f * depth).WithAlpha(colour.Alpha);
}
