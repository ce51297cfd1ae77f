using System.Globalization;
using System.Numerics;
using Engine;
using Game;

namespace Tools.Watching;

/// <summary>Looks at each step of play as its viewer does, and writes down what would trouble his eye.</summary>
internal sealed class ShotWatch : IWatch
{
    /// <summary>A camera that moves or turns farther in a step has cut, in metres and degrees.</summary>
    private const float Leap = 2, Whirl = 12;

    /// <summary>Seconds for which a picture may be empty or without ball and men.</summary>
    private const float LongestEmpty = .1f;

    /// <summary>Seconds for which a stroke is seen before the picture changes.</summary>
    private const float StrokeHeld = .35f;

    /// <summary>Heights of the picture in a second: the fastest ball or turn that an eye follows, and what a camera gains or loses at most in a step.</summary>
    private const float FastestTurn = 2.5f, Jolt = 1.5f;

    /// <summary>Somebody else than who takes the ball should not fill so much of the picture's height.</summary>
    private const float MostInFront = .6f;

    private readonly BallCount count = new();
    private readonly Dictionary<string, float> lasting = [], limits = [];
    private readonly FaultList faults = new();
    private Camera? camera;
    private Vector3 place, way, seen;
    private Vector3? turn;
    private float time, hitAt;

    public void Look(GroundPlay ground)
    {
        time += Clock.Step;
        count.Look(ground);
        if (!IsLive(ground) && !IsReplay(ground))
        {
            camera = null;
            foreach (var (fault, most) in limits)
            {
                Last(ground, fault, isOn: false, most);
            }
            return;
        }
        var picture = LivePicture.Of(ground, Camera.Current!);
        FollowTheCamera(ground, Camera.Current!, picture.ShowsBall);
        Last(ground, "empty lawn", picture is { IsLawnAlone: true, IsEmpty: true }, LongestEmpty);
        Last(ground, "nobody near", picture is { IsEmpty: true }, LongestEmpty * 5);
        LookWhoHides(ground, Camera.Current!);
        Last(ground, "no ball, nobody", picture is { ShowsBall: false, IsEmpty: true }, LongestEmpty);
    }

    private static bool IsLive(GroundPlay ground) =>
        !ground.replayModeValue && !ground.Umpiring.isUmpireInAction && Camera.Current == ground.mainCamera && ground.action == GroundAction.AfterContact;

    private static bool IsReplay(GroundPlay ground) => ground.replayModeValue && Camera.Current == ground.replayCamera && !ground.Wipe.transitionStart;

    /// <summary>Whether it cuts too soon, jolts or whirls.</summary>
    private void FollowTheCamera(GroundPlay ground, Camera now, bool showsBall)
    {
        var (eye, ball) = (now.Owner, now.OnScreen(ground.ballTransform.Position) with { Z = 0 } / App.Size.Y);
        var ahead = eye.ToWorld(Vector3.UnitZ) - eye.Position;
        var turned = float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(ahead, way), -1, 1)));
        if (camera != now)
        {
            (hitAt, turn) = (time, null);
        }
        else if (Vector3.Distance(place, eye.Position) > Leap || turned > Whirl)
        {
            if (IsLive(ground) && ground.ballHitTheBall && Clock.Now - ground.ballHitWithBatTime < StrokeHeld)
            {
                Add(ground, "cut at the stroke", $"{Clock.Now - ground.ballHitWithBatTime:0.00} s after it");
            }
            turn = null;
        }
        else
        {
            var (before, speed) = (turn, (ahead - way) * (180 / MathF.PI / now.FieldOfView / Clock.Step));
            // Lawn may rush past behind a ball that stays where it is in the picture, and one that was just hit flies out of it.
            var followsBall = showsBall && !(IsLive(ground) && ground.Director.Shot == LiveShot.Pitch);
            Last(ground, "fast turn", (followsBall ? Vector3.Distance(seen, ball) / Clock.Step : speed.Length()) > FastestTurn, LongestEmpty * 2);
            Last(ground, "jolt", before is { } last && Vector3.Distance(speed, last) > Jolt, 0);
            turn = speed;
        }
        (camera, place, way, seen) = (now, eye.Position, ahead, ball);
    }

    /// <summary>Whether anybody stands before the man whom the picture is of.</summary>
    private void LookWhoHides(GroundPlay ground, Camera now)
    {
        var taker = IsLive(ground) && ground.Director.Shot is LiveShot.Ball or LiveShot.Chase ? LivePicture.TakerOf(ground) : null;
        var filmed = IsLive(ground) && ground.Director.Shot == LiveShot.Shoulder ? ground.batsmanTransform : taker;
        Last(ground, "hidden fielder", taker is not null && LivePicture.IsHidden(taker, ground, now), LongestEmpty * 2);
        Last(ground, "somebody in front", filmed is not null && LivePicture.Anybody(ground).Where(other => other != filmed)
            .Any(other => LivePicture.HeightOf(other, ground, now) > MathF.Max(MostInFront, LivePicture.HeightOf(filmed, ground, now))), LongestEmpty * 2);
    }

    public void Tell(bool everyOne) => faults.Tell(everyOne, $" in {count.Balls} balls");

    /// <summary>Writes a fault down when it ends.</summary>
    private void Last(GroundPlay ground, string fault, bool isOn, float most)
    {
        faults.Expect(fault);
        limits[fault] = most;
        var before = lasting.GetValueOrDefault(fault);
        lasting[fault] = isOn ? before + Clock.Step : 0;
        if (!isOn && before > most)
        {
            Add(ground, fault, string.Create(CultureInfo.InvariantCulture, $"for {before:0.00} s"));
        }
    }

    private void Add(GroundPlay ground, string fault, string what) =>
        faults.Add(fault, string.Create(
            CultureInfo.InvariantCulture,
            $"ball {count.Balls}, {time - hitAt:0.0} s{(ground.replayModeValue ? $" of the replay, {ground.Playback.Director.View}" : $", {ground.Director.Shot}")}: {what}"));
}
