/*
 * Holds the game's line drawings as SVG path data and paints them in any size and colour. An icon
 * is one shared object: its path is parsed when it is first drawn and used again from then on.
 * Draw fits the square of 24 units into a box, and Sized wraps Draw in a Drawing that can be
 * placed among other widgets.
 */
using SkiaSharp;

namespace Game;

/// <summary>A drawing on a square of 24 units: round strokes, or a solid shape.</summary>
public sealed record Icon(string Path, bool Solid = false)
{
    /// <summary>
    /// The points lie between 2.5 and 21.5, so that a stroke of 2, which reaches 1 unit to either
    /// side of its line, stays within the square. Circles are made of two arcs, because an SVG arc
    /// that ends where it begins draws nothing. A line of a tenth of a unit, such as the end of
    /// Wifi or Info, becomes a dot through its round caps.
    /// </summary>
    public static readonly Icon
        Back = new("M15 5 L8 12 L15 19"),
        Next = new("M9 5 L16 12 L9 19"),
        Close = new("M6 6 L18 18 M18 6 L6 18"),
        Check = new("M5 12.5 L10 17.5 L19 7"),
        Plus = new("M12 5 V19 M5 12 H19"),
        Music = new(
            "M9 17.5 V6.5 L19 4.5 V15.5 M9 17.5 A2.5 2.5 0 1 1 4 17.5 A2.5 2.5 0 1 1 9 17.5 "
            + "M19 15.5 A2.5 2.5 0 1 1 14 15.5 A2.5 2.5 0 1 1 19 15.5"),
        Store = new("M5.5 8.5 H18.5 L19.5 20 H4.5 Z M9 11 V7 A3 3 0 0 1 15 7 V11"),
        Trophy = new(
            "M7.5 4 H16.5 V9.5 A4.5 4.5 0 0 1 7.5 9.5 Z M7.5 5.5 H4 C4 9 5.5 10.5 8 11 "
            + "M16.5 5.5 H20 C20 9 18.5 10.5 16 11 M12 14 V17.5 M8 20 H16 M9.5 20 C9.5 18 10.5 17.5 12 17.5 C13.5 17.5 14.5 18 14.5 20"),
        Ranking = new("M4 20 V12 H9.3 V20 M9.3 20 V5 H14.7 V20 M14.7 20 V9 H20 V20 M3 20 H21"),
        Gift = new(
            "M4 9 H20 V13 H4 Z M5.8 13 V20 H18.2 V13 M12 9 V20 "
            + "M12 9 C7.5 9 6.5 4 9.5 4 C11.5 4 12 7 12 9 C12 7 12.5 4 14.5 4 C17.5 4 16.5 9 12 9"),
        Vote = new("M4 14 H20 V20 H4 Z M8 14 V4 H16 V14 M10.4 8.4 L11.8 9.8 L14.2 6.8"),
        Squad = new(
            "M9 11 A3.4 3.4 0 1 0 9 4.2 A3.4 3.4 0 1 0 9 11 "
            + "M3 20 C3 15.6 5.6 14 9 14 C12.4 14 15 15.6 15 20 M15.6 4.6 A3.2 3.2 0 0 1 15.6 10.7 M17.4 14.2 C19.8 14.9 21 17 21 20"),
        Person = new("M12 11.5 A4 4 0 1 0 12 3.5 A4 4 0 1 0 12 11.5 M4.5 20.5 C4.5 16 7.8 14.5 12 14.5 C16.2 14.5 19.5 16 19.5 20.5"),
        Bolt = new("M13.5 2.5 L5.5 13.5 H11 L10 21.5 L18.5 10 H12.8 Z", Solid: true),
        Play = new("M7 4.5 L19 12 L7 19.5 Z", Solid: true),
        Pause = new("M7 5 H10.5 V19 H7 Z M13.5 5 H17 V19 H13.5 Z", Solid: true),
        Star = new("M12 2.8 L14.8 8.8 L21.3 9.6 L16.5 14 L17.8 20.5 L12 17.2 L6.2 20.5 L7.5 14 L2.7 9.6 L9.2 8.8 Z", Solid: true),
        Sun = new(
            "M12 16 A4 4 0 1 0 12 8 A4 4 0 1 0 12 16 M12 2.5 V4.5 M12 19.5 V21.5 "
            + "M2.5 12 H4.5 M19.5 12 H21.5 M5.3 5.3 L6.7 6.7 M17.3 17.3 L18.7 18.7 M18.7 5.3 L17.3 6.7 M6.7 17.3 L5.3 18.7"),
        Moon = new("M19.5 14.2 A8 8 0 1 1 9.8 4.5 A6.4 6.4 0 0 0 19.5 14.2 Z"),
        Lock = new("M6 11 H18 V20 H6 Z M8.5 11 V8 A3.5 3.5 0 0 1 15.5 8 V11"),
        Wifi = new("M4 10 C9 5.4 15 5.4 20 10 M7.2 13.6 C10 11.2 14 11.2 16.8 13.6 M12 17.6 V17.7"),
        Loft = new("M4 20 C5.5 10 11 5.5 19.5 6 M14.8 2.6 L19.5 6 L15.8 10.4"),
        Run = new("M5.5 5.5 L12 12 L5.5 18.5 M12.5 5.5 L19 12 L12.5 18.5"),
        TurnBack = new("M9 4.5 L4.5 9 L9 13.5 M4.5 9 H14.5 A5 5 0 0 1 14.5 19 H9"),
        Dive = new("M4 20.5 H20 M5 5 L15.5 14.5 M15.5 7.5 V14.5 H8.5"),
        Swap = new("M5 8 H19 M15.5 4.5 L19 8 L15.5 11.5 M19 16 H5 M8.5 12.5 L5 16 L8.5 19.5"),
        Bat = new("M14.6 9.4 L20.2 3.8 M4.4 16 L12 8.4 L15.6 12 L8 19.6 C7 20.6 5.4 20.6 4.4 19.6 C3.4 18.6 3.4 17 4.4 16 Z"),
        Ball = new("M12 20.5 A8.5 8.5 0 1 0 12 3.5 A8.5 8.5 0 1 0 12 20.5 M7.6 5 C10.6 9 10.6 15 7.6 19 M11.6 3.6 C14.8 8.5 14.8 15.5 11.6 20.4"),
        AllRounder = new(
            "M13 7.6 L17.4 3.2 M3.6 13.4 L10 7 L13.6 10.6 L7.2 17 C6.2 18 4.6 18 3.6 17 C2.6 16 2.6 14.4 3.6 13.4 Z "
            + "M17.4 20.8 A3.6 3.6 0 1 0 17.4 13.6 A3.6 3.6 0 1 0 17.4 20.8"),
        Keeper = new(
            "M7.5 20.5 V14.5 L5 10 C4.2 8.4 6.3 7.4 7.2 8.9 L8.4 11 V5.6 C8.4 4 10.6 4 10.6 5.6 V4.6 C10.6 3 12.9 3 12.9 4.6 V5.4 C12.9 3.9 15.1 3.9 15.1 5.4 V7 C15.1 5.6 17.3 5.6 17.3 7.2 V14.5 L16.5 20.5 Z "
            + "M7.6 17.3 H16.8"),
        Share = new(
            "M8.6 10.9 L15.4 7.1 M8.6 13.1 L15.4 16.9 M6 14.6 A2.6 2.6 0 1 0 6 9.4 A2.6 2.6 0 1 0 6 14.6 "
            + "M18 8.4 A2.6 2.6 0 1 0 18 3.2 A2.6 2.6 0 1 0 18 8.4 M18 20.8 A2.6 2.6 0 1 0 18 15.6 A2.6 2.6 0 1 0 18 20.8"),
        Heart = new("M12 20 C5 15.4 3 12 3 8.8 C3 4.2 9 2.8 12 7.2 C15 2.8 21 4.2 21 8.8 C21 12 19 15.4 12 20 Z"),
        Bell = new("M6 16.5 V10.5 A6 6 0 0 1 18 10.5 V16.5 L20 18 H4 Z M10 20.8 H14"),
        Ground = new("M12 19 C17.5 19 21.5 16 21.5 12 C21.5 8 17.5 5 12 5 C6.5 5 2.5 8 2.5 12 C2.5 16 6.5 19 12 19 M10.7 9.5 H13.3 V14.5 H10.7 Z"),
        Info = new("M12 20.5 A8.5 8.5 0 1 0 12 3.5 A8.5 8.5 0 1 0 12 20.5 M12 11 V16 M12 7.8 V7.9");

