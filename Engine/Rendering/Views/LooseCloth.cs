using System.Numerics;

namespace Engine;

/// <summary>How far the loose ends of somebody's clothes lag behind what they hang from: they are pulled back like a weight on a spring.</summary>
internal struct LooseCloth
{
    private const float Spring = 210, Damping = 8.5f;

    /// <summary>The share of their changes of pace that cloth does not take part in, and the metres that air blows it back at a metre a second.</summary>
    private const float Loose = .6f, Air = .005f;

    /// <summary>No cloth comes off.</summary>
    private const float Furthest = .060f;

    /// <summary>The shares of the way that <see cref="Liveliness"/> goes in a second as cloth swings more, and as it comes to rest.</summary>
    private const float Stirs = 9, Settles = 1.8f;

    private Vector3 before, now, pace;
    private Vector3? carrier;

    /// <summary>How far it has swung lately, in metres.</summary>
    public float Liveliness { get; private set; }

    /// <param name="way">How far what it hangs from has moved in this step.</param>
    public void Follow(Vector3 way)
    {
        before = now;
        if (Clock.Delta == 0)
        {
            return;
        }
        var velocity = way / Clock.Delta;
        if (carrier is not { } last)
        {
            // After a cut it hangs as if he had moved so for a while.
            (last, before, now, pace, Liveliness) = (velocity, -Air * velocity, -Air * velocity, default, Air * velocity.Length());
        }
        pace += ((-Air * velocity - now) * Spring - pace * Damping) * Clock.Delta - (velocity - last) * Loose;
        carrier = velocity;
        now += pace * Clock.Delta;
        if (now.Length() > Furthest)
        {
            (now, pace) = (now * (Furthest / now.Length()), pace * .5f);
        }
        var more = now.Length() - Liveliness;
        Liveliness += more * (more > 0 ? Stirs : Settles) * Clock.Delta;
    }

    /// <summary>It hangs as it did; after a cut the next step tells how.</summary>
    public void Stay(bool isCut) => (before, carrier) = (now, isCut ? null : carrier);

    public readonly Vector3 Between(float share) => Vector3.Lerp(before, now, share);
}
