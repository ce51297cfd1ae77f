using System.Buffers.Binary;
using NVorbis;

namespace Engine;

/// <summary>A sound to be played. Those of files tell their length at once and are decoded on a worker when first heard.</summary>
public sealed class Sound
{
    private readonly Lazy<Task<short[]>> samples;

    /// <param name="samples">The channels by turns.</param>
    public Sound(short[] samples, int channels, int rate)
        : this(samples.Length / channels, channels, rate, () => samples)
    {
    }

    private Sound(long length, int channels, int rate, Func<short[]> decode)
    {
        (Length, Channels, Rate) = (length, channels, rate);
        samples = new(() => Task.Run(decode));
    }

    public float Seconds => (float)Length / Rate;

    internal long Length { get; }

    internal int Channels { get; }

    internal int Rate { get; }

    internal Task<short[]> Decoded => samples.Value;

    /// <summary>The samples, or null until they are decoded.</summary>
    internal short[]? Samples => Decoded.IsCompletedSuccessfully ? Decoded.Result : null;

    internal static Sound? Read(byte[] file)
    {
        // The first page ends its header after 28 bytes; the stream's begins there with "\x01vorbis" and a version.
        var last = file.AsSpan().LastIndexOf("OggS"u8);
        if (file.Length < 58 || last < 0 || !file.AsSpan(29, 6).SequenceEqual("vorbis"u8))
        {
            Log.Write("A sound file is damaged.");
            return null;
        }
        var length = BinaryPrimitives.ReadInt64LittleEndian(file.AsSpan(last + 6));
        var rate = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(40));
        return new Sound(length, file[39], rate, () => Decode(file));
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
