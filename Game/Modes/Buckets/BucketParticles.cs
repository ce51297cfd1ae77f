namespace Game;

/// <summary>What flies out of the crowd when a six has come down there.</summary>
internal static class BucketParticles
{
    private static readonly Vector4 yellow = new(.93f, .96f, .15f, 1), red = new(.87f, .17f, .17f, 1), white = new(1, 1, 1, 1);

    private static readonly ParticleLook[] all =
    [
        Shreds(yellow, 90), Shreds(red, 70), Shreds(white, 50),
        new() { Burst = 1, Life = .5f, Speed = 0, Gravity = 0, Size = 5, EndSize = 16,
            Colour = yellow with { W = .8f }, EndColour = yellow with { W = 0 }, Glows = true, Duration = 0 },
    ];

    /// <summary>The particles fly at once; whoever let them fly removes them.</summary>
    public static SceneObject Burst(Vector3 place)
    {
        var burst = new SceneObject("BucketParticles", Scene.Current.Root) { Position = place };
        foreach (var look in all)
        {
            new SceneObject("Shreds", burst).Add(new Particles(look));
        }
        return burst;
    }

    private static ParticleLook Shreds(Vector4 colour, int count) => new()
    {
        Burst = count,
        Duration = 0,
        Life = 2,
        Speed = 11,
        Spread = 65,
        Gravity = 7,
        Size = .42f,
        EndSize = .3f,
        Colour = colour,
        EndColour = colour with { W = .2f },
    };
}
