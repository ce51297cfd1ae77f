using People.Animation;

namespace Game;

/// <summary>Lies on the captain's thumb, goes up as his clip has it and falls on the grass. It stands still when he does.</summary>
public sealed class TossCoin(Motion captain) : Component
{
    /// <summary>Larger than money, so that one sees it from afar, in metres.</summary>
    private const float Radius = .034f, Thickness = .006f, Relief = .0004f;

    /// <summary>Seconds of the clip at which the thumb goes up, lets go, and the coin comes down.</summary>
    private const float Lifts = .55f, Flip = .75f, Lands = 1.8f;

    private const float Lift = .14f, Gravity = 9.81f, TurnsOfASecond = 5.5f;

    /// <summary>The share of its fall with which it springs up again.</summary>
    private const float Bounce = .22f;

    private static readonly Model model = new(static () =>
    {
        var mesh = new MeshBuilder { Colour = new Vector3(1, .78f, .3f) };
        mesh.Bar(default, new Vector3(0, Thickness, 0), Radius, sides: 32);
        // Inside the rim a darker field, on it a wicket, the same on both sides.
        var middle = new Vector3(0, Thickness / 2, 0);
        mesh.Colour = new Vector3(.62f, .36f, .08f);
        mesh.Bar(middle - Vector3.UnitY * (Thickness / 2 + Relief), middle + Vector3.UnitY * (Thickness / 2 + Relief), Radius * .84f, sides: 32);
        mesh.Colour = new Vector3(1, .86f, .45f);
        for (var stump = -1; stump <= 1; stump++)
        {
            mesh.Box(middle + new Vector3(stump * .0095f, 0, .002f), new Vector3(.0022f, Thickness / 2 + 3 * Relief, .015f));
        }
        mesh.Box(middle - new Vector3(0, 0, .0165f), new Vector3(.0135f, Thickness / 2 + 3 * Relief, .0018f));
        return mesh;
    });

    /// <summary>From the captain: on his thumb, and where it falls.</summary>
    private static readonly Vector3 thumb = new(.1f, 1.16f, .38f), grass = new(.12f, Thickness, .95f);

    private float seconds;

    protected override void Ready() => Owner.Add(new ModelView(model, new Material { Glow = .35f }) { ThrowsShadow = true });

    protected override void LateStep()
    {
        // What he does afterwards does not lift it again.
        seconds = Math.Max(seconds, captain.Progress * captain.Length(captain.State));
        var hand = thumb + Vector3.UnitY * (Lift * Math.Clamp((seconds - Lifts) / (Flip - Lifts), 0, 1));
        var (place, isInAir) = seconds < Flip ? (hand, false) : seconds < Lands ? (InFlight(hand, seconds - Flip), true) : OnGrass(seconds - Lands);
        Owner.Position = captain.Owner.ToWorld(place);
        Owner.Angles = new Vector3(isInAir ? seconds * TurnsOfASecond * 360 : 0, captain.Owner.Angles.Y + 90, 0);
        if (captain.Player is FigurePlayer figure && seconds < Lands)
        {
            // The thumb goes with it until it flies.
            figure.Touch(null, seconds < Flip ? new HandPlace(hand - Vector3.UnitY * .02f, Vector3.UnitY) : null);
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
