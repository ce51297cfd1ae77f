namespace Game;

/// <summary>How a fielder who waits in the ball's way stops it.</summary>
public static class SavePickup
{
    // Metres that the ball passes beside him: between a step and a dive he can only run.
    public const float NearestStep = .5f;
    public const float FarthestStep = 1.2f;
    public const float ShortestDive = 2.5f;
    public const float LongestDive = 3;

    /// <summary>Metres.</summary>
    private const float HighestToStop = .3f;

    public static Take? Choose(float aside, float height, bool bounced, bool right, bool othersNear)
    {
        if (!bounced || height > HighestToStop || othersNear)
        {
            return null;
        }
        return aside switch
        {
            >= NearestStep and <= FarthestStep => new Take(TakeClip.StoopAside, IsMirrored: right),
            >= ShortestDive and <= LongestDive => Take.OneOf(TakeClip.DiveAsideToStop1, TakeClip.DiveAsideToStop2) with { IsMirrored = !right },
            _ => null,
        };
    }
}