    /// <summary>
    /// Muted repeats the first note of Music, without the second ring, and strikes it through from
    /// corner to corner; whoever changes the one should change the other. The three dots of Talk
    /// are again lines of a tenth of a unit.
    /// </summary>
    public static readonly Icon
        Talk = new("M4 5 H20 V16 H12.5 L8 20 V16 H4 Z M8.5 10.5 V10.6 M12 10.5 V10.6 M15.5 10.5 V10.6"),
        Film = new("M4 5.5 H20 V18.5 H4 Z M8 5.5 V18.5 M16 5.5 V18.5 M4 9.8 H8 M4 14.2 H8 M16 9.8 H20 M16 14.2 H20"),
        Eye = new("M2.5 12 C6 6.5 18 6.5 21.5 12 C18 17.5 6 17.5 2.5 12 M12 14.8 A2.8 2.8 0 1 0 12 9.2 A2.8 2.8 0 1 0 12 14.8"),
        House = new("M4 11 L12 4.5 L20 11 M6 10 V20 H18 V10 M10.5 20 V14.5 H13.5 V20"),
        Shield = new("M12 3.5 L19.5 6 V12 C19.5 16.5 16.5 19.3 12 21 C7.5 19.3 4.5 16.5 4.5 12 V6 Z M8.6 12.2 L11 14.6 L15.6 9.6"),
        Door = new("M13 4 H5.5 V20 H13 M10.5 12 H20.5 M17 8.5 L20.5 12 L17 15.5"),
        Muted = new("M9 17.5 V6.5 L19 4.5 V15.5 M9 17.5 A2.5 2.5 0 1 1 4 17.5 A2.5 2.5 0 1 1 9 17.5 M3.5 3.5 L20.5 20.5"),
        Gear = new(
            "M12 15.2 A3.2 3.2 0 1 0 12 8.8 A3.2 3.2 0 1 0 12 15.2 M10.6 3 H13.4 L14 5.6 L16.2 6.9 L18.8 6.1 L20.2 8.5 L18.2 10.4 V13.6 L20.2 15.5 L18.8 17.9 "
            + "L16.2 17.1 L14 18.4 L13.4 21 H10.6 L10 18.4 L7.8 17.1 L5.2 17.9 L3.8 15.5 L5.8 13.6 V10.4 L3.8 8.5 L5.2 6.1 L7.8 6.9 L10 5.6 Z");

