/*
 * Drives the real menu through MenuWalk and compares the texts of the current scene, or the plan
 * of the open room, with what a player should find there. The room is shared through the static
 * MultiplayerManager.instance, so it has to be left before the menu is disposed of. The silent
 * friend is played with a queue and a clock of the test's own, while the test of versions connects
 * real sockets over loopback.
 */
using System.Net;

namespace Tests;

/// <summary>What a player reads before a match of why nobody comes, or goes on.</summary>
public sealed class LobbyTests : IDisposable
{
    private readonly MenuWalk menu = new();

    private static IEnumerable<string> Read => Notice.Texts(Scene.Current.Root);

    public void Dispose()
    {
        // Left while the menu still runs, which then has two steps to take it in; a room that
        // stayed open would reach into the next test.
        MultiplayerManager.Quit();
        menu.Wait(2);
        menu.Dispose();
    }

    /// <summary>The host's machine hangs, or was switched off.</summary>
    [Fact]
    public void Who_chooses_his_club_is_told_in_time_that_his_friend_is_silent()
    {
        // The queue carries only what the host sends; what the guest sends is dropped. Both links
        // read the same clock.
        var (now, line) = (0.0, new Queue<byte[]>());
        var guest = RoomKeeper.Enter(isHost: false, () => new QueueLink(1, () => line.TryDequeue(out var packet) ? packet : null, static _ => { }, () => now))!;
        var host = new MultiplayerManager(new QueueLink(1, static () => null, line.Enqueue, () => now), isHost: true) { UserName = "Ann" };
        host.Meeting.Come(new MatchPlan(MatchPlan.Men, 0, "easy", "sunny", 0, Club: 3));
        // The host steps once, after his plan is set and before the guest reads. He never steps
        // again, so his silence counts from zero: after 2 + 18 seconds 10 are left, and 31 are
        // past the end.
        host.Step();
        guest.Step();
        GameController.instance!.mainMenuManager.Disable();
        GameController.instance.multiplayerMenus.Show();

        Pass(2);
        Assert.Contains("Choose your club", Read);
        Assert.DoesNotContain(Read, static text => text.Contains("not heard", StringComparison.Ordinal));
        Pass(18);
        Assert.Contains("Ann is not heard. The room closes in 10 seconds", Read);
        Pass(11);
        Assert.Contains("Opponent has disconnected.", Notice.Now, StringComparison.Ordinal);

        void Pass(int seconds)
        {
            // One step of the menu for each step of the clock, so that the link's seconds and the
            // menu's agree.
            for (var end = now + seconds; now < end; now += Clock.Step)
            {
                menu.Wait(1);
            }
        }
    }

    /// <summary>Nobody came in time, say. In another league he plays as his club there.</summary>
    [Theory]
    [InlineData("Men", 6)]
    [InlineData("Women", 2)]
    public void Who_opens_a_room_again_plays_as_the_club_that_he_has_taken(string league, int club)
    {
        menu.Press("LocalMultiplayer", "Create a room", "ChangeClub", "Club6", "Play as the Badgers", "Open the room");
        menu.WaitUntil(static () => MultiplayerManager.instance?.Meeting.Plan?.Club == 6);
        menu.Strike("Escape");
        menu.Press("Create a room", league, "Open the room");
        // No club is chosen for the second room: 6 is kept among the men, but the women's league
        // gives 2.
        Assert.Equal(club, MultiplayerManager.instance?.Meeting.Plan?.Club);
    }

    /// <summary>As after a click. Enter struck twice asks for nothing yet.</summary>
    [Fact]
    public void Who_goes_by_keys_to_join_a_room_can_type_its_ID()
    {
        menu.Press("LocalMultiplayer");
        menu.Strike("Right");
        menu.Do("key Enter", steps: 8);
        menu.Do("key Enter", steps: 8);
        menu.Do("type 7F000009");
        Assert.Null(PopupHandler.instance!.currentPopUp);
        Assert.Equal("7F000009", InputScript.Offered.Select(static each => each.Control).OfType<CellField>().Single().Value);
    }

    /// <summary>However many greet, he reads one line, and his friend can still come.</summary>
    [Fact]
    public void A_host_reads_that_somebody_has_another_version_of_the_game()
    {
        menu.Press("LocalMultiplayer");
        menu.Strike("Enter", "Enter");
        menu.WaitUntil(static () => MultiplayerManager.instance is not null);
        var place = new IPEndPoint(IPAddress.Loopback, ((SocketLink)MultiplayerManager.instance!.Link).Port);
        Assert.DoesNotContain(Read, IsAboutVersion);
        for (var count = 0; count < 20; count++)
        {
            using var other = new SocketLink(place, "1.0|other");
            menu.WaitUntil(() => IsAt(other, LinkState.Refused));
        }
        Assert.Single(Read, IsAboutVersion);

        using var friend = PelrinKestScript.Join(place);
        menu.WaitUntil(() => IsAt(friend, LinkState.Connected));

        static bool IsAboutVersion(string text) => text.Contains("another version", StringComparison.Ordinal);

        static bool IsAt(SocketLink link, LinkState state)
        {
            // The menu does not step this socket, so the condition does it at each look; otherwise
            // its state would not change.
            link.Step(static _ => { });
            return link.State == state;
        }
    }
}
