namespace Game;

/// <summary>Who of a side fields in which slot: slots 1 to 9 are fielders and slot 10 is the bowler.</summary>
public sealed class FieldingPlaces
{
    private const int BowlerSlot = 10;

    private readonly int[] players = new int[BowlerSlot + 1];

    /// <summary>The keeper has no slot.</summary>
    public int Keeper { get; private init; }

    /// <summary>The player in a slot; slot 0 is empty.</summary>
    public int this[int slot] => players[slot];

    public static FieldingPlaces Of(PlayerInfo[] side, int bowler)
    {
        var places = new FieldingPlaces { Keeper = KeeperOf(side) };
        var order = Enumerable.Range(0, side.Length).ToArray();
        (order[0], order[places.Keeper]) = (order[places.Keeper], order[0]);
        var next = 1;
        foreach (var player in order.Skip(1).Take(BowlerSlot))
        {
            places.players[player == bowler ? BowlerSlot : next++] = player;
        }
        return places;
    }

    public static int KeeperOf(PlayerInfo[] side) => Math.Max(0, Array.FindIndex(side, player => player.isKeeper));

    /// <summary>The last bowler takes the place in the field that the new one leaves.</summary>
    /// <returns>The slot that changed besides the bowler's; 0 where none did.</returns>
    public int Exchange(int bowler)
    {
        var slot = Array.IndexOf(players, bowler, 1);
        if (slot is < 1 or BowlerSlot)
        {
            return 0;
        }
        (players[slot], players[BowlerSlot]) = (players[BowlerSlot], players[slot]);
        return slot;
    }
}
