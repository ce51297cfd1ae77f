using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws a surface of each kind once, where the next picture hides it: drivers make a program when it is first used,
/// which would halt play for a moment.
/// </summary>
internal static class Rehearsal
{
    private static readonly Skin plain = new(SKColors.Black.Fade(.8f), Radius: 3);

    private static readonly Skin[] skins =
    [
        plain, plain with { Radius = 0 }, plain with { Slant = Outline.Slant }, plain with { Bottom = SKColors.White, Radius = 0 },
        plain with { Bottom = SKColors.White, Slant = Outline.Slant }, Skin.Card with { Bar = SKColors.White },
    ];

    public static void Draw(SKCanvas canvas)
    {
        var box = SKRect.Create(100, 100, 300, 40);
        foreach (var skin in skins)
        {
            skin.Draw(canvas, box);
            // Each by itself: surfaces that are alike would be drawn together, by yet another program.
            (canvas.Context as GRContext)?.Flush();
        }
        using var fade = new SKPaint { Color = SKColors.White.Fade(.5f) };
        canvas.SaveLayer(fade);
        Letters.Draw(canvas, "0", box.Left, box.Bottom, TextStyle.Body, SKColors.White);
        canvas.Restore();
    }
}
