namespace Engine;

/// <summary>Short words for the nested trees in which screens are written.</summary>
public static class LayoutWords
{
    /// <summary>Takes the spare room of its row or column.</summary>
    public static T Grow<T>(this T widget, float share = 1)
        where T : Widget
    {
        widget.Share = share;
        return widget;
    }

    public static T Size<T>(this T widget, float? width = null, float? height = null)
        where T : Widget
    {
        widget.Width = width ?? widget.Width;
        widget.Height = height ?? widget.Height;
        return widget;
    }

    /// <summary>Hangs a part at 0 to 1 of its parent's room, with an offset.</summary>
    public static T At<T>(this T widget, float x, float y, float right = 0, float down = 0)
        where T : Widget
    {
        widget.Spot = new Spot(x, y, right, down);
        return widget;
    }

    public static T Faded<T>(this T widget, float alpha)
        where T : Widget
    {
        widget.Alpha = alpha;
        return widget;
    }

    public static T Named<T>(this T widget, string name, string tag = "")
        where T : Widget
    {
        (widget.Name, widget.Tag) = (name, tag);
        return widget;
    }

    /// <summary>Says how the parts of a line stand across it and where they gather along it.</summary>
    public static T Packed<T>(this T line, Side? across = null, Side along = Side.Start)
        where T : Line
    {
        line.Across = across ?? line.Across;
        line.Along = along;
        return line;
    }
}
