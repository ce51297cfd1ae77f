namespace Game;

/// <summary>What the player sees while he bats: the timing meter, the loft, and the calls to his runners.</summary>
public sealed class BattingControls : MatchPage
{
    /// <summary>Half the width of perfect timing, on the scale that all difficulties share.</summary>
    public const int btmPerfectValue = 10;

    /// <summary>Seconds after the stroke for which its timing can be read; a meter that fades would mix with the boards behind it.</summary>
    private const float MeterStays = .5f;

    private readonly SwipeTrail ninjaSlice = new();
    private readonly TimingMeter BattingMeter = new();
    private readonly StrokeWord word = new();
    public readonly CallButton LoftBtn, RunBtn, CancelBtn, DiveBtn;
    private Steady<CallButton> button;

    public BattingControls()
    {
        LoftBtn = new CallButton(Icon.Loft, "Loft", () => Answer(LoftBtn!, EnabledLoft), key: "A") { CanBeTakenBack = true };
        RunBtn = new CallButton(Icon.Run, "Run", () => Answer(RunBtn!, RunClicked), key: "D") { On = false, IsInstant = true };
        CancelBtn = new CallButton(Icon.TurnBack, "Cancel", () => Answer(CancelBtn!, CancelClicked), "C") { On = false, IsInstant = true };
        DiveBtn = new CallButton(Icon.Dive, "Dive", () => Answer(DiveBtn!, Hand.InitDive), key: "S") { Lit = Tone.Info, On = false, IsInstant = true };
    }

    private float judgedAt = float.PositiveInfinity;

    /// <summary>The button that can be pressed now; the picture changes a moment later where they change at once.</summary>
    public CallButton? Offered { get; private set; }

    /// <summary>The player's side bats, and not in a replay.</summary>
    private static bool IsOwn => Sides.UserBats && !CONTROLLER.ReplayShowing;

    private PlayerBatting Hand => GameModelScript.GroundControllerScript.PlayerBatting;

    /// <summary>The next stroke goes in the air.</summary>
    public bool isLoftClicked { get; set; }

    /// <param name="boost">A new ball: the booster is offered afresh.</param>
    /// <param name="onresumeBoost">Back from a pause: the booster stays as it was.</param>
    public void ShowMe(bool boost, bool onresumeBoost)
    {
        if (CONTROLLER.isHighlightsPlaying)
        {
            HideMe();
            return;
        }
        Owner.On = true;
        LoftBtn.Usable = boost || !GameModelScript.BoosterScript.isOn;
        CheckBattingMeterState();
        if (boost)
        {
            GameModelScript.BoosterScript.checkBoosterEnabled();
        }
        else if (onresumeBoost)
        {
            GameModelScript.BoosterScript.CheckBoosterForOnResume();
        }
    }

    public override void HideMe()
    {
        Owner.On = false;
        GameModelScript.BoosterScript.HideMe();
    }

    /// <summary>The striker awaits his ball, or plays it: no run can be called yet.</summary>
    public void EnableShot(bool awaits)
    {
        GameModelScript.UpdateAction(IsOwn && awaits ? MatchAction.Batting : MatchAction.None);
        if (IsOwn)
        {
            ShowMe(awaits, false);
            isLoftClicked |= MatchMode.Now.HasBuckets;
            Offered = MatchMode.Now.HasBuckets || GameModelScript.GroundControllerScript.Batting.IsStrokeChosen ? null : LoftBtn;
        }
    }

    public void EnabledLoft() => isLoftClicked = !isLoftClicked;

    public void EnableRun(bool on)
    {
        if (!GameModelScript.Rules.HasRunning)
        {
            return;
        }
        GameModelScript.UpdateAction(IsOwn && on ? MatchAction.Running : MatchAction.None);
        if (IsOwn)
        {
            Offer(RunBtn, on);
        }
    }

    /// <summary>Who may dive is nearly home.</summary>
    public void EnableCancelRun(bool on)
    {
        if (IsOwn && !GameModelScript.GroundControllerScript.OverTheRope.boundaryActionStatus())
        {
            Offer(CancelBtn, on && Offered != DiveBtn);
        }
    }

