namespace Game;

/// <summary>What the director of the scenes does in each step, besides what a <see cref="Staging"/> says.</summary>
public static class SceneAction
{
    public const int
        HandedBack = -1,
        WalkOut = 0,
        WalkedOut = 1,
        BatsmanExit = 3,
        BatsmanEntry = 4,
        None = 25,
        Stopped = 100;
}
