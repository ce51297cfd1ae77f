namespace Game;

/// <summary>What the ball throws up: dust where it pitches, and the effects that the player has chosen.</summary>
public abstract partial class GroundPlay
{
    private readonly SceneObject pitchDust = At("PitchDust");

    /// <summary>He goes after the ball.</summary>
    private void ShowPowerShot(Vector3 bat)
    {
        if (powerShot && UserBats)
        {
            ParticleRendererManager.StopRenderingAll();
            ParticleRendererManager.RenderParticle(ParticleTriggerTypes.ImpactHit, bat);
            ParticleRendererManager.RenderParticle(ParticleTriggerTypes.ImpactTrail, ballTransform.Position);
        }
    }

    /// <summary>A replay shows all of it at its moments.</summary>
    private void ShowImpactsAgain()
    {
        var ball = ballTransform.Position;
        if (Passes(recordedRelease))
        {
            ParticleRendererManager.RenderParticle(ParticleTriggerTypes.BallTrail, ball);
        }
        if (Passes(recordedPitch))
        {
            Burst(pitchDust, ball);
            ParticleRendererManager.StopRendering(ParticleTriggerTypes.BallTrail);
        }
        if (Passes(recordedContact))
        {
            ShowPowerShot(ball);
        }
        if (Passes(recordedOutcome))
        {
            ParticleRendererManager.StopRenderingAll();
        }

        bool Passes(float moment) => replaySeconds >= moment && replaySeconds - Clock.Delta < moment;
    }

    private static void Burst(SceneObject effect, Vector3 place)
    {
        (effect.Position, effect.On) = (place, false);
        effect.On = true;
    }
}
