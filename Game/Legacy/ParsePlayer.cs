/*
 * Reads a club from XML and merges its players with those the game already holds. Read builds the
 * club: ReadPlayer runs the attributes table over each player element, and OneOfEach then settles
 * keeper and captain. ParsePlayerDetails only fills the three public fields here, whereas
 * GetUpdatedPlayerDetails also replaces the edited side's squad and eleven in CONTROLLER. Both use
 * CONTROLLER.EditTeamIndex, so it must be set before the call. Players are matched by pid, and the
 * known object is kept, so what has been changed on it survives.
 */
using System.Xml.Linq;

namespace Game;

/// <summary>A club of an earlier version with its players. A document that is damaged anywhere changes nothing.</summary>
public static class ParsePlayer
{
    /// <summary>
    /// Size of the playing side, and also the least number of players that GetUpdatedPlayerDetails
    /// accepts.
    /// </summary>
    private const int Eleven = 11;

    /// <summary>The club that was read last, its eleven, and its other players.</summary>
    public static PlayingTeamInfo TotalTeamList = new();
    /// <summary>
    /// These share their player objects with CONTROLLER's lists where a man was already known, so a
    /// change to one shows in both.
    /// </summary>
    public static PlayerInfo[] playingXIPlayerInfo = [], restOfTheTeamPlayerInfo = [];

    /// <summary>What each attribute of a player means; false where its value makes no sense.</summary>
    private static readonly (string Name, Func<PlayerInfo, string, bool> Take)[] attributes =
    [
        Number("pid", static (player, value) => player.BatsmanList.pid = value),
        Text("isBowler", static (player, value) => player.isBowler = value == "True"),
        Text("isKeeper", static (player, value) => player.isKeeper = value == "1"),
        Text("isCaptain", static (player, value) => player.isCaptain = value == "1"),
        Number("id", static (player, value) => player.BatsmanList.batsmanOrder = value),
        Text("pe", static (player, value) => player.BatsmanList.playingXI = value == "True"),
        Number("hd", static (player, value) => player.head = value),
        Number("hr", static (player, value) => player.hair = value),
        Number("hrc", static (player, value) => player.haircolor = value),
        Number("bm", static (player, value) => player.beard = value),
        Number("bmc", static (player, value) => player.beardcolor = value),
        Number("ibro", static (player, value) => player.eyebrow = value),
        Number("ibroc", static (player, value) => player.eyebrowcolor = value),
        Number("ib", static (player, value) => player.eyeball = value),
        Number("sk", static (player, value) => player.skin = value),
        Number("cap", static (player, value) => player.cap = value),
        Text("jno", static (player, value) => player.jerseyno = value),
        Fraction("ht", static (player, value) => player.height = value),
        Text("batHand", static (player, value) => player.BatsmanList.BattingHand = value),
        Fraction("batAvg", static (player, value) =>
        {
            // One average sets both skills, but confidence only in mode 4: a value of 45 gives 45,
            // 45, 45 there and 45, 45, 0 otherwise. PlayModeSelected must therefore be set before
            // the document is read.
            var batsman = player.BatsmanList;
            (batsman.battingSkill, batsman.batsmanTimingSkill, batsman.battingConfidence) = (value, value, CONTROLLER.PlayModeSelected == 4 ? value : 0);
        }),
        Fraction("bowlAvg", static (player, value) => player.BowlerList.bowlingSkill = player.BowlerList.specialBowlingSkill = value),
        Text("bowlHand", static (player, value) => player.BowlerList.BowlingHand = value),
        Text("bowlStyle", static (player, value) => player.BowlerList.Style = value),
        Number("bowlType", static (player, value) => player.BowlerList.bowlType = value, mayBeEmpty: true),
        Number("bowlAction", static (player, value) => player.BowlerList.bowlAction = value),
        Number("bowlOrder", static (player, value) => player.BowlerList.bowlingOrder = value, mayBeEmpty: true),
    ];

    /// <summary>Reads a club. Of the side that is being edited, whoever stands at his place in the eleven already stays the same man.</summary>
    public static PlayingTeamInfo? ParsePlayerDetails(string text)
    {
        if (Read(text) is not { } club)
        {
            return null;
        }
        // An index outside the list, or a list not yet filled, gives no known players; then the
        // eleven come from the document alone.
        var playing = CONTROLLER.PlayingTeamList.ElementAtOrDefault(CONTROLLER.EditTeamIndex)?.PlayerList ?? [];
        var chosen = club.PlayerList.ToLookup(static player => player.BatsmanList.playingXI);
        (TotalTeamList, restOfTheTeamPlayerInfo) = (club, club.PlayerList.Length > Eleven ? [.. chosen[false]] : []);
        // Compares place by place: a man with pid 17 at place 3 stays the known object only if pid
        // 17 is at place 3 of the current eleven too. Elsewhere in the order he is taken anew from
        // the document.
        playingXIPlayerInfo =
        [
            .. chosen[true].Take(Eleven).Select((player, place) => playing.ElementAtOrDefault(place) is { } known && IsSame(known, player) ? known : player),
        ];
        return club;
    }

