/*
 * Builds the page with the two doors and keeps its looks in step with the search for a room.
 * Choose switches between creating and joining, and the field joins then decides what a press, the
 * Enter key and the main button do. GoOn is where these meet: it leads to the host's set-up, to
 * the room found on the network or to the one whose ID was typed. While the page is on, Step calls
 * LookForRooms and then LookForHost, which ends in ShowSearch, so rows and buttons follow the
 * search without being told of each change.
 */
namespace Game;

/// <summary>Two doors, and below them what has been found on the network and the field for a room's ID.</summary>
public sealed partial class MultiplayerMenus
{
    internal const string Mode = "Local rivals";

    /// <summary>
    /// The field is made for an ID of 8 letters, but its limit is 60, so that a longer address can
    /// be entered too.
    /// </summary>
    private const int LettersOfId = 8, LettersOfAddress = 60;
    /// <summary>A longer name has no room on a button.</summary>
    private const int ShortName = 10;

    /// <summary>
    /// The rows below are as wide as both doors with their gap: 2 * 400 + 14 = 814.
    /// </summary>
    private const float Wide = 400, Between = 14, SecondsToUnfold = .3f;

    private readonly CellField roomIdInputLocal = new(LettersOfId) { MostLetters = LettersOfAddress };
    private readonly Door create, join;
    private readonly Layers foot = new();
    private readonly Plate foundRow, idRow, LocalMPTutorial;
    private readonly Text host = new("", TextStyle.Strong.At(26));
    private readonly WaitNote searching = new("Looking for the room") { On = false };
    private readonly Button joinFound, go, help;
    /// <summary>
    /// Which door is chosen. Only Choose sets it, because the rows, labels and door height have to
    /// change with it.
    /// </summary>
    private bool joins;

    public MultiplayerMenus()
    {
        selectTeamScreen = new(this);
        matchMakingScreen = new(this);
        create = new("Create a room", "You set the match, your friend joins you.", Icon.Plus,
            "Photos/Captain/Men/0", ClubColours.Of(0).Main, () => Press(joins: false));
        join = new("Join a room", "Type the room ID that your friend sees.", Icon.Door, "Photos/Wave", ClubColours.Of(4).Main, () => Press(joins: true));
        go = new Button("", GoOn, main: true, height: 60).Size(280);
        joinFound = new Button("", JoinFound, main: true, height: 52).Named("JoinFound").Size(210);
        help = Page.Sign(Icon.Info, () => ShowHelp(true), 50).Named("Help");
        // Finishing the field does the same as the main button, so GoOn itself has to cope with an
        // empty field and a running search.
        roomIdInputLocal.Finished += GoOn;
        foundRow = new Plate(Skin.Card with { Bar = Tone.Optic }, new Edges(24, 10, 20, 10), new Row(
            16,
            Icon.Wifi.Sized(30, Tone.Optic, 2.4f),
            new Column(0, host, new Text("Found on your network", TextStyle.Small, Tone.Text2)).Packed(Side.Start).Grow(),
            joinFound)).Size(2 * Wide + Between, 80);
        idRow = new Plate(Skin.Card, (24, 14), new Row(
            22,
            new Column(0, new Text("Room ID", TextStyle.Strong.At(26)), new Text("On your friend's screen", TextStyle.Small, Tone.Text2))
                .Packed(Side.Start).Size(width: 170),
            roomIdInputLocal.Named("RoomId").Grow(),
            new Button("Paste", Paste, height: 50).Size(112))).Size(2 * Wide + Between, 94);
        LocalMPTutorial = HowItWorks();
    }

