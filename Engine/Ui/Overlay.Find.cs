using System.Numerics;

namespace Engine;

internal static partial class Overlay
{
    /// <summary>
    /// Where a usable control shows that bears a name or a text, in window pixels from the bottom left. Capitals don't
    /// matter, for some are only the style's.
    /// </summary>
    public static Vector2? Find(string label)
    {
        Arrange();
        for (var i = showing.Count - 1; i >= 0 && !IsResting; i--)
        {
            if (Focusable(showing[i].Tree).FirstOrDefault(each => each.Name == label || Reads(each, label)) is { } control)
            {
                var middle = Middle(control);
                return new Vector2(middle.X * Scale, pixels.Height - middle.Y * Scale);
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
                yield return (control, new Vector2(middle.X * Scale, pixels.Height - middle.Y * Scale));
            }
        }
    }

    private static bool Reads(Widget widget, string label) => widget.On
        && (string.Equals((widget as Text)?.Value, label, StringComparison.OrdinalIgnoreCase)
            || widget.Children.OfType<Widget>().Any(part => Reads(part, label)));
}
