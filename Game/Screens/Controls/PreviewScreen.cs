using SkiaSharp;

namespace Game;

/// <summary>
/// The field from above and its name; the bowling player may set another, or send his bowler to the other side of the stumps, and
/// reads here why his ball went as it did.
/// </summary>
public sealed class PreviewScreen : MatchPage
{
    private readonly MiniMap map = new();
    private readonly StrokeWord word = new();
    public readonly Text FieldStatus = new("", TextStyle.Strong.At(17), align: Side.Middle);
    private readonly Plate label;
    private readonly Button GroundBGBtn, changeSide, changeField;
    private readonly Widget buttons;
    private readonly Widget runningFrame = new Plate(new Skin(SKColors.Transparent, Radius: 0, Edge: SKColors.White.Fade(.85f)), 0)
    {
        Width = LiveDirector.RunningBox.Width,
        Height = LiveDirector.RunningBox.Height,
        On = false,
    };
    private readonly List<(Vector2 Place, SKColor Colour)> people = [];

    public PreviewScreen()
    {
        label = Marks.Note(FieldStatus);
        GroundBGBtn = new Button(ManualFieldPlacement).Size(map.Width, map.Height);
        changeSide = Choice(
            new Drawing(46, 20, DrawSides), "Change side", "C", () => GameModelScript.GroundControllerScript.Bowling.ActivateBowlerSideChangeViaUI());
        changeSide.CanBeTakenBack = true;
        changeField = Choice(Icon.Ground.Sized(20, Tone.Text), "Change field", "F", ManualFieldPlacement);
        buttons = new Column(10, changeSide, changeField);
        hideBtns(false);
    }

    /// <summary>Behind the batsman the picture is turned round, and the map with it.</summary>
    private static int Turned => CONTROLLER.cameraType == 1 && Sides.UserBats ? -1 : 1;

    public override void ShowMe()
    {
        if (MatchMode.Now.HasBuckets)
        {
            HideMe();
            return;
        }
        // Who bats with the pro controls has no map, but the small picture of his runners needs its frame.
        map.On = CONTROLLER.controllerType == 0 || !Sides.UserBats;
        SetFieldPreview();
        base.ShowMe();
    }

    /// <summary>Names the player's field.</summary>
    public void SetFieldPreview()
    {
        FieldStatus.Value = !Sides.UserBowls ? ""
            : GameModelScript.Ground.manualFieldPosition is not null ? "Manual Field"
            : FieldSets.Name(FieldSets.Allowed(CONTROLLER.fielderChangeIndex, CONTROLLER.PowerPlay));
        label.On = buttons.On && FieldStatus.Value.Length > 0;
    }

    /// <summary>The name of the field comes and goes with the buttons that change it.</summary>
    public void hideBtns(bool shown)
    {
        GroundBGBtn.On = buttons.On = shown;
        label.On = shown && FieldStatus.Value.Length > 0;
    }

    public void ManualFieldPlacement()
    {
        if (GameModelScript.Scorer.IsFieldHeld)
        {
            GameModelScript.FreeHitValidationScript.ShowMe();
        }
        else if (GameModelScript.MaySetField)
        {
            GameModelScript.FieldSetupScript.ShowMe();
        }
    }

    public void SplitWagonWheelStrings() => DeliveryRecords.RestoreShots();

    public void SplitBallSimulationStrings() => DeliveryRecords.RestoreFlights();

    public void ResetWagonWheelStrings() => DeliveryRecords.ForgetShots();

    public void ResetBallSimulationStrings() => DeliveryRecords.ForgetFlights();

    /// <summary>The first picture of a ball would still tell of the one before.</summary>
    protected override void Shown()
    {
        Step();
        LateStep();
    }

