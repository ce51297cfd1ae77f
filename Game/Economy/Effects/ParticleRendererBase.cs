namespace Game;

/// <summary>Shows the chosen effect of one kind. All of them are made with the scene: none is while the ball flies.</summary>
public abstract class ParticleRendererBase(IReadOnlyList<EffectLook> looks) : Component
{
    private SceneObject[] particleCache = [];
    private int equipped = -1;

    /// <summary>Its place in the list; -1 shows nothing.</summary>
    public int CurrentEquippedIndex
    {
        get => equipped;
        set
        {
            if (value != equipped)
            {
                StopRendering();
                equipped = value;
            }
        }
    }

    protected SceneObject? Equipped => equipped >= 0 && equipped < particleCache.Length ? particleCache[equipped] : null;

    /// <param name="film">The camera that shows it, where that matters.</param>
    public abstract void RenderParticle(Vector3 position, SceneObject? film);

    public virtual void StopRendering()
    {
    }

    protected override void Ready() => particleCache = [.. looks.Select((look, place) => look.Make($"{GetType().Name}{place}", Owner))];

    /// <summary>From its beginning, wherever it was.</summary>
    protected static void Begin(SceneObject effect, Vector3 position)
    {
        (effect.On, effect.Position) = (false, position);
        effect.On = true;
    }
}
