using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>The part of the window that a picture fills, in pixels from the lower left corner.</summary>
internal sealed record Pane(int Left, int Bottom, int Width, int Height)
{
    /// <summary>Pixels at the edges of a hidden box that are drawn all the same: those beside it mix with them.</summary>
    private const int Margin = 2;

    public static Pane Window => new(0, 0, (int)App.Size.X, (int)App.Size.Y);

    /// <summary>The lowest and highest corner of each box that the interface hides, from -1 to 1: nobody works on them.</summary>
    public IReadOnlyList<(Vector2 Low, Vector2 High)> Hidden { get; init; } = [];

    /// <summary>One of some equal columns of the window, counted from the left. Only for a single one it is known what is hidden.</summary>
    public static Pane Column(int number, int count) =>
        new((int)(App.Size.X * number / count), 0, (int)MathF.Ceiling(App.Size.X / count), (int)App.Size.Y) { Hidden = count == 1 ? Overlay.FindHidden() : [] };

    /// <param name="box">In units of the canvas, from its upper left corner.</param>
    public static Pane Of(SKRect box)
    {
        var scale = Overlay.Scale;
        return new((int)(box.Left * scale), (int)(App.Size.Y - box.Bottom * scale), (int)(box.Width * scale), (int)(box.Height * scale));
    }

    /// <summary>Draws into it from now on.</summary>
    public void Begin(IGfx gfx) => gfx.Begin(null, Width, Height, Left, Bottom);

    /// <summary>Keeps a target for its picture.</summary>
    /// <param name="scale">Size of the picture for that of the pane.</param>
    /// <param name="share">How much of it is in use.</param>
    public Target Fit(ref Target? target, float scale = 1, float share = 1) => Target.Fit(ref target, (int)(Width * scale), (int)(Height * scale), share: share);

    /// <summary>Keeps everything that is drawn next into its picture out of the hidden boxes.</summary>
    public void Hide(IGfx gfx, Target picture)
    {
        var size = new Vector2(picture.Width, picture.Height);
        foreach (var (low, high) in Hidden)
        {
            var (first, last) = ((low + Vector2.One) / 2 * size, (high + Vector2.One) / 2 * size);
            var (left, bottom) = (First(first.X), First(first.Y));
            gfx.Hide(left, bottom, Math.Max(0, Last(last.X, picture.Width) - left), Math.Max(0, Last(last.Y, picture.Height) - bottom));
        }

        static int First(float edge) => edge < 1 ? 0 : (int)MathF.Ceiling(edge) + Margin;

        static int Last(float edge, int end) => edge > end - 1 ? end : (int)edge - Margin;
    }
}
