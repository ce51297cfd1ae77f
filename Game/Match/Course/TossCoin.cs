using People.Animation;

namespace Game;

/// <summary>Lies on the captain's thumb, goes up as his clip has it and falls on the grass. It stands still when he does.</summary>
public sealed class TossCoin(Motion captain) : Component
{
    /// <summary>Larger than money, so that one sees it from afar, in metres.</summary>
    private const float Radius = .034f, Thickness = .006f;

    private const float Gravity = 9.81f, TurnsOfASecond = 5.5f;

    /// <summary>The share of its fall with which it springs up again.</summary>
    private const float Bounce = .22f;

    private static readonly Model model = new(static () =>
    {
        var mesh = new MeshBuilder { Colour = new Vector3(1, .78f, .3f) };
        mesh.Bar(default, new Vector3(0, Thickness, 0), Radius, sides: 20);
        return mesh;
    });

    /// <summary>Seconds of the clip at which the thumb lets go, and the coin comes down.</summary>
    private const float Flip = .75f, Lands = 1.8f;

    /// <summary>From the captain: on his thumb, and where it falls.</summary>
    private static readonly Vector3 thumb = new(.1f, 1.16f, .38f), grass = new(.12f, Thickness, .95f);

    protected override void Ready() => Owner.Add(new ModelView(model, new Material { Glow = .35f }) { ThrowsShadow = true });

    protected override void LateStep()
    {
        var seconds = captain.Progress * captain.Length(captain.State);
        var (lift, air) = (Math.Clamp((seconds - .55f) / (Flip - .55f), 0, 1) * .14f, Math.Clamp(seconds - Flip, 0, Lands - Flip));
        var start = thumb + Vector3.UnitY * lift;
        var place = Vector3.Lerp(start, grass, air / (Lands - Flip));
        var rise = Gravity / 2 * air * (Lands - Flip - air);
        var hop = Math.Max(0, seconds - Lands);
        var hops = Math.Max(0, Bounce * Gravity * (Lands - Flip) / 2 * hop - Gravity / 2 * hop * hop);
        var turns = air * TurnsOfASecond + (hops > 0 ? hop * TurnsOfASecond : 0);
        Owner.Position = captain.Owner.ToWorld(place + Vector3.UnitY * (rise + hops));
        Owner.Angles = new Vector3(hops > 0 || air < Lands - Flip ? turns * 360 : 0, captain.Owner.Angles.Y + 90, 0);
        if (captain.Player is FigurePlayer figure && seconds < Flip + .35f)
        {
            // The thumb goes with it until it flies.
            figure.Touch(null, seconds < Flip ? new HandPlace(start - Vector3.UnitY * .02f, Vector3.UnitY) : null);
        }
    }
}
