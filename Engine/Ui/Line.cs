/*
 * Lays out the parts that are on one after the other, with one algorithm for rows and columns:
 * "length" runs along the line and "width" across it, and a flag says which of them is the height.
 * Measure and Arrange both ask Sizes what the parts want within a given horizontal room. Measure
 * adds those sizes up, while Arrange gives growing parts a share of the spare length in place of
 * the length they asked for.
 */
using SkiaSharp;

namespace Engine;

public enum Side
{
    Start,
    Middle,
    End,
    Stretch,
}

/// <summary>Places its parts one after the other.</summary>
public abstract class Line : Widget
{
    private readonly bool down;

    private protected Line(bool down, float gap, ReadOnlySpan<Widget> parts)
        : base(parts)
    {
        this.down = down;
        Gap = gap;
        Across = down ? Side.Stretch : Side.Middle;
    }

    public float Gap { get; set; }

    /// <summary>How parts stand across the line.</summary>
    public Side Across { get; set; }

    /// <summary>Where parts gather when none of them takes the spare room.</summary>
    public Side Along { get; set; }

    protected override SKSize Measure(float room)
    {
        // Starting one gap short leaves gaps only between parts: three of length 10 with gap 4
        // give -4 + 3 * 14 = 38.
        var (length, width) = (-Gap, 0f);
        foreach (var size in Sizes([.. Parts()], room))
        {
            length += Ahead(size) + Gap;
            width = Math.Max(width, Aside(size));
        }
        length = Math.Max(0, length);
        return down ? new SKSize(width, length) : new SKSize(length, width);
    }

    protected override void Arrange(SKRect box)
    {
        var parts = Parts().ToArray();
        // Room is horizontal for a column too, whose heights follow from its width.
        var sizes = Sizes(parts, box.Width);
        var shares = parts.Sum(part => part.Share);
        var (length, width) = down ? (box.Height, box.Width) : (box.Width, box.Height);
        var spare = length - Gap * Math.Max(0, parts.Length - 1);
        for (var i = 0; i < parts.Length; i++)
        {
            // Only parts without a share use up length here. With length 100, gap 10, a fixed part
            // of 30 and shares 1 and 3, spare is 50, split into 12.5 and 37.5.
            spare -= parts[i].Share > 0 ? 0 : Ahead(sizes[i]);
        }

        // Growing parts take up the spare length, so Along counts only without them.
        var at = shares > 0 ? 0 : Along switch { Side.Middle => spare / 2, Side.End => spare, _ => 0 };
        for (var i = 0; i < parts.Length; i++)
        {
            var part = parts[i];
            var extent = part.Share > 0 ? Math.Max(0, spare * part.Share / shares) : Ahead(sizes[i]);
            // A part with its own size across the line keeps it and, under Stretch, stands at the
            // start.
            var stretched = Across == Side.Stretch && (down ? part.Width : part.Height) is null;
            var wide = stretched ? width : Math.Min(width, Aside(sizes[i]));
            var aside = Across switch { Side.Middle => (width - wide) / 2, Side.End => width - wide, _ => 0 };
            part.Place(down
                ? SKRect.Create(box.Left + aside, box.Top + at, wide, extent)
                : SKRect.Create(box.Left + at, box.Top + aside, extent, wide));
            at += extent + Gap;
        }
    }

    /// <summary>Side by side, a part has the room that those before it leave, and a growing one its share of the rest.</summary>
    private SKSize[] Sizes(Widget[] parts, float room)
    {
        if (down)
        {
            return Array.ConvertAll(parts, part => part.Wanted(room));
        }
        var sizes = new SKSize[parts.Length];
        var left = room - Gap * Math.Max(0, parts.Length - 1);
        for (var i = 0; i < parts.Length; i++)
        {
            // Fixed parts come first, wherever they stand, because growing ones divide what these
            // leave.
            if (parts[i].Share == 0)
            {
                sizes[i] = parts[i].Wanted(Math.Max(0, left));
                left -= sizes[i].Width;
            }
        }
        var shares = parts.Sum(part => part.Share);
        for (var i = 0; i < parts.Length; i++)
        {
            if (parts[i].Share > 0)
            {
                sizes[i] = parts[i].Wanted(Math.Max(0, left * parts[i].Share / shares));
            }
        }
        return sizes;
    }

    /// <summary>
    /// A part that is off takes neither room nor a gap.
    /// </summary>
    private IEnumerable<Widget> Parts() => Children.OfType<Widget>().Where(part => part.On);

    private float Ahead(SKSize size) => down ? size.Height : size.Width;

    private float Aside(SKSize size) => down ? size.Width : size.Height;
}

/// <summary>Parts side by side, from left to right.</summary>
public sealed class Row(float gap, params ReadOnlySpan<Widget> parts) : Line(down: false, gap, parts);

/// <summary>Parts below each other.</summary>
public sealed class Column(float gap, params ReadOnlySpan<Widget> parts) : Line(down: true, gap, parts);