    /// <summary>
    /// The parsed Path, null until the first drawing. It is kept as long as the icon and so is not
    /// disposed after painting.
    /// </summary>
    private SKPath? shape;

    /// <summary>
    /// Paints into the middle of the box, whatever its proportions. The stroke is given in units of
    /// the 24 square and grows with the icon: 2 in a box of 48 by 48 comes out 4 wide.
    /// </summary>
    public void Draw(SKCanvas canvas, SKRect box, SKColor colour, float stroke = 2)
    {
        shape ??= SKPath.ParseSvgPathData(Path);
        // The shorter side decides, so nothing is stretched: a box of 48 by 36 gives 1.5.
        var scale = Math.Min(box.Width, box.Height) / 24;
        // A solid icon is filled and also gets a thin stroke of its own, whose round joins soften
        // the corners; the stroke passed in counts only for line icons.
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = colour,
            Style = Solid ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Stroke,
            StrokeWidth = Solid ? 1.4f : stroke,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.Save();
        // Half the square is 12 units. In a box of 48 by 36 at the origin the icon is 36 wide and
        // begins at 6 from the left and 0 from the top.
        canvas.Translate(box.MidX - 12 * scale, box.MidY - 12 * scale);
        canvas.Scale(scale);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    /// <summary>
    /// Size, colour and stroke are fixed when the drawing is made, so its look can be a constant.
    /// For another colour, make a new drawing.
    /// </summary>
    public Drawing Sized(float size, SKColor colour, float stroke = 2) =>
        new(size, size, (canvas, box) => Draw(canvas, box, colour, stroke)) { Look = static () => 0 };
}
