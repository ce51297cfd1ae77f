namespace Game;

/// <summary>Which line praises a catch.</summary>
public static class CatchCommentary
{
    /// <param name="take">The clip with which it was taken.</param>
    public static int Choose(int take, bool inTheSlips) => take switch
    {
        >= 53 and <= 62 or 71 or 72 or 81 or 83 or 87 or 103 => inTheSlips ? 9 : 2,
        44 or 84 or 86 or 305 => inTheSlips ? 9 : 3,
        _ => 0,
    };
}
