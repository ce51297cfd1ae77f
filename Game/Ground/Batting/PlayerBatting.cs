namespace Game;

/// <summary>The player as batsman: whatever his mouse, his keys and his buttons ask for, from a step across the crease to the dive home.</summary>
public sealed class PlayerBatting(FieldOfPlay play, Batting batting, Calls calls, Running running)
{
    /// <summary>A drag so far up or down, and less far across, is a stroke; other ones have the batsman step aside.</summary>
    private const float SwipePixels = 60;

    /// <summary>A hasty click moves the mouse by so much: it is no swipe where a click has a meaning.</summary>
    private const float SlipPixels = 6;

    /// <summary>So long a hand that drags counts as moving: where it or the pictures are slow, the mouse stands still in most steps.</summary>
    private const float SecondsOfDrag = .07f;

    /// <summary>Where the mouse was pressed on the picture while the bowler runs in. A press before that, which ended a scene, does not count.</summary>
    private Vector2? pressedAt;

    /// <summary>How far the mouse was last dragged across in a step, and when.</summary>
    private (float Way, float At) drag;

    /// <summary>The striker is dragged to this side of the picture.</summary>
    private bool leftArrowKeyDown, rightArrowKeyDown;

    /// <summary>Where the swipe began that is still being drawn.</summary>
    private Vector2? TouchInitPos;

    private int runCalls;

    /// <summary>What the mouse does for the batsman at the moment; see <see cref="UserAction"/>.</summary>
    public int userAction => play switch
    {
        { UserBats: false } => UserAction.None,
        { action: GroundAction.RunUp } => UserAction.Moving,
        { action: GroundAction.BeforeContact, report: null } when batting.AwaitsStroke => UserAction.Striking,
        _ => UserAction.None,
    };

    /// <summary>The key for a loft is held. It counts until the stroke is played.</summary>
    public bool HoldsLoft => play.UserBats && Input.Held(Key.A);

    private static bool HasClassicControls => CONTROLLER.controllerType == 0;

    /// <summary>Hears the mouse, before the pages step: they show a stroke as soon as it is asked for.</summary>
    public void DetectBatsmanInput()
    {
        if (play.GameModelScript.Pause.isGamePaused)
        {
            // On the pages of a pause the mouse is dragged for other reasons.
            pressedAt = TouchInitPos = null;
        }
        else if (userAction == UserAction.Striking)
        {
            DetectBatsmanShotMouse();
        }
        else if (userAction == UserAction.Moving && HasClassicControls)
        {
            DetectBatsmanMoveMouse();
        }
        if (batting.IsStrokeChosen)
        {
            calls.OnStrokeChosen();
        }
    }

    /// <summary>Hears the keys in each step of the ground, also while a hint holds the ball until the player acts.</summary>
    public void GetUserBattingInput()
    {
        if (play.UserBats && !play.GameModelScript.Pause.isGamePaused)
        {
            GetShotSelected();
            GetUserBattingKeyboardInput();
        }
    }

    private void DetectBatsmanMoveMouse()
    {
        if (Input.Touch is { Phase: TouchPhase.Began } begun)
        {
            pressedAt = Widget.HasTouch ? null : begun.Position;
        }
        else if (Input.Touch is { Phase: TouchPhase.Ended } ended && IsSwipe(ended.Position - (pressedAt ?? ended.Position)))
        {
            batting.SwipeTooSoon();
        }
        if (Input.Touch is not { } touch || Widget.HasTouch)
        {
            drag = default;
        }
        else if (touch.Moved.X != 0 || Clock.Now > drag.At + SecondsOfDrag)
        {
            drag = (touch.Moved.X, Clock.Now);
        }
        MoveLeftSide(drag.Way < 0);
        MoveRightSide(drag.Way > 0);
    }

    private static bool IsSwipe(Vector2 way) => Math.Abs(way.Y) > Math.Max(SwipePixels, Math.Abs(way.X));

    public void MoveLeftSide(bool held) => leftArrowKeyDown = held;

    public void MoveRightSide(bool held) => rightArrowKeyDown = held;

