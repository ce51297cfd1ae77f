namespace Game;

/// <summary>How an effect looks: ribbons behind what moves, and clouds of particles.</summary>
public sealed record EffectLook
{
    /// <summary>Seconds in which the ribbons fade, and metres that they are wide.</summary>
    public float Seconds { get; init; } = .4f;

    public float Width { get; init; } = .3f;

    public IReadOnlyList<Strand> Strands { get; init; } = [];

    public IReadOnlyList<ParticleLook> Clouds { get; init; } = [];

    /// <summary>An object that shows it from the moment it is switched on.</summary>
    public SceneObject Make(string name, SceneObject parent)
    {
        var made = new SceneObject(name, parent) { On = false };
        if (Strands.Count > 0)
        {
            made.Add(new Trail(Seconds, Width, Vector4.One, glows: true) { Strands = Strands });
        }
        foreach (var cloud in Clouds)
        {
            made.Add(new Particles(cloud));
        }
        return made;
    }
}
