namespace Game;

/// <summary>Both scores are level: a super over decides.</summary>
public sealed class InGameSuperOver : MatchPage
{
    public override void ShowMe() => After(0, GameModelScript.StartSuperoverGame);
}
