/*
 * Lets two rooms in one process agree on questions over a simulated line that delays and loses
 * packets. Each side has a queue of what is on its way to it, and both share the clock now, which
 * moves when Run is called. A test puts a question to a side with Ask, lets time pass with Run so
 * that messages can cross, and tries replies with Answer. What a side accepts in the end is
 * gathered in answers.
 */
namespace Tests;

/// <summary>Two players come to the same questions over a poor line.</summary>
public sealed class AgreementTests
{
    /// <summary>
    /// Packets addressed to each side, ordered by the time at which they are due. Delays differ, so
    /// a later packet can overtake an earlier one.
    /// </summary>
    private readonly PriorityQueue<byte[], double>[] lines = [new(), new()];
    private readonly List<int>[] answers = [[], []];
    /// <summary>
    /// A fixed seed, so that each run loses and delays the same packets.
    /// </summary>
    private readonly Draws chance = new(1);
    private readonly MultiplayerManager[] rooms;
    private double now, silentUntil;

    public AgreementTests()
    {
        // Each side reads from its own queue and writes into the other's; side 0 is the host.
        rooms = [.. Enumerable.Range(0, 2).Select(side => new MultiplayerManager(
            new QueueLink(lot: 1, () => Receive(lines[side]), data => Send(lines[1 - side], data), () => now), isHost: side == 0))];
    }

    [Fact]
    public void Nobody_can_answer_before_both_are_there()
    {
        Ask(0, asks: 0);
        Run(2);
        // Refused, because side 1 has not come to this question yet.
        Assert.False(Answer(0, 3));

        Ask(1, asks: 0);
        Run(1);
        Assert.True(Answer(0, 3));
        Run(1);
        Assert.Equal([[3], [3]], answers);
    }

    [Fact]
    public void The_first_answer_counts_and_only_of_who_is_asked()
    {
        Ask(0, asks: 0);
        Ask(1, asks: 0);
        Run(1);
        // Four refusals surround the one good answer: side 1 is not asked, sIndex is not the
        // property in question, 10 does not pass Fits, and after the 4 the question is settled.
        Assert.False(Answer(1, 5));
        Assert.False(rooms[0].Agreement.Answer(RoomProperty.sIndex.Is(5)));
        Assert.False(Answer(0, 10));
        Assert.True(Answer(0, 4));
        Assert.False(Answer(0, 5));
        Run(1);
        Assert.Equal([[4], [4]], answers);
    }

    /// <summary>Arrival, answer and the next arrival then come in one packet.</summary>
    [Fact]
    public void A_stall_changes_nothing()
    {
        Ask(1, asks: 0);
        Run(1);
        // What is sent during these five seconds is lost, not held back, so it has to be sent
        // again afterwards.
        silentUntil = now + 5;
        Ask(0, asks: 0);
        Run(.1);
        // Possible in spite of the silence, as side 1's arrival had come through before it began.
        Assert.True(Answer(0, 2));
        Ask(0, asks: 1);
        // Long enough to outlast the silence, with about three seconds left to catch up.
        Run(8);
        Assert.Equal([[2], [2]], answers);

        Ask(1, asks: 1);
        Run(1);
        Assert.True(Answer(1, 7));
        Run(1);
        Assert.Equal([[2, 7], [2, 7]], answers);
    }

    [Fact]
    public void Unlike_matches_are_noticed()
    {
        Ask(0, asks: 0, standing: "12-1");
        Ask(1, asks: 0, standing: "13-1");
        Run(1);
        Assert.All(rooms, static room => Assert.True(room.Agreement.IsApart));
    }

    [Fact]
    public void What_comes_late_from_the_match_before_is_known_by_its_number()
    {
        var agreement = rooms[0].Agreement;
        agreement.Begin();
        Ask(0, asks: 0);
        var before = agreement.Number;
        Assert.True(agreement.IsOfThisMatch(before));
        agreement.Begin();
        Assert.False(agreement.IsOfThisMatch(before));
    }

    /// <summary>Ball after ball, the same stroke had all but the same luck.</summary>
    [Fact]
    public void No_moment_draws_what_one_before_it_has_drawn()
    {
        // Two hundred balls with four draws each; the check below compares draws up to eight
        // apart, which is two whole balls.
        const int Balls = 200, Moments = 4;
        var (room, drawn) = (rooms[0], new List<float>());
        var ball = new ToldBall(room);
        for (var number = 0; number < Balls; number++)
        {
            Ask(0, asks: 0);
            Draw(room.Agreement.DrawAlike);
            ball.Expect(room.Agreement.Number, decides: true);
            Draw(ball.Begin);
            Draw(() => ball.Once(RoomProperty.isLBW, static () => true));
            Draw(() => ball.Once(RoomProperty.isStumped, static () => true));
        }

        // By chance two of ten are so near to each other.
        Assert.All(Enumerable.Range(1, 2 * Moments), apart =>
            Assert.InRange(drawn.Zip(drawn.Skip(apart)).Average(static pair => MathF.Abs(MathF.IEEERemainder(pair.First - pair.Second, 1)) < .1f ? 1f : 0), .14f, .26f));

        void Draw(Action moment)
        {
            moment();
            drawn.Add(Dice.Real(0, 1));
        }
    }

