namespace Game;

/// <summary>A row of the tables of the best players, as the service writes it.</summary>
/// <param name="Idx">Who it is; a service may leave it out for others.</param>
public sealed record LB_Datas(string Rank, string Name, string Points, string Idx)
{
    /// <summary>Both leagues have a place in the list of clubs, and the own eleven comes after them.</summary>
    private const int NinthClub = 9;

    private static readonly string[] periods = ["daily", "weekly", "monthly"];

    /// <param name="table">All players, the men's home club, the women's, the own elevens.</param>
    /// <param name="period">Today, this week, this month.</param>
    public static Request GetLBdatasFromServer(int table, int period)
    {
        var (men, women) = (CONTROLLER.totalUserData.userData.Tarvo.Hid, CONTROLLER.totalUserData.userData.WTarvo.Hid);
        var whose = table switch
        {
            1 => Of(1, men + 1),
            2 => Of(2, women + 1),
            3 => Of(3, NinthClub),
            _ => [],
        };
        var path = GetActionName(table, isOneClub: men == women) + periods[period];
        return ServiceLink.Ask(new(path, "leaderboard", [("action", "lbdatas"), Endpoint.Uid, .. whose])
        {
            Message = "Loading the leaderboard... Please wait...",
        });

        static (string, string)[] Of(int league, int club) => [("cid", PlainNumber.Write(league)), ("tid", PlainNumber.Write(club))];
    }

    /// <summary>Who has one club in both leagues has one table for it.</summary>
    private static string GetActionName(int table, bool isOneClub) => table switch
    {
        0 => "club_",
        3 => "team_",
        1 when isOneClub => "team_",
        _ => "",
    } + "leaderboard_";
}
