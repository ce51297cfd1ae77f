using SkiaSharp;

namespace Game;

/// <summary>A page that a new player sees once: it drops in before the stadium of the splash, and leaves downwards.</summary>
public abstract class FirstPage : Screen
{
    private const float Away = 800, InSeconds = 1, OutSeconds = .5f;

    private readonly Layers stadium = new() { Alpha = 0 }, sheet = new();
    private Action? done;

    public override int Order => PageLayer.Page;

    public override bool TakesKeys => true;

    public override float FadeSeconds => .3f;

    public void Open(Action done)
    {
        this.done = done;
        Owner.On = true;
        stadium.Vary(0, 1, OutSeconds, value => stadium.Alpha = value);
        sheet.LocalPosition = new Vector3(0, Away, 0);
        sheet.MoveTo(default, InSeconds, local: true).Ease(Ease.OutCubic);
    }

    public void Close()
    {
        if (Owner.On)
        {
            done = null;
            sheet.StopTweens();
            sheet.MoveTo(new Vector3(0, -Away, 0), OutSeconds, local: true).Ease(Ease.InQuad).Then(() => Owner.On = false);
        }
    }

    /// <summary>Only the first press counts.</summary>
    protected void GoOn()
    {
        var next = done;
        done = null;
        next?.Invoke();
    }

    /// <summary>What lies on the picture of the stadium, so that the page can be read.</summary>
    protected abstract void Shade(SKCanvas canvas, SKRect box);

    protected abstract Widget[] Parts();

    protected override Widget Layout()
    {
        stadium.Fill(new Drawing(0, 0, (canvas, box) =>
        {
            PageBackdrop.PaintNight(canvas, box);
            Shade(canvas, box);
        }));
        sheet.Fill(Parts());
        return new Layers(stadium, sheet);
    }
}
