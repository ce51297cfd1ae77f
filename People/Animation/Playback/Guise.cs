using System.Numerics;

namespace People.Animation;

/// <summary>
/// A motion that is seen in place of the one that play counts on. It leads nowhere of itself, and no ball depends on its hands;
/// it comes and goes by and by.
/// </summary>
internal sealed class Guise
{
    private const float SecondsIn = .2f, SecondsOut = .3f;

    private Shown now, before;

    private Pose Own => field ??= new();

    /// <param name="next">Null gives him back to his clip; what is seen already goes on.</param>
    /// <param name="ownPace">How fast it goes, if it keeps to its own way over the ground and not to that of the clip.</param>
    public void Show(Movement? next, bool mirrored, float? ownPace)
    {
        if (next != now.Movement)
        {
            (before, now) = (now.Share > before.Share ? now : before, new Shown(next, mirrored, ownPace));
        }
    }

    /// <summary>The game turns the figure to its left at once: what fades out goes on facing as it did.</summary>
    public void Leave(float turn) => before = before with { Turned = before.Turned - turn };

    /// <param name="moved">How far the clip has led him meanwhile.</param>
    public void Advance(float seconds, Vector3 moved) =>
        (now, before) = (now.After(seconds, seconds / SecondsIn, moved), before.After(seconds, -seconds / SecondsOut, moved));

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
        movement.Sample(new MotionMoment(shown.Seconds), Own);
        if (shown.Mirrored)
        {
            Own.Mirror();
        }
        Own.Move(Turn.About(Vector3.UnitY, shown.Turned), shown.Beside);
        Blend.Mix(pose, Own, share * share * (3 - 2 * share), pose);
    }

    /// <param name="Beside">How far its own way has led it from the clip's.</param>
    private readonly record struct Shown(
        Movement? Movement, bool Mirrored, float? OwnPace, float Seconds = 0, float Share = 0, float Turned = 0, Vector3 Beside = default)
    {
        public Shown After(float seconds, float more, Vector3 moved)
        {
            if (Movement is null)
            {
                return this;
            }
            var later = Seconds + seconds * (OwnPace ?? 1);
            var way = Movement.Way(new MotionMoment(Seconds), new MotionMoment(later));
            return this with
            {
                Seconds = later,
                Share = Math.Clamp(Share + more, 0, 1),
                Beside = OwnPace is null ? default : Beside + (Mirrored ? way with { X = -way.X } : way) - moved,
            };
        }
    }
}