    protected override void Step()
    {
        if (GameModelScript.Play is not { } ground)
        {
            return;
        }
        changeField.On = GameModelScript.MaySetField;
        if (buttons.On && !GameModelScript.FreeHitValidationScript.Owner.Visible)
        {
            HearKeys();
        }
        // Who bats reads it beside his controls, at the same place.
        word.Tell(ground.ComputerBatting.BowledVerdict, Sides.UserBats ? "" : ground.RunsWord);
        people.Clear();
        var (fielding, batting) = (Shirt(CONTROLLER.BowlingTeamIndex), Shirt(CONTROLLER.BattingTeamIndex));
        Add(fielding, ground.fielderTransform.AsSpan(1));
        Add(fielding, ground.wicketKeeperTransform);
        Add(batting, ground.batsmanTransform, ground.runnerTransform);
        map.People = people;
        map.Ball = OnMap(ground.ballTransform);
        var aim = 90 - ground.Batting.Shotangle + (Turned < 0 ? 180 : 0);
        if (!ground.Batting.touchDeviceShotInput || ground.Batting.IsMissed || ground.battingBy != "user")
        {
            map.HideAim();
        }
        else if (map.Aim?.Degrees != aim)
        {
            // On the easiest level a second swipe may go elsewhere.
            map.ShowAim(OnMap(ground.batsmanTransform), aim);
        }
    }

    private void HearKeys()
    {
        if (Input.Pressed(Key.C))
        {
            changeSide.Press();
        }
        if (Input.Pressed(Key.F))
        {
            changeField.Press();
        }
    }

    /// <summary>The picture may have cut in this very step.</summary>
    protected override void LateStep()
    {
        if (GameModelScript.Play is { } ground)
        {
            runningFrame.On = ground.Director.ShowsRunning;
            if (runningFrame.On)
            {
                // The button of the effects lies there.
                GameModelScript.InGameSFXScript.HideMe();
            }
            map.MakeWay(ground.Filmed.Watched, isOver: ground.RunsWord.Length > 0);
            label.Alpha = map.Alpha;
        }
    }

    protected override Widget Layout() => new Layers(
        word,
        runningFrame.At(0, 0, LiveDirector.RunningBox.Left, LiveDirector.RunningBox.Top),
        map.At(1, 0, -28, 24),
        GroundBGBtn.At(1, 0, -28, 24),
        label.At(1, 0, -56, 206),
        buttons.At(1, 0, -222, 28));

    private static Button Choice(Drawing sign, string word, string key, Action chosen) => new(
        chosen,
        new Plate(new Skin(Tone.Slate9.Fade(.88f), Radius: 10, Shadow: 6), (14, 9), new Row(
            8, sign, new Text(word, TextStyle.Strong.At(18)).Grow(), Marks.KeyHint(key))));

    /// <summary>The bowler beside the stumps, and an arrow to the side where he may go.</summary>
    private static void DrawSides(SKCanvas canvas, SKRect box)
    {
        var way = CONTROLLER.BowlerSide == "left" ? 1 : -1;
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Text, StrokeWidth = 2, StrokeCap = SKStrokeCap.Round };
        for (var stump = -1; stump <= 1; stump++)
        {
            canvas.DrawLine(box.MidX + stump * 4, box.Top + 3, box.MidX + stump * 4, box.Bottom - 3, paint);
        }
        paint.Color = ClubColours.Of(CONTROLLER.BowlingTeamIndex).Main.Light(.2f);
        canvas.DrawCircle(box.MidX - way * 16, box.MidY, 5, paint);
        using var arrow = Outline.Polygon(
            1, new SKPoint(box.MidX + way * 11, box.MidY - 6), new SKPoint(box.MidX + way * 21, box.MidY), new SKPoint(box.MidX + way * 11, box.MidY + 6));
        paint.Color = Tone.Optic;
        canvas.DrawPath(arrow, paint);
    }

    /// <summary>The colour in which a side is seen on the field.</summary>
    private static SKColor Shirt(int club) =>
        ClubKit.ColoursOf(club, other: club == CONTROLLER.opponentTeamIndex ? CONTROLLER.myTeamIndex : null).Main;

    private void Add(SKColor colour, params ReadOnlySpan<SceneObject> figures)
    {
        foreach (var figure in figures)
        {
            people.Add((OnMap(figure), colour));
        }
    }

    private static Vector2 OnMap(SceneObject thing) => new Vector2(thing.Position.X, thing.Position.Z) * Turned;
}