    /// <summary>
    /// The document says who is in the edited side's squad, and in which order; who was there before keeps what he has become.
    /// The first eleven play.
    /// </summary>
    public static PlayingTeamInfo? GetUpdatedPlayerDetails(string text)
    {
        // Fewer than eleven are refused before anything is stored; the slices below would throw on
        // a shorter squad.
        if (Read(text) is not { PlayerList.Length: >= Eleven } club)
        {
            return null;
        }
        // The index is used directly here, so EditTeamIndex must be valid in both TotalSquadList
        // and PlayingTeamList.
        var squad = removeAddPlayers(CONTROLLER.TotalSquadList[CONTROLLER.EditTeamIndex].PlayerList, club.PlayerList);
        (TotalTeamList, playingXIPlayerInfo, restOfTheTeamPlayerInfo) = (club, squad[..Eleven], squad[Eleven..]);
        CONTROLLER.TotalSquadList[CONTROLLER.EditTeamIndex].PlayerList = squad;
        // Slicing an array copies it: squad and eleven are separate arrays, but hold the same
        // player objects.
        CONTROLLER.PlayingTeamList[CONTROLLER.EditTeamIndex].PlayerList = squad[..Eleven];
        return club;
    }

    private static PlayerInfo[] removeAddPlayers(PlayerInfo[] before, PlayerInfo[] told)
    {
        // The document sets order and membership. With pids 7, 9, 12 before and 9, 20, 7 told, the
        // result is the known 9, a new 20 and the known 7; 12 is dropped.
        var squad = Array.ConvertAll(told, player => Array.FindLast(before, known => IsSame(known, player)) ?? player);
        for (var place = 0; place < squad.Length; place++)
        {
            // Place decides who plays and overrides what "pe" said, on known players as well.
            squad[place].BatsmanList.playingXI = place < Eleven;
        }
        return squad;
    }

    private static bool IsSame(PlayerInfo one, PlayerInfo other) => one.BatsmanList.pid == other.BatsmanList.pid;

    /// <summary>
    /// A team, its name and at least one player are required, and Whole gives null if a single
    /// player is unreadable. A missing "abbr" is merely empty.
    /// </summary>
    private static PlayingTeamInfo? Read(string text) => EarlierXml.Read(text, static root =>
        root.Element("team") is { } team && team.Text("name") is { } name
            && team.Element("PlayerDetails")?.Elements("player").Select(ReadPlayer).Whole() is { } players
            ? new PlayingTeamInfo { teamName = name, abbrevation = team.Text("abbr") ?? "", PlayerList = OneOfEach(players) }
            : null);

    private static PlayerInfo? ReadPlayer(XElement element)
    {
        var player = new PlayerInfo { PlayerName = element.Text("name") ?? "" };
        // An absent attribute leaves the field as PlayerInfo sets it; one that is present but
        // unreadable refuses the player, and with him the document. Only the name is required.
        return element.Text("name") is not null
            && Array.TrueForAll(attributes, attribute => element.Text(attribute.Name) is not { } value || attribute.Take(player, value)) ? player : null;
    }

    /// <summary>Of several keepers or captains the last one counts.</summary>
    private static PlayerInfo[] OneOfEach(PlayerInfo[] players)
    {
        // Where nobody is marked the search gives null, which equals no player, so all marks end
        // up false.
        var (keeper, captain) = (Array.FindLast(players, static player => player.isKeeper), Array.FindLast(players, static player => player.isCaptain));
        Array.ForEach(players, player => (player.isKeeper, player.isCaptain) = (player == keeper, player == captain));
        return players;
    }

    private static (string, Func<PlayerInfo, string, bool>) Text(string name, Action<PlayerInfo, string> take) =>
        (name, (player, value) => Take(player, value, take));

    /// <summary>
    /// With mayBeEmpty an empty text passes and leaves the field untouched; without it, an empty
    /// text is as bad as a wrong one.
    /// </summary>
    private static (string, Func<PlayerInfo, string, bool>) Number(string name, Action<PlayerInfo, int> take, bool mayBeEmpty = false) =>
        (name, (player, value) => PlainNumber.ReadInt(value) is { } number ? Take(player, number, take) : mayBeEmpty && value.Length == 0);

    private static (string, Func<PlayerInfo, string, bool>) Fraction(string name, Action<PlayerInfo, float> take) =>
        (name, (player, value) => PlainNumber.ReadFloat(value) is { } number && Take(player, number, take));

    /// <summary>
    /// Setters return nothing, so this adds the true by which the table reports success.
    /// </summary>
    private static bool Take<T>(PlayerInfo player, T value, Action<PlayerInfo, T> take)
    {
        take(player, value);
        return true;
    }
}
