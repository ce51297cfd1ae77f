using System.Numerics;

namespace Engine;

/// <summary>One light as materials see it.</summary>
/// <param name="Towards">Towards where it comes from.</param>
internal readonly record struct LightRay(Vector3 Towards, Vector3 Colour, bool ThrowsShadows);
