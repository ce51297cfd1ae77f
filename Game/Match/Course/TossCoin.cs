using People.Animation;

namespace Game;

/// <summary>Lies on the captain's thumb, goes up and falls on the grass, and stands still while everybody waits for a call.</summary>
public sealed class TossCoin(Motion captain) : Component
{
    /// <summary>Larger than money, so that one sees it from afar, in metres.</summary>
    private const float Radius = .034f, Thickness = .0026f;

    /// <summary>Seconds at which the hand goes down, flicks up, lets go, and the coin comes down.</summary>
    private const float Dips = .85f, Lifts = 1.12f, Flip = 1.24f, Lands = 2.3f;

    /// <summary>Metres by which the hand goes down and then up, and seconds for which it goes on without the coin.</summary>
    private const float Dip = .12f, Lift = .22f, FollowsUp = .3f;

    private const float Gravity = 9.81f, TurnsOfASecond = 5.5f;

    /// <summary>By which it is turned from the captain: where it lies, the camera sees its figure upright.</summary>
    private const float Yaw = 124;

    /// <summary>The share of its fall with which it springs up again.</summary>
    private const float Bounce = .22f;

    /// <summary>How far out its rings lie and how high, as shares: the last two are the edge.</summary>
    private static readonly (float Out, float High)[] rings = [(.001f, .8f), (.86f, .8f), (.90f, 1), (.97f, 1), (.99f, .8f), (1, 0)];

    /// <summary>One face of it and half of the edge: the other side has the same shape.</summary>
    private static readonly Model half = new(static () =>
    {
        const int sides = 40;
        var mesh = new MeshBuilder();
        mesh.Grid(sides, rings.Length - 1, static (side, ring) =>
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            var (out_, high) = rings[ring];
            return (new Vector3(cos * out_ * Radius, high * Thickness / 2, sin * out_ * Radius),
                new Vector2(.5f + .495f * cos * out_, .5f + .495f * sin * out_));
        });
        return mesh;
    });

    /// <summary>From the captain: on his thumb, and where it falls.</summary>
    private static readonly Vector3 thumb = new(.1f, 1.16f, .38f), grass = new(.12f, Thickness + .002f, .95f);

    /// <summary>Since the captain has had it on his thumb.</summary>
    public float Seconds { get; private set; }

    /// <summary>0 halts it wherever it is.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The side that lies up on the grass.</summary>
    public bool FallsOnTails { get; set; }

    protected override void Ready()
    {
        Owner.Add(new ModelView(half, Metal(isHeads: true)) { ThrowsShadow = true });
        new SceneObject("Tails", Owner) { LocalAngles = new Vector3(180, 0, 0) }.Add(new ModelView(half, Metal(isHeads: false)));
    }

    protected override void LateStep()
    {
        Seconds += Clock.Delta * Speed;
        var hand = thumb + Vector3.UnitY * (Lift * Part(Lifts, Flip) - Dip * Ease.InOutSine(Part(Dips, Lifts)));
        var (place, isInAir) = Seconds < Flip ? (hand, false) : Seconds < Lands ? (InFlight(hand, Seconds - Flip), true) : OnGrass(Seconds - Lands);
        Owner.Position = captain.Owner.ToWorld(place);
        var turned = (isInAir ? Seconds * TurnsOfASecond * 360 : 0) + (FallsOnTails && Seconds >= Flip ? 180 : 0);
        Owner.Angles = new Vector3(turned, captain.Owner.Angles.Y + Yaw, 0);
        if (captain.Player is FigurePlayer figure && Seconds < Lands)
        {
            // The coin lies on the thumb, on top of the captain's fist.
            figure.Touch(null, Seconds < Flip + FollowsUp ? new HandPlace(hand - Vector3.UnitY * .068f, -Vector3.UnitX) : null);
        }
    }

    private static Material Metal(bool isHeads) => new() { Texture = Assets.Read<Texture>(GroundAssets.CoinOf(isHeads)), Tint = new Vector3(.6f) };

    /// <summary>How much of the time between two moments has passed.</summary>
    private float Part(float from, float to) => Math.Clamp((Seconds - from) / (to - from), 0, 1);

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
