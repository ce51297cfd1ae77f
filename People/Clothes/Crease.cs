using System.Numerics;

namespace People.Clothes;

/// <summary>One fold of hanging cloth: a ridge that is sharp on its crest, runs out at both ends and bends a little.</summary>
/// <param name="From">Metres round the part and up.</param>
/// <param name="Bow">How far its middle lies beside the straight way.</param>
internal readonly record struct Crease(Vector2 From, Vector2 To, float HalfWidth, float Height, float Bow)
{
    /// <summary>A crest is no edge: it is this broad, as a share of the fold.</summary>
    private const float Roundness = .27f;

    public Crease Shifted(float across) => this with { From = From + new Vector2(across, 0), To = To + new Vector2(across, 0) };

    public float HeightAt(Vector2 place)
    {
        var way = To - From;
        float length = way.Length(), along = Vector2.Dot(place - From, way) / (length * length);
        if (along is <= 0 or >= 1)
            return 0;
        float middle = 4 * along * (1 - along);
        float aside = (way.X * (place.Y - From.Y) - way.Y * (place.X - From.X)) / length - Bow * middle;
        float width = HalfWidth * (.6f + .4f * middle), rest = 1 - MathF.Sqrt(aside * aside / (width * width) + Roundness * Roundness);
        return rest <= 0 ? 0 : Height * rest * rest * MathF.Min(1, 1.6f * middle);
    }
}
