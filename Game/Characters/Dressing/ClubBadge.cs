using System.Collections.Concurrent;
using People.Paint;
using SkiaSharp;

namespace Game;

/// <summary>The clubs' emblems as they are stitched on shirts, with one thread: where two colours meet on paper, it stops.</summary>
public static class ClubBadge
{
    private const int Size = 128;

    private static readonly ConcurrentDictionary<int, BadgeMark> marks = [];

    public static BadgeMark Of(int club) => marks.GetOrAdd(club, Stitch);

    private static BadgeMark Stitch(int club)
    {
        var colours = ClubColours.Of(club);
        var (threads, covered) = (new SKColor[Size * Size], new bool[Size * Size]);
        using var picture = new SKBitmap(Size, Size);
        using var canvas = new SKCanvas(picture);
        canvas.Scale(Size / 100f);
        foreach (var shape in Emblem.Of(club))
        {
            canvas.Clear();
            shape.Draw(canvas, colours);
            var colour = shape.Colour(colours);
            for (var i = 0; i < covered.Length; i++)
            {
                if (picture.GetPixel(i % Size, i / Size).Alpha > 127 && threads[i] != colour)
                {
                    (threads[i], covered[i]) = (colour, !covered[i]);
                }
            }
        }
        return new BadgeMark(Size, covered);
    }
}
