namespace Game;

/// <summary>A bucket as high as a house behind the rope. The sixes that fell into it stay in it, for all to see.</summary>
public sealed class GiantBucket(float bearing) : Component
{
    public const float BallRadius = .85f;

    private const float Height = 8.4f, Foot = 2.7f, Rim = 3.8f, BandFrom = .26f, BandTo = .72f;
    private const int Sides = 36, BannersRound = 3;

    /// <summary>Metres from the middle of the ground.</summary>
    private const float Away = 70;

    /// <summary>How far it is squeezed by a ball, and how fast it comes back, swinging.</summary>
    private const float Squeeze = .16f, SwingSeconds = 1.1f, Swings = 4;

    private static readonly Vector3 yellow = new(.90f, .94f, .12f), shade = new(.72f, .78f, .06f), dark = new(.16f, .18f, .22f), red = new(.68f, .08f, .07f);

    private static readonly Model ball = new(static () =>
    {
        var mesh = new MeshBuilder { Colour = red };
        mesh.Ball(default, new Vector3(BallRadius), 20);
        mesh.Colour = Vector3.One;
        mesh.Bar(new Vector3(0, 0, -.05f), new Vector3(0, 0, .05f), BallRadius * 1.012f, sides: 32);
        return mesh;
    });

    private int balls;

    /// <summary>Where a ball falls into it.</summary>
    public Vector3 Mouth => Owner.Position + Vector3.UnitY * Height;

    /// <summary>A ball that can be seen from the wicket, as large as it would be beside a house.</summary>
    public static ModelView Ball() => new(ball, new Material()) { ThrowsShadow = true };

    /// <summary>The ball lies on the others from now on.</summary>
    public void Take()
    {
        if (PlaceOf(balls++) is { } place)
        {
            new SceneObject("Ball", Owner) { LocalPosition = place, LocalAngles = new Vector3(40 * balls, 70 * balls, 0) }.Add(Ball());
        }
        Owner.Vary(0, 1, SwingSeconds, Swing);
        var shreds = BucketParticles.Burst(Mouth);
        After(SwingSeconds * 2, shreds.Remove);
    }

    protected override void Ready()
    {
        Owner.Position = GroundPlan.Direction(bearing) * Away;
        Owner.Add(new ModelView(new Model(Body), new Material { TakesShadows = true }) { ThrowsShadow = true });
        new SceneObject("Band", Owner)
            .Add(new ModelView(new Model(Band), new Material { Texture = Assets.Read<Texture>("Ground/Textures/Banners/Crisp"), Glow = .15f }));
    }

    /// <summary>Six round one, three on them, and one on top; what comes later lies below.</summary>
    private static Vector3? PlaceOf(int number)
    {
        var (count, first, around, up) = number switch
        {
            0 => (1, 0, 0, 0),
            < 7 => (6, 1, 2.2f, 0),
            < 10 => (3, 7, 1.05f, 1.3f),
            10 => (1, 10, 0, 2.6f),
            _ => default((int, int, float, float))
        };
        return count == 0 ? null : GroundPlan.Direction(360f * (number - first) / count + 20) * around + Vector3.UnitY * (Height + .2f + up);
    }

    private void Swing(float part)
    {
        var now = Squeeze * (1 - part) * MathF.Cos(part * Swings * MathF.PI);
        Owner.LocalScale = new Vector3(1 + now * .6f, 1 - now, 1 + now * .6f);
    }

    private static float RadiusAt(float part) => Foot + (Rim - Foot) * part;

    private static MeshBuilder Body()
    {
        var mesh = new MeshBuilder { Colour = yellow };
        mesh.Bar(default, new Vector3(0, Height, 0), Foot, Rim, Sides);
        mesh.Colour = shade;
        mesh.Bar(default, new Vector3(0, .5f, 0), Foot + .06f, Foot + .12f, Sides);
        mesh.Colour = dark;
        mesh.Bar(new Vector3(0, Height - .5f, 0), new Vector3(0, Height + .05f, 0), Rim + .05f, Rim + .14f, Sides);
        return mesh;
    }

    /// <summary>The sponsor's banner, so often that one faces the middle and others every seat.</summary>
    private static MeshBuilder Band()
    {
        const int eachBanner = Sides / BannersRound;
        var mesh = new MeshBuilder();
        for (var side = 0; side < Sides; side++)
        {
            var (left, right) = (Edge(side), Edge(side + 1));
            var from = side % eachBanner / (float)eachBanner;
            mesh.Quad(
                left * RadiusAt(BandFrom) + At(BandFrom), right * RadiusAt(BandFrom) + At(BandFrom),
                right * RadiusAt(BandTo) + At(BandTo), left * RadiusAt(BandTo) + At(BandTo),
                left + right, new Vector4(1 - from, 0, 1 - from - 1f / eachBanner, 1));
        }
        return mesh;

        static Vector3 Edge(int side) => GroundPlan.Direction(-360f * side / Sides) * 1.02f;

        static Vector3 At(float part) => new(0, Height * part, 0);
    }
}
