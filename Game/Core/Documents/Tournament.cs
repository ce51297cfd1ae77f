namespace Game;

/// <summary>The clubs of a league. A club's place is its team index everywhere.</summary>
public sealed class Tournament
{
    public Team[] Teams = [];
}

/// <summary>A club in the list of its league.</summary>
public sealed class Team
{
    /// <summary>The short code also names the club's squad document.</summary>
    public string Name = "", Abbr = "", Ranking = "";
    public int Id;
}
