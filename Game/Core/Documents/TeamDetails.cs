namespace Game;

/// <summary>A club's squad, as shipped or as the player has changed it.</summary>
public sealed class TeamDetails
{
    public string Name = "", Abbr = "";

    /// <summary>Colours of the club, its kit's pattern and its helmets: red, green and blue joined by "|".</summary>
    public string Tcol = "", Pcol = "", Hcol = "";
    public int Ranking;

    /// <summary>Player ids, not places.</summary>
    public int CaptainIndex, KeeperIndex;
    public PlayerDetail[] PlayerDetails = [];
}

/// <summary>A player of a squad: skills, looks, and whether he is in the eleven.</summary>
public sealed class PlayerDetail
{
    public string Name = "";
    public float BatAvg;
    public bool IsBowler, IsCaptain, IsKeeper;
    public float? BowlAvg;
    public string? BowlHand;

    /// <summary>0 fast, 1 off-spin, 2 leg-spin, 3 medium-fast.</summary>
    public int? BowlType;
    public int Pid;

    /// <summary>
    /// Shapes of head, hair, beard and eyebrows, the last three each with a colour; eyes; skin from 1, the lightest, to 11;
    /// 1 for a cap.
    /// </summary>
    public int Hd, Hr, Hrc;
    public int? Bm, Bmc;
    public int Ibro, Ibroc, Ib, Sk, Cap;
    public float Ht;

    /// <summary>His place in the batting order.</summary>
    public int Id;
    public bool Pe;
}
