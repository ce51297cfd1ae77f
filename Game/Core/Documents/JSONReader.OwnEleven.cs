using SkiaSharp;

namespace Game;

/// <summary>Makes a side of the eleven that the player has drafted from all clubs.</summary>
public static partial class JSONReader
{
    public static void ParseU11Details()
    {
        var progress = CONTROLLER.totalUserData.userData;
        var saved = (Sides.AreMen ? progress.Tarvo : progress.WTarvo).PlayingXI;
        var squads = CONTROLLER.TeamList.Take(Sides.Clubs).Select(club => Shipped(club.abbrevation)).ToArray();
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
        (CONTROLLER.PlayingTeamList[0], CONTROLLER.TotalSquadList[0]) = (side, side);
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
