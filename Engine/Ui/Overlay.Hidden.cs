using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Surfaces that nothing shows through: the world need not be drawn behind them.</summary>
internal static partial class Overlay
{
    private static readonly List<SKRect> solid = [];

    /// <summary>Adds the lowest and highest corner of each one, from -1 to 1 across and up the window.</summary>
    public static void FindHidden(List<(Vector2 Low, Vector2 High)> hidden)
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
        foreach (var box in solid)
        {
            var low = new Vector2(box.Left / room.Width * 2 - 1, 1 - box.Bottom / room.Height * 2);
            var high = new Vector2(box.Right / room.Width * 2 - 1, 1 - box.Top / room.Height * 2);
            hidden.Add((Vector2.Max(low, -Vector2.One), Vector2.Min(high, Vector2.One)));
        }
    }
}
