namespace Game;

/// <summary>The ball, and the mark where it will pitch.</summary>
public static class BallLook
{
    /// <summary>Share of the picture's height: from afar a ball of its real size would be lost.</summary>
    private const float Smallest = .014f;

    /// <summary>White on a bright sky would be lost.</summary>
    private static readonly Strand outline = new() { Width = 2, Colour = new Vector4(.03f, .07f, .14f, .6f), Covers = true };

    /// <summary>A white ball with a seam, and the trail that it leaves in the air.</summary>
    public static void Dress(SceneObject ball)
    {
        ball.Add(new ModelView(new Model(Ball), new Material { Glow = .5f }) { ThrowsShadow = true, Smallest = Smallest });
        ball.Add(new Trail(0, BallArc.BallRadius * 2, Vector4.One, glows: true) { Smallest = Smallest, Strands = [outline, new()] });
    }

    /// <summary>A puff from the dry pitch.</summary>
    public static ParticleLook Dust { get; } = new()
    {
        Burst = 26,
        Duration = 0,
        Life = .7f,
        Speed = 1.5f,
        Spread = 75,
        Gravity = 1,
        Size = .08f,
        EndSize = .5f,
        Colour = new Vector4(.98f, .92f, .76f, .6f),
        EndColour = new Vector4(.98f, .92f, .76f, 0),
    };

    private static MeshBuilder Ball()
    {
        var mesh = new MeshBuilder { Colour = new Vector3(.95f, .94f, .9f) };
        mesh.Ball(default, new Vector3(BallArc.BallRadius));
        mesh.Colour = new Vector3(.35f, .3f, .28f);
        mesh.Bar(new Vector3(-.004f, 0, 0), new Vector3(.004f, 0, 0), BallArc.BallRadius * 1.03f, sides: 20);
        return mesh;
    }
}
