namespace Game;

/// <summary>
/// Who has won a super over: whoever has made more runs in it, else more boundaries in it and the match before, else more
/// sixes, else the player.
/// </summary>
public static class SuperOverDecision
{
    /// <summary>The winning club, by its place in the league, as soon as the super over has ended.</summary>
    public static int Winner
    {
        get
        {
            var runs = Sides.UserClub.currentMatchScores - Sides.OpponentClub.currentMatchScores;
            var (over, match) = (Lead(CONTROLLER.PlayingTeamList), AutoSave.ReadTiedSides() is { } sides ? Lead(sides) : default);
            var lead = new[] { runs, over.Boundaries + match.Boundaries, over.Sixes + match.Sixes }.FirstOrDefault(each => each != 0);
            return lead >= 0 ? CONTROLLER.myTeamIndex : CONTROLLER.opponentTeamIndex;
        }
    }

    /// <summary>Ends the super over as well: the match comes back as it stood before.</summary>
    /// <returns>The winning club, by its place in the league.</returns>
    public static int Take()
    {
        var winner = Winner;
        AutoSave.ReturnFromSuperOver();
        return winner;
    }

    /// <summary>What the player's side has more than the other.</summary>
    private static (int Boundaries, int Sixes) Lead(PlayingTeamInfo[] sides)
    {
        var (mine, theirs) = (Hit(0), Hit(1));
        return (mine.Boundaries - theirs.Boundaries, mine.Sixes - theirs.Sixes);

        (int Boundaries, int Sixes) Hit(int side)
        {
            var batsmen = sides[side].PlayerList.Select(player => player.BatsmanList).ToArray();
            return (batsmen.Sum(each => each.Fours + each.Sixes), batsmen.Sum(each => each.Sixes));
        }
    }
}
