namespace Game;

/// <summary>How a panel is drawn: in front of those that were opened before it.</summary>
internal sealed class PanelPage(Func<Widget> layout, bool covers, bool softens) : Screen
{
    private static readonly List<PanelPage> open = [];

    private int order = PageLayer.Panel;

    /// <summary>It keeps its place while it fades.</summary>
    public override int Order => order;

    public override bool TakesKeys => true;

    public override bool Covers => covers;

    public override bool Softens => softens;

    public override float FadeSeconds => .16f;

    /// <summary>The pages that were opened over this one, the last one first.</summary>
    public PanelPage[] Later => open.Contains(this) ? [.. open.Where(page => page.order > order).OrderByDescending(static page => page.order)] : [];

    /// <summary>Where the page is open already, those that were opened over it close.</summary>
    public void ComeToFront()
    {
        foreach (var later in Later)
        {
            later.Owner.On = false;
        }
    }

    protected override Widget Layout() => layout();

    protected override void Shown()
    {
        order = open.Count == 0 ? PageLayer.Panel : open.Max(page => page.order) + 1;
        open.Add(this);
    }

    protected override void Hidden()
    {
        base.Hidden();
        open.Remove(this);
    }
}
