/*
 * Writes arrays of numbers in NumPy's .npy format, version 1.0, so that a Python script can load
 * them. Both Save methods hand raw bytes and a type label to Write, which puts the header before
 * them; the product of the shape must equal the count of values.
 */
using System.Text;

namespace Tools.Photos.Portraits;

internal static class NumberFile
{
    public static void Save(string folder, string name, int[] shape, float[] values)
    {
        var bytes = new byte[values.Length * 4];
        Buffer.BlockCopy(values, 0, bytes, 0, bytes.Length);
        Write(folder, name, shape, "<f4", bytes);
    }

    public static void Save(string folder, string name, int[] shape, byte[] values) => Write(folder, name, shape, "|u1", values);

    private static void Write(string folder, string name, int[] shape, string kind, byte[] bytes)
    {
        // The comma after the last size keeps a shape of one dimension a Python tuple: (3,).
        var header = $"{{'descr': '{kind}', 'fortran_order': False, 'shape': ({string.Join(",", shape)},), }}";
        // Ten bytes precede the header, and with them it must fill whole blocks of 64. A text of
        // 60 is padded to 181, the line break makes 182, and with the ten that is 192.
        header = header.PadRight((header.Length + 10 + 63) / 64 * 64 + 64 - 10 - 1) + "\n";
        using var file = new BinaryWriter(File.Create(Path.Combine(folder, name + ".npy")));
        file.Write([0x93, (byte)'N', (byte)'U', (byte)'M', (byte)'P', (byte)'Y', 1, 0]);
        file.Write((ushort)header.Length);
        file.Write(Encoding.ASCII.GetBytes(header));
        file.Write(bytes);
    }
}
