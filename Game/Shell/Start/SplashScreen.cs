/*
 * Paints the night stadium, the name and a ball whose place follows one smoothed number: Step
 * moves it on and PaintRoll turns it into distance and spin.
 */
using SkiaSharp;

namespace Game;

/// <summary>What the window shows first, until the menu is there: a ball rolls along its seam as far as the menu is loaded.</summary>
public sealed class SplashScreen : Screen
{
    private float shown;

    /// <summary>
    /// The first second brings up to .4 and loading up to .6; each step covers a fifth of what is
    /// missing. After a second at half progress the aim is .7, so 0 becomes .14, then .252.
    /// </summary>
    protected override void Step() => shown += (Math.Min(Clock.Real, 1) * .4f + Scene.Progress % 1 * .6f - shown) * .2f;

    protected override Widget Layout() => new Layers(
        new Drawing(0, 0, Paint),
        new Column(0, new Text("Tarvo", TextStyle.Hero.At(150), align: Side.Middle).Size(height: 128),
            new Text("Cricket", TextStyle.Hero.At(66), Tone.Optic, Side.Middle).Size(height: 70))
            .Packed(Side.Middle).At(.5f, .42f),
        new Drawing(420, 34, PaintRoll).At(.5f, .68f),
        new Text(BuildData.VersionString, TextStyle.Label.At(14), Tone.Text3).At(0, 1, 64, -26));

    private static void Paint(SKCanvas canvas, SKRect box)
    {
        using var paint = new SKPaint { Color = Tone.Ink };
        canvas.DrawRect(box, paint);
        PageBackdrop.PaintNight(canvas, box);
        PageBackdrop.Shade(canvas, box, Tone.Ink.Fade(.55f), Tone.Ink.Fade(.92f));
    }

    private void PaintRoll(SKCanvas canvas, SKRect box)
    {
        // Distance divided by the radius 14 is the turn in radians, so the ball rolls without
        // sliding: 420 units make 30 radians.
        var way = box.Width * Math.Clamp(shown, 0, 1);
        Marks.DrawSeam(canvas, box, box.Left + way);
        BallPicture.Draw(canvas, new SKPoint(box.Left + way, box.MidY), 14, float.RadiansToDegrees(way / 14));
    }
}
