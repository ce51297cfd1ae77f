using System.Globalization;
using System.Numerics;
using Engine;
using Game;

namespace Tools.Watching;

/// <summary>
/// How long a viewer sees the ball together with the man whom it comes to, from the stroke to his hands or to the rope. Who
/// that is shows only afterwards.
/// </summary>
internal sealed class PairWatch : IWatch
{
    /// <summary>Seconds after a hit for which the batsman is looked at.</summary>
    private const float Stroke = .4f;

    /// <summary>A ball that comes so near to somebody, in metres, came to him.</summary>
    private const float ComesToHim = 2;

    /// <summary>
    /// Covered parts of the picture, as shares of its width and height from the lower left: score strip, map, and the small
    /// picture of the runners.
    /// </summary>
    private const float Strip = .13f, MapLeft = .84f, MapBottom = .67f, RunnersRight = .3f, RunnersBottom = .73f;

    private const float Shoulders = .35f, Head = 1.75f, AtTheEdge = .01f;

    private readonly List<Sight> ball = [];
    private readonly List<(float Shared, float Height, float Covered, float Last)> balls = [];
    private readonly List<string> worst = [];
    private Vector3 place;
    private int cuts, seconds;
    private readonly List<float> hidden = [];
    private bool wasLive;

    private readonly record struct Sight(bool ShowsBall, float Time, (SceneObject Man, float Away, float Height, bool IsCovered)[] Men);

    public void Look(GroundPlay ground)
    {
        var eye = ground.mainCamera.Owner.Position;
        if (ground.ballHitTheBall && !wasLive && !ground.replayModeValue)
        {
            hidden.Add(Hidden(ground.mainCamera, ground.wicketKeeperTransform.Position, ground.batsmanTransform.Position));
        }
        wasLive = ground.ballHitTheBall;
        var isLive = !ground.replayModeValue && !ground.Umpiring.isUmpireInAction && Camera.Current == ground.mainCamera && ground.action == GroundAction.AfterContact;
        cuts += isLive && Vector3.Distance(eye, place) > 2 ? 1 : 0;
        seconds += isLive ? 1 : 0;
        place = eye;
        if (isLive && ground.ballHitTheBall && ground.ballStatus == BallStatus.Hit
            && !ground.pauseTheBall && !ground.ballOnboundaryLine && ground.report is null)
        {
            if (Clock.Now > ground.ballHitWithBatTime + Stroke && GroundPlan.FromCentre(ground.ballCatchingSpotTransform.Position) < Boundary.Rope)
            {
                var men = ground.Fielding.activeFielderNumber.Select(slot => ground.fielderTransform[slot])
                    .Select(man =>
                        (man, GroundPlan.Distance(man.Position, ground.ballTransform.Position), Shown(ground.mainCamera, man.Position),
                            IsBehindCorner(ground.mainCamera, man.Position + Vector3.UnitY * Head)));
                ball.Add(new(IsClear(ground.mainCamera, ground.ballTransform.Position), Clock.Now - ground.ballHitWithBatTime, [.. men]));
            }
        }
        else if (ball.Count > 0)
        {
            End();
        }
    }

    public void Tell(bool everyOne)
    {
        if (balls.Count == 0)
        {
            return;
        }
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"{balls.Count} hit balls are seen with the man whom they come to for {balls.Sum(one => one.Shared * one.Last) / balls.Sum(one => one.Last):0%} of the time; he fills {balls.Average(one => one.Height):0%} of the height, and is behind map or runners for {balls.Sum(one => one.Covered) / balls.Sum(one => one.Last):0.0%} of the time, in {balls.Count(one => one.Covered > 0)} of them; {cuts / (float)balls.Count:0.0} cuts a ball, one in {seconds * Clock.Step / cuts:0.0} s"));
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"as the bat meets the ball, the striker hides {hidden.Average():0%} of the keeper, and more than a third of him {hidden.Count(static part => part > .33f) / (float)hidden.Count:0%} of the time"));
        foreach (var line in everyOne ? worst : [])
        {
            Console.WriteLine($"  {line}");
        }
    }

    private void End()
    {
        var (shared, heights, until) = (0, 0f, ball.Count);
        // Backwards: whom it comes to next.
        SceneObject? next = null;
        var marks = new char[ball.Count];
        for (var at = ball.Count - 1; at >= 0; at--)
        {
            var nearest = ball[at].Men.DefaultIfEmpty().MinBy(man => man.Away);
            if (nearest.Man is not null && (next is null || nearest.Away < ComesToHim))
            {
                next = nearest.Man;
            }
            var (_, _, height, isCovered) = ball[at].Men.FirstOrDefault(man => man.Man == next);
            shared += ball[at].ShowsBall && height > 0 ? 1 : 0;
            heights += height;
            marks[at] = !ball[at].ShowsBall ? 'b' : height > 0 ? '.' : isCovered ? 'c' : 'm';
        }
        balls.Add((shared / (float)until, heights / Math.Max(1, marks.Count(mark => mark is not ('m' or 'c'))), marks.Count(mark => mark == 'c'), until));
        worst.Add(
            string.Create(CultureInfo.InvariantCulture, $"{balls.Count}: {shared / (float)until:0%} {new string([.. marks.Where((_, at) => at % 6 == 0)])}"));
        ball.Clear();
    }

    /// <summary>How much of a man another one covers.</summary>
    private static float Hidden(Camera camera, Vector3 man, Vector3 other)
    {
        var ((left, bottom, right, top), (left2, bottom2, right2, top2)) = (Frame(man), Frame(other));
        return MathF.Max(MathF.Min(right, right2) - MathF.Max(left, left2), 0)
            * MathF.Max(MathF.Min(top, top2) - MathF.Max(bottom, bottom2), 0) / ((right - left) * (top - bottom));

        (float, float, float, float) Frame(Vector3 place)
        {
            var (foot, head) = (camera.OnScreen(place - Vector3.UnitX * Shoulders), camera.OnScreen(place + new Vector3(Shoulders, Head, 0)));
            return (foot.X, foot.Y, head.X, head.Y);
        }
    }

    /// <summary>The share of the picture's height that he fills, 0 while any of him is covered or outside.</summary>
    private static float Shown(Camera camera, Vector3 feet)
    {
        var head = feet + Vector3.UnitY * Head;
        return IsClear(camera, feet) && IsClear(camera, head) ? (camera.OnScreen(head).Y - camera.OnScreen(feet).Y) / App.Size.Y : 0;
    }

    private static bool IsClear(Camera camera, Vector3 point)
    {
        var at = camera.OnScreen(point);
        var (x, y) = (at.X / App.Size.X, at.Y / App.Size.Y);
        return at.Z > 0 && x is > AtTheEdge and < 1 - AtTheEdge && y is > Strip and < 1 - AtTheEdge && !IsBehindCorner(camera, point);
    }

    /// <summary>Whether map or runners cover a point that would be in the picture.</summary>
    private static bool IsBehindCorner(Camera camera, Vector3 point)
    {
        var at = camera.OnScreen(point);
        var (x, y) = (at.X / App.Size.X, at.Y / App.Size.Y);
        return at.Z > 0 && x is > 0 and < 1 && y < 1
            && ((x > MapLeft && y > MapBottom) || (camera.Inset is not null && x < RunnersRight && y > RunnersBottom));
    }
}
