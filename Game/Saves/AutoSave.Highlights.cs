namespace Game;

/// <summary>What a match knows of its highlights may also stand beside its record.</summary>
public static partial class AutoSave
{
    /// <summary>Takes over the text that stands beside the record, if there is one.</summary>
    public static void ParseInGameHighlightsData()
    {
        var text = EncryptedPrefs.GetString(GenerateFileName() + "HInGame");
        if (text.Split(text.Contains('&') ? '&' : '|') is not [var user, var computer, var path, var id, var call, var toss, ..]
            || PlainNumber.ReadInt(user) is not { } userWickets || PlainNumber.ReadInt(computer) is not { } computerWickets)
        {
            return;
        }
        (CONTROLLER.HighlightsUserWickets, CONTROLLER.HighlightsAIWickets) = (userWickets, computerWickets);
        (CONTROLLER.CurrentHighlightsPath, CONTROLLER.highlightsUniqueId) = (path, id);
        (CONTROLLER.highlightUserTossSelection, CONTROLLER.highlightTossResult) = (call, toss);
    }
}
