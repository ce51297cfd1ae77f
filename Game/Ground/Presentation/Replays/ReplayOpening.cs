namespace Game;

/// <summary>The move of the replay camera beside the pitch, from the bowler to the batsman.</summary>
public static class ReplayOpening
{
    /// <summary>Where along the pitch the move ends and how low, with the stands behind the batsman, and how long it takes.</summary>
    public const float EndZ = 3, EndHeight = 1.7f, Seconds = 2.2f;

    /// <summary>The side positions of presets 1 to 4: metres aside, height, and how far ahead of the bowler.</summary>
    private static readonly Vector3[] starts = [new(15, 4, -6), new(15, 5, -12.5f), new(14, 4, 4.5f), new(12, 4, -10.5f)];

    /// <summary>Where the camera begins; a ball takes the next of five presets.</summary>
    public static Vector3 Start(int preset, bool bowlerOnRight, bool rightHander, float bowlerZ)
    {
        var (place, right) = preset == 5 ? (new Vector3(10, 4.5f, 15.5f), rightHander) : (starts[preset - 1], bowlerOnRight);
        return new Vector3(right ? place.X : -place.X, place.Y, bowlerZ + place.Z);
    }
}
