using System.Numerics;
using SkiaSharp;

namespace Engine;

internal static partial class Overlay
{
    /// <summary>
    /// Where a control can be pressed that bears a name or a text, in window pixels from the bottom left. Capitals don't
    /// matter, for some are only the style's.
    /// </summary>
    public static Vector2? Find(string label)
    {
        Arrange();
        for (var i = showing.Count - 1; i >= 0 && !IsResting; i--)
        {
            if (Focusable(showing[i].Tree).FirstOrDefault(each => (each.Name == label || Reads(each, label)) && Under(Middle(each))?.IsUnder(each) == true)
                is { } control)
            {
                return ToWindow(Middle(control));
            }
        }
        return null;
    }

    /// <summary>Every control that can be pressed now, with its middle in window pixels from the bottom left.</summary>
    public static IEnumerable<(Control Control, Vector2 Place)> Offered()
    {
        Arrange();
        if (IsResting)
        {
            yield break;
        }
        foreach (var control in showing.SelectMany(screen => Focusable(screen.Tree)).OfType<Control>().ToList())
        {
            var middle = Middle(control);
            if (Above<Control>(Under(middle)) == control)
            {
                yield return (control, ToWindow(middle));
            }
        }
    }

    /// <summary>What can be pressed, for whoever has looked for something else.</summary>
    public static string Names() => string.Join(", ", Offered().Select(static each => (each.Control as Button)?.Value ?? each.Control.Name));

    private static Vector2 ToWindow(SKPoint point) => new(point.X * Scale, pixels.Height - point.Y * Scale);

    private static bool Reads(Widget widget, string label) => widget.On
        && (string.Equals((widget as Text)?.Value, label, StringComparison.OrdinalIgnoreCase)
            || widget.Children.OfType<Widget>().Any(part => Reads(part, label)));
}
