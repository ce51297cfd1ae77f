namespace Game;

/// <summary>How a fielder who waits in the ball's way stops it.</summary>
public static class SavePickup
{
    public static Take? Choose(float aside, float height, bool bounced, bool right, bool othersNear)
    {
        if (!bounced || height > .3f || othersNear)
        {
            return null;
        }
        return aside switch
        {
            >= .5f and <= 1.2f => new Take(TakeClip.StoopAside, IsMirrored: right),
            >= 2.5f and <= 3 => Take.OneOf(TakeClip.DiveAsideToStop1, TakeClip.DiveAsideToStop2) with { IsMirrored = !right },
            _ => null,
        };
    }
}