    /// <summary>Another program than the game might say anything: answers of somebody else, for another question, or that cannot be.</summary>
    [Theory]
    [InlineData(0, 0, "BIN=3")]
    [InlineData(0, 0, "PICK=3")]
    [InlineData(1, 0, "BIN=10")]
    [InlineData(1, 0, "SIN=3")]
    [InlineData(1, -1, "BIN=3")]
    [InlineData(1, 5, "BIN=3")]
    public void What_nobody_can_say_changes_nothing(int asked, int question, string answer)
    {
        Ask(0, asked);
        Ask(1, asked);
        Run(1);
        // Sent straight over the link, past the checks that Agreement.Answer makes on the sender's
        // side, so the receiver has to refuse it.
        rooms[1].Link.Send($"Q={rooms[1].Agreement.Number + question}#{answer}");
        Run(1);
        Assert.Empty(answers[0]);
        Assert.True(Answer(asked, 4));
        Run(1);
        Assert.Equal([[4], [4]], answers);
    }

    [Fact]
    public void Who_goes_on_with_an_answer_that_cannot_be_plays_another_match()
    {
        Ask(0, asks: 1);
        Ask(1, asks: 1);
        Run(1);
        rooms[1].Link.Send($"Q={rooms[1].Agreement.Number}#BIN=10");
        // Side 1 moves on as if its 10 had counted. Side 0 has no valid answer to the question
        // before, and so must see that the two matches have parted.
        Ask(1, asks: 0);
        Run(1);
        Assert.True(rooms[0].Agreement.IsApart);
    }

    /// <summary>
    /// An ending that was played outweighs silence, and leaving outweighs idling. When both report
    /// silence and each names another winner, nobody has won.
    /// </summary>
    [Theory]
    [InlineData(EndReason.Silence, true, EndReason.Silence, false, null)]
    [InlineData(EndReason.Silence, true, EndReason.Played, false, false)]
    [InlineData(EndReason.Idle, true, EndReason.Left, false, false)]
    public void Of_two_endings_both_take_the_same(EndReason one, bool? hostWon, EndReason other, bool? hostWonThere, bool? result)
    {
        var (here, there) = (new MatchEnd(one, hostWon), new MatchEnd(other, hostWonThere));
        Assert.Equal(result, MatchEnd.Of(here, there).HostWon);
        // Each side puts its own ending first, so the order must not matter.
        Assert.Equal(MatchEnd.Of(here, there), MatchEnd.Of(there, here));
        Assert.Equal(here, MatchEnd.Form.Read(new(MatchEnd.Form.Write(here))));
    }

    /// <summary>
    /// The side whose number equals asks is the one that may answer. Rows from 10 on do not fit.
    /// </summary>
    private void Ask(int side, int asks, string standing = "") => rooms[side].Agreement.Ask(new Question(RoomProperty.bIndex, standing, side == asks)
    {
        Open = static () => { },
        Fits = static text => RoomProperty.bIndex.Of(text) < 10,
        Take = text => answers[side].Add(RoomProperty.bIndex.Of(text)),
    });

    private bool Answer(int side, int row) => rooms[side].Agreement.Answer(RoomProperty.bIndex.Is(row));

    private void Run(double seconds)
    {
        for (var until = now + seconds; now < until; now += Clock.Step)
        {
            foreach (var room in rooms)
            {
                room.Step();
                room.Agreement.Step();
            }
        }
    }

    /// <summary>
    /// Gives out one packet at a time, and null while the earliest is not due yet.
    /// </summary>
    private byte[]? Receive(PriorityQueue<byte[], double> line) => line.TryPeek(out _, out var due) && due <= now ? line.Dequeue() : null;

    private void Send(PriorityQueue<byte[], double> line, byte[] data)
    {
        // Outside a silence, a draw of 0 loses the packet; others arrive after .02 to .1 seconds.
        if (now >= silentUntil && chance.Below(0, 20) > 0)
        {
            line.Enqueue(data, now + chance.Real(.02f, .1f));
        }
    }
}
