namespace Game;

/// <summary>
/// Shows the effects that the player has chosen. The ground tells what happens to the ball; where a scene has no effects, or
/// it is not the player's ball, nothing is seen.
/// </summary>
public static class ParticleRendererManager
{
    private static readonly Dictionary<ParticleTriggerTypes, (ParticleRendererBase Renderer, Func<bool> Condition)> renderers = [];

    public static void SubscribeParticleRenderer(ParticleTriggerTypes type, ParticleRendererBase renderer, Func<bool> condition) =>
        renderers[type] = (renderer, condition);

    /// <param name="film">The camera that shows it, where that matters.</param>
    public static void RenderParticle(ParticleTriggerTypes type, Vector3 position, SceneObject? film = null)
    {
        if (renderers.TryGetValue(type, out var found) && found.Condition())
        {
            found.Renderer.RenderParticle(position, film);
        }
    }

    public static void StopRendering(ParticleTriggerTypes types)
    {
        foreach (var renderer in Of(types))
        {
            renderer.StopRendering();
        }
    }

    public static void StopRenderingAll() => StopRendering(ParticleTriggerTypes.Chosen | ParticleTriggerTypes.BoundaryFX);

    /// <param name="effect">-1 for none.</param>
    public static void SetEquippedParticleByIndex(int effect, ParticleTriggerTypes types)
    {
        foreach (var renderer in Of(types))
        {
            renderer.CurrentEquippedIndex = effect;
        }
    }

    /// <summary>The scene with its effects goes.</summary>
    public static void Destroy() => renderers.Clear();

    private static IEnumerable<ParticleRendererBase> Of(ParticleTriggerTypes types) =>
        renderers.Where(each => types.HasFlag(each.Key)).Select(each => each.Value.Renderer);
}
