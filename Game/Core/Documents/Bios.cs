namespace Game;

/// <summary>The biographies of all players of a league.</summary>
public sealed class Bios
{
    public BioData[] BioData = [];

    public BioData? GetBioData(int mid) => Array.Find(BioData, bio => bio.Mid == mid);

    /// <summary>The biography of a club's player.</summary>
    public BioData Of(int tid, int pid) => BioData.First(bio => bio.Tid == tid && bio.Pid == pid);
}
