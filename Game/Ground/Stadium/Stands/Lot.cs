namespace Game;

/// <summary>The land of a stand: turns metres along its front, back from it and up into places of the ground.</summary>
public readonly struct Lot
{
    /// <summary>Where stands begin, seen from the middle of the pitch.</summary>
    public const float Front = 76.5f;

    private readonly float middle;
    private readonly bool straight;

    public Lot(Stand stand)
    {
        straight = stand.Straight;
        middle = float.DegreesToRadians((stand.From + stand.To) / 2);
        var half = float.DegreesToRadians((stand.To - stand.From) / 2);
        Half = Front * (straight ? MathF.Tan(half) : half);
    }

    /// <summary>Half the length of the front.</summary>
    public float Half { get; }

    /// <param name="along">Metres clockwise from the middle of the front.</param>
    public Vector3 At(float along, float depth, float height)
    {
        if (straight)
        {
            return Away(0) * (Front + depth) + Sideways * along + new Vector3(0, height, 0);
        }
        return Away(along) * (Front + depth) + new Vector3(0, height, 0);
    }

    /// <summary>Metres from the front to a place, or nothing where the place is not before, in or behind the stand.</summary>
    public float? Depth(Vector3 place)
    {
        if (straight)
        {
            return Vector3.Dot(place, Away(0)) > 0 && MathF.Abs(Vector3.Dot(place, Sideways)) < Half ? Vector3.Dot(place, Away(0)) - Front : null;
        }
        return MathF.Abs(Aside(place)) * Front < Half ? new Vector2(place.X, place.Z).Length() - Front : null;
    }

    /// <summary>Metres clockwise from the middle of the front, for a place in the stand.</summary>
    public float Along(Vector3 place) => straight ? Vector3.Dot(place, Sideways) : Aside(place) * Front;

    /// <summary>Level, from the field towards the stand.</summary>
    public Vector3 Away(float along)
    {
        var (sin, cos) = MathF.SinCos(straight ? middle : middle + along / Front);
        return new Vector3(sin, 0, cos);
    }

    private float Aside(Vector3 place) => MathF.IEEERemainder(MathF.Atan2(place.X, place.Z) - middle, MathF.Tau);

    private Vector3 Sideways => new(MathF.Cos(middle), 0, -MathF.Sin(middle));
}
