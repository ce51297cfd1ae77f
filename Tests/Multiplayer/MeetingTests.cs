/*
 * Two MultiplayerManager objects, one the host and one the guest, talk in one process over a pair
 * of queues and by a clock that only the test moves. The constructor brings both into the room and
 * lets a second pass, so that each test begins with the plan known on both sides. A test then acts
 * on one side, through its Meeting or by a raw text over its link, and calls Pass before it looks
 * at the other side, because nothing arrives without steps.
 */
namespace Tests;

/// <summary>What the players of a room tell each other before their match, also where one of them tells what is not his to say.</summary>
public sealed class MeetingTests
{
    private const int Host = 0, Guest = 1;

    private static readonly MatchPlan plan = new(MatchPlan.Women, 1, "hard", "night", 5, 2);

    /// <summary>
    /// lines[side] holds what is on its way to that side: a link takes from its own queue and puts
    /// into the other one, at 1 - side.
    /// </summary>
    private readonly Queue<byte[]>[] lines = [new(), new()];
    private readonly MultiplayerManager[] rooms;
    private double now;

    public MeetingTests()
    {
        rooms = [.. Enumerable.Range(0, 2).Select(side => new MultiplayerManager(
            new QueueLink(1, () => lines[side].TryDequeue(out var packet) ? packet : null, lines[1 - side].Enqueue, () => now), isHost: side == Host)
        { UserName = side == Host ? "Ann" : "Bob" })];
        // The guest comes without a plan. He can have it only from the host, which the tests rely
        // on.
        rooms[Guest].Meeting.Come(null);
        rooms[Host].Meeting.Come(plan);
        Pass();
    }

    private Meeting HostSees => rooms[Host].Meeting;

    private Meeting GuestSees => rooms[Guest].Meeting;

    [Fact]
    public void Both_come_to_the_same_match()
    {
        Assert.Equal(("Bob", "Ann", plan), (rooms[Host].OpponentName, rooms[Guest].OpponentName, GuestSees.Plan));
        // The guest has chosen no club yet, so there is nobody to begin against.
        Assert.False(HostSees.Begin());
        Assert.False(GuestSees.Choose(plan.Club));
        Assert.True(GuestSees.Choose(4));
        // The first choice stands, also before the host has heard of it.
        Assert.False(GuestSees.Choose(5));
        Pass();
        Assert.Equal(4, HostSees.GuestClub);
        Assert.True(HostSees.Begin());
        Assert.False(HostSees.Begin());
        Pass();
        Assert.True(GuestSees.HasBegun);
    }

    /// <summary>With the pro controls his lofted balls would fly farther.</summary>
    [Fact]
    public void Both_bat_alike_whatever_each_has_chosen_for_his_other_matches()
    {
        QuickMatch.Enter();
        (CONTROLLER.cameraType, CONTROLLER.controllerType) = (1, 1);
        // Both settings were just made 1, so the zeros below can come only from this call.
        plan.Enter(own: 2, opponent: 4);
        Assert.Equal((0, 0), (CONTROLLER.cameraType, CONTROLLER.controllerType));
    }

    /// <summary>The host has left the match and is back in the room before the other machine has gone there.</summary>
    [Fact]
    public void Who_comes_back_early_is_there_for_the_next_match()
    {
        GuestSees.Choose(4);
        Pass();
        HostSees.Begin();
        // There is no Pass since Begin: the guest hears of the beginning and of the return in one
        // go, and the second must not wipe out the first.
        HostSees.Come(plan);
        Pass();
        Assert.True(GuestSees is { HasBegun: true, IsOpponentHere: true });
    }

    /// <summary>
    /// The texts go straight over the link, past the checks in Choose and Begin. So it is the side
    /// that receives them that has to pass them over.
    /// </summary>
    [Theory]
    [InlineData(Guest, "NAME=Eve#LG=Men#OV=0#DIF=easy#WT=sunny#GR=1#HCLUB=7")]
    [InlineData(Guest, "GO=1")]
    [InlineData(Guest, "CLUB=2")]
    [InlineData(Guest, "CLUB=8")]
    [InlineData(Host, "CLUB=6")]
    [InlineData(Host, "GO=1")]
    [InlineData(Host, "NAME=Ann#LG=Men#GR=8")]
    [InlineData(Host, "NAME=Ann#LG=Men#GR=1#HCLUB=6")]
    public void Nobody_decides_what_is_not_his(int side, string told)
    {
        rooms[side].Link.Send(told);
        Pass();
        Assert.Equal((plan, null, false), (HostSees.Plan, HostSees.GuestClub, HostSees.HasBegun));
        Assert.Equal((plan, null, false), (GuestSees.Plan, GuestSees.GuestClub, GuestSees.HasBegun));
    }

    /// <summary>
    /// Lets one second go by on the common clock. Both rooms take a step at each moment, so an
    /// answer can also come back within one call.
    /// </summary>
    private void Pass()
    {
        for (var end = now + 1; now < end; now += Clock.Step)
        {
            Array.ForEach(rooms, static room => room.Step());
        }
    }
}
