namespace Game;

/// <summary>A row of a table, as the service writes it.</summary>
/// <param name="Idx">Who it is; a service may leave it out for others.</param>
public sealed record LB_Datas(string Rank, string Name, string Points, string Idx);

/// <summary>Fetches the tables of the best players.</summary>
public sealed partial class PHPManager
{
    /// <summary>Both leagues have a place in the list of clubs, and the own eleven comes after them.</summary>
    private const int NinthClub = 9;

    private static readonly string[] periods = ["daily", "weekly", "monthly"];

    private static bool IsOneClub => Progress.Tarvo.Hid == Progress.WTarvo.Hid;

    /// <param name="table">All players, the men's home club, the women's, the own elevens.</param>
    /// <param name="period">Today, this week, this month.</param>
    public Request GetLBdatasFromServer(int table, int period)
    {
        var whose = table switch
        {
            1 => Of(1, Progress.Tarvo.Hid + 1),
            2 => Of(2, Progress.WTarvo.Hid + 1),
            3 => Of(3, NinthClub),
            _ => [],
        };
        return ServiceLink.Ask(new(GetActionName(table, period), "leaderboard", [("action", "lbdatas"), Uid, .. whose])
        {
            Message = "Loading the leaderboard... Please wait...",
        });

        static (string, string)[] Of(int league, int club) => [("cid", PlainNumber.Write(league)), ("tid", PlainNumber.Write(club))];
    }

    /// <summary>Who has one club in both leagues has one table for it.</summary>
    private static string GetActionName(int table, int period) => table switch
    {
        0 => "club_",
        3 => "team_",
        1 when IsOneClub => "team_",
        _ => "",
    } + "leaderboard_" + periods[period];
}
