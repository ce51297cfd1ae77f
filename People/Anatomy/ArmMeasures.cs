using System.Buffers.Binary;
using System.IO.Compression;
using System.Numerics;
using People.Output;
using People.Paint;

namespace People.Anatomy;

/// <summary>A real left arm with its hand: its surface at every level of detail, its colour and its veins.</summary>
internal sealed class ArmMeasures
{
    private const int BytesOfPoint = 18, ShadeSize = 256, VeinSize = ShadeSize / 2;

    private static readonly Lazy<ArmMeasures> all = new(static () => new ArmMeasures());

    private readonly ArmPoint[][] points = new ArmPoint[Enum.GetValues<DetailLevel>().Length][];
    private readonly ushort[][] triangles = new ushort[Enum.GetValues<DetailLevel>().Length][];
    private readonly byte[] shades, veins;

    private ArmMeasures()
    {
        using var packed = typeof(ArmMeasures).Assembly.GetManifestResourceStream("arm.bin")!;
        using var unpacked = new ZLibStream(packed, CompressionMode.Decompress);
        using var file = new BinaryReader(unpacked);
        for (var level = 0; level < points.Length; level++)
        {
            var (count, corners) = (file.ReadUInt16(), file.ReadUInt16());
            points[level] = [.. Enumerable.Range(0, count).Select(_ => Read(file.ReadBytes(BytesOfPoint)))];
            triangles[level] = [.. Enumerable.Range(0, corners).Select(_ => file.ReadUInt16())];
        }
        shades = file.ReadBytes(ShadeSize * ShadeSize * 4);
        veins = file.ReadBytes(VeinSize * VeinSize * 2);
    }

    public static (ArmPoint[] Points, ushort[] Triangles) At(DetailLevel level) => (all.Value.points[(int)level], all.Value.triangles[(int)level]);

    /// <summary>How the skin's colour differs from its average there, as a factor, and whether it is that of the palm.</summary>
    public static (Vector3 Shade, float Palm) ColourAt(float across, float along)
    {
        static int Texel(float share) => (int)(AtlasRegion.Border + share * (ShadeSize - 2 * AtlasRegion.Border - 1) + .5f);
        var shade = all.Value.shades.AsSpan((Texel(along) * ShadeSize + Texel(across)) * 4, 4);
        return (new Vector3(shade[0], shade[1], shade[2]) / 128, shade[3] / 255f);
    }

    /// <summary>
    /// Writes the slopes of tendons and veins as <see cref="Clothes.Drape"/> keeps them: on the first way they are well seen, on
    /// the second softly.
    /// </summary>
    public static void WriteSlopes(Span<byte> texels, int size)
    {
        var region = AtlasLayout.BareArm;
        for (var i = 0; i < VeinSize * VeinSize; i++)
        {
            var target = texels.Slice(((region.Y / 2 + i / VeinSize) * size + region.X / 2 + i % VeinSize) * 4, 4);
            for (var way = 0; way < 2; way++)
            {
                var slope = all.Value.veins[2 * i + way];
                (target[way], target[2 + way]) = (slope, (byte)(128 + (slope - 128) / 3));
            }
        }
    }

    private static ArmPoint Read(ReadOnlySpan<byte> bytes)
    {
        var place = new Vector3(Short(bytes), Short(bytes[2..]), Short(bytes[4..])) / 40_000;
        var normal = new Vector3((sbyte)bytes[6], (sbyte)bytes[7], (sbyte)bytes[8]) / 127;
        var texture = new Vector2(BinaryPrimitives.ReadUInt16LittleEndian(bytes[9..]), BinaryPrimitives.ReadUInt16LittleEndian(bytes[11..])) / ushort.MaxValue;
        return new ArmPoint(place, Vector3.Normalize(normal), texture, [.. bytes[13..].ToArray().Select(share => share / 255f)]);
        static float Short(ReadOnlySpan<byte> from) => BinaryPrimitives.ReadInt16LittleEndian(from);
    }
}

/// <param name="Place">Metres from the shoulder along the arm, towards the back of the hand and towards the thumb.</param>
/// <param name="Normal">In the same directions.</param>
/// <param name="Texture">From 0 to 1 over the arm's own region.</param>
/// <param name="Fingers">How much it follows each bone from the fingers to the thumb, in their order.</param>
internal readonly record struct ArmPoint(Vector3 Place, Vector3 Normal, Vector2 Texture, float[] Fingers);
