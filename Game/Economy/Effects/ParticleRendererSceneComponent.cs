/*
 * Hangs four effect renderers on its owner and enters them in the static ParticleRendererManager,
 * which asks each condition anew at every trigger, so a change of sides needs no new subscription.
 */
namespace Game;

/// <summary>Brings the effects into a match. The modes of single overs have none.</summary>
public sealed class ParticleRendererSceneComponent(SceneObject ball) : Component
{
    protected override void Ready()
    {
        // Without effects the table stays empty, and a later RenderParticle call finds no entry
        // and does nothing.
        if (MatchMode.Now.HasEffects)
        {
            Add(ParticleTriggerTypes.ImpactHit, new BatsmanImpactHitRenderer(), static () => Sides.UserBats);
            Add(ParticleTriggerTypes.ImpactTrail, new BatsmanImpactTrailRenderer(ball, EffectLooks.HitTrails), static () => Sides.UserBats);
            Add(ParticleTriggerTypes.BallTrail, new BowlerBallTrailRenderer(ball, highest: .3f), static () => Sides.UserBowls);
            Add(ParticleTriggerTypes.BoundaryFX, new BoundaryFXRenderer(), static () => CONTROLLER.weatherCondition == "night");
        }
    }

    protected override void Begin() => Effects.Equip();

    /// <summary>
    /// The table is static and would otherwise keep renderers of a scene that is gone.
    /// </summary>
    protected override void Removed() => ParticleRendererManager.Destroy();

    private void Add(ParticleTriggerTypes type, ParticleRendererBase renderer, Func<bool> condition) =>
        ParticleRendererManager.SubscribeParticleRenderer(type, Owner.Add(renderer), condition);
}
