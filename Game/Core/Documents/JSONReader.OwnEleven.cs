using SkiaSharp;

namespace Game;

/// <summary>Makes a side of the eleven that the player has drafted from all clubs, and its opponents of those whom he has left there.</summary>
public static partial class JSONReader
{
    public static void ParseU11Details()
    {
        var progress = CONTROLLER.totalUserData.userData;
        var saved = (Sides.AreMen ? progress.Tarvo : progress.WTarvo).PlayingXI;
        var squads = CONTROLLER.TeamList.Take(Sides.Clubs).Select(club => Shipped(club.abbrevation)).ToArray();
        // All whom he may draft: some of those who play a match may have left his eleven since it began.
        CONTROLLER.TotalSquadList[0] = new()
        {
            PlayerList = [.. Biographies.BioData.Select(bio => MakeDrafted(bio.Mid, place: 0, squads)).OfType<PlayerInfo>()],
        };
        var players = saved.P11Mid.Select((mid, place) => MakeDrafted(mid, place, squads)).OfType<PlayerInfo>().ToArray();
        if (players.Length != Eleven)
        {
            Log.Write($"The drafted eleven has {players.Length} known players; the side stays as it was.");
            return;
        }
        var (captain, keeper) = (saved.P11Mid.IndexOf(saved.CaptainId), saved.P11Mid.IndexOf(saved.KeeperId));
        var side = new PlayingTeamInfo
        {
            teamName = "UltimateXI",
            abbrevation = "U11",
            teamThemeColor = new SKColor(211, 221, 22),
            patternColor = SKColors.Black,
            helmetColor = new SKColor(248, 255, 77),
            PlayerList = players,
        };
        (players[Math.Max(0, captain)].isCaptain, players[Math.Max(0, keeper)].isKeeper) = (true, true);
        CONTROLLER.PlayingTeamList[0] = side;
    }

    /// <summary>
    /// A club in whose eleven reserves stand in for those who play for the player: a keeper where there is none, bowlers where there
    /// are too few, and else the best batsmen. Each bats before those who do it worse.
    /// </summary>
    public static void ParseU11OppPlayers(string text, int slot, int club)
    {
        if (Read<TeamDetails>(text, "a squad") is not { } squad)
        {
            return;
        }
        var drafted = CONTROLLER.totalUserData.userData.League.PlayingXI.P11Mid;
        var left = squad.PlayerDetails.Where(player => !drafted.Contains(Biographies.Of(club, player.Pid).Mid)).ToLookup(player => player.Pe);
        var (eleven, reserves) = (left[true].ToList(), left[false].ToList());
        while (eleven.Count < Eleven && reserves.Count > 0)
        {
            var (needsKeeper, needsBowler) = (!eleven.Exists(player => player.IsKeeper), eleven.Count(player => player.IsBowler) < FewestBowlers);
            var newcomer = reserves.MaxBy(player => (needsKeeper && player.IsKeeper, player.IsBowler == needsBowler, player.BatAvg))!;
            reserves.Remove(newcomer);
            newcomer.Pe = true;
            var place = eleven.FindIndex(player => player.BatAvg < newcomer.BatAvg);
            eleven.Insert(place < 0 ? eleven.Count : place, newcomer);
        }
        var captain = eleven.Find(player => player.Pid == squad.CaptainIndex) ?? eleven[0];
        var keeper = eleven.Find(player => player.Pid == squad.KeeperIndex) ?? eleven.Find(player => player.IsKeeper)
            ?? eleven.FindLast(player => !player.IsBowler) ?? eleven[^1];
        (captain.IsCaptain, keeper.IsKeeper, squad.CaptainIndex, squad.KeeperIndex) = (true, true, captain.Pid, keeper.Pid);
        squad.PlayerDetails = [.. eleven, .. reserves];
        foreach (var (place, player) in squad.PlayerDetails.Index())
        {
            player.Id = place;
        }
        TakeSquad(squad, slot, club);
    }

    /// <summary>He bats where he was put, whatever he does in his club.</summary>
    private static PlayerInfo? MakeDrafted(int mid, int place, TeamDetails?[] squads)
    {
        if (Biographies.GetBioData(mid) is not { } bio || Array.Find(squads[bio.Tid]?.PlayerDetails ?? [], player => player.Pid == bio.Pid) is not { } detail)
        {
            return null;
        }
        var player = MakePlayer(detail, bio);
        (player.BatsmanList.batsmanOrder, player.BatsmanList.playingXI) = (place, true);
        return player;
    }
}
