namespace Game;

/// <summary>Changes who bats when. Everybody else keeps his place in the order.</summary>
public static class BattingOrder
{
    public static PlayerInfo[] Open(PlayerInfo[] side, int striker, int nonStriker) =>
        [side[striker], side[nonStriker], .. side.Where((_, place) => place != striker && place != nonStriker)];

    /// <param name="position">The place that is free.</param>
    /// <param name="chosen">Where the man stands now who takes it.</param>
    public static PlayerInfo[] Promote(PlayerInfo[] side, int position, int chosen)
    {
        var order = side.ToList();
        order.RemoveAt(chosen);
        order.Insert(position, side[chosen]);
        return [.. order];
    }
}
