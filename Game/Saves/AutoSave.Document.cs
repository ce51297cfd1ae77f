/*
 * Turns a match into XML text and back. Write builds the text from tables of SavedField, and
 * ParseSavedMatch walks the same tables, so a field added to one of them is both stored and read.
 * Reading has two phases: Read and ReadSide parse the values at once but hand back steps, and the
 * steps run only when none of them is null. They run in list order, the controller's first.
 */
using System.Xml;
using System.Xml.Linq;

namespace Game;

/// <summary>A match as one text: sections of named values, and a line for each player.</summary>
public static partial class AutoSave
{
    private const int UserSide = 0, OpponentSide = 1;

    /// <summary>
    /// Settings that HasClubs demands as indexes into the clubs. In ParseSavedMatch a local of the
    /// same name, the teams element, hides this field.
    /// </summary>
    private static readonly string[] clubs = ["mti", "oti", "BattingTeamIndex", "BowlingTeamIndex"];

    /// <summary>Reads everything before it changes anything, so that a damaged text changes nothing.</summary>
    public static bool ParseSavedMatch(string result)
    {
        if (Parse(result) is not { } root || !HasClubs(root.Element("controller"), CONTROLLER.TeamList.Length))
        {
            return false;
        }
        var (clubs, sides) = (root.Element("teams"), root.Element("players"));
        List<Action?> steps =
        [
            .. Read(root.Element("controller"), SavedMatch.Settings, () => null),
            .. Read(root.Element("gamemodel"), SavedMatch.Over, () => null),
            .. Read(clubs?.Element("myteam"), SavedMatch.UserClub, () => Sides.UserClub),
            .. Read(clubs?.Element("oppteam"), SavedMatch.OpponentClub, () => Sides.OpponentClub),
            ReadSide(sides?.Element("myteam"), UserSide),
            ReadSide(sides?.Element("oppteam"), OpponentSide),
        ];
        // An absent section that is not required is skipped, so it changes nothing. A required one
        // is read even when absent: each field then needs a Missing text or IsOptional, or the
        // whole match is refused.
        foreach (var section in SavedMatch.Others.Where(section => section.IsRequired || root.Element(section.Name) is not null))
        {
            steps.AddRange(Read(root.Element(section.Name), section.Fields, () => null));
        }
        if (steps.Contains(null))
        {
            return false;
        }
        steps.ForEach(step => step!());
        // Stands after the steps, so that no value from the record can overwrite the two wickets.
        // ReturnFromSuperOver sets ten again.
        if (CONTROLLER.isSuperOver && !MatchMode.Now.HasLevels)
        {
            CONTROLLER.totalWickets = 2;
        }
        // Comes last: a readable text beside the record has the final word on the highlights'
        // values, and an unreadable one leaves them alone.
        ParseInGameHighlightsData();
        return true;
    }

    /// <summary>Tells which clubs play in the saved match, and nothing else of it.</summary>
    public static void GetPlayingTeamIndexes()
    {
        if (Parse(ReadFile())?.Element("controller") is { } settings && HasClubs(settings, CONTROLLER.TeamList.Length))
        {
            CONTROLLER.myTeamIndex = ClubIn(settings, "mti");
            CONTROLLER.opponentTeamIndex = ClubIn(settings, "oti");
        }
    }

    /// <summary>Both sides as a tied match left them, whose super over is played; null where they cannot be read.</summary>
    public static PlayingTeamInfo[]? ReadTiedSides()
    {
        // The plain key still holds the tied match while its super over is stored under a key of
        // its own; ReadFile would prefer the super over.
        var sides = Parse(EncryptedPrefs.GetString(GenerateFileName()))?.Element("players");
        return ParseSide(sides?.Element("myteam"), UserSide) is { } user && ParseSide(sides?.Element("oppteam"), OpponentSide) is { } opponent
            ? [user, opponent]
            : null;
    }

    private static string Write() => new XElement(
        "SavedDetail",
        Section("controller", SavedMatch.Settings, null),
        Section("gamemodel", SavedMatch.Over, null),
        new XElement(
            "teams",
            Section("myteam", SavedMatch.UserClub, Sides.UserClub),
            Section("oppteam", SavedMatch.OpponentClub, Sides.OpponentClub)),
        new XElement("players", WriteSide("myteam", UserSide), WriteSide("oppteam", OpponentSide)),
        SavedMatch.Others.Where(section => section.IsWritten()).Select(section => Section(section.Name, section.Fields, null)))
        .ToString(SaveOptions.DisableFormatting);

