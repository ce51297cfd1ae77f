namespace Game;

/// <summary>The ball, and the ring where a high one comes down.</summary>
public static class BallLook
{
    /// <summary>Metres: a real ball, though play reckons with a larger one.</summary>
    public const float Radius = .036f;

    // Shares of the picture's height: from afar a ball of its real size would be lost.
    private const float SmallestBall = .046f;
    private const float SmallestBallNearby = .007f;
    private const float SmallestRim = .057f; // dark, before crowd, pads and pitch
    private const float SmallestTrail = .014f;
    private const float LargestBall = .055f; // of a throw that passes right before the lens

    // Metres from the picture's top to its bottom where the ball is.
    private const float NearPicture = 5.5f; // up to here the ball alone is seen, as at the bat
    private const float FarPicture = 12; // from here on it is a bright dot

    // How brightly it shines by itself, from 0 to 1.
    private const float GlowInHand = .05f;
    private const float NearGlow = .4f;
    private const float FarGlow = .9f;

    // Metres.
    private const float RimRadius = .95f * Radius; // from near the ball hides it
    private const float RingRadius = 1.15f;
    private const float RingWidth = .15f;

    /// <summary>White on a bright sky would be lost.</summary>
    private static readonly Strand outline = new() { Width = 1.5f, Colour = new Vector4(.03f, .07f, .14f, .4f) };

    /// <summary>A white ball with a seam, and the trail that it leaves in the air.</summary>
    public static void Dress(SceneObject ball)
    {
        ball.Add(new ModelView(new Model(Ball), new Material { Glow = FarGlow }) { ThrowsShadow = true, Smallest = SmallestBall });
        new SceneObject("Rim", ball).Add(new ModelView(new Model(DarkRim), new Material()) { Smallest = SmallestRim, Lift = SmallestBall / SmallestRim });
        ball.Add(new Trail(0, Radius * 1.2f, Vector4.One) { Smallest = SmallestTrail, Strands = [outline, new()] });
    }

    /// <summary>A ring on the lawn.</summary>
    public static void Mark(SceneObject spot) => spot.Add(new ModelView(new Model(LandingRing), new Material { Glow = 1 }));

    /// <summary>How much the ball is marked so that one finds it, from 0 to 1: the less, the larger it is itself.</summary>
    /// <param name="picture">Metres from its top to its bottom where the ball is.</param>
    public static float Marking(float picture) => Math.Clamp((picture - NearPicture) / (FarPicture - NearPicture), 0, 1);

    /// <param name="marking">How much it is marked, from 0 to 1.</param>
    public static void Show(SceneObject ball, bool isInHand, bool isReplayed, float marking)
    {
        var (view, rim) = (ball.Get<ModelView>()!, ball.Children[0].Get<ModelView>()!);
        view.Smallest = MathF.Max(SmallestBallNearby, SmallestBall * marking);
        view.Material.Glow = isInHand ? GlowInHand : float.Lerp(NearGlow, FarGlow, marking);
        view.Largest = isInHand || isReplayed ? float.PositiveInfinity : LargestBall;
        rim.Smallest = SmallestRim * marking;
        rim.Largest = MathF.Max(rim.Smallest, view.Largest);
        rim.Owner.On = marking > 0;
    }

    /// <summary>A puff from the dry pitch.</summary>
    public static ParticleLook Dust { get; } = new()
    {
        Burst = 22,
        Duration = 0,
        Life = .5f,
        Speed = 1.7f,
        Spread = 80,
        Drag = 2,
        Gravity = 2,
        Size = .03f,
        EndSize = .3f,
        Colour = new Vector4(.86f, .78f, .62f, .22f),
        EndColour = new Vector4(.86f, .78f, .62f, 0),
    };

    private static MeshBuilder Ball()
    {
        var mesh = new MeshBuilder { Colour = new Vector3(.8f, .79f, .75f) };
        mesh.Ball(default, new Vector3(Radius));
        // Two rows of stitches with the bare leather between them.
        mesh.Colour = new Vector3(.5f, .5f, .45f);
        foreach (var side in new[] { -.0055f, .0025f })
        {
            mesh.Bar(new Vector3(side, 0, 0), new Vector3(side + .003f, 0, 0), Radius * 1.03f, sides: 20);
        }
        return mesh;
    }

    /// <summary>Turned inside out, so that only what lies behind the ball is drawn.</summary>
    private static MeshBuilder DarkRim()
    {
        const int Sides = 12;
        var mesh = new MeshBuilder { Colour = new Vector3(.05f, .08f, .1f) };
        for (var piece = 0; piece < Sides * Sides / 2; piece++)
        {
            var (row, side) = (piece / Sides, piece % Sides);
            var (a, b, c, d) = (Corner(row, side), Corner(row, side + 1), Corner(row + 1, side + 1), Corner(row + 1, side));
            mesh.Quad(a, b, c, d, facing: -(a + b + c + d));
        }
        return mesh;

        static Vector3 Corner(int row, int side)
        {
            var (ring, up) = MathF.SinCos(row * MathF.Tau / Sides);
            return (GroundPlan.Direction(side * 360f / Sides) * ring + Vector3.UnitY * up) * RimRadius;
        }
    }

    private static MeshBuilder LandingRing()
    {
        const int Sides = 48;
        var mesh = new MeshBuilder { Colour = new Vector3(.9f, .94f, .12f) };
        for (var side = 0; side < Sides; side++)
        {
            var (from, to) = (GroundPlan.Direction(side * 360f / Sides), GroundPlan.Direction((side + 1) * 360f / Sides));
            mesh.Quad(from * RingRadius, to * RingRadius, to * (RingRadius - RingWidth), from * (RingRadius - RingWidth), Vector3.UnitY);
        }
        return mesh;
    }
}
