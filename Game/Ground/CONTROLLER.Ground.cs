namespace Game;

/// <summary>What the ground tells of the ball that it plays.</summary>
public static partial class CONTROLLER
{
    /// <summary>The graphics of the scene, for whoever changes their level.</summary>
    public static GraphicsController? graphicsController;

    /// <summary>The level in force; -1 before the first.</summary>
    public static int existingGraphicsSetting = -1;

    public static string BowlerSide = "";
    public static bool isSpecialDelivery, isSpecialDeliveryHitted, isTopSpin, isFlipper, isReverseSwing, isSlowBall;
    public static bool stumpingAttempted, runoutThirdUmpireAppeal;

    /// <summary>Heads follow the ball.</summary>
    public static bool fielderLookAt;
}
