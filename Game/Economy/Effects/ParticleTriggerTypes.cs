namespace Game;

/// <summary>The moments of a ball at which an effect shows.</summary>
[Flags]
public enum ParticleTriggerTypes
{
    None = 0,

    /// <summary>The player's lofted stroke meets the ball.</summary>
    ImpactHit = 1,

    /// <summary>The ball of such a stroke flies.</summary>
    ImpactTrail = 4,

    /// <summary>The player's ball flies to the batsman.</summary>
    BallTrail = 8,

    /// <summary>A four or a six is signalled by night.</summary>
    BoundaryFX = 16,

    /// <summary>What flies with the ball.</summary>
    Chosen = ImpactHit | ImpactTrail | BallTrail,
}
