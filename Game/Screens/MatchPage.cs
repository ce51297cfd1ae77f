namespace Game;

/// <summary>A page or control of a match; it is hidden until the match shows it.</summary>
public abstract class MatchPage : Screen
{
    private MatchPlay? match;

    /// <summary>The page takes the back key.</summary>
    public bool BackKeyEnable { get; protected set; }

    protected MatchPlay GameModelScript => match ??= MatchPlay.Live!;

    public virtual void ShowMe() => Owner.On = true;

    public virtual void HideMe() => Owner.On = false;

    protected override Widget Layout() => new Layers();
}
