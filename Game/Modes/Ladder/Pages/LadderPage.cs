namespace Game;

/// <summary>A page that only a match with levels has.</summary>
public abstract class LadderPage : MatchPage
{
    protected new LadderMatch GameModelScript => (LadderMatch)base.GameModelScript;
}
