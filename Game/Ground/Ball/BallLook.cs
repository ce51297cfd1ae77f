using System.Reflection;

namespace Game;

/// <summary>The ball, and the ring where a high one comes down.</summary>
public static class BallLook
{
    /// <summary>Metres: a real ball, though play reckons with a larger one.</summary>
    public const float Radius = .036f;

    // Shares of the picture's height that it fills at least: what is smaller would be lost.
    private const float SmallestInPlay = .0155f;
    private const float SmallestReplayed = .0098f;
    private const float SmallestByItself = .004f;
    private const float SmallestTrail = .014f;
    private const float LargestInPlay = .031f; // of a throw that passes right before the lens

    // A thin dark line round it shows before crowd, pads and pitch: as a share of the height, and from which size on it needs none.
    private const float Line = .0018f, NeedsNoLine = .028f;

    // Points of the window, or of a coarser picture in it: where they are large, shares of the height would be too few for a ball and its line.
    private const float FewestPoints = 5.5f, FewestOfLine = 1.3f, LostAtTheEdge = .5f;

    // Metres from the picture's top to its bottom where the ball is.
    private const float NearPicture = 5.5f; // up to here the ball alone is seen, as at the bat
    private const float FarPicture = 12; // from here on it is a bright dot

    // How brightly it shines by itself, from 0 to 1.
    private const float GlowInHand = .05f;
    private const float NearGlow = .4f;
    private const float FarGlow = 1.6f;

    /// <summary>A view reckons with the ball that holds the corners of the model's box.</summary>
    public const float BoxToBall = 1.77f;

    // Metres.
    private const float RingRadius = 1.15f;
    private const float RingWidth = .15f;

    private static readonly Shader shader = new("model.vert", "ball.frag", Assembly.GetExecutingAssembly());

    /// <summary>White on a bright sky would be lost.</summary>
    private static readonly Strand outline = new() { Width = 1.5f, Colour = new Vector4(.03f, .07f, .14f, .4f) };

    /// <summary>A white ball with a seam, and the trail that it leaves in the air.</summary>
    public static void Dress(SceneObject ball)
    {
        var leather = new Material { Shader = shader, HasSoftEdges = true };
        ball.Add(new ModelView(new Model(Ball), leather) { ThrowsShadow = true, Order = Visual.AfterTrails });
        Show(ball, picture: 1, isInHand: true, isReplayed: false, marking: 0);
        ball.Add(new Trail(0, Radius * 1.2f, Vector4.One) { Smallest = SmallestTrail, Strands = [outline, new()] });
    }

    /// <summary>A ring on the lawn.</summary>
    public static void Mark(SceneObject spot) => spot.Add(new ModelView(new Model(LandingRing), new Material { Glow = 1 }));

    /// <summary>How much the ball is marked so that one finds it, from 0 to 1: the less, the larger it is itself.</summary>
    /// <param name="picture">Metres from its top to its bottom where the ball is.</param>
    public static float Marking(float picture) => Math.Clamp((picture - NearPicture) / (FarPicture - NearPicture), 0, 1);

    /// <summary>The ball has its true size wherever that can be seen. The line lies outside.</summary>
    /// <param name="picture">Metres from its top to its bottom where the ball is.</param>
    /// <param name="marking">How much it is marked, from 0 to 1.</param>
    public static void Show(SceneObject ball, float picture, bool isInHand, bool isReplayed, float marking)
    {
        var (view, mark, point) = (ball.Get<ModelView>()!, MathF.Min(1, 2 * marking), 1 / (App.Size.Y * MathF.Min(1, Quality.ScaleInUse)));
        var smallest = float.Lerp(SmallestByItself, MathF.Max(isReplayed ? SmallestReplayed : SmallestInPlay, FewestPoints * point), mark);
        var size = MathF.Max(2 * Radius / picture, smallest);
        var thick = MathF.Max(Line, FewestOfLine * point) + LostAtTheEdge * point;
        // Coarse pictures begin with a larger ball, which needs its line all the same.
        var larger = (size - MathF.Max(smallest, SmallestInPlay)) / (NeedsNoLine - SmallestInPlay);
        var line = 2 * thick * mark * Math.Clamp(1 - larger, 0, 1) / size;
        view.Smallest = BoxToBall * smallest;
        view.Largest = isInHand || isReplayed ? float.PositiveInfinity : BoxToBall * LargestInPlay;
        view.Material.Glow = isInHand ? GlowInHand : float.Lerp(NearGlow, FarGlow, mark);
        view.Material.Values["uSize"] = new Vector4(Radius, 1 / (1 + line), 0, 0);
        ball.LocalScale = new Vector3(1 + line);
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
        mesh.Ball(default, new Vector3(Radius), sides: 32);
        // Two rows of stitches with the bare leather between them.
        mesh.Colour = new Vector3(.5f, .5f, .45f);
        foreach (var side in new[] { -.0055f, .0025f })
        {
            mesh.Bar(new Vector3(side, 0, 0), new Vector3(side + .003f, 0, 0), Radius * 1.01f, sides: 32);
        }
        return mesh;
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
