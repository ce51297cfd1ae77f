/*
 * Builds the page where a player chooses how to enter a room: two doors, a row beneath them that
 * changes, and the prize list. Show switches that row between opening a private room and typing
 * the ID of a friend's room, and refills the footer to match. The private door and the "Join a
 * room" button call it, and so does MultiplayerController. The page itself neither checks coins
 * nor speaks to the server; that is left to the actions handed to the constructor.
 */
namespace Game;

/// <summary>The ways into a room, and what can be won there. Nothing is paid before the contest begins.</summary>
public sealed class ContestDoors : Widget
{
    private const int LettersOfId = 8, LongestId = 40;
    private const float Wide = 400, Between = 14;

    private readonly Door publicRoom, privateRoom;
    private readonly CellField JoinRoomIDInputField = new(LettersOfId) { MostLetters = LongestId, Capitals = false };
    private readonly Plate ways, idRow;
    private readonly Layers foot = new();
    private readonly Action<string> join;

    /// <param name="find">Goes straight into a room with whoever looks for one.</param>
    /// <param name="join">Takes the ID of a friend's room.</param>
    public ContestDoors(Action back, Action find, Action create, Action<string> join)
    {
        this.join = join;
        // Finishing the entry in the field takes the same path as the footer's button, so both
        // hand over the same trimmed ID.
        JoinRoomIDInputField.Finished += Join;
        publicRoom = new Door("Public room", "Up to four others who look for a game now.", Icon.Squad, "Photos/Clap", ClubColours.Of(2).Main, find);
        privateRoom = new Door("Private room", "Only friends who know the room ID.", Icon.Lock,
            "Photos/Captain/Men/0", ClubColours.Of(0).Main, () => Show(joins: false))
        { IsChosen = true };
        // The width is 2 * 400 + 14 = 814, that of both doors with the gap between them, so the
        // row lines up with them.
        ways = new Plate(Skin.Card, (24, 14), new Row(
            16,
            new Text("Private room", TextStyle.Strong.At(26)).Grow(),
            new Button("Create a room", create, main: true, height: 58).Size(250),
            new Button("Join a room", () => Show(joins: true), height: 58).Size(230))).Size(2 * Wide + Between, 94);
        idRow = new Plate(Skin.Card, (24, 14), new Row(
            22,
            new Column(0, new Text("Room ID", TextStyle.Strong.At(26)), new Text("On your friend's screen", TextStyle.Small, Tone.Text2))
                .Packed(Side.Start).Size(width: 170),
            JoinRoomIDInputField.Named("RoomId").Grow(),
            new Button("Paste", () => JoinRoomIDInputField.Value = App.Clipboard.Trim(), height: 50).Size(112))).Size(2 * Wide + Between, 94);
        Fill(Page.Of(
            PageBackdrop.Dim(),
            Page.Header(MultiplayerController.Mode, "Same balls for all. Most runs win.", back, Page.Wallet()),
            new Space(),
            new Row(
                24,
                new Column(18, new Row(Between, publicRoom.Size(Wide, 330), privateRoom.Size(Wide, 330)), ways, idRow),
                Prizes()).Packed(Side.Stretch, Side.Middle),
            new Space(),
            foot.Size(height: 60)));
        // Comes last because Show sets On for ways and idRow, which must exist by then; from here
        // on just one of the two is on.
        Show(joins: false);
    }

    /// <param name="joins">The player types the ID of a room; otherwise he may open one.</param>
    public void Show(bool joins)
    {
        (ways.On, idRow.On, privateRoom.LeadsBack) = (!joins, joins, joins);
        foot.Fill(
            joins
                ? Page.Foot(new Button("Join the room", Join, main: true, height: 60).Size(280), ("ESC", "Back"), ("ENTER", "Join"))
                : Page.Foot(null, ("ESC", "Back"), ("ENTER", "Create a room")));
        if (joins)
        {
            // An earlier entry is dropped each time, also when MultiplayerController calls Show
            // after a room was not found.
            JoinRoomIDInputField.Value = "";
            JoinRoomIDInputField.Await();
        }
    }

    /// <summary>
    /// The list has one line for each rank from 1 to Multiplayer.Seats, so ContestPurse must hold a
    /// reward for every seat. The fee comes from there too: 200 * .9 is shown as 180.
    /// </summary>
    private static Plate Prizes() => new Plate(Skin.Card, (24, 20), new Column(
        8,
        new Text("Two overs each", TextStyle.Heading.At(30)),
        new Text("Everybody bats against the same bowling, at the same time.", TextStyle.Body, Tone.Text2) { Lines = 2 },
        new Space(2),
        new Column(8, [.. Enumerable.Range(1, Multiplayer.Seats).Select(Prize)]),
        new Space(),
        new Row(10, new Text("Match fee", TextStyle.Strong).Grow(), Money.Coin(26), new Text(PlainNumber.Write(ContestPurse.Fee), TextStyle.Number))))
        .Size(362);

    /// <summary>
    /// The first place alone gets the coin colours. Rank 1 reads "1ST" with 495 coins (450 * 1.1),
    /// rank 5 "5TH" with 275.
    /// </summary>
    private static Plate Prize(int rank) => new(
        rank == 1 ? new Skin(Tone.Coin.Fade(.16f), Radius: 5, Edge: Tone.Coin.Fade(.5f)) : Skin.OtherRow, (14, 4), new Row(
            8,
            new Text($"{rank}{ContestPlace.Suffix(rank)}", TextStyle.Strong.At(20), rank == 1 ? Tone.Coin : Tone.Text).Grow(),
            Money.Coin(22),
            new Text(PlainNumber.Write(ContestPurse.PrizeOf(rank)), TextStyle.Number.At(22), align: Side.End).Size(width: 42)));

    /// <summary>
    /// Trimming turns an entry of mere spaces into an empty one, which
    /// MultiplayerController.VerifyID answers with a message instead of asking the server.
    /// </summary>
    private void Join() => join(JoinRoomIDInputField.Value.Trim());
}
