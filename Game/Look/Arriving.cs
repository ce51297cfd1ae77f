using SkiaSharp;

namespace Game;

/// <summary>The lines of a page, one below the other. When the page opens they glide in from the right, one after the other.</summary>
public sealed class Arriving : Widget
{
    private const float Seconds = .26f, Apart = .03f, Way = 32;

    private readonly Column column;
    private float since;

    public Arriving(float gap, params ReadOnlySpan<Widget> lines)
    {
        Fill(column = new Column(gap, lines));
        Add(new Opening(() => since = Clock.Real));
    }

    protected override void Paint(SKCanvas canvas)
    {
        var line = 0;
        foreach (var each in column.Children.OfType<Widget>())
        {
            var part = Ease.OutCubic(Math.Clamp((Clock.Real - since - Apart * line++) / Seconds, 0, 1));
            (each.LocalPosition, each.Alpha) = (new Vector3(Way * (1 - part), 0, 0), .02f + .98f * part);
        }
    }
}
