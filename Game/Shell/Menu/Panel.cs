namespace Game;

/// <summary>
/// A page of the menu. The hub knows it, and whoever opens it calls <see cref="Show"/>. What ticks behind a closed page,
/// such as a countdown, goes on: only <see cref="panel"/> is hidden.
/// </summary>
public abstract class Panel : Component
{
    /// <summary>All that is seen of the page.</summary>
    public SceneObject panel { get; private set; } = null!;

    protected GameController gameController = null!;

    private PanelPage page = null!;

    /// <summary>It takes the place of the page before; otherwise it opens over that page, which waits for it.</summary>
    protected virtual bool IsFullScreen => true;

    /// <summary>Hides the pages behind it while it shows.</summary>
    protected virtual bool Covers => true;

    /// <summary>Opens also in a match, whose picture is sharp; the ground behind the menu is out of focus anyway.</summary>
    protected virtual bool Softens => false;

    /// <summary>The pages that were opened over this one, the last one first.</summary>
    protected IEnumerable<Panel> Later => page.Later.Select(static later => later.Owner.Parent!.Get<Panel>()!);

    /// <summary>What the back key does here; null leaves it to the page below.</summary>
    protected virtual Action? Back => null;

    public void AssignGameController(GameController hub)
    {
        gameController = hub;
        Initialise();
    }

    /// <summary>Takes from the hub what the page needs; shows nothing yet.</summary>
    public virtual void Initialise()
    {
    }

    /// <summary>The parts of the layout are there from now on.</summary>
    public virtual void Show() => ShowAgain();

    /// <summary>Comes back as it was left.</summary>
    public void ShowAgain()
    {
        if (IsFullScreen)
        {
            page.ComeToFront();
            gameController.currentPanel = this;
        }
        if (Back is { } back)
        {
            OLNavigationCn.AddBackCallBack(back);
        }
        _ = page.Tree;
        panel.On = true;
    }

    public virtual void Disable() => panel.On = false;

    /// <summary>Puts the choices that the page owns back to their start.</summary>
    public virtual void ResetAll()
    {
    }

    protected abstract Widget Layout();

    protected override void Ready()
    {
        panel = new SceneObject("Panel", Owner) { On = false };
        page = panel.Add(new PanelPage(Layout, Covers, Softens));
    }
}
