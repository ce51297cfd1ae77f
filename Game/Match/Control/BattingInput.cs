namespace Game;

/// <summary>The player's hands while his side bats: moving at the crease, swiping a stroke, running.</summary>
public sealed class BattingInput(MatchPlay match)
{
    /// <summary>A drag so far up or down, and less far across, is a stroke; other ones have the batsman step aside.</summary>
    private const float SwipePixels = 60;

    /// <summary>A hasty click moves the mouse by so much: it is no swipe where a click has a meaning.</summary>
    private const float SlipPixels = 6;

    /// <summary>So long a hand that drags counts as moving: where it or the pictures are slow, the mouse stands still in most steps.</summary>
    private const float SecondsOfDrag = .07f;

    /// <summary>See <see cref="UserAction"/>.</summary>
    public int userAction = UserAction.None;

    /// <summary>A swipe has begun; it is used once.</summary>
    private bool NewTouch, isTouchEnded = true;

    /// <summary>The stroke of this ball is chosen.</summary>
    private bool shotCompleted;

    private Vector2 TouchInitPos, TouchEndPos;

    /// <summary>Where the mouse was pressed while the bowler waits. A press before that, which ended a scene, does not count.</summary>
    private Vector2? pressedAt;

    /// <summary>How far the mouse was last dragged across in a step, and when.</summary>
    private (float Way, float At) drag;
    private int runCalls;

    private static bool HasClassicControls => CONTROLLER.controllerType == 0;

    private static bool HasUsualCamera => CONTROLLER.cameraType == 0;

    private static bool MayAct => Sides.UserBats && !CONTROLLER.ReplayShowing;

    /// <summary>The bowler waits: the striker may move along his crease.</summary>
    public void EnableMovement(bool enable)
    {
        if (enable && Sides.UserBats)
        {
            EnableShot(true);
            userAction = UserAction.Moving;
        }
    }

    public void MoveLeft(bool pressed) => match.GroundControllerScript.Batting.MoveLeftSide(pressed);

    public void MoveRight(bool pressed) => match.GroundControllerScript.Batting.MoveRightSide(pressed);

    public void EnableShot(bool enable)
    {
        if (!enable)
        {
            match.ScoreBoardScript.ShowBall();
        }
        match.action = MatchAction.None;
        if (MayAct)
        {
            match.BattingControlsScript.ShowMe(enable, false);
            match.BattingControlsScript.EnableShot();
            match.action = enable ? MatchAction.Batting : MatchAction.None;
        }
    }

    /// <summary>The ball has left the bowler's hand.</summary>
    public void EnableShotSelection(bool enable)
    {
        if (enable && Sides.UserBats)
        {
            userAction = UserAction.Striking;
        }
    }

    /// <summary>The ground asks for a stroke while there is still time: an open swipe counts as far as it has come.</summary>
    public void GetShotSelected()
    {
        if (NewTouch && !shotCompleted && !match.inningsCompleted)
        {
            TouchEndPos = Input.Mouse;
        }
    }

    /// <summary>Turns the swipe into a stroke. With the pro controls a click alone blocks the ball, as its key does.</summary>
    public void GetTheShot()
    {
        if (match.Pause.PauseButtonPressed || !NewTouch || isTouchEnded || (HasClassicControls && TouchEndPos == TouchInitPos))
        {
            return;
        }
        NewTouch = false;
        isTouchEnded = shotCompleted = true;
        if (!HasClassicControls && Vector2.Distance(TouchInitPos, TouchEndPos) <= SlipPixels)
        {
            ShotSelected(isPower: false, ComputerDirection.Block, Batting.StraightBack);
            return;
        }
        var swipe = Swipe.Of(TouchInitPos, TouchEndPos, HasUsualCamera);
        ShotSelected(match.BattingControlsScript.isLoftClicked, swipe.Sector, swipe.Angle);
    }

