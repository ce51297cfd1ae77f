namespace Game;

/// <param name="HostWon">Null where nobody has won.</param>
public sealed record MatchEnd(EndReason Reason, bool? HostWon)
{
    private const string Host = "master", Guest = "client";

    public static RoomForm<MatchEnd> Form { get; } = new(
        RoomProperty.endReason,
        static end => [RoomProperty.endReason.Is((int)end.Reason), RoomProperty.winner.Is(end.HostWon is { } hostWon ? hostWon ? Host : Guest : "")],
        static text => new((EndReason)RoomProperty.endReason.Of(text), RoomProperty.winner.Of(text) is { Length: > 0 } winner ? winner == Host : null));

    /// <summary>Which of two endings counts, whoever asks. Each claims to have won: then nobody has.</summary>
    public static MatchEnd Of(MatchEnd one, MatchEnd other) =>
        one.Reason > other.Reason ? one : one.Reason < other.Reason ? other : one == other ? one : one with { HostWon = null };
}
