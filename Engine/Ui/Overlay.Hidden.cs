using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Surfaces that nothing shows through: the world need not be drawn behind them.</summary>
internal static partial class Overlay
{
    private static readonly List<SKRect> solid = [];

    /// <summary>The lowest and highest corner of each one, from -1 to 1 across and up the window.</summary>
    public static List<(Vector2 Low, Vector2 High)> FindHidden()
    {
        solid.Clear();
        foreach (var screen in showing)
        {
            if (screen.Showing)
            {
                screen.Tree.FindSolid(solid);
            }
        }
        var room = Room;
        return solid.ConvertAll(box =>
        {
            var low = new Vector2(box.Left / room.Width * 2 - 1, 1 - box.Bottom / room.Height * 2);
            var high = new Vector2(box.Right / room.Width * 2 - 1, 1 - box.Top / room.Height * 2);
            return (Vector2.Max(low, -Vector2.One), Vector2.Min(high, Vector2.One));
        });
    }
}
