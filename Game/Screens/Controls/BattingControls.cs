namespace Game;

/// <summary>What the player sees while he bats: the timing meter, the loft, and the calls to his runners.</summary>
public abstract class BattingControlsBase : MatchPage
{
    /// <summary>Half the width of perfect timing, on the scale that all difficulties share.</summary>
    public const int btmPerfectValue = 10;

    /// <summary>Seconds after the stroke for which its timing can be read; a meter that fades would mix with the boards behind it.</summary>
    private const float MeterStays = .5f;

    private readonly SwipeTrail ninjaSlice = new();
    private readonly TimingMeter BattingMeter = new();
    private readonly StrokeWord word = new();
    public readonly CallButton LoftBtn, RunBtn, CancelBtn, DiveBtn;

    protected BattingControlsBase()
    {
        LoftBtn = new CallButton(Icon.Loft, "Loft", EnabledLoft, key: "A");
        RunBtn = new CallButton(Icon.Run, "Run", RunClicked, key: "D") { Lit = Tone.Optic, On = false };
        CancelBtn = new CallButton(Icon.TurnBack, "Cancel", CancelClicked, "C") { On = false };
        DiveBtn = new CallButton(Icon.Dive, "Dive", DiveClicked, key: "S") { Lit = Tone.Info, On = false };
    }

    private float judgedAt = float.PositiveInfinity;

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

    /// <summary>Ready for a stroke: no run can be called yet.</summary>
    public void EnableShot()
    {
        isLoftClicked |= MatchMode.Now.HasBuckets;
        LoftBtn.On = !MatchMode.Now.HasBuckets && !GameModelScript.GroundControllerScript.Batting.IsStrokeChosen;
        RunBtn.On = CancelBtn.On = false;
    }

    public void EnabledLoft() => isLoftClicked = !isLoftClicked;

    public void EnableRun(bool on)
    {
        RunBtn.On = on;
        LoftBtn.On &= !on;
    }

    public void EnableCancelRun(bool on) => CancelBtn.On = on;

    /// <summary>A dive is no use once the throw has missed.</summary>
    public void EnableDive(bool on)
    {
        DiveBtn.On = on && !GameModelScript.GroundControllerScript.Throwing.isDirectHitMissed;
        LoftBtn.On = false;
        if (DiveBtn.On)
        {
            RunBtn.On = CancelBtn.On = false;
        }
    }

    /// <summary>Before every ball.</summary>
    public void resetValues() => isLoftClicked = false;

    public void LockLoft(bool locked) => LoftBtn.Usable = !locked;

    public void CheckBattingMeterState() =>
        BattingMeter.On = CONTROLLER.BattingMeterToggle != 0 && MatchMode.Now.HasTimingMeter;

    /// <summary>The ball is dead: no stroke can be played any more.</summary>
    public void HideBattingMeter() => BattingMeter.On = LoftBtn.On = false;

    /// <summary>The first picture of a ball would still tell of the one before.</summary>
    protected override void Shown() => TellOfTheBall();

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
            BattingMeter.MakeWay(ground.Watched);
        }
        else
        {
            BattingMeter.Alpha = 0;
        }
        LoftBtn.On &= !ground.Batting.IsStrokeChosen;
        if (LoftBtn.On && Input.Pressed(Key.A))
        {
            LoftBtn.Press();
        }
        LoftBtn.Lit = isLoftClicked || Input.Held(Key.A) ? Tone.Optic : null;
        if (DiveBtn.On && Input.Pressed(Key.S))
        {
            DiveBtn.Press();
        }
        ninjaSlice.Follow();
        foreach (var button in new[] { CancelBtn, DiveBtn, LoftBtn, RunBtn })
        {
            button.MakeWay(ground.Watched);
        }
    }

    protected override Widget Layout() => new Layers(
        ninjaSlice,
        word,
        new Still(BattingMeter).At(0, 1, 40, -194),
        new Still(new Row(12, CancelBtn, DiveBtn, LoftBtn, RunBtn).Packed(Side.End)).At(1, 1, -40, -136));

    private void TellOfTheBall()
    {
        var ground = GameModelScript.GroundControllerScript;
        word.Tell(MatchMode.Now.HasTimingMeter ? ground.Batting.StrokeVerdict : "", ground.RunsWord);
    }

    private void RunClicked() => Run(GameModelScript.InitRun(true));

    private void CancelClicked()
    {
        CancelBtn.On = false;
        GameModelScript.CancelRun();
    }

    private void DiveClicked() => GameModelScript.InitDive();
}

/// <summary>In a match against the computer.</summary>
public sealed class BattingControls : BattingControlsBase;
