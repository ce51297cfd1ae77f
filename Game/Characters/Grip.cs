using People.Anatomy;

namespace Game;

/// <summary>How the hands of two who face each other come together.</summary>
/// <param name="Height">Metres over the ground.</param>
/// <param name="Apart">Metres before the middle at which each palm stays: what the hands themselves fill.</param>
/// <param name="Palm">The way that the right palm looks, to his right, up and ahead.</param>
public sealed record Grip(BodySide Hand, float Height, float Apart, Vector3 Palm)
{
    public static readonly Grip
        Shake = new(BodySide.Right, 1.08f, -.006f, -Vector3.UnitX) { Shakes = .035f, Fingers = Vector3.Normalize(new Vector3(0, -.45f, 1)) },
        Fists = new(BodySide.Left, 1.24f, .028f, -Vector3.UnitY),
        HighFive = new(BodySide.Right, 1.72f, -.004f, Vector3.UnitZ);

    /// <summary>Where fingers point that close round the other hand, which lies deep in this one; nowhere for those that do not.</summary>
    public Vector3 Fingers { get; init; }

    /// <summary>Metres up and down.</summary>
    public float Shakes { get; init; }

    /// <summary>Who holds a bat uses the hand that is free: a left-hander's right one.</summary>
    public bool Uses(BodySide hand, Motion motion) =>
        hand == (motion.Mirrored && motion.Clips == CricketClips.Batsmen ? Hand == BodySide.Left ? BodySide.Right : BodySide.Left : Hand);
}
