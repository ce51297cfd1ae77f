namespace Game;

/// <summary>Two of four umpires stand in a match, and change ends with every over.</summary>
public abstract partial class GroundPlay
{
    private const int totalUmpireHeadRenderer = 4;

    /// <summary>A match that goes on shows the umpires that it began with.</summary>
    public void setUmpireTexture() =>
        (mainUmpireAnimation.Look, sideUmpireAnimation.Look) = (AutoSave.mainUmpireTexId, AutoSave.sideUmpireTexId);

    private void initUmpireTextId()
    {
        (AutoSave.mainUmpireTexId, AutoSave.sideUmpireTexId) = ChooseUmpires();
        setUmpireTexture();
    }

    protected virtual (int Main, int Side) ChooseUmpires()
    {
        var main = Dice.ForShow.Below(0, totalUmpireHeadRenderer);
        return (main, (main + Dice.ForShow.Below(1, totalUmpireHeadRenderer)) % totalUmpireHeadRenderer);
    }

    private void interChangeUmpireTexture()
    {
        (AutoSave.mainUmpireTexId, AutoSave.sideUmpireTexId) = (AutoSave.sideUmpireTexId, AutoSave.mainUmpireTexId);
        setUmpireTexture();
    }
}
