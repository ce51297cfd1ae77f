using SkiaSharp;

namespace Game;

/// <summary>A number that is always the present one; it runs to a new value and swells a little meanwhile.</summary>
public sealed class LiveNumber : Widget
{
    private const float Seconds = .5f;

    private readonly Func<int> amount;
    private readonly Text text = new("", TextStyle.Number.At(24));
    private double shown;
    private float seen;
    private int from, goal;
    private float since = -Seconds;

    public LiveNumber(Func<int> amount)
    {
        this.amount = amount;
        shown = from = goal = amount();
        Fill(text);
    }

    protected override SKSize Measure(float room)
    {
        Follow();
        text.Value = CONTROLLER.NumberSystem((int)Math.Round(shown));
        return base.Measure(room);
    }

    private void Follow()
    {
        var now = amount();
        if (now != goal)
        {
            // Who has not been looking sees the new value at once.
            (from, goal, since) = ((int)shown, now, Clock.Real - seen > 1 ? -Seconds : Clock.Real);
        }
        seen = Clock.Real;
        var part = Math.Clamp((Clock.Real - since) / Seconds, 0, 1);
        shown = part >= 1 ? goal : from + (double)(goal - from) * Ease.OutCubic(part);
        text.LocalScale = new Vector3(1 + .18f * MathF.Sin(part * MathF.PI));
    }
}
