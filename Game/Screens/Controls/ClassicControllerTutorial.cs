namespace Game;

/// <summary>
/// Tells the player how each thing is done, ball after ball until he switches the hints off. Some hold game time until he
/// has done it once, and the stroke every time, however long he reads.
/// </summary>
public sealed class ClassicControllerTutorial : MatchPage
{
    /// <summary>Where the meter stands when the player is told to swipe: the first time early enough for a perfect stroke.</summary>
    private const float FirstShot = -8, LaterShots = 30;

    /// <summary>A hint has stopped game time until the player acts.</summary>
    public bool IsClassTutorialMadeTimeFreeze;

    private readonly HashSet<Hint> learnt = [];
    private readonly Toggle tutorialToggle;
    private readonly HintNote DisplayBoxSmall = new();
    private readonly HintLight light = new();
    private readonly Widget tutorialWidget;
    private readonly Text known = new("", TextStyle.Strong.At(18)) { Lines = 3 };
    private readonly Plate reminder;
    private Hint? shown;

    /// <summary>One hint that holds time is enough for a ball, but for the stroke itself.</summary>
    private bool hasHeld, hasHeldForShot;

    /// <summary>The player asked for a loft on this ball: if he takes it back just before the ball comes, a word of it would only flash up.</summary>
    private bool hasLofted;

    /// <summary>A pause has ended so late in the run-up that a reminder would only flash up.</summary>
    private bool isTooLate;

    /// <summary>The mouse is held since before the hint came: to let it go is no answer.</summary>
    private bool isHandBusy;

    public ClassicControllerTutorial()
    {
        tutorialToggle = new Toggle(true, value => GameModelScript.GroundControllerScript.Tutorial.TutorialToggleChanged(value));
        reminder = Marks.Note(known);
        reminder.On = false;
        // Between them is room for the button of the effects.
        tutorialWidget = new Column(
            90,
            new Plate(new Skin(Tone.Ink.Fade(.6f), Radius: 8), (14, 6), new Row(12, new Text("Hints", TextStyle.Label.At(17)), tutorialToggle)),
            reminder.Size(240)).Packed(Side.Start);
    }

    /// <summary>The hint on show; empty when there is none.</summary>
    public string currentTutorial => shown?.Key ?? "";

    public override bool AwaitsPlayer => IsClassTutorialMadeTimeFreeze;

    /// <summary>The ball hangs before the bat and waits for its stroke.</summary>
    public bool IsBallHeld => IsClassTutorialMadeTimeFreeze && shown == Hint.Shot;

    private GroundPlay Ground => GameModelScript.GroundControllerScript;

    /// <summary>The player has read it and leaves things as they are: by a click beside all buttons, or a key that ends scenes too.</summary>
    private bool GoesOn =>
        (Input.Touch is { Phase: TouchPhase.Ended } && !isHandBusy && !Widget.HasTouch) || Input.Pressed(Key.Enter) || Input.Pressed(Key.Space);

    private static bool IsMouseHeld => Input.Touch is { Phase: not TouchPhase.Ended };

    public override void ShowMe()
    {
        tutorialToggle.Value = true;
        isTooLate = Ground.fielderScript[10].IsAboutToBowl;
        base.ShowMe();
    }

    /// <summary>Takes every hint away and lets the game go on.</summary>
    public void DisableTutorials()
    {
        if (IsClassTutorialMadeTimeFreeze)
        {
            IsClassTutorialMadeTimeFreeze = false;
            Clock.Scale = GameModelScript.Pause.isGamePaused ? 0 : 1;
            GameModelScript.ScoreBoardScript.HidePause(GameModelScript.Ground.ballReleased);
        }
        shown = null;
        DisplayBoxSmall.On = light.On = reminder.On = false;
    }

    /// <summary>A hint would flash up before the controls are there, and so would one of before a scene.</summary>
    protected override void Shown() => DisplayBoxSmall.On = light.On = reminder.On = tutorialWidget.On = false;

    /// <summary>All of it shows only beside the controls that it is about, while the strip stands below them. Once the ball is played the picture is free.</summary>
    protected override void Step()
    {
        if (GameModelScript.Pause.isGamePaused)
        {
            DisplayBoxSmall.On = light.On = tutorialWidget.On = false;
            return;
        }
        if (Ground.action is GroundAction.BatsmanWaiting or GroundAction.BowlerWaiting)
        {
            hasHeld = hasHeldForShot = hasLofted = false;
        }
        hasLofted |= Ground.Calls.isLoftClicked;
        MatchPage controls = Sides.UserBats ? GameModelScript.BattingControlsScript : GameModelScript.BowlingControlsScript;
        var beside = GameModelScript.ScoreBoardScript.Owner.Visible && (controls.Owner.Visible || Ground.Bowling.userBowlerCanMoveBowlingSpot);
        if (IsClassTutorialMadeTimeFreeze)
        {
            Hold();
        }
        else
        {
            Show(!beside || Ground.replayModeValue || Ground.Wipe.transitionStart ? null : Sides.UserBats ? OfBatting() : OfBowling());
        }
        tutorialWidget.On = beside && (Ground.action != GroundAction.AfterContact || shown is not null);
    }

