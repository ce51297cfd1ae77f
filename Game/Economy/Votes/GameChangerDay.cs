using System.Text.Json;

namespace Game;

/// <summary>A day as the service describes it.</summary>
/// <param name="Today">Its theme; 0 for none.</param>
/// <param name="Seconds">Until it ends, from the moment of the answer.</param>
/// <param name="Rewards">Coins for the first, second and third vote.</param>
/// <param name="Yesterday">How the vote for today went.</param>
/// <param name="Tomorrow">Three themes to choose from; none while there is no voting.</param>
public sealed record GameChangerDay(int Today, int Seconds, int[] Rewards, (int Theme, int Percent)[] Yesterday, int[] Tomorrow)
{
    public const int Votes = 3;

    private const int Themes = 17;

    /// <summary>Shown until the service has answered.</summary>
    public static GameChangerDay Usual => new(1, 0, [25, 50, 100], [], [2, 3, 4]);

    /// <summary>The day is the same for everybody.</summary>
    private static (string, string) Anybody => ("UserID", "6");

    /// <summary>Asks for the day. The player waits for no question about it.</summary>
    public static Request GetGameChanger() => ServiceLink.Ask(new("gamechanger", "GameChanger", ("action", "GameChanger"), Anybody));

    /// <summary>Asks which clubs are played with most.</summary>
    public static Request GetDailyLeader() => ServiceLink.Ask(new("dailyleader.json", "DailyLeader", ("action", "dailyleader"), Anybody));

    public static Request Vote(int theme) => ServiceLink.Ask(
        new("voting", "voting", ("action", "Voting"), ("UserID", CONTROLLER.ud_uID), ("VoteOptionID", PlainNumber.Write(theme))) { TakesAnyReply = true });

    /// <summary>Null where the answer makes no sense: then nothing of it counts.</summary>
    public static GameChangerDay? Read(JsonElement reply)
    {
        var tomorrow = Text("tomorrow_option");
        var day = new GameChangerDay(
            PlainNumber.ReadInt(Text("today_option")) ?? -1,
            (int)Math.Clamp(PlainNumber.ReadFloat(Text("end_time")) ?? 0, 0, 1e6f), Numbers(Text("rewardcoins"), '&'), [],
            tomorrow == "0" ? [] : Numbers(tomorrow, '&'));
        var results = (day.Today == 0 ? "0|0$0|0$0|0" : Text("yesterday_result")).Split('$').Select(entry => Numbers(entry, '|')).ToArray();
        var isWhole = day is { Today: >= 0 and < Themes, Seconds: > 0, Rewards.Length: Votes } && (tomorrow == "0" || day.Tomorrow.Length == 3)
            && Array.TrueForAll(results, entry => entry.Length == 2)
            && results.Select(entry => entry[0]).Concat(day.Tomorrow).All(theme => theme is >= 0 and < Themes);
        return isWhole ? day with { Yesterday = [.. results.Select(entry => (entry[0], entry[1]))] } : null;

        string Text(string name) => Request.Find(reply, name)?.ToString() ?? "";
    }

    /// <summary>Empty where one of them is no number.</summary>
    internal static int[] Numbers(string text, char between)
    {
        var numbers = text.Split(between).Select(PlainNumber.ReadInt).ToArray();
        return numbers.Contains(null) ? [] : [.. numbers.OfType<int>()];
    }
}
