using System.Security.Cryptography;

namespace Engine;

/// <summary>Eight bytes at the end of each packet that only the two machines of a match can make, each its own.</summary>
/// <param name="key">Without one anybody can make it: then it shows only that nothing is damaged.</param>
public sealed class Seal(byte[] key, bool isHost)
{
    public const int Size = 8;

    private readonly byte[] own = [.. key, (byte)(isHost ? 1 : 0)], theirs = [.. key, (byte)(isHost ? 0 : 1)];

    public void Write(ReadOnlySpan<byte> content, Span<byte> seal) => Write(own, content, seal);

    public bool Fits(ReadOnlySpan<byte> packet)
    {
        Span<byte> seal = stackalloc byte[Size];
        if (packet.Length <= Size)
        {
            return false;
        }
        Write(theirs, packet[..^Size], seal);
        return seal.SequenceEqual(packet[^Size..]);
    }

    private static void Write(byte[] key, ReadOnlySpan<byte> content, Span<byte> seal)
    {
        Span<byte> sum = stackalloc byte[HMACSHA256.HashSizeInBytes];
        HMACSHA256.HashData(key, content, sum);
        sum[..Size].CopyTo(seal);
    }
}
