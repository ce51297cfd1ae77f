using SkiaSharp;

namespace Engine;

/// <summary>Parts on top of each other.</summary>
public sealed class Layers(params ReadOnlySpan<Widget> parts) : Widget(parts);

/// <summary>Parts in columns of equal width, row by row.</summary>
public sealed class Grid(int columns, float gap, params ReadOnlySpan<Widget> parts) : Widget(parts)
{
    protected override SKSize Measure(float room)
    {
        var cells = Cells();
        var width = (room - gap * (columns - 1)) / columns;
        var height = cells.Length == 0 ? 0 : cells.Max(cell => cell.Wanted(width).Height);
        var rows = (cells.Length + columns - 1) / columns;
        return new SKSize(room, Math.Max(0, rows * (height + gap) - gap));
    }

    protected override void Arrange(SKRect box)
    {
        var cells = Cells();
        var width = (box.Width - gap * (columns - 1)) / columns;
        var height = cells.Length == 0 ? 0 : cells.Max(cell => cell.Wanted(width).Height);
        for (var i = 0; i < cells.Length; i++)
        {
            cells[i].Place(SKRect.Create(
                box.Left + i % columns * (width + gap), box.Top + i / columns * (height + gap), width, height));
        }
    }

    private Widget[] Cells() => [.. Children.OfType<Widget>().Where(cell => cell.On)];
}

/// <summary>A surface round its parts.</summary>
public sealed class Plate(Skin skin, Edges padding, params ReadOnlySpan<Widget> parts) : Widget(parts)
{
    /// <summary>Smaller ones, in units of the canvas, would save nothing.</summary>
    private const float LeastWidth = 400;

    public Skin Skin { get; set; } = skin;

    /// <summary>Beside its round corners one sees what lies behind.</summary>
    private protected override SKRect? Solid => Skin.IsSolid && Box.Width > LeastWidth ? SKRect.Inflate(Box, -Skin.Radius, 0) : null;

    protected override SKSize Measure(float room)
    {
        var size = base.Measure(room - padding.Left - padding.Right);
        return new SKSize(size.Width + padding.Left + padding.Right, size.Height + padding.Top + padding.Bottom);
    }

    protected override void Arrange(SKRect box) => base.Arrange(padding.Inside(box));

    protected override bool TellPaint(ref HashCode look)
    {
        look.Add(Skin);
        return true;
    }

    protected override void Paint(SKCanvas canvas) => Skin.Draw(canvas, Box);
}

/// <summary>Anything that is drawn by hand inside a box.</summary>
public sealed class Drawing(float width, float height, Action<SKCanvas, SKRect> paint) : Widget
{
    /// <summary>All that can change how it looks, besides its box; without it nobody can tell.</summary>
    public Func<int>? Look { get; init; }

    protected override SKSize Measure(float room) => new(width, height);

    protected override bool TellPaint(ref HashCode look)
    {
        look.Add(this);
        look.Add(Look?.Invoke());
        return Look is not null;
    }

    protected override void Paint(SKCanvas canvas) => paint(canvas, Box);
}

/// <summary>Empty room: of a fixed size, or all that is spare.</summary>
public sealed class Space : Widget
{
    public Space(float size = 0) => (Width, Height, Share) = (size, size, size > 0 ? 0 : 1);
}

/// <summary>Room between a surface's edge and what stands on it.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public static implicit operator Edges(float all) => new(all, all, all, all);

    public static implicit operator Edges((float Aside, float Above) room) =>
        new(room.Aside, room.Above, room.Aside, room.Above);

    internal SKRect Inside(SKRect box) => new(box.Left + Left, box.Top + Top, box.Right - Right, box.Bottom - Bottom);
}
