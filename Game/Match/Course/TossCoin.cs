using People.Animation;

namespace Game;

/// <summary>Lies on the captain's thumb, goes up and falls on the grass, and stands still while everybody waits for a call.</summary>
public sealed class TossCoin(Motion captain) : Component
{
    /// <summary>Larger than money, so that one sees it from afar, in metres.</summary>
    private const float Radius = .034f, Thickness = .0026f;

    /// <summary>Seconds at which the thumb goes up, lets go, and the coin comes down.</summary>
    private const float Lifts = .76f, Flip = .86f, Lands = 1.95f;

    private const float Lift = .14f, Gravity = 9.81f, TurnsOfASecond = 5.5f;

    /// <summary>The share of its fall with which it springs up again.</summary>
    private const float Bounce = .22f;

    /// <summary>How far out its rings lie and how high, as shares: the last two are the edge.</summary>
    private static readonly (float Out, float High)[] rings = [(.001f, .8f), (.86f, .8f), (.90f, 1), (.97f, 1), (.99f, .8f), (1, 0)];

    /// <summary>One face of it and half of the edge: the other side is the same.</summary>
    private static readonly Model half = new(static () =>
    {
        const int sides = 40;
        var mesh = new MeshBuilder();
        mesh.Grid(sides, rings.Length - 1, static (side, ring) =>
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            var (out_, high) = rings[ring];
            return (new Vector3(cos * out_ * Radius, high * Thickness / 2, sin * out_ * Radius), new Vector2(.5f + .495f * cos * out_, .5f + .495f * sin * out_));
        });
        return mesh;
    });

    private static readonly Material metal = new() { Texture = CoinPaint.Texture(), Tint = new Vector3(.6f) };

    /// <summary>From the captain: on his thumb, and where it falls.</summary>
    private static readonly Vector3 thumb = new(.1f, 1.16f, .38f), grass = new(.12f, Thickness + .002f, .95f);

    /// <summary>Since the captain has had it on his thumb.</summary>
    public float Seconds { get; private set; }

    /// <summary>0 halts it wherever it is.</summary>
    public float Speed { get; set; } = 1;

    protected override void Ready()
    {
        Owner.Add(new ModelView(half, metal) { ThrowsShadow = true });
        new SceneObject("Tails", Owner) { LocalAngles = new Vector3(180, 0, 0) }.Add(new ModelView(half, metal));
    }

    protected override void LateStep()
    {
        Seconds += Clock.Delta * Speed;
        var hand = thumb + Vector3.UnitY * (Lift * Math.Clamp((Seconds - Lifts) / (Flip - Lifts), 0, 1));
        var (place, isInAir) = Seconds < Flip ? (hand, false) : Seconds < Lands ? (InFlight(hand, Seconds - Flip), true) : OnGrass(Seconds - Lands);
        Owner.Position = captain.Owner.ToWorld(place);
        Owner.Angles = new Vector3(isInAir ? Seconds * TurnsOfASecond * 360 : 0, captain.Owner.Angles.Y + 90, 0);
        if (captain.Player is FigurePlayer figure && Seconds < Lands)
        {
            // The thumb, on top of his fist, goes with it until it flies.
            figure.Touch(null, Seconds < Flip ? new HandPlace(hand - Vector3.UnitY * .068f, -Vector3.UnitX) : null);
        }
    }

    private static Vector3 InFlight(Vector3 hand, float seconds)
    {
        const float whole = Lands - Flip;
        return Vector3.Lerp(hand, grass, seconds / whole) + Vector3.UnitY * (Gravity / 2 * seconds * (whole - seconds));
    }

    private static (Vector3 Place, bool IsInAir) OnGrass(float seconds)
    {
        var hop = Gravity / 2 * seconds * (Bounce * (Lands - Flip) - seconds);
        return (grass + Vector3.UnitY * Math.Max(0, hop), hop > 0);
    }
}
