using SkiaSharp;

namespace Game;

/// <summary>The bowler's two taps: how fast, and how far the ball swings or turns.</summary>
public sealed class BowlingControls : MatchPage
{
    private const float Lowest = .02f, MeterSeconds = 1.25f, ArrowSeconds = .2f, DialSeconds = .5f, DialSweep = 50, LeaveSeconds = .3f;

    /// <summary>Whoever goes on clicking or striking his key to end scenes sees the meter only then.</summary>
    private const float SecondsToSee = .3f;

    /// <summary>Between two machines the button to talk has room below.</summary>
    private const float FromFoot = -137;

    private readonly SpeedMeter meter = new();
    private readonly SwingArrows arrows = new();
    private readonly SpinDial dial = new();
    private readonly Text turn = new("", TextStyle.Strong.At(20));
    private readonly Text zone = new("No ball", TextStyle.Label.At(14), Tone.Bad);
    private readonly Widget autoBall = Sign("Auto ball", Tone.Slate6), noBall = Sign("No ball", Tone.Bad), wide = Sign("Wide", Tone.Bad);
    private readonly Widget spotHint = new Plate(
        new Skin(Tone.Ink.Fade(.82f), Radius: 3), (10, 4),
        new Row(10, new Text("Pick the spot", TextStyle.Strong.At(18)), Marks.KeyHint("Drag"), Marks.ArrowKeys()));
    private readonly Plate first = Number("1"), second = Number("2");
    private readonly Plate choices = new(new Skin(Tone.Slate9.Fade(.88f), Radius: 12, Edge: SKColors.White.Fade(.08f), Shadow: 10), 12);
    private readonly Still corner = new(), notes = new();
    private Steady<Widget> warning;
    private float since, cameAt;

    /// <summary>The arrows go on from that of the ball before.</summary>
    private int firstArrow;

    /// <summary>A tap anywhere counts, but for the buttons of other pages.</summary>
    public override int Order => PageLayer.Behind;

    /// <summary>The bowler stands at his mark until the player has chosen.</summary>
    public override bool AwaitsPlayer => action < 2;

    /// <summary>0 while the pace is open, 1 while swing or spin is open, 2 once the delivery is chosen.</summary>
    public int action { get; private set; } = 2;

    /// <summary>The player knows what he chooses, also after a pause.</summary>
    public bool HasBeenSeen => Clock.Now >= cameAt + SecondsToSee;

    /// <summary>The pace is so high that the bowler oversteps.</summary>
    public bool IsNoBall => meter.Part > 1 - meter.NoBall;

    public static bool IsSpinner => CONTROLLER.BowlerType is 1 or 2;

    /// <summary>The player's bowler waits at his mark.</summary>
    public void ActivateBowlingControls()
    {
        (action, since, cameAt, noBall.On) = (0, Clock.Now, Clock.Now, false);
        (choices.Alpha, meter.Part, meter.NoBall) = (1, 0, DeliveryChoice.NoBallZone(CONTROLLER.difficultyMode));
        arrows.On = !IsSpinner;
        dial.On = IsSpinner;
        dial.Turn = 0;
        spotHint.On = wide.On = autoBall.On = false;
        zone.On = meter.NoBall > 0;
        // An off-spinner turns the ball in to a right-hander, a leg-spinner away; a left arm exchanges the two.
        dial.Way = (CONTROLLER.BowlerType == 1) == (CONTROLLER.BowlerHand == "right") ? 1 : -1;
        turn.Value = IsSpinner ? "Spin" : "Swing";
        GameModelScript.BoosterScript.checkBoosterEnabled();
        ShowMe();
    }

    public override void ShowMe()
    {
        // After a pause it may be too late for it.
        spotHint.On &= !GameModelScript.GroundControllerScript.fielderScript[10].IsAboutToBowl;
        base.ShowMe();
        GameModelScript.BoosterScript.CheckBoosterForOnResume();
    }

    public override void HideMe()
    {
        base.HideMe();
        if (Sides.UserBowls)
        {
            GameModelScript.BoosterScript.HideMe();
        }
    }

