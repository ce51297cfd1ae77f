using System.Numerics;

namespace Engine;

/// <summary>How a cloud of particles looks and moves. Colours are red, green, blue and opacity.</summary>
public sealed record ParticleLook
{
    /// <summary>How many appear at once when it begins.</summary>
    public int Burst { get; init; }

    /// <summary>How many more appear in a second.</summary>
    public float Rate { get; init; }

    /// <summary>How many more appear along each metre that the object moves.</summary>
    public float PerMetre { get; init; }

    /// <summary>Seconds in which more appear.</summary>
    public float Duration { get; init; } = 1;

    public bool Loops { get; init; }

    /// <summary>Seconds that each lives, and its share by which some live shorter.</summary>
    public float Life { get; init; } = 1;

    /// <summary>Metres per second, away from the object's middle.</summary>
    public float Speed { get; init; } = 1;

    /// <summary>Degrees round the object's +y into which they fly; 180 for all directions.</summary>
    public float Spread { get; init; } = 180;

    /// <summary>Metres from the object's middle at which they appear.</summary>
    public float Around { get; init; }

    /// <summary>Metres per second by which they fall faster each second.</summary>
    public float Gravity { get; init; } = 9.81f;

    /// <summary>The share of its speed that each loses in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Metres across, at first and at the end.</summary>
    public float Size { get; init; } = .1f;

    public float EndSize { get; init; }

    /// <summary>Seconds of its own movement that each is drawn long.</summary>
    public float Stretch { get; init; }

    /// <summary>Degrees a second by which each turns, one way or the other.</summary>
    public float Spin { get; init; }

    /// <summary>They are thin sheets that turn over and sway as they fall instead of facing the camera, each of its own size.</summary>
    public bool Tumbles { get; init; }

    /// <summary>They lie flat on the ground instead of facing the camera.</summary>
    public bool Lies { get; init; }

    public Vector4 Colour { get; init; } = Vector4.One;

    /// <summary>Halfway; without one they go straight to the end's.</summary>
    public Vector4? MidColour { get; init; }

    public Vector4 EndColour { get; init; }

    /// <summary>They add light to what is behind them instead of covering it.</summary>
    public bool Glows { get; init; }

    /// <summary>Without one they are round and soft.</summary>
    public Texture? Texture { get; init; }

    internal Vector4 ColourAt(float age) => MidColour is not { } middle ? Vector4.Lerp(Colour, EndColour, age)
        : age < .5f ? Vector4.Lerp(Colour, middle, age * 2) : Vector4.Lerp(middle, EndColour, age * 2 - 1);
}
