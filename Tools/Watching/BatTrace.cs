using System.Numerics;
using Engine;
using Game;
using People.Anatomy;

namespace Tools.Watching;

/// <summary>Follows the ball past the bat as both are seen.</summary>
internal sealed class BatTrace(GroundPlay ground)
{
    /// <summary>Steps before and after the hit that are looked at.</summary>
    private const int Before = 5, After = 12;

    /// <summary>Pictures between two steps in which the ball may pass.</summary>
    private const int Between = 10;

    /// <summary>Nearer to the ground than this the pitch turns it.</summary>
    private const float Landing = .3f;

    /// <summary>Half of the blade, and its middle on the bat.</summary>
    private static readonly Vector3 half = new(.054f, .28f, .027f), middle = new(0, -.52f, -.013f);

    private readonly SceneObject ball = Scene.Current.Find("Ball/Seen")!;
    private readonly Motion striker = Scene.Current.Find("Batsman")!.Get<Motion>()!;
    private readonly List<(Vector3 Ball, float Apart)> seen = [];

    /// <summary>How far from the middle of the blade towards its ends, in each step.</summary>
    private readonly List<float> alongs = [];
    private int? hit;
    private bool swings;

    /// <summary>How far from the blade each ball that was hit turns round, and by how many degrees its way bends again.</summary>
    public List<(string Stroke, float Metres, float OffMiddle, float Bend)> Hits { get; } = [];

    /// <summary>How near those pass that were missed.</summary>
    public List<(string Stroke, float Metres)> Misses { get; } = [];

    public void Step()
    {
        if (ground.action == GroundAction.BeforeContact || seen.Count > 0)
        {
            hit ??= ground.ballHitTheBall ? seen.Count : null;
            swings |= striker.Until("contact") is not null;
            alongs.Add(Beside(ball.Position).Y);
            seen.Add((ball.Position, seen.Count > 0 && hit is null ? Passes(seen[^1].Ball) : Apart(ball.Position)));
        }
        if (hit + After == seen.Count)
        {
            Hits.Add(TurnAmong(seen[(hit!.Value - Before)..]));
        }
    }

    /// <summary>The ball is over.</summary>
    public void End()
    {
        if (hit is null && swings)
        {
            Misses.Add((ground.Batting.batsmanAnimation, seen.Min(step => step.Apart)));
        }
        seen.Clear();
        alongs.Clear();
        (hit, swings) = (null, false);
    }

    private (string Stroke, float Metres, float OffMiddle, float Bend) TurnAmong(List<(Vector3 Ball, float Apart)> steps)
    {
        var turns = Enumerable.Range(1, steps.Count - 2)
            .Select(step => (Step: step, Degrees: Angle(steps[step].Ball - steps[step - 1].Ball, steps[step + 1].Ball - steps[step].Ball))).ToList();
        var (bat, _) = turns.Where(turn => Math.Abs(turn.Step - Before) < 3).MaxBy(turn => turn.Degrees);
        var bends = turns.Where(turn => turn.Step != bat && steps[turn.Step].Ball.Y > Landing).Select(turn => turn.Degrees);
        return (ground.Batting.batsmanAnimation, steps[bat].Apart, Math.Abs(alongs[^(steps.Count - bat)]), bends.DefaultIfEmpty().Max());
    }

    /// <summary>How near it comes between two steps.</summary>
    private float Passes(Vector3 from) =>
        Enumerable.Range(1, Between).Min(part => Apart(Vector3.Lerp(from, ball.Position, (float)part / Between)));

    /// <summary>From the skin of the ball to the blade.</summary>
    private float Apart(Vector3 place) =>
        Math.Max(Vector3.Max(Vector3.Abs(Beside(place)) - half, default).Length() - BallArc.BallRadius, 0);

    /// <summary>From the middle of the blade, as the bat sees it.</summary>
    private Vector3 Beside(Vector3 place)
    {
        var bat = striker.Player.PoseOf((int)Bone.Bat);
        return Vector3.Transform(striker.Owner.ToLocal(place) - bat.Place, Quaternion.Conjugate(bat.Turn)) - middle;
    }

    private static float Angle(Vector3 one, Vector3 other) =>
        float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(one, other) / (one.Length() * other.Length()), -1, 1)));
}
