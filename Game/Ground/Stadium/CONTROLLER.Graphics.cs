namespace Game;

/// <summary>The graphics of the scene, for whoever changes their level.</summary>
public static partial class CONTROLLER
{
    public static GraphicsController? graphicsController;
}