    /// <summary>The doors leave room for what stands below them.</summary>
    private float DoorHeight => 420 - (joins ? 90 : 0) - (foundRow.On ? 68 : 0);

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(wash: ClubColours.Of(0).Main),
        Page.Header(Mode, "One against one", Leave, help),
        new Space(),
        new Row(24, new Column(18, new Row(Between, create, join), foundRow, idRow), LocalMPTutorial).Packed(Side.Stretch, Side.Middle),
        new Space(),
        foot.Size(height: 60));

    private static Row Point(string number, string title, string text) => new Row(
        14,
        new Plate(new Skin(Tone.Chalk, Radius: 17), 0, new Text(number, TextStyle.Number.At(22), Tone.Ink, Side.Middle).At(.5f, .5f)).Size(34, 34),
        new Column(0, new Text(title, TextStyle.Strong), new Text(text, TextStyle.Small, Tone.Text2) { Lines = 3 }.Size(width: 230))
            .Packed(Side.Start)).Packed(Side.Start);

    private Plate HowItWorks() => new Plate(Skin.Card, 24, new Column(
        18,
        new Text("How it works", TextStyle.Heading.At(30)),
        Point("1", "Same network", "Both computers use the same router or hotspot."),
        Point("2", "One creates", "The game shows a room ID. Send it, or read it aloud."),
        Point("3", "One joins", "Type the room ID, choose a club, and play."),
        new Space(),
        new Button("Got it", () => ShowHelp(false), height: 50))).Size(330);

    /// <summary>By itself it opens on the first visit only.</summary>
    private void ShowHelpOnce()
    {
        const string key = "ShowLPTut";
        // The key is looked up before it is set; the other way round the card would never open by
        // itself.
        ShowHelp(!Preferences.Has(key));
        Preferences.Set(key, 1);
    }

    /// <summary>
    /// Card and help button take turns: the button is there only while the card is closed.
    /// </summary>
    private void ShowHelp(bool isOpen) => (LocalMPTutorial.On, help.On) = (isOpen, !isOpen);

    /// <summary>A press on the chosen door goes through it, once the player has said where to.</summary>
    private void Press(bool joins)
    {
        // The first press on the other door only chooses it. Show begins with the door for
        // creating already chosen, so one press goes through that one, while the door for joining
        // does nothing more until an ID is typed.
        if (this.joins != joins)
        {
            Choose(joins);
            if (joins)
            {
                // Who has come here by keys types the room's ID at once, too.
                Screen.BeginAnew();
            }
        }
        else if (!joins || roomIdInputLocal.Value.Length > 0)
        {
            GoOn();
        }
    }

    private void Choose(bool joins)
    {
        // This must be set before Fold, which works out the door height from it.
        this.joins = joins;
        create.IsChosen = !joins;
        join.IsChosen = joins;
        idRow.On = joins;
        roomIdInputLocal.Value = "";
        go.Value = joins ? "Join the room" : "Create a room";
        foot.Fill(Page.Foot(new Row(16, searching, go), ("ESC", "Back"), ("ENTER", joins ? "Join" : "Create")));
        Fold();
    }

    /// <summary>
    /// Brings both doors to the height that the rows below leave them: 420 with neither row, 330
    /// with the ID row, 352 with a found room, 262 with both.
    /// </summary>
    private void Fold()
    {
        // On the first call the doors have no height, so from equals to; the second condition
        // below still lets the change run, as it is what gives them their size.
        var (from, to) = (create.Height ?? DoorHeight, DoorHeight);
        if (from != to || create.Height is null)
        {
            // A fold that is still running would go on setting its own heights. The new one starts
            // from the height reached so far, so nothing jumps.
            create.StopTweens();
            create.Vary(from, to, SecondsToUnfold, height =>
            {
                create.Size(Wide, height);
                join.Size(Wide, height);
            }).Ease(Ease.OutCubic).RealTime();
        }
    }

    private void GoOn()
    {
        // An empty field means the room that was found, if one is shown. A typed ID goes before
        // it, even while that row is on.
        if (joins && roomIdInputLocal.Value.Length == 0 && foundRow.On)
        {
            JoinFound();
        }
        else if (joins)
        {
            JoinManualLP();
        }
        else if (!IsJoining)
        {
            // Disable also stops listening for rooms, which Show starts again when the player
            // returns to the doors.
            Disable();
            selectTeamScreen.Show();
        }
    }

    private void Paste() => roomIdInputLocal.Value = App.Clipboard.Trim();

    private void JoinFound()
    {
        // The room is asked for again at the press, since it may have been forgotten meanwhile;
        // nothing happens then.
        if (!IsJoining && found.First is { } room)
        {
            // LookForHost shows this text if the link is refused without a reason. A typed ID puts
            // the general text back.
            noAnswer = $"{room.Player}'s room gives no answer. A firewall on that computer may keep you out.";
            Join(room.Place);
        }
    }

    /// <summary>An open room is shown below the doors, and the player goes on with what he is doing.</summary>
    private void LookForRooms()
    {
        found.Step();
        // Compares whether the row is on with whether there is a room, so the doors fold only when
        // one appears or the last is forgotten.
        if (foundRow.On != found.First is not null)
        {
            foundRow.On = !foundRow.On;
            Fold();
        }
        // Written anew in each step, because another room moves up when the first is forgotten. A
        // name of 10 letters still fits on the button; with 11 it says only "Join".
        if (found.First is { } room)
        {
            (host.Value, joinFound.Value) = ($"{room.Player}'s room", room.Player.Length <= ShortName ? $"Join {room.Player}" : "Join");
        }
    }

    private void ShowSearch()
    {
        // Decides which button leads: with the field empty the found room's button is the main
        // one, and once something is typed the lower button becomes usable instead.
        var isNamed = roomIdInputLocal.Value.Length > 0;
        searching.On = IsJoining;
        (joinFound.Usable, joinFound.Main) = (!IsJoining, joins && !isNamed);
        go.Usable = !IsJoining && (!joins || isNamed);
        if (joins)
        {
            roomIdInputLocal.AwaitIfFree();
        }
    }
}
