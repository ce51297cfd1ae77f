namespace Game;

/// <summary>Asks for the theme of the day, and votes for the next one. The player waits for none of it.</summary>
public sealed partial class PHPManager
{
    /// <summary>The day is the same for everybody.</summary>
    private static readonly (string, string) anybody = ("UserID", "6");

    public Request GetGameChanger() => ServiceLink.Ask(new("gamechanger", "GameChanger", ("action", "GameChanger"), anybody));

    public Request GetDailyLeader() => ServiceLink.Ask(new("dailyleader.json", "DailyLeader", ("action", "dailyleader"), anybody));

    public Request Vote(int theme) => ServiceLink.Ask(
        new("voting", "voting", ("action", "Voting"), ("UserID", CONTROLLER.ud_uID), ("VoteOptionID", PlainNumber.Write(theme))) { TakesAnyReply = true });
}
