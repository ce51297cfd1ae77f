namespace Game;

/// <summary>What the player's hands do for the batsman at the moment.</summary>
public static class UserAction
{
    public const int None = -1, Moving = 10, Striking = 11;
}
