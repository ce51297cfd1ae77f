using System.Buffers.Binary;
using System.Text;
using System.Text.Unicode;

namespace Engine;

/// <summary>Brings texts over once and in order: each packet holds all that the other side has not confirmed yet.</summary>
public sealed class Resender
{
    /// <summary>Bytes of the longest text.</summary>
    public const int Longest = 1000;

    private const double Every = .05;
    private const int Most = 1100, Head = 12, TextsASecond = 200;

    private readonly Queue<(uint Number, byte[] Data)> open = new();
    private readonly List<(uint Number, Range Place)> found = [];
    private uint next = 1, taken;
    private double sent = double.NegativeInfinity, allowedAt;
    private double allowed = TextsASecond;
    private bool owes;

    /// <summary>The other side has everything.</summary>
    public bool IsConfirmed => open.Count == 0;

    public void Add(string text)
    {
        var data = Encoding.UTF8.GetBytes(text);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(data.Length, Longest, nameof(text));
        open.Enqueue((next++, data));
        sent = double.NegativeInfinity;
    }

    /// <summary>Writes the packet that is due, if one is.</summary>
    /// <param name="moment">How far the ball is that is played here; below 0 while none is.</param>
    public bool Write(BinaryWriter packet, double now, int ball, int moment)
    {
        if (now < sent + Every || (open.Count == 0 && !owes && moment < 0))
        {
            return false;
        }
        (sent, owes) = (now, false);
        packet.Write(taken);
        // Only a packet that holds everything may say how much is known by it.
        var isWhole = packet.BaseStream.Length + 2 * sizeof(int) + open.Sum(static each => each.Data.Length + 6) <= Most;
        packet.Write(isWhole ? ball : -1);
        packet.Write(moment);
        foreach (var (number, data) in open)
        {
            if (packet.BaseStream.Length + data.Length + 6 > Most)
            {
                break;
            }
            packet.Write(number);
            packet.Write((ushort)data.Length);
            packet.Write(data);
        }
        return true;
    }

    /// <summary>Hands on the texts of a packet that are new. Of a damaged packet nothing is used.</summary>
    public bool Read(ReadOnlySpan<byte> packet, double now, Action<string> take, out (int Ball, int Moment) clock)
    {
        clock = (-1, -1);
        found.Clear();
        if (packet.Length < Head || BinaryPrimitives.ReadUInt32LittleEndian(packet) is var confirmed && confirmed >= next)
        {
            return false;
        }
        for (var at = Head; at < packet.Length;)
        {
            if (packet.Length - at < 6)
            {
                return false;
            }
            var number = BinaryPrimitives.ReadUInt32LittleEndian(packet[at..]);
            var end = at + 6 + BinaryPrimitives.ReadUInt16LittleEndian(packet[(at + 4)..]);
            if (end > packet.Length || !Utf8.IsValid(packet[(at + 6)..end]))
            {
                return false;
            }
            found.Add((number, (at + 6)..end));
            at = end;
        }
        clock = (BinaryPrimitives.ReadInt32LittleEndian(packet[4..]), BinaryPrimitives.ReadInt32LittleEndian(packet[8..]));
        while (open.Count > 0 && open.Peek().Number <= confirmed)
        {
            open.Dequeue();
        }
        (allowed, allowedAt) = (Math.Min(TextsASecond, allowed + (now - allowedAt) * TextsASecond), now);
        foreach (var (number, place) in found)
        {
            owes = true;
            // What is too much for now comes again, for it is not confirmed.
            if (number == taken + 1 && allowed >= 1)
            {
                (taken, allowed) = (number, allowed - 1);
                take(Encoding.UTF8.GetString(packet[place]));
            }
        }
        return true;
    }
}
