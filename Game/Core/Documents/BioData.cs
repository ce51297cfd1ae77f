namespace Game;

/// <summary>Who a player is and what he has done so far.</summary>
public sealed class BioData
{
    /// <summary>His own number in the league, his club, and his number there.</summary>
    public int Mid, Tid, Pid;
    public string Name = "", PRoll = "";

    /// <summary>"L" or "R", and a style such as "RIGHT ARM FAST" for who bowls.</summary>
    public string PStyleBat = "", PStyleBowl = "";
    public int JNo, BatInnings, BowlInnings, Runs;
    public string Highscore = "";
    public int Wickets, FiveWI;
    public string DOB = "", LocalClub = "", Country = "";
    public int? Fifties, Hundreds;
    public float Ave;
    public string Bio = "";
}
