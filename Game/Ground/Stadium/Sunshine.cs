namespace Game;

/// <summary>How much of the sun reaches those on the field: who runs into the shade of a stand grows darker himself.</summary>
public sealed class Sunshine
{
    /// <summary>What the stands opposite and the lit lawn throw back at whoever stands in their shade, as a share of the sun.</summary>
    private const float InShade = .62f;

    // Metres of the map, which has a number for each of them.
    private const int Reach = 80; // from the middle to the edge
    private const int Size = Reach * 2;

    private readonly float[] shares = new float[Size * Size];

    public Sunshine(SunMap sun)
    {
        for (var i = 0; i < shares.Length; i++)
        {
            shares[i] = float.Lerp(InShade, 1, sun.At(new Vector3(i % Size - Reach, 0, i / Size - Reach)));
        }
    }

    /// <param name="place">As the stands see it.</param>
    public float At(Vector3 place)
    {
        var (x, z) = (Math.Clamp(place.X + Reach, 0, Size - 1.01f), Math.Clamp(place.Z + Reach, 0, Size - 1.01f));
        var first = (int)z * Size + (int)x;
        return float.Lerp(
            float.Lerp(shares[first], shares[first + 1], x % 1),
            float.Lerp(shares[first + Size], shares[first + Size + 1], x % 1), z % 1);
    }
}
