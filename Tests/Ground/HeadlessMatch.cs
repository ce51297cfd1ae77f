using System.Numerics;

namespace Tests;

/// <summary>
/// Balls on the real ground without a window, as fast as the machine can. Without a mode nothing is scored and nobody changes his end
/// in the match: one that counts is played by MatchTrial.
/// </summary>
public sealed class HeadlessMatch : IDisposable
{
    private readonly Host host;

    /// <param name="playerBats">False lets the computer bat and the player bowl.</param>
    /// <param name="choose">Changes the settings with which the scene opens.</param>
    /// <param name="scene">Makes another ground than the usual one.</param>
    public HeadlessMatch(int seed = 7, bool playerBats = true, Action? choose = null, Func<GroundScene>? scene = null)
    {
        QuickMatch.FillSides(overs: 3);
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BowlingTeamIndex) = playerBats ? (0, 1) : (1, 0);
        (CONTROLLER.BatTeamIndex, CONTROLLER.BowlTeamIndex) = (CONTROLLER.BattingTeamIndex, CONTROLLER.BowlingTeamIndex);
        (CONTROLLER.BowlerType, CONTROLLER.BowlerHand, CONTROLLER.StrikerHand) = (0, "right", "right");
        (CONTROLLER.TeamList[0], CONTROLLER.TeamList[1]) = (new(), new());
        choose?.Invoke();
        host = new Host("", seed, window: false, ("Ground", () => scene?.Invoke() ?? new GroundScene()));
    }

    public GroundController Ground => GroundController.instance!;

    public Vector3 Ball => Ground.ballTransform.Position;

    /// <summary>Begins a ball and lets the bowler run in until he lets it go.</summary>
    /// <param name="isBoosted">The player switches his booster on before the delivery is chosen.</param>
    public void Bowl(
        Vector3? spot = null, int pace = 5, float swing = 2, float spin = 0, bool noBall = false, int action = 0, Action? eachStep = null, bool isBoosted = false)
    {
        PlayUntil(() => !Ground.Wipe.transitionStart);
        (Sides.CurrentBowler.bowlType, Sides.CurrentBowler.bowlAction) = (CONTROLLER.BowlerType, action);
        var playerBats = CONTROLLER.BattingTeamIndex == CONTROLLER.myTeamIndex;
        Ground.BowlNextBall(playerBats ? "user" : "computer", playerBats ? "computer" : "user");
        (CONTROLLER.BowlingSpeed, CONTROLLER.BowlingSwing, CONTROLLER.BowlingAngle) = (pace, swing, spin);
        Ground.Calls.Boost(isBoosted);
        if (noBall)
        {
            Ground.Bowling.BowlNoBall();
        }
        Ground.StartBowling();
        PlayUntil(() => Ground.action == GroundAction.RunUp);
        Ground.bowlingSpotTransform.Position = spot ?? Ground.bowlingSpotTransform.Position;
        PlayUntil(() => Ground.ballStatus == "bowling", eachStep: eachStep);
    }

    /// <summary>The striker hits the ball, wherever it is.</summary>
    public void Hit(BallFlight flight)
    {
        var place = new Vector3(.1f, .5f, 8.8f);
        Ground.Ball.Launch(Ground.Ball.Flight, from: place);
        Ground.Batting.shotPlayed = "StraightDrive";
        var kind = Ground.Batting.powerShot ? HitKind.Lofted : HitKind.Ground;
        Ground.Contact.TakeHit(new(place, flight, kind, ToSlips: false, ToKeeper: false));
    }

    /// <summary>Lets play go on until something has happened; fails where it does not.</summary>
    public float PlayUntil(Func<bool> done, float withinSeconds = 15, Action? eachStep = null)
    {
        var start = Clock.Now;
        while (!done())
        {
            Assert.True(Clock.Now - start < withinSeconds, $"Nothing came of it in {withinSeconds} s (action {Ground.action}, ball \"{Ground.ballStatus}\").");
            host.RunSteps(1);
            eachStep?.Invoke();
        }
        return Clock.Now - start;
    }

    /// <summary>The player draws his mouse over the picture and lets it go when the ball has come so far.</summary>
    /// <param name="secondsAgo">Before the step that hears of it.</param>
    public void Swipe(float right, float up, float whenBallIsAt, float secondsAgo = 0)
    {
        Devices.Move(640, 360);
        Devices.Press();
        Step();
        Devices.Move(640 + right, 360 + up);
        PlayUntil(() => Ball.Z + Ground.horizontalSpeed * Clock.Step >= whenBallIsAt);
        Devices.Release(secondsAgo);
        Step();
    }

    public void Wait(float seconds) => host.RunSteps((int)MathF.Round(seconds / Clock.Step));

    public void Step() => host.RunSteps(1);

    /// <summary>"L" or "R": the hand in which a batsman is seen to have his bat.</summary>
    public static string HandWithBat(SceneObject batsman)
    {
        var motion = batsman.Get<Motion>()!;
        var bat = motion.Bone("Bat").Position;
        return Vector3.Distance(bat, motion.Bone("LeftHand").Position) < Vector3.Distance(bat, motion.Bone("RightHand").Position) ? "L" : "R";
    }

    /// <summary>The window is minimised, or begins to close.</summary>
    public void Minimise() => host.Pause(true);

    /// <summary>The player closes the window.</summary>
    public void Close() => host.Play(new InputScript(["1 end"]));

    /// <summary>The next match of the same test begins like the first one.</summary>
    public void Dispose()
    {
        host.Dispose();
        Defaults.Restore();
    }
}
