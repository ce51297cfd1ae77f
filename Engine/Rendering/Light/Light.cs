using System.Numerics;

namespace Engine;

/// <summary>Light from far away, such as the sun's, along its object's +z. The four oldest that are on shine.</summary>
public sealed class Light : Component
{
    /// <summary>Strengths of red, green and blue.</summary>
    public Vector3 Colour { get; set; } = new(3.7f, 3.15f, 2.25f);

    /// <summary>Moving things throw shadows in it.</summary>
    public bool ThrowsShadows { get; set; } = true;
}
