using System.Globalization;
using System.Numerics;
using Engine;
using Game;

namespace Tools.Watching;

/// <summary>Whether a viewer sees a throw arrive: who takes it, the stumps and the ball, with nobody before them.</summary>
internal sealed class WicketWatch : IWatch
{
    /// <summary>The last metres of a throw are those that count.</summary>
    private const float LastMetres = 5;

    /// <summary>Metres from the middle of a man to his sides, and from his feet to his cap; of who waits for a ball, from his knees.</summary>
    private const float Shoulders = .28f, Cap = 1.8f, Knees = .5f;

    /// <summary>Who is up to so many metres behind the taker and as near to his line of sight seems to stand on his shoulders.</summary>
    private const float Behind = 16, InLine = .6f;

    /// <summary>Seconds for which that strikes the eye.</summary>
    private const float Striking = .5f;

    private const float HalfWicket = .12f, Bails = .72f, HalfBall = .04f;

    /// <summary>So much of taker, stumps or ball has to be hidden to count.</summary>
    private const float Hidden = .35f;

    private readonly List<(float Taker, float Stumps, float Ball)> throws = [];
    private readonly BallCount count = new();
    private readonly List<(float Taker, float Stumps, float Ball)> steps = [];
    private readonly List<string> faults = [];
    private readonly List<(float Mate, float Batsman)> pictures = [];
    private string last = "";
    private (float Mate, float Batsman)? inLine;

    public void Look(GroundPlay ground)
    {
        count.Look(ground);
        LookBehind(ground);
        if (ground.replayModeValue || Camera.Current != ground.mainCamera || ground.Director.Shot != LiveShot.Wicket
            || ground.ballStatus != BallStatus.Throw || ground.pauseTheBall || ground.Throwing.throwToGO is not { } taker)
        {
            End();
            return;
        }
        var ball = ground.ballTransform.Position;
        var stumps = (taker == ground.wicketKeeperTransform ? ground.stump1 : ground.stump2).Position;
        if (GroundPlan.Distance(ball, stumps) < LastMetres)
        {
            var others = LivePicture.Anybody(ground).Except(ground.mainCamera.Without).Except([taker]).ToList();
            steps.Add((
                Of(taker.Position, Shoulders, Knees, Cap, others), Of(stumps, HalfWicket, 0, Bails, others), Of(ball, HalfBall, -HalfBall, HalfBall, others)));
            last = string.Create(CultureInfo.InvariantCulture, $"ball {count.Balls}, stumps {stumps:0.0}, taker {taker.Position:0.0}, batsmen {ground.batsmanTransform.Position:0.0} {ground.runnerTransform.Position:0.0}, camera {ground.mainCamera.Owner.Position:0.0}, throw from {ground.Holding.CutSceneFielder?.Position:0.0}");
        }

        float Of(Vector3 place, float half, float low, float high, List<SceneObject> others)
        {
            var all = Frame(place, half, low, high);
            return others.Where(man => ground.mainCamera.Owner.ToLocal(man.Position).Z is > 0 and var away && away < ground.mainCamera.Owner.ToLocal(place).Z)
                .Select(man => Shared(all, Frame(man.Position, Shoulders, 0, Cap))).DefaultIfEmpty().Max();
        }

        (Vector2 Low, Vector2 High) Frame(Vector3 place, float half, float low, float high)
        {
            var (foot, head) = (ground.mainCamera.OnScreen(place with { Y = place.Y + low }), ground.mainCamera.OnScreen(place with { Y = place.Y + high }));
            var wide = new Vector2(half / (high - low) * (head.Y - foot.Y), 0);
            return (new Vector2(foot.X, foot.Y) - wide, new Vector2(head.X, head.Y) + wide);
        }
    }

    public void Tell(bool everyOne)
    {
        End();
        Console.WriteLine($"{pictures.Count} pictures of a wicket; a team-mate stands on the shoulders of who takes the throw in {pictures.Count(static one => one.Mate > Striking)}, a batsman in {pictures.Count(static one => one.Batsman > Striking)} of them");
        if (throws.Count > 0)
        {
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture,
                $"{throws.Count} throws arrive at a wicket; somebody stands before who takes them in {throws.Count(static one => one.Taker > Hidden) / (float)throws.Count:0%}, before the stumps in {throws.Count(static one => one.Stumps > Hidden) / (float)throws.Count:0%} and before the ball in {throws.Count(static one => one.Ball > Hidden) / (float)throws.Count:0%} of them"));
            foreach (var line in everyOne ? faults : [])
            {
                Console.WriteLine($"  {line}");
            }
        }
    }

    /// <summary>For how long somebody is in line with who takes the throw, from the cut to the wicket until the picture changes.</summary>
    private void LookBehind(GroundPlay ground)
    {
        if (ground.replayModeValue || Camera.Current != ground.mainCamera || ground.Director.Shot != LiveShot.Wicket || ground.action != GroundAction.AfterContact)
        {
            if (inLine is { } picture)
            {
                pictures.Add(picture);
                inLine = null;
            }
            return;
        }
        var (eye, taker) = (ground.mainCamera.Owner, ground.Filmed.Receiver);
        var at = eye.ToLocal(ground.SeenPlace(taker));
        var (mate, batsman) = inLine ?? default;
        inLine = (mate + InLineFor([.. ground.fielderTransform.Skip(1), ground.wicketKeeperTransform]), batsman + InLineFor([ground.batsmanTransform, ground.runnerTransform]));

        float InLineFor(SceneObject[] men) => men.Except(ground.mainCamera.Without).Except([taker]).Select(man => eye.ToLocal(ground.SeenPlace(man)))
            .Any(man => man.Z > at.Z && man.Z < at.Z + Behind && MathF.Abs(man.X / man.Z * at.Z - at.X) < InLine) ? Clock.Step : 0;
    }

    /// <summary>What counts is how much is hidden for most of those metres.</summary>
    private void End()
    {
        if (steps.Count == 0)
        {
            return;
        }
        var sum = (Taker: steps.Max(static step => step.Taker), Stumps: steps.Max(static step => step.Stumps), Ball: steps.Max(static step => step.Ball));
        throws.Add(sum);
        if (MathF.Max(sum.Taker, MathF.Max(sum.Stumps, sum.Ball)) > Hidden)
        {
            faults.Add(string.Create(CultureInfo.InvariantCulture, $"{last}: taker {sum.Taker:0%}, stumps {sum.Stumps:0%}, ball {sum.Ball:0%} hidden"));
        }
        steps.Clear();
    }

    /// <summary>The part of the first frame that the second one covers.</summary>
    private static float Shared((Vector2 Low, Vector2 High) one, (Vector2 Low, Vector2 High) other)
    {
        var both = Vector2.Max(Vector2.Min(one.High, other.High) - Vector2.Max(one.Low, other.Low), default);
        var all = one.High - one.Low;
        return both.X * both.Y / (all.X * all.Y);
    }
}
