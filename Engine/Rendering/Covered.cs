using System.Numerics;

namespace Engine;

/// <summary>What the interface hides of the picture, so that nobody works on it.</summary>
internal sealed class Covered(IGfx gfx)
{
    /// <summary>Pixels at the edges of a box that are drawn all the same: those beside it mix with them.</summary>
    private const int Margin = 2;

    private readonly List<(Vector2 Low, Vector2 High)> boxes = [];

    public void Find()
    {
        boxes.Clear();
        Overlay.FindHidden(boxes);
    }

    public void Forget() => boxes.Clear();

    /// <summary>Keeps everything that is drawn next out of the boxes, in a picture of this size.</summary>
    public void Hide(int width, int height)
    {
        var size = new Vector2(width, height);
        foreach (var (low, high) in boxes)
        {
            var (first, last) = ((low + Vector2.One) / 2 * size, (high + Vector2.One) / 2 * size);
            var (left, bottom) = (First(first.X), First(first.Y));
            gfx.Hide(left, bottom, Math.Max(0, Last(last.X, width) - left), Math.Max(0, Last(last.Y, height) - bottom));
        }

        static int First(float edge) => edge < 1 ? 0 : (int)MathF.Ceiling(edge) + Margin;

        static int Last(float edge, int end) => edge > end - 1 ? end : (int)edge - Margin;
    }

    /// <summary>The window keeps what it has there: the interface is drawn over it.</summary>
    public void Hide(EdgeMap edges)
    {
        foreach (var (low, high) in boxes)
        {
            edges.Hide(low, high);
        }
    }
}
