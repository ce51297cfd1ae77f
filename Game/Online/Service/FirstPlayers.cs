using System.Security.Cryptography;

namespace Game;

/// <summary>A new account owns an eleven in each league, of any clubs, and four players to choose from; better ones have to be bought.</summary>
internal static class FirstPlayers
{
    private const int Keepers = 1, Batters = 6, Bowlers = 8;

    public static void Give(Account account)
    {
        Fill(account.Men, CONTROLLER.allTeamBiosMen);
        Fill(account.Women, CONTROLLER.allTeamBiosWomen);
    }

    private static void Fill(List<int> owned, Bios league)
    {
        if (owned.Count > 0)
        {
            return;
        }
        var (players, squad) = (league.BioData.ToArray(), new List<BioData>());
        RandomNumberGenerator.Shuffle(players.AsSpan());
        foreach (var player in players)
        {
            var (most, isAlike) = KindOf(player);
            if (squad.Count(isAlike) < most && squad.Count(each => each.Tid == player.Tid) < UltimateTeamDataHandler.MaxPlayersFromAClub)
            {
                squad.Add(player);
            }
        }
        owned.AddRange(squad.Select(player => player.Mid));
    }

    /// <summary>How many of his kind there are, and who else is of it.</summary>
    private static (int Most, Func<BioData, bool> IsAlike) KindOf(BioData player) =>
        UltimateTeamDataHandler.Bowls(player) ? (Bowlers, UltimateTeamDataHandler.Bowls)
        : Keeps(player) ? (Keepers, Keeps)
        : (Batters, static each => !UltimateTeamDataHandler.Bowls(each) && !Keeps(each));

    private static bool Keeps(BioData player) => UltimateTeamDataHandler.RoleOf(player) == UltimateTeamPlayerType.WK;
}
