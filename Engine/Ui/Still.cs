using SkiaSharp;

namespace Engine;

/// <summary>
/// Keeps a picture of its parts for as long as they look the same. Most of what shows in play changes once a ball, and to
/// draw it anew takes as long as a stand full of people.
/// </summary>
public sealed class Still(params ReadOnlySpan<Widget> parts) : Widget(parts)
{
    private const int MostUnseenSteps = 120;

    /// <summary>Pictures lie on the graphics card, which frees them only where it draws.</summary>
    private static readonly List<Still> kept = [];

    private (int Look, SKMatrix Place) seen, drawn;
    private SKImage? picture;
    private SKPoint corner;
    private long lastSeen;

    /// <summary>It grows and turns as a whole, and its picture with it: letters and outlines take long to draw in each new size.</summary>
    public bool Flies { get; init; }

    internal override bool ShowsKept(SKCanvas canvas)
    {
        var (look, reach) = (new HashCode(), SKRect.Empty);
        if ((Rehearsal.IsDirect && !Flies) || canvas.Context is not { } card || !(Flies ? TellParts(ref look, ref reach) : TellLook(ref look, ref reach)))
        {
            return false;
        }
        lastSeen = Clock.Steps;
        var (before, place) = (seen, Flies ? SKMatrix.CreateScale(Overlay.Scale, Overlay.Scale) : canvas.TotalMatrix);
        seen = (look.ToHashCode(), place);
        if (seen != drawn)
        {
            // While they move or fade, a new picture of them would be out of date with the next one.
            if (seen != before && drawn != default && !Flies)
            {
                return false;
            }
            Keep(card, place, SKRectI.Ceiling(place.MapRect(reach)));
        }
        if (picture is not null && Flies)
        {
            canvas.Concat(place.Invert());
            canvas.DrawImage(picture, corner, new SKSamplingOptions(SKFilterMode.Linear));
        }
        else if (picture is not null)
        {
            canvas.ResetMatrix();
            canvas.DrawImage(picture, corner, SKSamplingOptions.Default);
        }
        return true;
    }

    /// <summary>Frees the pictures of parts that show no more; all of them before the card's canvas goes.</summary>
    internal static void Sweep(bool all = false)
    {
        foreach (var still in kept)
        {
            if (all || Clock.Steps - still.lastSeen > MostUnseenSteps || Clock.Steps < still.lastSeen)
            {
                still.picture?.Dispose();
                (still.picture, still.drawn) = (null, default);
            }
        }
        kept.RemoveAll(static still => still.picture is null);
    }

    private void Keep(GRRecordingContext card, SKMatrix place, SKRectI room)
    {
        picture?.Dispose();
        (picture, drawn) = (null, seen);
        room.Intersect(new SKRectI(0, 0, (int)App.Size.X, (int)App.Size.Y));
        if (room.Width <= 0 || room.Height <= 0)
        {
            return;
        }
        using var surface = SKSurface.Create(card, budgeted: false, new SKImageInfo(room.Width, room.Height));
        surface.Canvas.Clear();
        surface.Canvas.Translate(-room.Left, -room.Top);
        surface.Canvas.Concat(place);
        DrawParts(surface.Canvas);
        (picture, corner) = (surface.Snapshot(), new SKPoint(room.Left, room.Top));
        if (!kept.Contains(this))
        {
            kept.Add(this);
        }
    }
}
