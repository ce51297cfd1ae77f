namespace Game;

/// <summary>A page that a new player sees once: it drops in, and leaves downwards.</summary>
public abstract class FirstPage : Screen
{
    private const float Away = 800, InSeconds = 1, OutSeconds = .5f;

    private readonly Layers sheet = new();
    private Action? done;

    public override int Order => PageLayer.Page;

    public override bool TakesKeys => true;

    public void Open(Action done)
    {
        this.done = done;
        Owner.On = true;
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

    protected abstract Widget[] Parts();

    protected override Widget Layout()
    {
        sheet.Fill(Parts());
        return sheet;
    }
}
