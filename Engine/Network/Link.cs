using System.Buffers.Binary;
using System.Diagnostics;

namespace Engine;

/// <summary>The line to the other machine. All of it runs on the game's own thread.</summary>
/// <param name="pace">How much faster than real time its seconds pass, for tests.</param>
public abstract class Link(float pace = 1) : IDisposable
{
    private const double Idle = .5;

    /// <summary>Who takes no step for so long was asleep.</summary>
    private const double Nap = 1;

    private const int NumberSize = 4;

    private readonly Resender resender = new();
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private Action<string> take = static _ => { };
    private double heard, spoke, stepped;
    private uint number, newest;

    /// <summary>Tools that play as fast as they can count their own seconds.</summary>
    public static Func<double>? Time { get; set; }

    public LinkState State { get; protected set; }

    /// <summary>Why the other machine refused.</summary>
    public string Reason { get; protected set; } = "";

    /// <summary>Somebody could not join here, though there was room: what he greeted with does not fit.</summary>
    public bool HasTurnedAway { get; protected set; }

    /// <summary>The host has drawn it, and both know it: what nobody may choose follows from it.</summary>
    public int Lot { get; protected set; }

    /// <summary>Seconds on the wall.</summary>
    public virtual double Now => Time?.Invoke() ?? watch.Elapsed.TotalSeconds * pace;

    /// <summary>Seconds without a word, as of the last step: after a sleep, what has come meanwhile is read first.</summary>
    public double Silence => State == LinkState.Connected ? stepped - heard : 0;

    /// <summary>Seconds for which this machine was asleep before its last step.</summary>
    public double Missed { get; private set; }

    public bool HasLeft => State == LinkState.Left;

    /// <summary>The other machine has all that was sent to it.</summary>
    public bool IsConfirmed => resender.IsConfirmed;

    public long BytesSent { get; private set; }

    public long Packets { get; private set; }

    /// <summary>The ball that is played on the other machine, and its steps of which all is known here.</summary>
    public (int Ball, int Moment) Known { get; private set; }

    public void Send(string text) => resender.Add(text);

    /// <summary>Takes what has come and sends what is due. The game calls it in every step.</summary>
    /// <param name="moment">Steps of the ball that is played here; below 0 while none is.</param>
    public void Step(Action<string> take, int ball = -1, int moment = -1)
    {
        this.take = take;
        Missed = Now > stepped + Nap ? Now - stepped : 0;
        heard += Missed;
        stepped = Now;
        Receive();
        if (State == LinkState.Connected)
        {
            using var due = new MemoryStream();
            using var writer = new BinaryWriter(due);
            writer.Write(number + 1);
            if (resender.Write(writer, Now, ball, moment) || Now > spoke + Idle)
            {
                number++;
                Transmit(due.GetBuffer().AsSpan(0, (int)due.Length));
                (spoke, BytesSent, Packets) = (Now, BytesSent + due.Length, Packets + 1);
            }
        }
    }

    public abstract void Dispose();

    /// <summary>Whether the other machine has said anything since it joined.</summary>
    protected bool HasSpoken => newest > 0;

    protected abstract void Receive();

    protected abstract void Transmit(ReadOnlySpan<byte> packet);

    protected void Begin() => (State, heard) = (LinkState.Connected, Now);

    /// <summary>A packet that surely comes from the other machine. What is older than the newest is dropped: it holds nothing more.</summary>
    protected void Take(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < NumberSize || BinaryPrimitives.ReadUInt32LittleEndian(packet) is var number && number <= newest)
        {
            return;
        }
        if (packet.Length > NumberSize)
        {
            if (!resender.Read(packet[NumberSize..], Now, take, out var clock))
            {
                return;
            }
            Known = clock.Ball > Known.Ball || (clock.Ball == Known.Ball && clock.Moment > Known.Moment) ? clock : Known;
        }
        (newest, heard) = (number, Now);
    }
}
