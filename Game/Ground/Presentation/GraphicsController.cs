namespace Game;

/// <summary>Chooses how much the machine draws: 0 little, 1 more, 2 everything.</summary>
public sealed partial class GraphicsController : Component
{
    private const long Gigabyte = 1L << 30;

    /// <summary>Suggests a level by the machine's memory and applies it.</summary>
    public void AnalyseHardwareSpecs()
    {
        var memory = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes;
        CONTROLLER.graphicsSetting = CONTROLLER.deviceSpecificGraphicSetting = memory > 2 * Gigabyte ? 2 : memory > Gigabyte ? 1 : 0;
        SetAppropriateGraphics();
    }

    public void SetAppropriateGraphics() => CONTROLLER.existingGraphicsSetting = CONTROLLER.graphicsSetting;

    protected override void Ready() => CONTROLLER.graphicsController = this;
}
