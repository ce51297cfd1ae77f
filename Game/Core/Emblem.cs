/*
 * Holds the emblems of the clubs as layers of SVG path data and paints them with Skia. Of gives
 * the layers of a club, and the caller draws them one after another with the club's colours, so
 * later layers cover earlier ones. Draw neither scales nor moves anything: the canvas must already
 * map the square of 100 units to the wanted place.
 */
using SkiaSharp;

namespace Game;

/// <summary>One line or shape of an emblem, on a square of 100 units.</summary>
/// <param name="Stroke">Width of the line; 0 fills the shape.</param>
public sealed record Emblem(Func<ClubColours, SKColor> Colour, string Path, float Stroke = 0)
{
    /// <summary>
    /// The order of clubs is that of ClubColours.All, so a new club needs an entry at the same
    /// index in both, before the last one. Within an emblem the order is from back to front: the
    /// heron's eye comes after its head, or it would be hidden. The heron's neck starts at 108,
    /// below the square, so that its round end, which reaches up to 102.5, lies outside.
    /// </summary>
    private static readonly Emblem[][] all =
    [
        [ // heron
            new(White, "M34 108 C32 80 66 76 62 58 C59 48 42 50 43 36", 11),
            Dot(White, 46, 32, 10.5f),
            new(Second, "M53 25 L84 33 L53 39 Z"),
            new(White, "M40 25 C32 20 27 21 21 26", 4),
            Dot(club => club.Main.Dark(.6f), 49, 30, 2.6f),
        ],
        [ // anvil with sparks
            new(White, "M14 40 H84 C84 53 70 57 62 58 V64 C62 68 70 70 72 78 H30 C32 70 40 68 40 64 V58 C26 56 16 50 14 40 Z"),
            new(Second, "M50 31 V22 M37 30 L31 22 M63 30 L69 22", 5),
            new(Second, "M30 46 H72 V49.5 H30 Z"),
        ],
        [ // lantern
            new(White, "M40 25 C40 12 60 12 60 25", 4.5f),
            new(White, "M34 25 H66 L70 33 H30 Z M30 68 H70 L66 76 H34 Z"),
            new(Second, "M31 32 H69 V69 H31 Z"),
            new(White, "M50 37 C58 47 60 52 58 58 C56 64 44 64 42 58 C40 52 47 48 50 37 Z"),
            new(White, "M32 33 V68 M68 33 V68", 3.6f),
        ],
        [ // kite with its tail
            new(White, "M58 13 L78 36 L46 62 L30 28 Z"),
            new(club => club.Main.Dark(.38f), "M58 13 L46 62 L30 28 Z"),
            new(White, "M58 13 L54.5 28 L30 28 Z M46 62 L51 40 L78 36 Z"),
            new(club => club.Main.Light(.45f), "M58 13 L78 36 L51 40 Z"),
            new(White, "M46 62 C40 70 54 74 47 82", 3.4f),
            new(White, "M37 67 L44 70 L37 75 Z M51 73 L44 70 L51 66 Z"),
        ],
        [ // frog's face
            Dot(Second, 32, 34, 13),
            Dot(Second, 68, 34, 13),
            new(Second, "M16 54 C16 36 32 32 50 32 C68 32 84 36 84 54 C84 70 66 76 50 76 C34 76 16 70 16 54 Z"),
            Dot(White, 32, 33, 8),
            Dot(White, 68, 33, 8),
            Dot(club => club.Second.Dark(.75f), 33.5f, 34, 4.2f),
            Dot(club => club.Second.Dark(.75f), 66.5f, 34, 4.2f),
            new(White, "M27 56 C38 67 62 67 73 56", 4.4f),
            Dot(White, 45, 49, 1.8f),
            Dot(White, 55, 49, 1.8f),
        ],
        [ // castle rook
            new(Second, "M28 18 H38 V26 H45 V18 H55 V26 H62 V18 H72 V36 L64 42 V60 L70 68 V76 H30 V68 L36 60 V42 L28 36 Z"),
            new(club => club.Main.Dark(.25f), "M46 60 V52 C46 46 54 46 54 52 V60 Z M33 66 H67 V69 H33 Z M33 37 H67 V40 H33 Z"),
        ],
        [ // badger's mask
            Dot(Second, 25, 30, 9),
            Dot(Second, 75, 30, 9),
            Dot(White, 25, 30, 4),
            Dot(White, 75, 30, 4),
            new(White, "M50 18 C74 18 82 34 78 50 C74 64 60 72 50 84 C40 72 26 64 22 50 C18 34 26 18 50 18 Z"),
            new(
                Second,
                "M42 20 C30 22 24 32 27 46 C32 60 40 66 45 74 C46 56 46 36 42 20 Z "
                + "M58 20 C70 22 76 32 73 46 C68 60 60 66 55 74 C54 56 54 36 58 20 Z"),
            Dot(White, 37, 44, 3.2f),
            Dot(White, 63, 44, 3.2f),
            new(Second, "M41 75 C41 70 59 70 59 75 C59 80 53 84 50 85 C47 84 41 80 41 75 Z"),
        ],
        [ // lynx with ear tufts
            new(Second, "M25 22 L21 12 M75 22 L79 12", 3.4f),
            new(Second, "M24 18 L43 30 H57 L76 18 L80 48 L88 60 L74 64 L62 78 H38 L26 64 L12 60 L20 48 Z"),
            new(White, "M30 28 L39 35 L30 40 Z M70 28 L61 35 L70 40 Z"),
            new(club => club.Main.Light(.3f), "M30 46 L45 52 L33 54 Z M70 46 L55 52 L67 54 Z"),
            new(White, "M44 60 H56 L50 67 Z"),
            new(White, "M50 67 V71 M50 71 L43 74 M50 71 L57 74", 2.6f),
        ],
        [ // the player's own eleven: three stumps and a star
            new(White, "M36 40 V78 M50 40 V78 M64 40 V78", 6),
            new(Second, "M50 12 L54 22 L65 23 L57 30 L59 40 L50 34 L41 40 L43 30 L35 23 L46 22 Z"),
        ],
    ];

