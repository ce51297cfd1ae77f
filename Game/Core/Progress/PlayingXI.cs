namespace Game;

/// <summary>The player's own eleven: master ids by place, -1 where nobody stands.</summary>
public sealed class PlayingXI
{
    public List<int> P11Mid = [.. Enumerable.Repeat(-1, 11)];
    public int CaptainId = -1, KeeperId = -1;

    public bool IsPlayingXI(int mid) => P11Mid.Contains(mid);
}
