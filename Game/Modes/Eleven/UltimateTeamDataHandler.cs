namespace Game;

/// <summary>What a player does in an eleven of all clubs.</summary>
public enum UltimateTeamPlayerType { BAT, BWL, A_R, WK }

/// <summary>Whom an eleven of all clubs may hold.</summary>
public static class UltimateTeamDataHandler
{
    public const int MAX_PLAYER_CURRENT_SQUAD = 11, MaxPlayersFromAClub = 3;

    /// <summary>Bowlers and all-rounders in a full eleven; the others are batters and keepers.</summary>
    public const int MinBowlerOrAllrounderInU11 = 5, MaxBowlerOrAllrounderInU11 = 10, MinBatsmanInU11 = 1, MaxBatsmanInU11 = 6;

    /// <summary>A role's code may go on after a "$".</summary>
    public static UltimateTeamPlayerType RoleOf(BioData player) => player.PRoll.Split('$')[0] switch
    {
        "BOW" => UltimateTeamPlayerType.BWL,
        "A-R" => UltimateTeamPlayerType.A_R,
        "WK" or "WKB" => UltimateTeamPlayerType.WK,
        _ => UltimateTeamPlayerType.BAT,
    };

    public static bool Bowls(BioData player) => RoleOf(player) is UltimateTeamPlayerType.BWL or UltimateTeamPlayerType.A_R;

    /// <summary>Why a player may not come in, or null.</summary>
    /// <param name="leaves">Who makes room for him; null where a place is free.</param>
    public static string? Problem(IReadOnlyCollection<BioData> eleven, BioData comes, BioData? leaves = null)
    {
        var others = eleven.Where(player => player != leaves).ToArray();
        if (comes.Tid != leaves?.Tid && others.Count(player => player.Tid == comes.Tid) >= MaxPlayersFromAClub)
        {
            return $"Can't add more than {MaxPlayersFromAClub} players from a single club.";
        }
        if (leaves is not null && Bowls(leaves) == Bowls(comes))
        {
            return null;
        }
        var bowling = others.Count(Bowls) + (Bowls(comes) ? 1 : 0);
        var batting = others.Length + 1 - bowling;
        return Bowls(comes)
            ? bowling > MaxBowlerOrAllrounderInU11 ? $"A minimum of {MinBatsmanInU11} player with batting skills is required" : null
            : batting > MaxBatsmanInU11 ? $"A minimum of {MinBowlerOrAllrounderInU11} players with bowling skills is required" : null;
    }
}
