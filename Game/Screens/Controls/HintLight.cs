/*
 * Darkens the picture except for a round opening over the thing a hint is about. Show only stores
 * the hint and the ground; Paint then finds the middle afresh in each drawing, from a fixed corner
 * offset for the buttons or through the camera for the rest, and adds moving arrows for swipes.
 */
using SkiaSharp;

namespace Game;

/// <summary>While a hint holds the game, light falls on what it is about, and arrows tell where to swipe.</summary>
internal sealed class HintLight : Widget
{
    private const float Radius = 210, ArrowsFrom = 110, ArrowsTo = 185, SecondsOfAWay = .9f;

    private Hint hint = Hint.Shot;
    private GroundPlay? ground;

    public HintLight()
    {
        On = false;
        Fill(new Plate(new Skin(Tone.Ink.Fade(.82f), Radius: 3, Slant: Outline.Slant), (20, 7), new Row(
            12, Icon.Pause.Sized(16, Tone.Optic), new Text("The ball waits for you", TextStyle.Strong.At(18)))).At(0, 0, 192, 28));
    }

    /// <summary>
    /// Does not turn the widget on, which starts off.
    /// </summary>
    public void Show(Hint what, GroundPlay where) => (hint, ground) = (what, where);

    protected override void Paint(SKCanvas canvas)
    {
        var isOfAButton = hint == Hint.Loft || hint == Hint.Run;
        var middle = isOfAButton ? new SKPoint(Box.Right - 84, Box.Bottom - 200) : Place();
        var radius = isOfAButton ? 110 : Radius;
        // Clear up to .72 of the gradient, then darker to its rim: for 210 that is about 204 of
        // 283.5. Clamp carries the rim's shade over the rest of the box.
        using var shade = SKShader.CreateRadialGradient(
            middle, radius * 1.35f, [Tone.Ink.Fade(0), Tone.Ink.Fade(0), Tone.Ink.Fade(.6f)], [0, .72f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.DrawRect(Box, paint);
        if (!isOfAButton)
        {
            // The angle between arrows sets their number: 180 gives two, 90 four and 45 eight.
            DrawArrows(canvas, middle, hint == Hint.Position ? 180 : hint == Hint.BallSpot ? 90 : 45);
        }
    }

    /// <summary>Where the striker, or the spot of the ball, shows in the picture.</summary>
    private SKPoint Place()
    {
        if (Camera.Current is not { } camera || ground is null)
        {
            return new SKPoint(Box.MidX, Box.MidY);
        }
        // The batter's point is raised by .9, so the light centres above his position on the
        // ground.
        var thing = hint == Hint.BallSpot ? ground.bowlingSpotTransform.Position : ground.batsmanTransform.Position + new Vector3(0, .9f, 0);
        var seen = camera.OnScreen(thing);
        // Screen heights count from the bottom and canvas heights from the top, so Y is taken off
        // Box.Bottom; both are scaled from App.Size to the box.
        return new SKPoint(Box.Left + seen.X / App.Size.X * Box.Width, Box.Bottom - seen.Y / App.Size.Y * Box.Height);
    }

    private static void DrawArrows(SKCanvas canvas, SKPoint middle, int apart)
    {
        // Runs from 0 to 1 every .9 seconds. Halfway, at .45, the arrow's opacity is 1 - .5 * .5 =
        // .75.
        var part = Clock.Real / SecondsOfAWay % 1;
        var far = ArrowsFrom + (ArrowsTo - ArrowsFrom) * Ease.OutCubic(part);
        using var arrow = Outline.Polygon(
            2, new(-7, 22), new(-7, -2), new(-17, -2), new(0, -24), new(17, -2), new(7, -2), new(7, 22));
        using var paint = new SKPaint { IsAntialias = true };
        for (var turn = 0; turn < 360; turn += apart)
        {
            canvas.Save();
            canvas.Translate(middle.X, middle.Y);
            // The outline points up. Turning before moving out sends each arrow along its own
            // direction; the extra 90 lays the pair left and right.
            canvas.RotateDegrees(turn + (apart == 180 ? 90 : 0));
            canvas.Translate(0, -far);
            (paint.IsStroke, paint.StrokeWidth, paint.Color) = (true, 5, Tone.Ink.Fade(.6f * (1 - part * part)));
            // The dark edge goes first, so that the bright fill covers its inner half.
            canvas.DrawPath(arrow, paint);
            (paint.IsStroke, paint.Color) = (false, Tone.Optic.Fade(1 - part * part));
            canvas.DrawPath(arrow, paint);
            canvas.Restore();
        }
    }
}
