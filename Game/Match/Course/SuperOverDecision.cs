namespace Game;

/// <summary>
/// Who has won a super over: whoever has made more runs in it, else more boundaries in it and the match before, else more
/// sixes, else the player.
/// </summary>
public static class SuperOverDecision
{
    /// <summary>Ends the super over as well: the match comes back as it stood before.</summary>
    /// <returns>The winning club, by its place in the league.</returns>
    public static int Take()
    {
        var runs = Sides.UserClub.currentMatchScores - Sides.OpponentClub.currentMatchScores;
        var (boundaries, sixes) = Lead();
        AutoSave.ReturnFromSuperOver();
        var before = Lead();
        var lead = new[] { runs, boundaries + before.Boundaries, sixes + before.Sixes }.FirstOrDefault(each => each != 0);
        return lead >= 0 ? CONTROLLER.myTeamIndex : CONTROLLER.opponentTeamIndex;
    }

    /// <summary>What the player's side has more than the other.</summary>
    private static (int Boundaries, int Sixes) Lead()
    {
        var (mine, theirs) = (Hit(0), Hit(1));
        return (mine.Boundaries - theirs.Boundaries, mine.Sixes - theirs.Sixes);

        static (int Boundaries, int Sixes) Hit(int side)
        {
            var batsmen = CONTROLLER.PlayingTeamList[side].PlayerList.Select(player => player.BatsmanList).ToArray();
            return (batsmen.Sum(each => each.Fours + each.Sixes), batsmen.Sum(each => each.Sixes));
        }
    }
}
