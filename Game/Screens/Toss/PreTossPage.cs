namespace Game;

/// <summary>The player calls the coin.</summary>
public sealed class PreTossPage : MatchPage
{
    public override void ShowMe() => After(0, GameModelScript.playerLookAtCoin);
}
