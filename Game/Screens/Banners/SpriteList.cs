namespace Game;

/// <summary>The words of the banners.</summary>
public static class SpriteList
{
    public const string
        FourSprite = "FOUR",
        SixSprite = "SIX",
        BouncerSprite = "BOUNCER",
        BowledSprite = "BOWLED",
        ByesSprite = "BYES",
        CaughtSprite = "CAUGHT",
        FreeHitSprite = "FREE HIT",
        HattrickSprite = "HAT-TRICK",
        LBWSprite = "LBW",
        NoBallSprite = "NO BALL",
        NotOutSprite = "NOT OUT",
        RunOutSprite = "RUN OUT",
        StumpedSprite = "STUMPED",
        WideSprite = "WIDE";
}