    /// <summary>A tap anywhere locks what moves at the moment.</summary>
    public void SelectSpeedAndAngle() => GameModelScript.enableBlocker();

    public void LockSpeed()
    {
        (action, since, firstArrow) = (1, Clock.Now, arrows.Lit);
        GameModelScript.speedLocked();
    }

    /// <summary>Swing or spin is chosen too, and with it the delivery.</summary>
    public void LockAngle()
    {
        (action, noBall.On) = (2, IsNoBall);
        GameModelScript.TakeDelivery(new DeliveryChoice(
            DeliveryChoice.PaceAt(meter.Part), arrows.Lit, DeliveryChoice.AngleAt(dial.Turn * DialSweep), noBall.On));
    }

    /// <summary>The player has let his time pass, and this ball is bowled for him: at a middling pace, unless he has chosen one.</summary>
    public void ShowAfkAutoBallUI()
    {
        autoBall.On = true;
        meter.Part = action == 0 ? .5f : meter.Part;
    }

    /// <summary>The first picture would still show the meter where it stood for the ball before.</summary>
    protected override void Shown()
    {
        cameAt = Clock.Now;
        Step();
    }

    protected override void Step()
    {
        var passed = Clock.Now - since;
        if (action == 0)
        {
            meter.Part = Lowest + (1 - Lowest) * Pendulum(passed / MeterSeconds);
        }
        else if (action == 1)
        {
            arrows.Lit = (firstArrow + (int)(passed / ArrowSeconds)) % SwingArrows.Arrows;
            dial.Turn = dial.Way * Pendulum(passed / DialSeconds);
        }
        else
        {
            // The run-up is free to see.
            choices.Alpha = MathF.Max(0, choices.Alpha - Clock.Delta / LeaveSeconds);
        }
        var ground = GameModelScript.GroundControllerScript;
        spotHint.On = ground.Bowling.userBowlerCanMoveBowlingSpot && (spotHint.On || !ground.fielderScript[10].IsAboutToBowl);
        // A spot may be dragged over the line and back.
        wide.On = warning.Follow(ground.Bowling.IsSpotWide ? wide : null) is not null;
        (first.Skin, second.Skin) = (Disc(lit: action == 0), Disc(lit: action == 1));
        if (action < 2)
        {
            StandBesideTheBowler();
        }
    }

    /// <summary>On the other side of the picture: he is seen whole.</summary>
    private void StandBesideTheBowler()
    {
        var (side, inwards) = CONTROLLER.BowlerSide == "right" ? (0, 40) : (1, -40);
        corner.At(side, 1, inwards, FromFoot);
        notes.At(side, 1, inwards, FromFoot);
    }

    protected override Widget Layout()
    {
        choices.Fill(new Row(
            14,
            new Column(10, new Row(7, first, new Text("Speed", TextStyle.Strong.At(20))), new Row(7, meter, zone).Packed(Side.Start)),
            new Column(10, new Row(7, second, turn, new Space(), Marks.KeyHint("S or click")), new Layers(arrows, dial))).Packed(Side.Start));
        corner.Fill(choices);
        notes.Fill(new Column(10, new Row(16, autoBall, noBall, wide), spotHint));
        StandBesideTheBowler();
        return new Layers(new Button(Tap) { IsInstant = true }, corner, notes);
    }

    private void Tap()
    {
        if (HasBeenSeen)
        {
            SelectSpeedAndAngle();
        }
    }

    private static Plate Sign(string name, SKColor ground) =>
        new(new Skin(ground, Radius: 4, Shadow: 8), (16, 6), new Text(name, TextStyle.Strong.At(26)));

    private static Plate Number(string value) =>
        new(Disc(lit: false), 0, new Text(value, TextStyle.Strong.At(18), align: Side.Middle)) { Width = 26, Height = 26 };

    private static Skin Disc(bool lit) => new(Tone.Slate6, Radius: 13, Edge: lit ? Tone.Optic : null);

    /// <summary>0 to 1 and back, at an even pace.</summary>
    private static float Pendulum(float ways) => 1 - Math.Abs(1 - ways % 2);
}
