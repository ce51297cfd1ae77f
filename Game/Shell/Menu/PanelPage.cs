namespace Game;

/// <summary>How a panel is drawn: in front of those that were opened before it.</summary>
internal sealed class PanelPage(Func<Widget> layout, bool covers) : Screen
{
    private static readonly List<PanelPage> open = [];

    /// <summary>Pages of a match stand below, popups above.</summary>
    public override int Order => 10 + Math.Max(0, open.IndexOf(this));

    public override bool TakesKeys => true;

    public override bool Covers => covers;

    public override float FadeSeconds => .16f;

    protected override Widget Layout() => layout();

    protected override void Shown() => open.Add(this);

    protected override void Hidden()
    {
        base.Hidden();
        open.Remove(this);
    }
}
