using People;

namespace Game;

/// <summary>What somebody wears on his head, the same all match: who bowls fast goes bare-headed, and most others wear the club's cap or, by day, its sun hat.</summary>
internal static class FieldWear
{
    private static bool IsDay => CONTROLLER.weatherCondition != "night";

    public static Headwear HeadwearOf(PlayerInfo player, Role role) => role switch
    {
        Role.Batsman => Headwear.Helmet,
        Role.Keeper => Headwear.Cap,
        _ when player.isCaptain => Headwear.Cap,
        _ when player.BowlerList.Style is "RIGHT ARM FAST" or "LEFT ARM FAST" => Headwear.None,
        _ when player.cap != 0 => Headwear.Cap,
        _ when Mark(player) % 3 == 0 => Headwear.None,
        _ => IsDay ? Headwear.SunHat : Headwear.Cap,
    };

    /// <summary>One in five looks through them, another has them up on his cap. Captains and keepers show their eyes.</summary>
    public static Sunglasses SunglassesOf(PlayerInfo player, Role role) =>
        !IsDay || role is Role.Batsman or Role.Keeper || player.isCaptain ? Sunglasses.None : (Mark(player) % 5) switch
        {
            0 => Sunglasses.OnEyes,
            1 => Sunglasses.OnCap,
            _ => Sunglasses.None,
        };

    private static int Mark(PlayerInfo player) => player.PlayerName.Sum(letter => letter);
}
