using System.Diagnostics;

namespace Game;

/// <summary>Tells how many pictures a second are drawn, for whoever looks for slow ones.</summary>
/// <param name="interval">Seconds between two readings.</param>
public sealed class FPSCounter(float interval) : Screen
{
    private readonly Text fpsText = new("", TextStyle.Label, Tone.Optic) { Glow = true };
    private long last, taken;

    public override int Order => PageLayer.Meter;

    protected override void Begin() => Run(Read);

    protected override Widget Layout() => new Layers(fpsText.At(0, 1, 8, -6), new Drawing(0, 0, (_, _) =>
    {
        var now = Stopwatch.GetTimestamp();
        (taken, last) = (now - last, now);
    }));

    private IEnumerator<Wait> Read()
    {
        while (true)
        {
            fpsText.Value = $"{(taken > 0 ? Stopwatch.Frequency / taken : 0)} FPS";
            yield return interval;
        }
    }
}
