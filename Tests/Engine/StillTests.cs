/*
 * A Still keeps the painted image of its widgets, and these tests check by pixels that nobody can
 * tell. One page shows the same parts twice, kept on the left and live on the right, and compares
 * both halves after each change. The other turns and scales a single bar and looks for its colour
 * at chosen points. Both count calls of Paint to prove that the image is really reused.
 */
using SkiaSharp;

namespace Tests;

public sealed class StillTests
{
    /// <summary>
    /// Half the width of the picture in pixels. The right copy of the parts lies this far from the
    /// left one.
    /// </summary>
    private const int Middle = 640;

    /// <summary>Twice the same parts, the left ones kept: after every change both halves of the picture are alike at once.</summary>
    [WindowFact]
    public void What_is_kept_looks_as_if_it_were_drawn_anew()
    {
        App.HideWindow();
        var paints = 0;
        var (words, signs) = (new Text[2], new Button[2]);
        var colour = SKColors.Red;
        using var host = new Host("", seed: 1, window: true, ("Page", () => new TestScene(("page", () => new TestPage(new Still(Parts(0)), Parts(1))))));
        host.RunSteps(1);

        Compare("at first");
        Compare("the second time");
        // Paint serves both halves. One call in the next picture is thus the live side alone; two
        // would mean that the left was painted again.
        paints = 0;
        Compare("once it is kept");
        Assert.Equal(1, paints);

        words[0].Value = words[1].Value = "6";
        Compare("after another text");
        Compare("when that is kept");
        // Both Paint and Look read this variable. Look returns the colour as a number, which is
        // how a change inside the drawing can show from outside.
        colour = SKColors.Blue;
        Compare("after another colour");
        signs[0].LocalPosition = signs[1].LocalPosition = new(0, 40, 0);
        Compare("after a move");
        signs[0].On = signs[1].On = false;
        Compare("after a part has gone");
        Compare("when that is kept");

        // Fills words and signs as it builds, so the changes above can reach the same part on
        // either side. It runs when the page is made, before the first comparison.
        Widget Parts(int side) => new Layers(
            new Plate(Skin.Card, 8, words[side] = new Text("4", TextStyle.Big)).Size(200, 90).At(0, 0, 60 + side * Middle, 60),
            (signs[side] = new Button(null, new Drawing(60, 60, Paint) { Look = () => (int)(uint)colour }) { Surface = Skin.Glass })
                .At(0, 0, 60 + side * Middle, 300));

        void Paint(SKCanvas canvas, SKRect box)
        {
            paints++;
            using var paint = new SKPaint { Color = colour };
            canvas.DrawRect(box, paint);
        }

        void Compare(string when)
        {
            using var image = host.TakePicture()!;
            using var picture = SKBitmap.FromImage(image);
            // Every third pixel in both directions is enough to show a difference and saves time.
            // Colours may differ by up to 3 of 255 per channel.
            for (var y = 0; y < picture.Height; y += 3)
            {
                for (var x = 0; x < Middle; x += 3)
                {
                    var (kept, live) = (picture.GetPixel(x, y), picture.GetPixel(x + Middle, y));
                    Assert.True(
                        Math.Abs(kept.Red - live.Red) < 4 && Math.Abs(kept.Green - live.Green) < 4 && Math.Abs(kept.Blue - live.Blue) < 4,
                        $"{x}, {y} is {kept} instead of {live} {when}");
                }
            }
        }
    }

    [WindowFact]
    public void What_flies_is_painted_once_and_shows_where_it_has_turned_and_grown_to()
    {
        App.HideWindow();
        var paints = 0;
        var bar = new Still(new Drawing(200, 20, Paint) { Look = static () => 0 }) { Flies = true }.At(.5f, .5f);
        using var host = new Host("", seed: 1, window: true, ("Page", () => new TestScene(("page", () => new TestPage(bar)))));
        host.RunSteps(1);

        // The bar reaches 100 to each side and 10 up and down, at double size 200 and 20. So 90
        // and 190 lie just inside its end, and 20 further both ways lies outside. Turned by 90
        // degrees the same holds downwards.
        foreach (var (size, degrees, x, y) in new[] { (1, 0, 90, 0), (2, 0, 190, 0), (2, 90, 0, 190) })
        {
            (bar.LocalScale, bar.LocalAngles) = (new(size, size, 1), new(0, 0, degrees));
            using var image = host.TakePicture()!;
            using var picture = SKBitmap.FromImage(image);
            Assert.Equal(SKColors.Red, picture.GetPixel(Middle + x, 360 + y));
            Assert.NotEqual(SKColors.Red, picture.GetPixel(Middle + x + 20, 360 + y + 20));
        }
        // Three pictures at three sizes and angles, but one painting: turning and scaling reuse
        // the image.
        Assert.Equal(1, paints);

        void Paint(SKCanvas canvas, SKRect box)
        {
            paints++;
            using var paint = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect(box, paint);
        }
    }
}