    /// <summary>A dive is no use once the throw has missed.</summary>
    public void EnableDive(bool on)
    {
        if (IsOwn)
        {
            Offer(LoftBtn, false);
            Offer(DiveBtn, on && !GameModelScript.GroundControllerScript.Throwing.isDirectHitMissed);
        }
    }

    /// <summary>Before every ball.</summary>
    public void resetValues() => isLoftClicked = false;

    public void LockLoft(bool locked) => LoftBtn.Usable = !locked;

    public void CheckBattingMeterState() =>
        BattingMeter.On = CONTROLLER.BattingMeterToggle != 0 && MatchMode.Now.HasTimingMeter;

    /// <summary>The ball is dead: no stroke can be played any more.</summary>
    public void HideBattingMeter()
    {
        BattingMeter.On = false;
        Offer(LoftBtn, false);
    }

    /// <summary>The first picture of a ball would still tell of the one before.</summary>
    protected override void Shown()
    {
        TellOfTheBall();
        ShowOffered();
    }

    protected override void Step()
    {
        var ground = GameModelScript.GroundControllerScript;
        var bands = ground.Batting.timingBands;
        (BattingMeter.Perfect, BattingMeter.Good, BattingMeter.Fair) = (bands.Perfect, bands.Good, bands.Fair);
        BattingMeter.Needle = ground.Batting.touchDeviceShotInput ? ground.Batting.battingTimingMeter : null;
        TellOfTheBall();
        judgedAt = ground.action switch
        {
            GroundAction.AfterContact => Math.Min(judgedAt, Clock.Now),
            // Between two machines the picture stays until both are ready for the next ball.
            GroundAction.Waiting => judgedAt,
            _ => float.PositiveInfinity,
        };
        if (Clock.Now < judgedAt + MeterStays)
        {
            BattingMeter.MakeWay(ground.Filmed.Watched);
        }
        else
        {
            BattingMeter.Alpha = 0;
        }
        if (ground.Batting.IsStrokeChosen)
        {
            Offer(LoftBtn, false);
        }
        if (Offered == LoftBtn && Input.Pressed(Key.A))
        {
            LoftBtn.Press();
        }
        LoftBtn.Lit = isLoftClicked || Input.Held(Key.A) ? Tone.Optic : null;
        if (Offered == DiveBtn && Input.Pressed(Key.S))
        {
            DiveBtn.Press();
        }
        ninjaSlice.Follow();
        ShowOffered();
        button.Shown?.MakeWay(ground.Filmed.Watched);
    }

    protected override Widget Layout() => new Layers(
        ninjaSlice,
        word,
        new Still(BattingMeter).At(0, 1, 40, -194),
        new Still(new Row(12, DiveBtn, LoftBtn, RunBtn).Packed(Side.End)).At(1, 1, -40, -136),
        // Who goes on clicking for his run must not turn the batsmen back.
        new Still(CancelBtn).At(1, 1, -40, -192));

    private void TellOfTheBall()
    {
        var ground = GameModelScript.GroundControllerScript;
        var verdict = MatchMode.Now.HasTimingMeter ? ground.Batting.StrokeVerdict : "";
        // The umpire calls it as the ball is let go, and not everybody hears him.
        var isNoBall = ground.overStepBall && ground.action is GroundAction.BeforeContact or GroundAction.AfterContact;
        word.Tell(isNoBall && verdict.Length == 0 ? SpriteList.NoBallSprite : verdict, ground.RunsWord);
    }

    private void Offer(CallButton call, bool on) => Offered = on ? call : Offered == call ? null : Offered;

    private void ShowOffered()
    {
        button.Follow(Offered);
        foreach (var each in new[] { CancelBtn, DiveBtn, LoftBtn, RunBtn })
        {
            each.On = each == button.Shown;
        }
    }

    /// <summary>Who presses a button as it goes is too late.</summary>
    private void Answer(CallButton call, Action act)
    {
        if (Offered == call)
        {
            act();
        }
    }

    private void RunClicked() => Run(Hand.InitRun(true));

    private void CancelClicked()
    {
        Offer(CancelBtn, false);
        Hand.CancelRun();
    }
}
