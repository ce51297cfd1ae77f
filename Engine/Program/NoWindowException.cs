namespace Engine;

/// <summary>The machine can show no window of the game, mostly for want of OpenGL 3.3.</summary>
public sealed class NoWindowException(string reason) : Exception($"The window cannot be opened: {reason}");