    public void ShotSelected(bool isPower, int sector, float swipeAngle)
    {
        match.GroundControllerScript.Batting.ShotSelected(isPower, sector, swipeAngle);
        shotCompleted &= !match.GroundControllerScript.Batting.MaySwipeAgain;
        userAction = match.GroundControllerScript.Batting.MaySwipeAgain ? UserAction.Striking : UserAction.None;
    }

    /// <summary>Offers the run button, or takes it away.</summary>
    public void EnableRun(bool enable)
    {
        if (!match.Rules.HasRunning)
        {
            return;
        }
        userAction = UserAction.None;
        match.action = MayAct && enable ? MatchAction.Running : MatchAction.None;
        if (MayAct)
        {
            match.BattingControlsScript.EnableRun(enable);
        }
    }

    public void EnableCancelRun(bool enable)
    {
        if (MayAct && !match.GroundControllerScript.OverTheRope.boundaryActionStatus())
        {
            match.BattingControlsScript.EnableCancelRun(enable);
        }
    }

    public void EnableDive(bool enable)
    {
        if (MayAct)
        {
            match.BattingControlsScript.EnableDive(enable);
        }
    }

    /// <summary>The run button: the wish to run lasts a second after the last call, and as long as the key is held.</summary>
    public IEnumerator<Wait> InitRun(bool run)
    {
        var call = ++runCalls;
        match.GroundControllerScript.Running.InitRun(run);
        yield return 1;
        yield return new Wait(Until: static () => !Input.Held(Key.D));
        if (call == runCalls)
        {
            match.GroundControllerScript.Running.InitRun(false);
        }
    }

    public void CancelRun() => match.GroundControllerScript.touchCancelRun();

    public void InitDive() => match.GroundControllerScript.Running.InitTakeDive();

    public void DetectBatsmanInput()
    {
        if (!Sides.UserBats || match.Pause.isGamePaused)
        {
            // On the pages of a pause the mouse is dragged for other reasons.
            pressedAt = null;
            return;
        }
        if (userAction == UserAction.Striking)
        {
            DetectBatsmanShotMouse();
        }
        else if (userAction == UserAction.Moving && HasClassicControls)
        {
            DetectBatsmanMoveMouse();
        }
    }

    private void DetectBatsmanMoveMouse()
    {
        if (Input.Touch is { Phase: TouchPhase.Began } begun)
        {
            pressedAt = begun.Position;
        }
        else if (Input.Touch is { Phase: TouchPhase.Ended } ended && IsSwipe(ended.Position - (pressedAt ?? ended.Position)))
        {
            match.GroundControllerScript.Batting.SwipeTooSoon();
        }
        if (Input.Touch is not { } touch || Widget.HasTouch)
        {
            drag = default;
        }
        else if (touch.Moved.X != 0 || Clock.Now > drag.At + SecondsOfDrag)
        {
            drag = (touch.Moved.X, Clock.Now);
        }
        var moved = drag.Way * (HasUsualCamera ? 1 : -1);
        MoveLeft(moved < 0);
        MoveRight(moved > 0);
    }

    private static bool IsSwipe(Vector2 way) => Math.Abs(way.Y) > Math.Max(SwipePixels, Math.Abs(way.X));

    /// <summary>
    /// A swipe begins where the mouse is pressed, or where it is when the ball is let go if it was held before. A press on
    /// a button is none.
    /// </summary>
    private void DetectBatsmanShotMouse()
    {
        if (Input.Touch is not { } touch || shotCompleted || Widget.HasTouch)
        {
            return;
        }
        if (touch.Phase == TouchPhase.Ended)
        {
            TouchEndPos = touch.Position;
            GetTheShot();
            NewTouch = false;
        }
        else if (touch.Phase == TouchPhase.Began || !NewTouch)
        {
            (NewTouch, isTouchEnded, TouchInitPos) = (true, false, touch.Position);
        }
    }

    public void ForgetSwipe()
    {
        NewTouch = shotCompleted = false;
        TouchInitPos = default;
        TouchEndPos = default;
        pressedAt = null;
        userAction = UserAction.None;
    }
}
