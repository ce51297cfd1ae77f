namespace Game;

/// <summary>The move of the replay camera beside the pitch, from the bowler to the batsman.</summary>
public static class ReplayOpening
{
    /// <summary>Where along the pitch the move ends and how low, with the stands behind the batsman, and how long it takes.</summary>
    public const float EndZ = -.5f, EndHeight = 1.7f, Seconds = 2.2f;

    /// <summary>The side positions of presets 1 to 4: metres aside, height, and how far ahead of the bowler.</summary>
    private static readonly Vector3[] starts = [new(15, 4, -6), new(15, 5, -12.5f), new(14, 4, 4.5f), new(12, 4, -10.5f)];

    /// <summary>Half the width of the picture where the bowler is, room for a man, and how near to him somebody may stand before him.</summary>
    private const float HalfPicture = 3.2f, Shoulders = .6f, BesideHim = .75f;

    /// <summary>Where the camera begins; a ball takes the next of five presets, or the first after it in which nobody comes before the bowler.</summary>
    /// <param name="way">Metres for which camera and bowler move along the pitch.</param>
    public static Vector3 Start(int preset, bool bowlerOnRight, bool rightHander, Vector3 bowler, float way, IReadOnlyCollection<Vector3> people) =>
        Enumerable.Range(preset - 1, starts.Length + 1).Select(next => Place(next % (starts.Length + 1) + 1, bowlerOnRight, rightHander, bowler.Z))
            .SelectMany(static eye => new[] { eye, eye with { X = -eye.X } })
            .MinBy(eye => people.Count(person => ComesBefore(person, eye, bowler, way)));

    private static bool ComesBefore(Vector3 person, Vector3 eye, Vector3 bowler, float way)
    {
        var part = (eye.X - person.X) / (eye.X - bowler.X);
        var (passed, edge) = (person.Z - float.Lerp(eye.Z, bowler.Z, part), HalfPicture * part + Shoulders);
        return part is > 0 and < BesideHim && passed > -edge && passed < way + edge;
    }

    private static Vector3 Place(int preset, bool bowlerOnRight, bool rightHander, float bowlerZ)
    {
        var (place, right) = preset == 5 ? (new Vector3(10, 4.5f, 15.5f), rightHander) : (starts[preset - 1], bowlerOnRight);
        return new Vector3(right ? place.X : -place.X, place.Y, bowlerZ + place.Z);
    }
}
