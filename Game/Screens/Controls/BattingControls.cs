namespace Game;

/// <summary>What the player sees while he bats: the timing meter, the loft, and the calls to his runners.</summary>
public sealed class BattingControls : MatchPage
{
    /// <summary>Seconds after the stroke for which its timing can be read; a meter that fades would mix with the boards behind it.</summary>
    private const float MeterStays = .5f;

    private readonly SwipeTrail ninjaSlice = new();
    private readonly TimingMeter BattingMeter = new();
    private readonly StrokeWord word = new();
    public readonly CallButton LoftBtn, RunBtn, CancelBtn, DiveBtn;
    private Steady<CallButton> button;

    public BattingControls()
    {
        LoftBtn = new CallButton(Icon.Loft, "Loft", () => Answer(Call.Loft, Calls.EnabledLoft), key: "A") { CanBeTakenBack = true };
        RunBtn = new CallButton(Icon.Run, "Run", () => Answer(Call.Run, RunClicked), key: "D") { On = false, IsInstant = true };
        CancelBtn = new CallButton(Icon.TurnBack, "Cancel", () => Answer(Call.Cancel, CancelClicked), "C") { On = false, IsInstant = true };
        DiveBtn = new CallButton(Icon.Dive, "Dive", () => Answer(Call.Dive, DiveClicked), key: "S") { Lit = Tone.Info, On = false, IsInstant = true };
    }

    private float judgedAt = float.PositiveInfinity;

    private Calls Calls => GameModelScript.GroundControllerScript.Calls;

    private PlayerBatting Hand => GameModelScript.GroundControllerScript.PlayerBatting;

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

    public void CheckBattingMeterState() =>
        BattingMeter.On = CONTROLLER.BattingMeterToggle != 0 && MatchMode.Now.HasTimingMeter;

    public void HideBattingMeter() => BattingMeter.On = false;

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
        if (Calls.Offered == Call.Loft && Input.Pressed(Key.A))
        {
            LoftBtn.Press();
        }
        LoftBtn.Lit = Calls.isLoftClicked || Input.Held(Key.A) ? Tone.Optic : null;
        if (Calls.Offered == Call.Dive && Input.Pressed(Key.S))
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

    /// <summary>The picture changes a moment later where calls come and go at once.</summary>
    private void ShowOffered()
    {
        LoftBtn.Usable = !Calls.IsBoosted;
        button.Follow(Calls.Offered switch
        {
            Call.Loft => LoftBtn,
            Call.Run => RunBtn,
            Call.Cancel => CancelBtn,
            Call.Dive => DiveBtn,
            _ => null,
        });
        foreach (var each in new[] { CancelBtn, DiveBtn, LoftBtn, RunBtn })
        {
            each.On = each == button.Shown;
        }
    }

    private void RunClicked() => Run(Hand.InitRun(true));

    private void CancelClicked() => Hand.CancelRun();

    private void DiveClicked() => Hand.InitDive();

    /// <summary>Who presses a button as it goes is too late.</summary>
    private void Answer(Call call, Action act)
    {
        if (Calls.Offered == call)
        {
            act();
        }
    }
}
