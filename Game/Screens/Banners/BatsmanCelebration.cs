namespace Game;

/// <summary>A batsman's fifty or hundred.</summary>
public sealed class BatsmanCelebration : MatchPage
{
    public void ShowMe(int team, int player) => ShowMe();
}
