using System.Numerics;

namespace Engine;

/// <summary>What a model looks like. Several may share one; a change shows on all of them.</summary>
public sealed class Material
{
    private static readonly Shader plain = new("model.vert", "model.frag"), shaded = new("model.vert", "model.frag", part: "SHADED");

    /// <summary>Wrapped round the model; without one it has only the colours of its corners.</summary>
    public Texture? Texture { get; set; }

    /// <summary>Moves the texture across the model, in shares of its size.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>Red, green and blue that all its colours are multiplied with.</summary>
    public Vector3 Tint { get; set; } = Vector3.One;

    /// <summary>Light of its own, as a share of its colour.</summary>
    public float Glow { get; set; }

    /// <summary>True where moving figures throw their shadows on it.</summary>
    public bool TakesShadows { get; init; }

    /// <summary>True where its colour shows through a camera's <see cref="Camera.Heat"/> too.</summary>
    public bool KeepsColour { get; init; }

    /// <summary>True where its shader tells how much of each pixel it covers.</summary>
    public bool HasSoftEdges { get; init; }

    public Shader Shader
    {
        get => field ?? (TakesShadows ? shaded : plain);
        init;
    }

    /// <summary>Further textures that the shader asks for, by its own names.</summary>
    public Dictionary<string, Texture> Textures { get; } = [];

    /// <summary>Numbers that the shader asks for, by its own names.</summary>
    public Dictionary<string, Vector4> Values { get; } = [];
}
