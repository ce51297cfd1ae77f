using System.Numerics;

namespace Engine;

/// <summary>
/// How people are lit who are seen from near: by day the camera opens as wide as a face asks for, and at night one mast outshines
/// the others.
/// </summary>
internal readonly struct PeoplesLight
{
    /// <summary>
    /// Half-heights of the picture that a metre of somebody fills: from the first on it is a picture of him, from the second on
    /// of nothing else.
    /// </summary>
    private const float Begins = .5f, Alone = 1.1f;

    /// <summary>What a face gets that is half turned to the sun, for the sun's strength, and how far the camera follows what it lacks.</summary>
    private const float Usual = .40f, Follows = .5f, Narrowest = .92f, Widest = 1.2f;

    /// <summary>Cosine between a mast and the way to the camera at which it models a face best.</summary>
    private const float FromTheSide = .57f;

    /// <summary>Cosine below which a mast stands behind people, and lifts them off the dark stands.</summary>
    private const float Behind = -.4f;

    private static readonly Vector3 key = new(1.05f, 1.00f, .92f), rim = new(1.1f, 1.3f, 1.6f), rest = new(-.52f, -.52f, -.49f);

    private readonly Vector3 place, toCamera;

    /// <summary>How much of the picture is of people, 0 to 1.</summary>
    private readonly float share;

    private readonly Stance shot;

    /// <param name="shot">Where the camera went at the last cut.</param>
    public PeoplesLight(Lens lens, List<Visual> shown, Stance shot)
    {
        this.shot = shot;
        toCamera = Vector3.Normalize(-lens.Ahead with { Y = 0 } + new Vector3(0, .0001f, 0));
        var largest = 0f;
        foreach (var visual in shown)
        {
            if (visual is FigureView { ShadowFrom: { } hips })
            {
                var seen = Vector4.Transform(new Vector4(hips, 1), lens.View);
                var size = lens.Magnification / MathF.Max(seen.W, 1) * Math.Clamp(4 - 3 * MathF.Abs(seen.X) / MathF.Max(seen.W, 1), 0, 1);
                (largest, place) = size > largest ? (size, hips) : (largest, place);
            }
        }
        share = Math.Clamp((largest - Begins) / (Alone - Begins), 0, 1);
        share *= share * (3 - 2 * share);
    }

    public float Exposure(LightRay sun, Air air)
    {
        if (air.Glow > 0)
        {
            return 1;
        }
        var (strength, fill) = (sun.Colour.Y, (air.Sky.Y + air.Earth.Y) * .5f);
        var light = strength * air.Sunshine(place) * MathF.Max(0, Vector3.Dot(toCamera, sun.Towards)) + fill;
        return float.Lerp(1, Math.Clamp(MathF.Pow((strength * Usual + fill) / MathF.Max(light, .01f), Follows), Narrowest, Widest), share);
    }

    /// <summary>Puts that of some masts first that stands best for a shot, and keeps it there until the next cut.</summary>
    public void Arrange(Span<LightRay> masts)
    {
        var (back, best) = (-Vector3.Transform(Vector3.UnitZ, shot.Turn), 0);
        for (var i = 1; i < masts.Length; i++)
        {
            best = Off(masts[i]) < Off(masts[best]) ? i : best;
        }
        (masts[0], masts[best]) = (masts[best], masts[0]);
        for (var i = 0; i < masts.Length; i++)
        {
            masts[i] =
                masts[i] with { Colour = masts[i].Colour * (Vector3.One + (i == 0 ? key : Vector3.Dot(back, masts[i].Towards) < Behind ? rim : rest) * share) };
        }

        float Off(LightRay mast) =>
            MathF.Abs(Vector3.Dot(Vector3.Normalize(back with { Y = 0 }), Vector3.Normalize(mast.Towards with { Y = 0 })) - FromTheSide);
    }
}
