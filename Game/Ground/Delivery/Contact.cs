namespace Game;

/// <summary>What the delivery meets: bat, body or stumps.</summary>
public sealed partial class Contact(
    FieldOfPlay play, Appeals appeals, Batting batting, Celebrations celebrations, Fielding fielding, Keeping keeping, Running running,
    Umpiring umpiring)
{
    /// <summary>Metres before the ball in which it meets something in the next step.</summary>
    public const float Reach = .6f;

    /// <summary>Metres before the middle of a limb: there the ball lies against flesh or pads.</summary>
    private const float InFrontOfABone = .14f;

    private const int InterfaceLayer = 5;

    /// <summary>Just before the stumps.</summary>
    public const float LatestContact = 9.3f;

    /// <summary>Of a hundred balls that strike the legs of a batsman who played at them, and miss the stumps, so many run on.</summary>
    private const float GlancesOff = 40;

    private static readonly string[] body = ["LeftLowerLeg", "RightLowerLeg", "LeftUpperLeg", "RightUpperLeg", "UpperBody", "Head"];

    public bool isBeaten { get; private set; }

    public readonly SceneObject stump1Collider = FieldOfPlay.At("Stump1Collider");

    /// <summary>Everything that a delivery can meet.</summary>
    public readonly SceneObject[] contactTargets =
    [
        FieldOfPlay.At("Batsman/FreeBat/BatColliderHolder"), FieldOfPlay.At("Stump1Collider"), FieldOfPlay.At("Batsman/FreeLeftShin/LeftLowerLeg"),
        FieldOfPlay.At("Batsman/FreeRightShin/RightLowerLeg"), FieldOfPlay.At("Batsman/FreeLeftThigh/LeftUpperLeg"),
        FieldOfPlay.At("Batsman/FreeRightThigh/RightUpperLeg"),
        FieldOfPlay.At("Batsman/FreeSpine2/UpperBody"), FieldOfPlay.At("Batsman/FreeHead/Head"),
    ];

    /// <summary>How the live ball went on: "connected", "onPads", "bowled", later "catch".</summary>
    public string savedSummary { get; private set; } = "";

    public void LookForContact()
    {
        if (play.ballStatus == BallStatus.Bowling && play.ChooseContact() is { } met)
        {
            OnCustomTriggerEnter(met);
        }
    }

    /// <summary>
    /// What the delivery meets in this step: the bat, the stumps or a part of the body. Whether a stroke misses is mostly drawn before,
    /// by <see cref="Batting.ChooseStroke"/>: then there is no bat here to meet.
    /// </summary>
    public SceneObject? ChooseContact() => FindContact();

    private SceneObject? FindContact()
    {
        var ball = play.ballTransform.Position;
        if (Scene.Current.Cast(ball, GroundPlan.Direction(play.ballAngle), Reach, InterfaceLayer) is { } hit)
        {
            var met = hit.Collider.Owner;
            return met == play.batCollider || body.Contains(met.Name) && batting.IsPlayedWell ? BatInTime : met;
        }
        // A ball that was played well never gets past the bat. After a late start the bat is there only at the last moment.
        var latest = batting.battingWantedAnimationSpeed < Batting.TooLate ? Math.Min(batting.meeting.Z, LatestContact) : LatestContact;
        if (batting.IsPlayedWell && ball.Z > latest)
        {
            return BatInTime;
        }
        if (StumpsRule.AreHit(ball))
        {
            return stump1Collider;
        }
        return ball.Z < play.batCollider.Position.Z && Vector3.Distance(ball, play.batCollider.Position) < batting.batRadius
            && !batting.IsYorkedStroke ? BatInTime : null;
    }

    /// <summary>A bat that is lifted away, or comes much too late, meets nothing.</summary>
    private SceneObject? BatInTime =>
        (batting.battingWantedAnimationSpeed < Batting.TooLate || batting.IsPlayedWell) && !batting.IsBatAway ? play.batCollider : null;

    private void OnCustomTriggerEnter(SceneObject met)
    {
        if (met == play.batCollider)
        {
            TakeHit(play.ChooseHit(PlaceOfContact()));
        }
        else if (met == stump1Collider)
        {
            HitTheStumps();
        }
        else if (body.Contains(met.Name))
        {
            play.seenBall.FlyOn(WayToSkin(met));
            HitTheBody(met.Name);
        }
    }

    /// <summary>The ball goes off the bat, and everybody whom it concerns hears of it.</summary>
    public void TakeHit(BatHit hit)
    {
        play.HideBowlingSpot();
        savedSummary = "connected";
        ActivateColliders(false);
        (play.ballHitWithBatTime, play.ballHitTheBall) = (Clock.Now, true);
        running.OfferRuns(hit.Flight.Angle);
        batting.BallTiming(hit);
        umpiring.OnHit();
        keeping.OnHit();
        fielding.GoForTheBall();
        play.OnFielding();
    }

    /// <summary>The ray has found the bat a little ahead of the ball.</summary>
    private Vector3 PlaceOfContact() =>
        play.ballTransform.Position + GroundPlan.Direction(play.ballAngle) * WayTo(play.batCollider);

    /// <summary>Metres that the ball has still to go.</summary>
    private float WayTo(SceneObject met) =>
        Math.Clamp(Vector3.Dot(met.Position - play.ballTransform.Position, GroundPlan.Direction(play.ballAngle)), 0, Reach);

    /// <summary>Metres until the ball lies against a limb.</summary>
    private float WayToSkin(SceneObject limb) => Math.Max(WayTo(limb) - InFrontOfABone, 0);

    private void HitTheStumps()
    {
        ActivateColliders(false);
        savedSummary = "bowled";
        var (x, way) = (play.ballTransform.Position.X, play.Ball.Flight);
        play.After(play.seenBall.FlyOn(WayTo(play.stump1) - BallArc.BallRadius),
            () => appeals.StumpAnimation(play.stump1, x));
        play.Ball.Launch(way with { Angle = way.Angle - 200 * x, Speed = way.Speed * .3f, PhaseRate = way.PhaseRate * 1.5f }, BallStatus.Bowled);
        play.strikerScript.setAnimationSpeed(1);
        ReactToBowled(isOut: !play.lineFreeHit && !play.overStepBall);
    }

    private void HitTheBody(string part)
    {
        play.HideBowlingSpot();
        ActivateColliders(false);
        (savedSummary, isBeaten) = ("onPads", true);
        GroundCues.Sound?.PlayNoise(FieldNoise.Pad);
        play.strikerScript.RecoverFromStroke();
        ReactToBlow(part, play.ballTransform.Position.Y);
        play.runnerScript._playAnimation(play.RunnerClip("BacktoIdle"));
        play.Ball.Launch(play.ChooseDeflection(), BallStatus.OnPads);
        if (!appeals.AppealForLegBefore() && part is not ("UpperBody" or "Head"))
        {
            GroundCues.CueBlow(hurts: false);
            if (play.ChooseGlance() is { } glance)
            {
                play.Ball.Launch(glance, BallStatus.Bowling);
                keeping.MissBall();
            }
        }
    }

    /// <summary>The keeper has taken the ball, and nothing more comes of it.</summary>
    public void OnTaken() => isBeaten = !play.wideBall && !play.overStepBall;

    public void OnCaught() => savedSummary = "catch";

    /// <summary>
    /// How the ball runs on off the pads to the leg side, where leg byes can be taken; null where it drops dead. Off the computer's
    /// it always does, for its batsmen would not run.
    /// </summary>
    public BallFlight? ChooseGlance() => !play.MachineBats && batting.IsStroke && Dice.Real(0, 100) < GlancesOff
        ? play.Ball.Flight with { Angle = 90 - play.ToLeg(Dice.Real(25, 60)), Speed = play.delivery!.Speed * Dice.Real(.5f, .7f) }
        : null;

    /// <summary>How the ball drops off pads or body.</summary>
    public BallFlight ChooseDeflection() => play.Ball.Flight with
    {
        Angle = (play.ballAngle + 180 + Dice.Below(-20, 20)) % 360,
        Speed = play.horizontalSpeed * .1f,
        Height = play.ballProjectileHeight * .5f,
        PhaseRate = play.ballProjectileAnglePerSecond * 1.5f,
    };

    /// <summary>Switches everything that the delivery can meet.</summary>
    public void ActivateColliders(bool on)
    {
        foreach (var target in contactTargets)
        {
            target.On = on;
        }
    }

    public void ResetContact()
    {
        ActivateColliders(false);
        (savedSummary, isBeaten) = ("", false);
    }

    /// <summary>A blow on the body hurts; high ones most.</summary>
    private void ReactToBlow(string part, float height)
    {
        var injury = part switch
        {
            "Head" or "UpperBody" when height > 1.5f => "HeadInjury1",
            "Head" when height > 1 => "HeadInjury2",
            "UpperBody" when height > 1 => "StomachInjury",
            _ => "",
        };
        GroundCues.Groan();
        if (injury.Length > 0)
        {
            GroundCues.CueBlow(hurts: true);
            play.strikerScript.crossFadeAnimation(injury);
            play.strikerScript.setAnimationSpeed(injury == "HeadInjury1" ? .3f : 1);
        }
    }
}
