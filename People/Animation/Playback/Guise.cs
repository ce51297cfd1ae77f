using System.Numerics;

namespace People.Animation;

/// <summary>
/// A motion that is seen in place of the one that play counts on. It leads nowhere, and no ball depends on its hands; it
/// comes and goes by and by.
/// </summary>
internal sealed class Guise
{
    private const float SecondsIn = .2f, SecondsOut = .3f;

    private Shown now, before;

    private Pose Own => field ??= new();

    /// <param name="next">Null gives him back to his clip; what is seen already goes on.</param>
    public void Show(Movement? next, bool mirrored)
    {
        if (next != now.Movement)
        {
            (before, now) = (now.Share > before.Share ? now : before, new Shown(next, mirrored));
        }
    }

    /// <summary>The game turns the figure to its left at once: what fades out goes on facing as it did.</summary>
    public void Leave(float turn) => before = before with { Turned = before.Turned - turn };

    public void Advance(float seconds) => (now, before) = (now.After(seconds, seconds / SecondsIn), before.After(seconds, -seconds / SecondsOut));

    public void Apply(Pose pose)
    {
        Mix(before, pose);
        Mix(now, pose);
    }

    private void Mix(Shown shown, Pose pose)
    {
        if (shown is not { Movement: { } movement, Share: > 0 and var share })
        {
            return;
        }
        movement.Sample(new Moment(shown.Seconds), Own);
        if (shown.Mirrored)
        {
            Own.Mirror();
        }
        Own.Move(Turn.About(Vector3.UnitY, shown.Turned), default);
        Blend.Mix(pose, Own, share * share * (3 - 2 * share), pose);
    }

    private readonly record struct Shown(Movement? Movement, bool Mirrored, float Seconds = 0, float Share = 0, float Turned = 0)
    {
        public Shown After(float seconds, float more) =>
            Movement is null ? this : this with { Seconds = Seconds + seconds, Share = Math.Clamp(Share + more, 0, 1) };
    }
}
