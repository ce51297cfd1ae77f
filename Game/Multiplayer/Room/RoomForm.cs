namespace Game;

/// <summary>Something that takes several rows to tell.</summary>
/// <param name="Key">The row that no other form has.</param>
public sealed record RoomForm<T>(RoomProperty Key, Func<T, RoomChange[]> Write, Func<RoomText, T> Read)
{
    public static implicit operator RoomForm<T>(RoomProperty<T> row) => new(row, value => [row.Is(value)], row.Of);
}
