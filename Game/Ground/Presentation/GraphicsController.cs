namespace Game;

/// <summary>Chooses how much the machine draws.</summary>
public sealed partial class GraphicsController : Component;