    private static XElement Section<T>(string name, IEnumerable<SavedField<T>> fields, T owner) =>
        new(name, Written(fields, owner).Select(field => new XElement(field.Name, field.Write(owner))));

    /// <summary>
    /// A field without a condition is written. One that is left out needs a Missing text or
    /// IsOptional, or the record cannot be read again.
    /// </summary>
    private static IEnumerable<SavedField<T>> Written<T>(IEnumerable<SavedField<T>> fields, T owner) =>
        fields.Where(field => field.IsWritten?.Invoke(owner) ?? true);

    private static XElement WriteSide(string name, int slot)
    {
        var (side, fields) = (CONTROLLER.PlayingTeamList[slot], SavedPlayer.Of(slot));
        var section = Section(name, SavedPlayer.Side(slot), side);
        section.AddFirst(side.PlayerList.Select(player => WritePlayer(player, fields)));
        return section;
    }

    private static XElement WritePlayer(PlayerInfo player, IReadOnlyList<SavedField<PlayerInfo>> fields) =>
        new("player", Written(fields, player).Select(field => new XAttribute(field.Name, field.Write(player))));

    /// <summary>What the fields of a section set; null among them where one is missing or damaged.</summary>
    private static IEnumerable<Action?> Read<T>(XElement? section, IEnumerable<SavedField<T>> fields, Func<T> owner)
    {
        foreach (var field in fields)
        {
            var texts = section?.Elements(field.Name).Select(element => element.Value).ToArray() ?? [];
            var read = Reader(field, texts.Length > 0 ? field.Pick(texts) : null);
            // The owner is looked up when the step runs, not now, so a club is asked for only
            // after the controller's steps have set their values.
            yield return read is null ? null : () => read(owner());
        }
    }

    private static Action<T>? Reader<T>(SavedField<T> field, string? text)
    {
        // With neither a text nor a Missing one, an optional field keeps what its owner holds and
        // any other gives null. A text that field.Read turns down gives null even for an optional
        // field, since Keep is reached only without a text.
        return (text ?? field.Missing) is { } known ? field.Read(known) : field.IsOptional ? Keep : null;

        static void Keep(T owner)
        {
        }
    }

    private static Action? ReadSide(XElement? saved, int slot) =>
        ParseSide(saved, slot) is { } side ? () => CONTROLLER.PlayingTeamList[slot] = side : null;

    private static PlayingTeamInfo? ParseSide(XElement? saved, int slot)
    {
        var (side, fields) = (new PlayingTeamInfo(), SavedPlayer.Of(slot));
        var players = saved?.Elements("player").Select(line => ReadPlayer(line, fields)).ToArray() ?? [];
        var rest = Read(saved, SavedPlayer.Side(slot), () => side).ToArray();
        // The count must be exact: one player line too few or too many voids the side, just as one
        // unreadable line does.
        if (players.Length != SavedPlayer.Eleven || players.Contains(null) || rest.Contains(null))
        {
            return null;
        }
        side.PlayerList = players!;
        Array.ForEach(rest, step => step!());
        return side;
    }

    private static PlayerInfo? ReadPlayer(XElement line, IReadOnlyList<SavedField<PlayerInfo>> fields)
    {
        var player = SavedPlayer.Make();
        foreach (var field in fields)
        {
            // Values go straight into the player, without steps: he is new, and is thrown away at
            // the first field that fails.
            if (Reader(field, line.Attribute(field.Name)?.Value) is not { } read)
            {
                return null;
            }
            read(player);
        }
        player.ScoreboardName = player.PlayerName;
        return player;
    }

    private static XElement? Parse(string text)
    {
        try
        {
            return text.Length == 0 ? null : XElement.Parse(text);
        }
        catch (XmlException)
        {
            return null;
        }
    }

    /// <param name="count">Clubs of the match's league.</param>
    private static bool HasClubs(XElement? settings, int count) => settings is not null
        && clubs.All(name => ClubIn(settings, name) is >= 0 and var club && club < count);

    /// <summary>
    /// Gives -1 for a missing or unreadable index, which HasClubs refuses. With 8 clubs, 0 to 7
    /// pass, while 8 and -1 do not.
    /// </summary>
    private static int ClubIn(XElement settings, string name) => PlainNumber.ReadInt(settings.Element(name)?.Value ?? "") ?? -1;
}
