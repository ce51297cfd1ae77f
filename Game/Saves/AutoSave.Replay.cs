/*
 * Stores both sides of a match for its highlights and puts them back. saveForHighLightsODI writes
 * players and clubs as XML into the folder that CONTROLLER.CurrentHighlightsPath names;
 * parseHighlightMatch reads that file together with the innings file. Both use ReplayFields, a cut
 * of the player fields of a saved match, so what is left out in writing is not demanded in
 * reading.
 */
using System.Xml.Linq;

namespace Game;

/// <summary>The sides of a match as its highlights show them: two files in the match's folder. No page shows highlights.</summary>
public static partial class AutoSave
{
    private const string PlayersFile = "/playerDetails.dat", InningsFile = "/InningsDetail.json";

    /// <summary>Stand at the end of a player's line.</summary>
    private static readonly string[] looks = ["hd", "hr", "hrc", "bm", "bmc", "ibro", "ibroc", "ib", "sk", "cap", "jno", "ht"];

    public static void saveForHighLightsODI()
    {
        WriteFileforHighLights(new XElement(
            "SavedDetail",
            new XElement("players", WriteReplaySide("myteam", UserSide), WriteReplaySide("oppteam", OpponentSide)),
            new XElement("teams", Section("myteam", SavedMatch.UserClub, Sides.UserClub), Section("oppteam", SavedMatch.OpponentClub, Sides.OpponentClub)))
            .ToString(SaveOptions.DisableFormatting));
        saveIngameHighlightsVariables();
    }

    /// <summary>A match without a folder has no highlights.</summary>
    public static void WriteFileforHighLights(string text)
    {
        // The path can come from a stored text through ParseInGameHighlightsData, hence the first
        // test. The folder is not made here: where it is absent, nothing is written.
        if (IsMatchFolder(CONTROLLER.CurrentHighlightsPath) && Directory.Exists(Files.Folder + CONTROLLER.CurrentHighlightsPath))
        {
            Files.Write(CONTROLLER.CurrentHighlightsPath + PlayersFile, text);
        }
    }

    /// <summary>Puts both sides of the stored match in place of those on the ground, whole or not at all.</summary>
    /// <param name="innings">1 for the second one.</param>
    public static bool parseHighlightMatch(int innings)
    {
        var folder = CONTROLLER.CurrentHighlightsPath;
        if (!IsMatchFolder(folder) || Parse(Files.Read(folder + PlayersFile) ?? "") is not { } root
            || JSONReader.Read<Dictionary<string, string>>(Files.Read(folder + InningsFile), InningsFile)?.GetValueOrDefault("meFirstBatting") is not { } first)
        {
            return false;
        }
        // The order flag is true for "1" with innings 1 and for "0" with any other innings; "1"
        // with innings 0 gives false.
        var (clubs, isInBattingOrder) = (root.Element("teams"), first == (innings == 1 ? "1" : "0"));
        List<Action?> steps =
        [
            .. Read(clubs?.Element("myteam"), SavedMatch.UserClub, () => Sides.UserClub),
            .. Read(clubs?.Element("oppteam"), SavedMatch.OpponentClub, () => Sides.OpponentClub),
        ];
        var (mine, other) = (ReadSide("myteam", UserSide), ReadSide("oppteam", OpponentSide));
        if (steps.Contains(null) || mine is null || other is null)
        {
            return false;
        }
        steps.ForEach(step => step!());
        CONTROLLER.PlayingTeamList = [mine, other];
        return true;

        // Hides the class's own ReadSide, which gives a step instead of a side.
        PlayingTeamInfo? ReadSide(string name, int slot) => ReadReplaySide(root.Element("players")?.Element(name), slot, isInBattingOrder);
    }

    /// <summary>
    /// The opponent's lines also lack isbow, so a side must be read with the slot it was written
    /// with. False sorts before true and OrderBy keeps ties in order, so the looks move to the end
    /// and the rest stays in sequence.
    /// </summary>
    private static SavedField<PlayerInfo>[] ReplayFields(int slot) =>
    [
        .. SavedPlayer.Of(slot)
            .Where(field => field.Name is not ("pid" or "pmid" or "sbfx" or "sifx" or "Status1") && (slot == UserSide || field.Name != "isbow"))
            .OrderBy(field => looks.Contains(field.Name)),
    ];

    private static XElement WriteReplaySide(string name, int slot)
    {
        var (side, fields) = (CONTROLLER.PlayingTeamList[slot], ReplayFields(slot));
        return new XElement(
            name, side.PlayerList.OrderBy(player => player.BatsmanList.batsmanOrder).Select(player => WritePlayer(player, fields)),
            new XElement("inngsplayed", side.inningsPlayed));
    }

    private static PlayingTeamInfo? ReadReplaySide(XElement? saved, int slot, bool isInBattingOrder)
    {
        // OfType drops a line that could not be read, so one damaged player leaves the count short
        // and voids the side.
        var players = saved?.Elements("player").Select(line => ReadPlayer(line, ReplayFields(slot))).OfType<PlayerInfo>().ToArray() ?? [];
        if (players.Length != SavedPlayer.Eleven)
        {
            return null;
        }
        // Bowlers start from the positions kept under the HL names; ParseSide makes no such copy.
        foreach (var runUp in players.Select(player => player.BowlerList.posInfo))
        {
            (runUp.initialOTWPos, runUp.initialATWPos) = (runUp.initialOTWPosHL, runUp.initialATWPosHL);
        }
        return new PlayingTeamInfo
        {
            PlayerList = isInBattingOrder ? [.. players.OrderBy(player => player.BatsmanList.batsmanOrder)] : players,
            inningsPlayed = saved!.Element("inngsplayed")?.Value ?? "no",
        };
    }
}