    /// <summary>Before the ball comes, the player's striker steps across the crease: 1 to his leg side, -1 to the off side, or 0.</summary>
    public int ChooseStep()
    {
        if (!play.UserBats)
        {
            return 0;
        }
        var way = (rightArrowKeyDown || Input.Held(Key.Right) ? 1 : 0) - (leftArrowKeyDown || Input.Held(Key.Left) ? 1 : 0);
        // From behind the bat the picture is turned round.
        return play.IsRightHander != play.IsBattingView ? way : -way;
    }

    /// <summary>
    /// A swipe begins where the mouse is pressed, or where it is when the ball is let go if it was held before. A press on
    /// a button is none.
    /// </summary>
    private void DetectBatsmanShotMouse()
    {
        if (Input.Touch is not { } touch || Widget.HasTouch)
        {
            return;
        }
        if (touch.Phase == TouchPhase.Ended)
        {
            GetTheShot(touch.Position);
            TouchInitPos = null;
        }
        else if (touch.Phase == TouchPhase.Began || TouchInitPos is null)
        {
            TouchInitPos = touch.Position;
        }
    }

    /// <summary>
    /// Turns the swipe into a stroke. With the pro controls a click alone blocks the ball, as its key does. With the classic ones the shortest
    /// swipe counts, but whoever only holds his mouse up to the last chance leaves the ball.
    /// </summary>
    private void GetTheShot(Vector2 end)
    {
        if (TouchInitPos is not { } start)
        {
            return;
        }
        var isClick = Vector2.Distance(start, end) <= (HasClassicControls && !batting.IsLastChance ? 0 : SlipPixels);
        if (isClick && HasClassicControls)
        {
            return;
        }
        TouchInitPos = null;
        if (isClick)
        {
            Block();
            return;
        }
        var swipe = Swipe.Of(start, end, CONTROLLER.cameraType == 0);
        batting.ShotSelected(calls.isLoftClicked, swipe.Sector, swipe.Angle, Moment);
    }

    /// <summary>A swipe that is still being drawn is played at the last chance, too late as it is, or never.</summary>
    private void GetShotSelected()
    {
        if (userAction == UserAction.Striking && batting.IsLastChance)
        {
            GetTheShot(Input.Mouse);
        }
    }

    private void GetUserBattingKeyboardInput()
    {
        if (Input.Pressed(Key.S) && batting is { canMakeShot: true, touchDeviceShotInput: false })
        {
            Block();
        }
        if (Input.Pressed(Key.C))
        {
            CancelRun();
        }
        // A key that is already held as bat and ball meet is a call too.
        var isCalled = Input.Pressed(Key.D) || (Input.Held(Key.D) && running is { takingRun: false, takeRun: false });
        if (isCalled && !play.edgeCatch && running is { canTakeRun: true, CancelRun: false })
        {
            play.Run(InitRun(true));
        }
    }

    private void Block() => batting.ShotSelected(isPower: false, ComputerDirection.Block, Batting.StraightBack, Moment);

    /// <summary>Where the meter stands, or stood when the mouse was let go: in a step the ball goes by half of what is perfect on the hardest level.</summary>
    private float Moment => TimingBands.At(
        play.ballTransform.Position.Z - (Input.Touch is { Phase: TouchPhase.Ended } swipe ? swipe.EndedAgo * Clock.Scale * play.horizontalSpeed : 0));

    /// <summary>Calls for a run: the wish lasts a second after the last call, and as long as the key is held.</summary>
    public IEnumerator<Wait> InitRun(bool run)
    {
        var call = ++runCalls;
        running.InitRun(run);
        yield return 1;
        yield return new Wait(Until: static () => !Input.Held(Key.D));
        if (call == runCalls)
        {
            running.InitRun(false);
        }
    }

    public void CancelRun() => play.touchCancelRun();

    public void InitDive() => running.InitTakeDive();

    public void ResetPlayerBatting()
    {
        pressedAt = TouchInitPos = null;
        leftArrowKeyDown = rightArrowKeyDown = false;
    }
}
