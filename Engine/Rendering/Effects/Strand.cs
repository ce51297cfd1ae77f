using System.Numerics;

namespace Engine;

/// <summary>One thread of a trail. Without more it is the trail itself.</summary>
public sealed record Strand
{
    /// <summary>Shares of the trail's own measures.</summary>
    public float Width { get; init; } = 1;

    public float Seconds { get; init; } = 1;

    public Vector4 Colour { get; init; } = Vector4.One;

    /// <summary>What it turns to before it has faded; its colour where none is given.</summary>
    public Vector4? EndColour { get; init; }

    /// <summary>It hides what is behind it, also where the trail glows: by day light alone turns every colour white.</summary>
    public bool Covers { get; init; }

    /// <summary>Metres by which it leaves the way of the object.</summary>
    public float Away { get; init; }

    /// <summary>Rounds about the way in a metre, and the part of a round at which they begin.</summary>
    public float Rounds { get; init; }

    public float Phase { get; init; }

    /// <summary>It leaps to and fro like lightning instead of winding.</summary>
    public bool Leaps { get; init; }

    internal bool IsStraight => Away == 0;
}
