namespace Game;

/// <summary>
/// A page that opens above another one. When it closes, the back key means again what it did there; when another page
/// takes the place of the one below, it goes too.
/// </summary>
public abstract class PanelAbove : Panel
{
    private Panel? below;
    private Action? backBelow;

    protected sealed override bool IsFullScreen => false;

    protected override Action? Back => Disable;

    /// <summary>Where it is open already, those that were opened over it close first, the last one first.</summary>
    public override void Show()
    {
        Later.OfType<PanelAbove>().ToList().ForEach(static page => page.Disable());
        (below, backBelow) = (gameController.currentPanel, panel.On ? backBelow : OLNavigationCn.GetCurrentBackAction());
        base.Show();
    }

    public override void Disable()
    {
        if (panel.On && backBelow is { } back)
        {
            OLNavigationCn.AddBackCallBack(back);
        }
        base.Disable();
    }

    protected override void Step()
    {
        if (panel.On && gameController.currentPanel != below)
        {
            base.Disable();
        }
    }
}
