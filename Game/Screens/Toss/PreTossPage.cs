namespace Game;

/// <summary>The player calls the coin.</summary>
public abstract class PreTossPageBase : MatchPage
{
    public override void ShowMe() => After(0, GameModelScript.playerLookAtCoin);
}

/// <summary>In a match against the computer.</summary>
public sealed class PreTossPage : PreTossPageBase;
