/*
 * Runs one contest from the first arrival to the ranking. Enter seats members; in a public room
 * the first arrival sets off Fill, which counts down, invites invented players and starts, while a
 * private room waits for Start. Call then opens a ball, Hear takes each player's result, and GoOn
 * either calls the next ball or sends the table once nobody with a line is still owing. Leave also
 * leads to GoOn, since the one who goes may be the one waited for. The ball number and the member
 * list carry the state, and the lock is taken again by the same thread where these methods call
 * each other.
 */
using System.Text.Json;
using Engine;

namespace Tools.Contest;

/// <summary>One room: it fills, everybody gets the same bowling and is called for each ball, and at the end all are ranked.</summary>
/// <param name="isPublic">Invented players take the seats that stay free.</param>
/// <param name="host">Who begins in a private room; where nobody is named it is the first who comes.</param>
internal sealed class ContestRoom(string id, bool isPublic, ContestMember? host, Draws luck, ContestServer server)
{
    private const int Seats = 5, Overs = 2, BallsOfAnOver = 6, SecondsToFill = 6;

    /// <summary>Whoever has not told his ball by then keeps the others waiting no longer.</summary>
    private const int SecondsForBall = 120;

    private static readonly string[] names = ["Zoë", "Rafi", "Max", "Maximiliana Featherstonehaugh"];

    private readonly List<ContestMember> members = [];
    private readonly Lock turn = new();
    /// <summary>
    /// Drawn once for the room and sent to whoever enters, so that all face the same bowling; each
    /// over repeats it.
    /// </summary>
    private readonly object plan = Plan(luck);
    /// <summary>
    /// 0 before the start, 1 to 12 for the ball being played, 13 once the table is sent.
    /// </summary>
    private int ball;
    private bool isAbandoned;

    public string Id => id;

    public ContestMember? Host => host;

    /// <summary>Where those who have played here meet again, once somebody has come back.</summary>
    public ContestRoom? Next { get; set; }

    public bool IsOpen => ball == 0 && members.Count < Seats;

    /// <summary>
    /// Invented members have no line and do not count, so a room with nobody else in it is empty.
    /// </summary>
    public bool IsEmpty => !members.Exists(static member => member.Line is not null);

    public void Enter(ContestMember member)
    {
        lock (turn)
        {
            members.Add(member);
            host ??= member;
            Tell("player entered room", new { playerID = member.Id, playerName = member.Name }, except: member);
            // The newcomer is in the list already and finds himself in it. The list is flat, id
            // and name in turn, as in "G-Max|Max|I-1|Zoë".
            server.Tell(member.Line, "room info", new
            {
                overs = Overs,
                roomID = id,
                difficulty = "2",
                playerList = string.Join('|', members.SelectMany(static each => new[] { each.Id, each.Name })),
                ballParameters = Enumerable.Repeat(plan, Overs),
            });
            if (isPublic && members.Count == 1)
            {
                _ = Task.Run(Fill);
            }
            else if (!isPublic && (isAbandoned || host.Line is { IsOver: true }))
            {
                // The newcomer was added above, so he too is told before the members are cleared.
                Abandon();
            }
        }
    }

    public void Leave(ContestMember? member)
    {
        lock (turn)
        {
            // False for somebody already taken out, for instance by the time limit in Call, so his
            // going is told once.
            if (member is not null && members.Remove(member))
            {
                Tell("player exit room", new { playerID = member.Id, playerName = member.Name });
                GoOn();
            }
            // Compared by id, and also when he was no longer in the list. After the first ball is
            // called, a host may go like anybody else.
            if (!isPublic && ball == 0 && member is not null && member.Id == host?.Id)
            {
                Abandon();
            }
        }
    }

    /// <summary>Without the host nobody can begin.</summary>
    private void Abandon()
    {
        isAbandoned = true;
        Tell("game abandoned", host!.Name);
        members.Clear();
    }

    public void Start()
    {
        lock (turn)
        {
            // A second start does nothing, as the ball is no longer 0.
            if (ball == 0)
            {
                Call("game start");
            }
        }
    }

    public void Hear(ContestMember member, JsonElement score)
    {
        lock (turn)
        {
            // Play counts the ball for this member, which must happen before GoOn checks who is
            // still owing. The update goes to the whole room, himself included.
            Tell("game update",
                member.Play(int.Parse(score.GetProperty("score").GetString()!),
                    score.GetProperty("wickets").GetInt32(), score.GetProperty("lastBallScore").GetInt32()));
            GoOn();
        }
    }

