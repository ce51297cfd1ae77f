using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Flags on poles that people wave above their heads.</summary>
/// <param name="raise">Gives their places when they are needed, each with its two colours and the light on it.</param>
public sealed class Flags(Func<IReadOnlyList<Pair>> raise) : Resource
{
    private const int Folds = 7;

    private static readonly VertexPart[] layout = [new(3, NumberKind.Float), new(4, NumberKind.Share), new(4, NumberKind.Share)];
    private static readonly VertexPart[] cornerLayout = [new(2, NumberKind.Float)];

    private readonly Lazy<MeshData> data = new(() => Raise(raise()));

    internal int Count => data.Value.Copies.Length / layout.Sum(static part => part.Bytes);

    /// <summary>The middle of a ball that holds all of them, with its radius.</summary>
    internal (Vector3 Middle, float Radius) Reach => (data.Value.Middle, data.Value.Radius);

    internal override void Make() => _ = data.Value;

    private protected override int Upload(IGfx gfx) => gfx.MakeMesh(data.Value);

    private static MeshData Raise(IReadOnlyList<Pair> flags)
    {
        // The cloth, from its pole at 0 to its free end at 1, and before it the pole itself.
        var corners = new List<Vector2> { new(-.04f, -1.5f), new(0, -1.5f), new(0, 1.08f), new(-.04f, 1.08f) };
        var indices = new List<ushort> { 0, 1, 2, 0, 2, 3 };
        for (var fold = 0; fold <= Folds; fold++)
        {
            corners.Add(new(fold / (float)Folds, 0));
            corners.Add(new(fold / (float)Folds, 1));
            if (fold > 0)
            {
                var right = corners.Count - 2;
                indices.AddRange([(ushort)(right - 2), (ushort)right, (ushort)(right + 1), (ushort)(right - 2), (ushort)(right + 1), (ushort)(right - 1)]);
            }
        }
        var copies = flags.Select(static (flag, i) =>
            new Copy(flag.Place, Colours.Pack(flag.First, flag.Sunlight), Colours.Pack(flag.Second, i * .618034f % 1))).ToArray();
        var (middle, radius) = flags.Count > 0 ? MeshData.Bounds(flags.Select(static flag => flag.Place)) : default;
        return new MeshData(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(corners)).ToArray(), cornerLayout, indices.ToArray())
        {
            Copies = MemoryMarshal.AsBytes(copies).ToArray(),
            CopyLayout = layout,
            Middle = middle,
            Radius = radius + 5,
        };
    }

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Copy(Vector3 Place, uint First, uint Second);
}
