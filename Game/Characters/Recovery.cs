using People.Animation;

namespace Game;

/// <summary>How somebody comes to rest once the ball has left his hand. Play does not wait for it, nor does it get him elsewhere.</summary>
internal sealed class Recovery(ClipPlayer player)
{
    /// <summary>No two throws end equally fast.</summary>
    private const float Slowest = .9f, Quickest = 1.15f;

    /// <summary>He does not wait until he stands upright: so much earlier he goes over into what follows.</summary>
    private const float SecondsLeftOut = .5f;

    /// <summary>Not <see cref="Dice.ForShow"/>: with more draws from that, other scenes would follow.</summary>
    private static readonly Draws draws = new(1);

    /// <summary>What was seen last, of anybody.</summary>
    private static string last = "";

    private string? next;
    private float release, left;

    public bool IsOn => left > 0;

    /// <param name="state">What he does now.</param>
    public void Begin(StateClip state)
    {
        left = state.LetsRecover ? left : 0;
        next = null;
        if (state.Recoveries.Count > 0)
        {
            release = state.Marks["throwCurve"];
            next = last = draws.OneOf([.. state.Recoveries.Where(static recovery => recovery != last)]);
        }
    }

    public void Advance(float seconds)
    {
        if (next is not null && player.Seconds >= release)
        {
            var (motion, pace) = (Motions.Of(next), draws.Real(Slowest, Quickest));
            player.Show(motion, pace);
            (left, next) = (motion.Length / pace - SecondsLeftOut, null);
        }
        else if (IsOn && (left -= seconds) <= 0)
        {
            player.Show(null);
        }
    }
}
