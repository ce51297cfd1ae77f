using System.Numerics;

namespace Engine;

/// <summary>The light that comes from everywhere. Strengths of red, green and blue; 1 is a bright surface.</summary>
public sealed class Air
{
    /// <summary>Fills the shade from above.</summary>
    public Vector3 Sky { get; set; } = new(.32f, .45f, .72f);

    /// <summary>What the earth throws back from below.</summary>
    public Vector3 Earth { get; set; } = new(.15f, .17f, .07f);

    /// <summary>The colour into which the distance fades.</summary>
    public Vector3 Haze { get; set; } = new(.60f, .72f, .86f);

    /// <summary>How cameras show all of it.</summary>
    public Grade Grade { get; set; } = Grade.Plain;

    /// <summary>How much of the strongest light reaches a place past what is built, 0 to 1.</summary>
    public Func<Vector3, float> Sunshine { get; set; } = static _ => 1;

    /// <summary>How strongly lights round the field glow, 0 to 1.</summary>
    public float Glow { get; set; }
}
