namespace Game;

/// <summary>The player's hands while his side bats: moving at the crease, swiping a stroke, running.</summary>
public abstract partial class MatchPlay
{
    /// <summary>Who moves the mouse so far up or down means to strike, not to step aside.</summary>
    private const float SwipeHeight = 60;

    /// <summary>See <see cref="UserAction"/>.</summary>
    public int userAction = UserAction.None;

    /// <summary>A swipe has begun; it is used once.</summary>
    private bool NewTouch, isTouchEnded = true;

    /// <summary>The stroke of this ball is chosen.</summary>
    private bool shotCompleted;

    private Vector2 TouchInitPos, TouchEndPos;
    private int selectedAngle;

    private static bool HasClassicControls => CONTROLLER.controllerType == 0;

    private static bool HasUsualCamera => CONTROLLER.cameraType == 0;

    private bool MayAct => Sides.UserBats && !CONTROLLER.ReplayShowing;

    /// <summary>The bowler waits: the striker may move along his crease.</summary>
    public void EnableMovement(bool enable)
    {
        if (enable && Sides.UserBats)
        {
            EnableShot(true);
            userAction = UserAction.Moving;
        }
    }

    public void EnableShot(bool enable)
    {
        if (!enable)
        {
            ScoreBoardScript.ShowBall();
        }
        action = MatchAction.None;
        if (MayAct)
        {
            BattingControlsScript.ShowMe(enable, false);
            BattingControlsScript.EnableShot();
            action = enable ? MatchAction.Batting : MatchAction.None;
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
        if (NewTouch && !shotCompleted && !inningsCompleted)
        {
            TouchEndPos = Input.Mouse;
        }
    }

    /// <summary>Turns the swipe into a stroke.</summary>
    public void GetTheShot()
    {
        if (PauseButtonPressed || !NewTouch || isTouchEnded || (HasClassicControls && TouchEndPos == TouchInitPos))
        {
            return;
        }
        NewTouch = false;
        isTouchEnded = shotCompleted = true;
        var angle = 0f;
        if (TouchEndPos != TouchInitPos)
        {
            (selectedAngle, angle) = Swipe.Of(TouchInitPos, TouchEndPos, HasUsualCamera);
        }
        ShotSelected(BattingControlsScript.isLoftClicked, selectedAngle, angle);
    }

    public void ShotSelected(bool isPower, int sector, float swipeAngle)
    {
        Ground.ShotSelected(isPower, sector, swipeAngle);
        shotCompleted &= !Ground.MaySwipeAgain;
        userAction = Ground.MaySwipeAgain ? UserAction.Striking : UserAction.None;
    }

    public void MoveLeft(bool pressed) => Ground.MoveLeftSide(pressed);

    public void MoveRight(bool pressed) => Ground.MoveRightSide(pressed);

    public void EnableCancelRun(bool enable)
    {
        if (MayAct && !Ground.boundaryActionStatus())
        {
            BattingControlsScript.EnableCancelRun(enable);
        }
    }

    public void EnableDive(bool enable)
    {
        if (MayAct)
        {
            BattingControlsScript.EnableDive(enable);
        }
    }

    /// <summary>The run button: the wish to run lasts a second.</summary>
    public IEnumerator<Wait> InitRun(bool run)
    {
        Ground.InitRun(run);
        yield return 1;
        Ground.InitRun(false);
    }

    public void CancelRun() => Ground.touchCancelRun();

    public void InitDive() => Ground.InitTakeDive();

    private void DetectBatsmanInput()
    {
        if (!Sides.UserBats)
        {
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
            TouchInitPos = begun.Position;
        }
        else if (Input.Touch is { Phase: TouchPhase.Ended } ended && Math.Abs(ended.Position.Y - TouchInitPos.Y) > SwipeHeight)
        {
            Ground.SwipeTooSoon();
        }
        var moved = (Input.Touch?.Moved.X ?? 0) * (HasUsualCamera ? 1 : -1);
        MoveLeft(moved < 0);
        MoveRight(moved > 0);
    }

    /// <summary>
    /// A swipe begins where the mouse is pressed, or where it is when the ball is let go if it was held before. A press on
    /// a button is none.
    /// </summary>
    private void DetectBatsmanShotMouse()
    {
        if (Input.Touch is not { } touch || shotCompleted || isGamePaused || Widget.HasTouch)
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

    private void ForgetSwipe()
    {
        NewTouch = shotCompleted = false;
        TouchInitPos = default;
        TouchEndPos = default;
        selectedAngle = 0;
        userAction = UserAction.None;
    }
}
