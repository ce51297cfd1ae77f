namespace Game;

/// <summary>Who goes for a hit ball, and what each of them does in each step.</summary>
public sealed partial class Fielding(GroundPlay play)
{
    public bool ballPickedByFielder { get; private set; }
    public float shortestBallPickupDistance;
    public readonly List<int> activeFielderNumber = [];

    /// <summary>Names of the places they stand in; those of close catchers begin with "Custom".</summary>
    public readonly string[] fielderName = new string[FieldOfPlay.noOfFielders + 1];

    public float fielderSpeed { get; private set; } = 7;

    /// <summary>Somebody has thrown himself at the ball: the others stop.</summary>
    public bool stopTheFielders { get; private set; }

    private bool fielderCollectedTheBall;

    public Fielder[] Fielders => field ??= FieldOfPlay.Slots(slot => new Fielder(
        slot, play.fielderTransform[slot], play.fielderScript[slot], play.fielderChasePoint[slot],
        play.FielderBallReleasePointGOTransform[slot], play.FielderBallLeftReleasePointGOTransform[slot]));

    public IEnumerable<Fielder> ActiveFielders => activeFielderNumber.Select(slot => Fielders[slot]);

    /// <summary>The nine without the bowler.</summary>
    public ArraySegment<Fielder> OutFielders => new(Fielders, 1, FieldOfPlay.noOfFielders - 1);

    /// <summary>What somebody in the field does about the ball: one of <see cref="FielderAction"/>.</summary>
    public string ActionOf(int slot) => Fielders[slot].activeFielderAction;

    private bool IsBallMoving => play.horizontalSpeed > 0 && !play.pauseTheBall;

    /// <summary>The ball is loose in the field.</summary>
    public void GoForTheBall()
    {
        ballCollected = ballPickedByFielder = stopTheFielders = fielderCollectedTheBall = throwRotationAdjustmentDone = false;
        GetFieldersAngle();
        GetFieldersDistance();
        SetActiveFielders();
    }

    private void SetActiveFielders()
    {
        if (play.Keeping.canKeeperCollectBall)
        {
            return;
        }
        fielderSpeed = play.ChoosePace();
        activeFielderNumber.Clear();
        inActiveFielderNumber.Clear();
        inActiveFielderNumberSpeed.Clear();
        inActiveFielderPace.Clear();
        var places = Fielders.Skip(1).Select(PlaceOf).ToArray();
        var (choice, task) = (ChooseFielders(places), new TaskChoice(Hit, fielderSpeed, shortestBallPickupDistance));
        foreach (var place in places)
        {
            var fielder = Fielders[place.Slot];
            fielder.Reset();
            if (choice.IsLeftOut(place))
            {
                continue;
            }
            if (choice.Goes(place))
            {
                Send(fielder, task.For(place));
            }
            else if (!fielder.IsBowler)
            {
                LeaveOut(fielder);
            }
        }
        shortestBallPickupDistance = task.PickupDistance;
        fielder10FocusGObjToCollectTheBall = Hit.At(shortestBallPickupDistance);
    }

    private void Send(Fielder fielder, FieldTask task)
    {
        activeFielderNumber.Add(fielder.Slot);
        fielder.activeFielderAction = task.Action;
        fielder.activeFielderPickupDirection = task.Pickup;
        fielder.activeFielderPerpendicularDistance = task.Aside;
        fielder.ChasePoint = Hit.At(task.ChasePoint);
        fielder.StartRunning();
    }

    private void LeaveOut(Fielder fielder)
    {
        inActiveFielderNumber.Add(fielder.Slot);
        inActiveFielderNumberSpeed.Add(Dice.Real(.8f, 1.3f));
        var standsClose = fielderName[fielder.Slot]?.StartsWith("Custom", StringComparison.Ordinal) == true;
        inActiveFielderPace.Add(standsClose ? 0 : 2.5f);
        fielder.StartRunning();
    }

    public void ActivateFielders()
    {
        for (var i = 0; i < activeFielderNumber.Count; i++)
        {
            var fielder = Fielders[activeFielderNumber[i]];
            if (StopsAtHardHit(fielder))
            {
                continue;
            }
            for (var other = i + 1; other < activeFielderNumber.Count; other++)
            {
                GiveWay(fielder, Fielders[activeFielderNumber[other]]);
            }
            Act(fielder);
        }
        foreach (var fielder in OutFielders)
        {
            var isFree = !activeFielderNumber.Contains(fielder.Slot) || fielder.Is(FielderAction.StopImmediately);
            if (isFree && fielder.Script.IsWaiting && GroundPlan.Distance(fielder.Place, play.ballTransform.Position) > 3)
            {
                fielder.Watch(play.ballTransform.Position);
            }
        }
    }

    private void Act(Fielder fielder)
    {
        switch (fielder.activeFielderAction)
        {
            case FielderAction.GoForField: GoForField(fielder); break;
            case FielderAction.GoForQuickCatch: GoForQuickCatch(fielder); break;
            case FielderAction.GoForChase: GoForChase(fielder); break;
            case FielderAction.StopChasing: StopChasing(fielder); break;
            case FielderAction.WaitToPick: WaitToPick(fielder); break;
            case FielderAction.WaitToPickUp: WaitToPickUp(fielder); break;
            case FielderAction.PickupAttempt: PickupAttempt(fielder); break;
            case FielderAction.PickupAttemptButMissed: PickupAttemptButMissed(fielder); break;
            case FielderAction.DiveToField: DiveToField(fielder); break;
            case FielderAction.RopeLineCatchAttempt: RopeLineCatchAttempt(fielder); break;
            case FielderAction.CatchAttempt: CatchAttempt(fielder); break;
            case FielderAction.Catched: Catched(fielder); break;
            case FielderAction.CelebrationRun: CelebrationRun(fielder); break;
            case FielderAction.PickedUp: PickedUp(fielder); break;
            case FielderAction.LoopEnd: Stroll(fielder); break;
            case FielderAction.TouchedBoundary: fielder.StandUpright(); break;
        }
    }

    public void ResetFielding()
    {
        fielderSpeed = 7;
        stopTheFielders = fielderCollectedTheBall = ballPickedByFielder = false;
        shortestBallPickupDistance = 1000;
        activeFielderNumber.Clear();
        inActiveFielderNumber.Clear();
        inActiveFielderNumberSpeed.Clear();
        inActiveFielderPace.Clear();
        foreach (var fielder in Fielders.AsSpan(1))
        {
            fielder.Reset();
        }
        ResetTakes();
        ResetBallInHand();
    }
}
