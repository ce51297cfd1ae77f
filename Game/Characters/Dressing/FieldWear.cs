using People;

namespace Game;

/// <summary>What somebody wears on his head, the same all match in each role: the club's cap or, by day, its sun hat. Some who bowl fast go bare-headed.</summary>
internal static class FieldWear
{
    public static bool IsDay => CONTROLLER.weatherCondition != "night";

    public static Headwear HeadwearOf(PlayerInfo player, Role role) => role switch
    {
        Role.Batsman => Headwear.Helmet,
        Role.Keeper => Headwear.Cap,
        _ when player.isCaptain => Headwear.Cap,
        _ when player.BowlerList.Style is "RIGHT ARM FAST" or "LEFT ARM FAST" && PlayerLook.Mark(player) % 3 == 0 => Headwear.None,
        _ => player.cap != 0 || !IsDay ? Headwear.Cap : Headwear.SunHat,
    };

    /// <summary>One in six looks through them, and some have them up on their caps. Captains, who are seen at the toss, and keepers show their eyes.</summary>
    public static Sunglasses SunglassesOf(PlayerInfo player, Role role) =>
        !IsDay || player.isCaptain || role is Role.Batsman or Role.Keeper ? Sunglasses.None : (PlayerLook.Mark(player) % 12) switch
        {
            < 2 => Sunglasses.OnEyes,
            2 => Sunglasses.OnCap,
            _ => Sunglasses.None,
        };
}
