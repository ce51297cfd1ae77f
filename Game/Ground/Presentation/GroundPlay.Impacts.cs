namespace Game;

/// <summary>What the ball throws up: dust where it pitches, sparks off the bat.</summary>
public abstract partial class GroundPlay
{
    private readonly SceneObject pitchDust = At("PitchDust"), batSparks = At("BatSparks");

    /// <summary>The player goes after the ball.</summary>
    private void ThrowSparks()
    {
        if (powerShot && UserBats)
        {
            Burst(batSparks, batCollider.Position);
        }
    }

    private static void Burst(SceneObject effect, Vector3 place)
    {
        (effect.Position, effect.On) = (place, false);
        effect.On = true;
    }
}
