using System.Security.Cryptography;

namespace Game;

/// <summary>A new account owns just enough players for an eleven in each league, of any clubs; better ones have to be bought.</summary>
internal static class FirstPlayers
{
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
        var (players, eleven) = (league.BioData.ToArray(), new List<BioData>());
        RandomNumberGenerator.Shuffle(players.AsSpan());
        // The keeper comes first: without one no eleven may play.
        foreach (var player in players.OrderByDescending(each => UltimateTeamDataHandler.RoleOf(each) == UltimateTeamPlayerType.WK))
        {
            var isSecondKeeper = eleven.Count > 0 && UltimateTeamDataHandler.RoleOf(player) == UltimateTeamPlayerType.WK;
            if (eleven.Count < UltimateTeamDataHandler.MAX_PLAYER_CURRENT_SQUAD && !isSecondKeeper && UltimateTeamDataHandler.Problem(eleven, player) is null)
            {
                eleven.Add(player);
            }
        }
        owned.AddRange(eleven.Select(player => player.Mid));
    }
}