    /// <summary>The seconds run, and one after the other comes in.</summary>
    private async Task Fill()
    {
        for (var left = SecondsToFill; left > 0; left--)
        {
            Tell("countdown", left);
            var kind = server.Company.ElementAtOrDefault(SecondsToFill - left);
            // Past the end of the list the kind falls back to Steady, the enum's first value, so
            // the count is checked as well. With Steady,Late,Leaver,Babbler the first comes at 6,
            // nobody at 5, the others at 4 and 3, and Late after the countdown.
            if (IsOpen && SecondsToFill - left < server.Company.Count && kind != Company.Late)
            {
                Invite(SecondsToFill - left);
            }
            await server.Wait(1);
        }
        for (var place = 0; place < server.Company.Count; place++)
        {
            if (IsOpen && server.Company[place] == Company.Late)
            {
                Invite(place);
            }
        }
        // Invented players count here, so one real player with one of them is enough.
        if (members.Count > 1)
        {
            Start();
        }
        else
        {
            Tell("game cancel");
        }
    }

    private void Invite(int place) => Enter(new($"I-{place + 1}", names[place], null, server.Company[place]));

    /// <summary>Once all have played the ball, everybody is called for the next one.</summary>
    private void GoOn()
    {
        // Does nothing before the start, when just invented players are left, or while somebody
        // with a line has played fewer balls than were called.
        if (ball == 0 || IsEmpty || members.Exists(member => member.Line is not null && member.Balls < ball))
        {
            return;
        }
        // Invented players follow once the real ones have played. The copy lets a Leaver be
        // removed during the loop: he plays three balls and goes at the fourth.
        foreach (var member in members.Where(static member => member.Line is null).ToArray())
        {
            if (member.Kind == Company.Leaver && ball == 4)
            {
                members.Remove(member);
                Tell("player exit room", new { playerID = member.Id, playerName = member.Name });
            }
            else if (member.Kind != Company.Ghost || ball < 3)
            {
                Tell("game update", member.Play(luck));
            }
            else if (ball == 3)
            {
                // A Ghost plays two balls and holds up the third. The room's lock is kept during
                // this wait, so no other ball is heard meanwhile; from the fourth on he is passed
                // over without a wait.
                server.Wait(1).Wait();
            }
        }
        if (ball < Overs * BallsOfAnOver)
        {
            Call("game next ball");
            return;
        }
        ball++;
        // More runs come first, then fewer wickets: 20 for 3, 24 for 5 and 20 for 2 rank as 24 for
        // 5, 20 for 2, 20 for 3. Full ties keep the order of entry and still get different ranks.
        var table = members.OrderByDescending(static member => member.Score).ThenBy(static member => member.Wickets).ToArray();
        Tell("game finish",
            table.Select(static (member, place) =>
                new { id = member.Id, name = member.Name, runs = $"{member.Score}", rank = place + 1, wickets = member.Wickets }));
        // With nobody left the room is empty, so a result that comes in afterwards leads GoOn
        // nowhere.
        members.Clear();
    }

    /// <summary>Everybody faces the next ball.</summary>
    private void Call(string name)
    {
        // Kept apart from the field, which moves on while the task below waits.
        var called = ++ball;
        Tell(name);
        _ = Task.Run(async () =>
        {
            // The game needs as long for a ball as ever, also where a test hurries the server.
            await (server.Time is null ? Task.Delay(SecondsForBall * 1000) : server.Wait(SecondsForBall));
            // If all have played the called ball by now, this finds nobody. Leave alters the list
            // and may call the next ball, hence the copy.
            foreach (var late in members.ToArray().Where(member => member.Line is not null && member.Balls < called))
            {
                late.Line!.Cut(silently: false);
                Leave(late);
            }
        });
    }

    public void Tell(string name, object? content = null, ContestMember? except = null)
    {
        foreach (var member in members.ToArray())
        {
            if (member != except)
            {
                server.Tell(member.Line, name, content);
            }
        }
    }

    private static object Plan(Draws luck)
    {
        // LHB gets the same spots as RHB with the first number negated: .1 there is -.1 here.
        var spots = Enumerable.Range(0, BallsOfAnOver).Select(_ => new[] { luck.Real(-.4f, .2f), 0, luck.Real(2, 6) }).ToArray();
        return new
        {
            bowlerHand = luck.Below(0, 2),
            bowlerSide = luck.Below(0, 2),
            bowlerType = luck.Below(0, 4),
            bowlingAngle = new int[BallsOfAnOver],
            bowlingSpeed = new int[BallsOfAnOver],
            bowlingSpot = new { LHB = spots.Select(static spot => new[] { -spot[0], spot[1], spot[2] }), RHB = spots },
        };
    }
}
