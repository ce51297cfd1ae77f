using System.Numerics;

namespace People.Faces;

/// <summary>The head's surface, with its hair, as locks feel it.</summary>
internal sealed class Scalp(HeadField solid)
{
    public static readonly Vector3 Middle = new(0, 1.725f, -.015f);

    /// <summary>The way to the open; below the head that is beside it.</summary>
    public static Vector3 Outwards(Vector3 place) => Vector3.Normalize(place - Middle with { Y = MathF.Min(place.Y, Middle.Y) });

    /// <summary>The place as far off the surface as asked.</summary>
    public Vector3 Reach(Vector3 place, float off)
    {
        var outwards = Outwards(place);
        for (var step = 0; step < 6; step++)
        {
            place -= outwards * (.95f * (solid.Distance(place) - off));
        }
        return place;
    }
}
