using System.Buffers.Binary;
using NVorbis;

namespace Engine;

/// <summary>
/// A sound to be played. Those of files tell their length at once and are decoded on a worker when they are heard; what
/// nobody plays any more is forgotten.
/// </summary>
public sealed class Sound
{
    private readonly Func<short[]> decode;
    private readonly WeakReference<Task<short[]>?> decoded = new(null);

    /// <param name="samples">The channels by turns.</param>
    public Sound(short[] samples, int channels, int rate)
        : this(samples.Length / channels, channels, rate, () => samples)
    {
    }

    private Sound(long length, int channels, int rate, Func<short[]> decode)
    {
        (Length, Channels, Rate) = (length, channels, rate);
        this.decode = decode;
    }

    public float Seconds => (float)Length / Rate;

    internal long Length { get; }

    internal int Channels { get; }

    internal int Rate { get; }

    /// <summary>Decodes it beforehand. For as long as somebody holds what comes back, it is heard as soon as it is played.</summary>
    public object Expect() => Decode();

    /// <summary>The samples, for as long as somebody holds them.</summary>
    internal Task<short[]> Decode()
    {
        lock (decoded)
        {
            if (!decoded.TryGetTarget(out var samples))
            {
                samples = Task.Run(decode);
                decoded.SetTarget(samples);
            }
            return samples;
        }
    }

    /// <param name="again">Gives the file once more when the sound is heard: most of those that a scene names never are.</param>
    internal static Sound? Read(byte[] file, Func<byte[]> again)
    {
        // The first page ends its header after 28 bytes; the stream's begins there with "\x01vorbis" and a version.
        // Of a file that was cut short, the last page whose header is whole tells the length.
        var last = file.AsSpan(0, Math.Max(0, file.Length - 10)).LastIndexOf("OggS"u8);
        if (file.Length < 58 || last < 0 || !file.AsSpan(29, 6).SequenceEqual("vorbis"u8))
        {
            Log.Write("A sound file is damaged.");
            return null;
        }
        var length = BinaryPrimitives.ReadInt64LittleEndian(file.AsSpan(last + 6));
        var rate = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(40));
        return new Sound(length, file[39], rate, () => Decode(again()));
    }

    private static short[] Decode(byte[] file)
    {
        try
        {
            using var reader = new VorbisReader(new MemoryStream(file), closeOnDispose: true);
            var decoded = new short[reader.TotalSamples * reader.Channels];
            var buffer = new float[reader.Channels * 4096];
            for (int done = 0, read = 1; done < decoded.Length && read > 0; done += read)
            {
                read = reader.ReadSamples(buffer, 0, Math.Min(buffer.Length, decoded.Length - done));
                for (var i = 0; i < read; i++)
                {
                    decoded[done + i] = (short)(Math.Clamp(buffer[i], -1, 1) * short.MaxValue);
                }
            }
            return decoded;
        }
        catch (Exception fault) when (fault is InvalidDataException or IOException or ArgumentException or IndexOutOfRangeException)
        {
            Log.Write($"A sound file is damaged: {fault.Message}");
            return [];
        }
    }
}