    protected override void Hidden()
    {
        if (IsClassTutorialMadeTimeFreeze)
        {
            DisableTutorials();
        }
    }

    protected override Widget Layout() => new Layers(
        light,
        tutorialWidget.At(0, 0, 40, 28),
        DisplayBoxSmall);

    /// <summary>Of what the player has done before he is only reminded.</summary>
    private void Show(Hint? hint)
    {
        var isKnown = hint is not null && hint != Hint.Shot && learnt.Contains(hint);
        if (hint != shown)
        {
            // The player has just done what the hint says, or read it at least.
            if (shown is { Holds: false })
            {
                learnt.Add(shown);
            }
            shown = hint;
            DisplayBoxSmall.Show(hint, Ground.IsBattingView);
            known.Value = hint?.Text ?? "";
        }
        isTooLate &= Ground.action == GroundAction.RunUp;
        (DisplayBoxSmall.On, reminder.On) = (hint is not null && !isKnown, isKnown && !isTooLate);
        light.On = hint is { Holds: true } && !isKnown;
        if (light.On)
        {
            hasHeld = true;
            hasHeldForShot |= hint == Hint.Shot;
            (IsClassTutorialMadeTimeFreeze, Clock.Scale, isHandBusy) = (true, 0, IsMouseHeld);
            light.Show(hint!, Ground);
            // However long he reads, he is not shut in; but whoever could leave after his stroke would face the same ball again.
            GameModelScript.ScoreBoardScript.HidePause(hint == Hint.Run);
        }
    }

    /// <summary>After a pause the game is held again.</summary>
    private void Hold()
    {
        (DisplayBoxSmall.On, light.On, Clock.Scale) = (true, true, 0);
        if (!IsDone())
        {
            isHandBusy &= IsMouseHeld;
            return;
        }
        learnt.Add(shown!);
        if (shown == Hint.Shot)
        {
            CONTROLLER.perfectShotFreezeCount = 1;
        }
        DisableTutorials();
    }

    private bool IsDone()
    {
        var drags = Input.Touch is { } touch && touch.Moved != default;
        var steps = Input.Held(Key.Left) || Input.Held(Key.Right);
        return shown switch
        {
            _ when shown == Hint.Shot => Ground.Batting.touchDeviceShotInput,
            _ when shown == Hint.Loft => Ground.Calls.isLoftClicked || Input.Held(Key.A) || GoesOn,
            _ when shown == Hint.Run => Ground.Running.takeRun || GoesOn,
            _ when shown == Hint.Position => drags || steps || GoesOn,
            _ => drags || steps || Input.Held(Key.Up) || Input.Held(Key.Down) || Input.Pressed(Key.S) || GoesOn,
        };
    }

    /// <summary>The stroke comes first; what else a batsman can do is told on later balls.</summary>
    private Hint? OfBatting()
    {
        var isNew = CONTROLLER.perfectShotFreezeCount == 0;
        if (Ground.action == GroundAction.BeforeContact)
        {
            var isDue = TimingBands.At(Ground.ballTransform.Position.Z) > (isNew ? FirstShot : LaterShots);
            return isDue && !hasHeldForShot && Ground is { Batting.touchDeviceShotInput: false, Batting.batsmanTriggeredShot: false } ? Hint.Shot : null;
        }
        if (Ground.action == GroundAction.AfterContact)
        {
            return Ground.ComputerRunner.InvitesToRun ? Hint.Run : null;
        }
        if (isNew || hasHeld || Ground.action != GroundAction.RunUp)
        {
            return null;
        }
        return Ground.Footwork.batsmanCanMoveLeftRight ? Hint.Position : hasLofted ? null : Hint.Loft;
    }

    private Hint? OfBowling() => GameModelScript.BowlingControlsScript.action switch
    {
        0 => Hint.Pace,
        1 => BowlingControls.IsSpinner ? Hint.Spin : Hint.Turn,
        _ => Ground.Bowling.userBowlerCanMoveBowlingSpot && !hasHeld ? Hint.BallSpot : null,
    };
}
