using System.Numerics;
using People.Anatomy;

namespace People.Output;

/// <summary>One level of a part whose triangles follow its own forms, not rows and columns.</summary>
/// <param name="Texture">In shares of the whole atlas.</param>
/// <param name="Weights">One for each bone, point after point.</param>
internal sealed record Sheet(Vector3[] Points, Vector3[] Normals, PackedShorts[] Texture, float[] Weights, ushort[] Triangles)
{
    /// <summary>What moves each point of the fingers besides their bones, -1 to 1: figure.vert parts and bends them as the hand opens and closes.</summary>
    public required float[] Slack { get; init; }

    public ReadOnlySpan<float> WeightsAt(int point) => Weights.AsSpan(point * Bones.Count, Bones.Count);

    /// <summary>The same part on the other side of the body, with the same paint.</summary>
    public Sheet Mirrored()
    {
        static Vector3 Other(Vector3 place) => place * new Vector3(-1, 1, 1);
        var weights = new float[Weights.Length];
        for (var i = 0; i < weights.Length; i++)
        {
            weights[i / Bones.Count * Bones.Count + (int)((Bone)(i % Bones.Count)).Mirrored()] = Weights[i];
        }
        return new Sheet([.. Points.Select(Other)], [.. Normals.Select(Other)], Texture, weights, [.. Triangles.Reverse()]) { Slack = Slack };
    }
}
