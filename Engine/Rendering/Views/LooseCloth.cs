using System.Numerics;

namespace Engine;

/// <summary>How far the loose ends of somebody's clothes lag behind his hips or feet: they are pulled back like a weight on a spring.</summary>
internal struct LooseCloth
{
    private const float Spring = 210, Damping = 8.5f;

    /// <summary>The share of their changes of pace that cloth does not take part in, and the metres that air blows it back at a metre a second.</summary>
    private const float Loose = .45f, Air = .007f;

    /// <summary>No cloth comes off.</summary>
    private const float Furthest = .050f;

    private Vector3 before, now, pace, carrier;

    /// <param name="velocity">How fast what it hangs from moves now.</param>
    public void Follow(Vector3 velocity)
    {
        var jerk = velocity - carrier;
        pace += ((-Air * velocity - now) * Spring - pace * Damping) * Clock.Step - jerk * Loose;
        (before, carrier) = (now, velocity);
        now += pace * Clock.Step;
        if (now.Length() > Furthest)
        {
            (now, pace) = (now * (Furthest / now.Length()), pace * .5f);
        }
    }

    public readonly Vector3 Between(float share) => Vector3.Lerp(before, now, share);
}