    /// <summary>
    /// An index out of range gives the nearest end: -1 the heron, 12 the stumps and star.
    /// ClubColours.Of clamps in the same way, so emblem and colours still match.
    /// </summary>
    public static IReadOnlyList<Emblem> Of(int club) => all[Math.Clamp(club, 0, all.Length - 1)];

    /// <summary>
    /// Parses the path and makes its paint anew on each call, and frees both at the end.
    /// </summary>
    public void Draw(SKCanvas canvas, ClubColours club)
    {
        using var shape = SKPath.ParseSvgPathData(Path);
        // A width of 0 must switch to filling, since Skia would draw a stroke of that width as a
        // hairline. The round caps are what makes the discs of Dot.
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Colour(club),
            IsStroke = Stroke > 0,
            StrokeWidth = Stroke,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(shape, paint);
    }

    /// <summary>
    /// The club is not needed here; the parameter lets the method stand as a layer's Colour like
    /// the others.
    /// </summary>
    private static SKColor White(ClubColours club) => SKColors.White;

    private static SKColor Second(ClubColours club) => club.Second;

    /// <summary>
    /// A disc made of a line only .01 long, whose round caps give it its shape; the width is
    /// therefore twice the radius. The heron's head, at 46, 32 with radius 10.5, becomes "M46 32
    /// h.01" with width 21 and reaches from 35.5 to 56.5 across. The invariant format matters: a
    /// decimal comma would turn 33.5 into "33,5", which SVG reads as two numbers.
    /// </summary>
    private static Emblem Dot(Func<ClubColours, SKColor> colour, float x, float y, float radius) => new(
        colour, FormattableString.Invariant($"M{x} {y} h.01"), radius * 2);
}
