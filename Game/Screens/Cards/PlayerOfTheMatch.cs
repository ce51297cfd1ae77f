namespace Game;

/// <summary>Chooses the best man of a side. Runs and wickets bring points; between equals all-rounders come first, then batsmen.</summary>
public static class PlayerOfTheMatch
{
    private const float RunPoints = .2f, WicketPoints = 3, WorstEconomy = 50;

    private enum Role
    {
        None,
        Bowler,
        Batsman,
        AllRounder,
    }

    /// <summary>Of the side that has won; when nobody has, of whichever was better, or else batted first.</summary>
    /// <param name="winners">0 the player's side, 1 the opponent's, -1 for neither.</param>
    public static (int Side, int Player) Choose(int winners)
    {
        var best = new[] { GetManOfTheMatch(0), GetManOfTheMatch(1) };
        var first = Sides.FirstClub == CONTROLLER.opponentTeamIndex ? 1 : 0;
        var side = winners >= 0 ? winners : GetPoints(1 - first, best[1 - first]) > GetPoints(first, best[first]) ? 1 - first : first;
        return (side, best[side]);
    }

    /// <param name="TeamID">0 the player's side, 1 the opponent's.</param>
    /// <returns>The best player's place in the side; -1 where nobody has earned it.</returns>
    public static int GetManOfTheMatch(int TeamID) => BestOf(CONTROLLER.PlayingTeamList[TeamID].PlayerList);

    /// <returns>The best player's place in the side; -1 where nobody has earned it.</returns>
    public static int BestOf(PlayerInfo[] side)
    {
        var best = Best(side, static player => Points(player));
        return best >= 0 ? best : Best(side, Economy);
    }

    public static int GetPoints(int TeamID, int PlayerID) => PlayerID < 0 ? 0 : Points(CONTROLLER.PlayingTeamList[TeamID].PlayerList[PlayerID]);

    public static int Points(PlayerInfo player) => (int)(RunPoints * player.BatsmanList.RunsScored + WicketPoints * player.BowlerList.Wicket);

    /// <summary>How far a bowler stayed below the worst that counts.</summary>
    private static float Economy(PlayerInfo player)
    {
        var bowler = player.BowlerList;
        return bowler.BallsBowled < 1
            ? 0
            : WorstEconomy - MathF.Round((float)bowler.RunsGiven / bowler.BallsBowled * RunRate.BallsOfAnOver * 100, MidpointRounding.ToEven) / 100;
    }

    private static int Best(PlayerInfo[] side, Func<PlayerInfo, float> rate)
    {
        var (holder, best) = (-1, 0f);
        for (var player = 0; player < side.Length; player++)
        {
            var rating = rate(side[player]);
            if (rating > best || (rating > 0 && rating == best && IsPreferred(side[player], side[holder])))
            {
                (holder, best) = (player, rating);
            }
        }
        return holder;
    }

    private static bool IsPreferred(PlayerInfo player, PlayerInfo holder)
    {
        var (role, other) = (RoleOf(player), RoleOf(holder));
        // Whoever has made no run counts as a bowler when he is tried.
        role = role == Role.None ? Role.Bowler : role;
        return (role, other) switch
        {
            (_, Role.None) => false,
            (Role.AllRounder, not Role.AllRounder) => true,
            (Role.Bowler, Role.Bowler) => player.BowlerList.RunsGiven < holder.BowlerList.RunsGiven,
            (Role.Batsman, Role.Bowler) => true,
            (not Role.Bowler, _) when role == other => player.BatsmanList.BallsPlayed < holder.BatsmanList.BallsPlayed,
            _ => false,
        };
    }

    private static Role RoleOf(PlayerInfo player) => (player.BatsmanList.RunsScored > 0, player.BowlerList.Wicket > 0) switch
    {
        (true, true) => Role.AllRounder,
        (true, false) => Role.Batsman,
        (false, true) => Role.Bowler,
        _ => Role.None,
    };
}
