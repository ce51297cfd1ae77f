using SkiaSharp;

namespace Game;

/// <summary>Slanted bands run across the picture. What changes while they cover it is not seen.</summary>
public sealed class PictureWipe : Screen
{
    /// <summary>From the start until the picture is covered, and until it is free again.</summary>
    public const float CoveredAfter = .8f, Seconds = 1.5f;

    /// <summary>Its bands cross the picture one after the other just before and after it changes: all is covered for a moment only.</summary>
    private const float Sweep = .32f, Lag = .06f;

    /// <summary>Near the middle until it runs: so its bands and the crest that fades in show when all pages are drawn beforehand.</summary>
    private float passed = CoveredAfter - .05f;

    public override int Order => PageLayer.Wipe;

    public bool transitionStart => Owner.On;

    /// <summary>None follows this replay.</summary>
    public bool stopTransition { get; set; }

    /// <summary>Its bands leave no more than an edge of the picture free.</summary>
    public bool IsClosed => transitionStart && MathF.Abs(passed - CoveredAfter) < Sweep / 2 + Lag;

    public void startLogoTransition()
    {
        if (!transitionStart)
        {
            passed = 0;
            Owner.On = true;
        }
    }

    public void endScreenTransition() => Owner.On = false;

    protected override void Step()
    {
        passed += Clock.Delta;
        Owner.On = passed < Seconds;
    }

    protected override Widget Layout() => new Drawing(1280, 720, Draw);

    private void Draw(SKCanvas canvas, SKRect box)
    {
        var club = ClubColours.Of(CONTROLLER.myTeamIndex);
        ReadOnlySpan<SKColor> bands = [Tone.Optic, Tone.Ink, club.Main];
        for (var band = 0; band < bands.Length; band++)
        {
            var behind = (bands.Length - 1 - band) * Lag;
            var from = Ease.InOutCubic(Part(passed - CoveredAfter - behind));
            var to = Ease.InOutCubic(Part(passed - CoveredAfter + Sweep + behind));
            Band(canvas, box, from, to, bands[band]);
        }
        var crest = Math.Min(Part(passed - CoveredAfter + Sweep), 1 - Part((passed - CoveredAfter) * 2));
        if (crest > 0)
        {
            var size = box.Height * .34f * (.8f + .2f * Ease.OutBack(crest));
            using var paint = new SKPaint { Color = SKColors.White.Fade(crest) };
            var place = SKRect.Create(box.MidX - size / 2, box.MidY - size / 2, size, size);
            canvas.DrawImage(Crest.PictureOf(CONTROLLER.myTeamIndex, 512), place, new SKSamplingOptions(SKFilterMode.Linear), paint);
        }

        static float Part(float seconds) => Math.Clamp(seconds / Sweep, 0, 1);
    }

    /// <param name="from">Where its left end is, as a share of the picture's width.</param>
    private static void Band(SKCanvas canvas, SKRect box, float from, float to, SKColor colour)
    {
        if (to <= from)
        {
            return;
        }
        var lean = box.Height * Outline.Slant;
        var way = box.Width + lean;
        using var shape = Outline.Slab(
            new SKRect(box.Left - lean + from * way, box.Top, box.Left + to * way, box.Bottom), 0, Outline.Slant);
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        canvas.DrawPath(shape, paint);
    }
}
