namespace Game;

/// <summary>What a replay shows, in the order in which a ball goes through it.</summary>
public enum ReplayView
{
    /// <summary>The bowler's heel and the line.</summary>
    Foot,

    /// <summary>The ball on its way from the hand to the bat.</summary>
    Delivery,

    /// <summary>The striker as the ball meets his bat or his stumps.</summary>
    Stroke,

    /// <summary>Who catches it.</summary>
    Hands,

    /// <summary>Where it is stopped or goes over the rope.</summary>
    Outcome,

    /// <summary>The ball on its way to the rope or into the stands, where nobody chases it.</summary>
    Flight,

    /// <summary>The striker once more, after a boundary.</summary>
    Striker,

    /// <summary>Broken stumps and who runs there.</summary>
    Crease,

    /// <summary>Where a ball that met the pads would have gone.</summary>
    BallPath,

    /// <summary>Whether bat and ball touched.</summary>
    Edge,
}
