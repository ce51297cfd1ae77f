namespace Game;

/// <summary>The biographies of all players of a league.</summary>
public sealed class Bios
{
    public BioData[] BioData = [];

    public BioData? GetBioData(int mid) => Array.Find(BioData, bio => bio.Mid == mid);

    public int GetIndex(int mid) => Array.FindIndex(BioData, bio => bio.Mid == mid);

    public PlayerIndices GetPlayerIndex(int mid)
    {
        var bio = BioData.First(each => each.Mid == mid);
        return new PlayerIndices(bio.Tid, bio.Pid);
    }

    public int GetMid(int tid, int pid) => Of(tid, pid).Mid;

    /// <summary>The biography of a club's player.</summary>
    public BioData Of(int tid, int pid) => BioData.First(bio => bio.Tid == tid && bio.Pid == pid);
}

/// <summary>A player's club and his number in it.</summary>
public sealed record PlayerIndices(int Tid, int Pid)
{
    public override string ToString() => $"TID:: {Tid}, PID:: {Pid}";
}
