namespace Game;

/// <summary>What a match knows of its highlights may also stand beside its record; their files lie in a folder of their own.</summary>
public static partial class AutoSave
{
    private const string BesideMatch = "HInGame", MatchFolder = "_MatchHighlights";

    /// <summary>Takes over the text that stands beside the record, if there is one.</summary>
    public static void ParseInGameHighlightsData()
    {
        var text = EncryptedPrefs.GetString(GenerateFileName() + BesideMatch);
        if (text.Split(text.Contains('&') ? '&' : '|') is not [var user, var computer, var path, var id, var call, var toss, ..]
            || PlainNumber.ReadInt(user) is not { } userWickets || PlainNumber.ReadInt(computer) is not { } computerWickets)
        {
            return;
        }
        (CONTROLLER.HighlightsUserWickets, CONTROLLER.HighlightsAIWickets) = (userWickets, computerWickets);
        (CONTROLLER.CurrentHighlightsPath, CONTROLLER.highlightsUniqueId) = (path, id);
        (CONTROLLER.highlightUserTossSelection, CONTROLLER.highlightTossResult) = (call, toss);
    }

    public static void saveIngameHighlightsVariables() => EncryptedPrefs.SetString(GenerateFileName() + BesideMatch, string.Concat(new[]
    {
        PlainNumber.Write(CONTROLLER.HighlightsUserWickets), PlainNumber.Write(CONTROLLER.HighlightsAIWickets), CONTROLLER.CurrentHighlightsPath,
        CONTROLLER.highlightsUniqueId, CONTROLLER.highlightUserTossSelection, CONTROLLER.highlightTossResult, "", "",
    }.Select(field => field + "&")));

    /// <summary>Deletes the highlights of the saved match.</summary>
    public static void deleteHighLights()
    {
        if (Parse(ReadFile())?.Element("HighLights")?.Element("HP")?.Value is { } folder && IsMatchFolder(folder))
        {
            Files.Delete(folder);
        }
    }

    /// <summary>A stored text may name anything: only the folder of one match may be written to or go.</summary>
    private static bool IsMatchFolder(string path) =>
        new[] { CONTROLLER.yourHighlightsFolderPath, CONTROLLER.friendsHighlightsFolderPath }.Any(parent =>
            path.StartsWith(parent, StringComparison.Ordinal) && path.EndsWith(MatchFolder, StringComparison.Ordinal)
            && path.IndexOfAny(['/', '\\'], parent.Length) < 0);
}
