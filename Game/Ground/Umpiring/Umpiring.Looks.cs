namespace Game;

/// <summary>Two of four umpires stand in a match, and change ends with every over.</summary>
public sealed partial class Umpiring
{
    private const int totalUmpireHeadRenderer = 4;

    /// <summary>A match that goes on shows the umpires that it began with.</summary>
    public void setUmpireTexture() =>
        (play.mainUmpireAnimation.Look, play.sideUmpireAnimation.Look) = (AutoSave.mainUmpireTexId, AutoSave.sideUmpireTexId);

    public void initUmpireTextId()
    {
        (AutoSave.mainUmpireTexId, AutoSave.sideUmpireTexId) = play.ChooseUmpires();
        setUmpireTexture();
    }

    public (int Main, int Side) ChooseUmpires()
    {
        var main = Dice.ForShow.Below(0, totalUmpireHeadRenderer);
        return (main, (main + Dice.ForShow.Below(1, totalUmpireHeadRenderer)) % totalUmpireHeadRenderer);
    }

    public void interChangeUmpireTexture()
    {
        (AutoSave.mainUmpireTexId, AutoSave.sideUmpireTexId) = (AutoSave.sideUmpireTexId, AutoSave.mainUmpireTexId);
        setUmpireTexture();
    }
}
