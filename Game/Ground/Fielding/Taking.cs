namespace Game;

/// <summary>How a fielder gets the ball into his hands: what he reaches for it with, when he does, and whether he misses it.</summary>
public sealed partial class Taking(
    FieldOfPlay play, BallInPlay ballInPlay, Batting batting, FieldScan fieldScan, Fielding fielding, Holding holding)
{
    /// <summary>So soon before he has the ball nobody dares another run.</summary>
    private const float SecondsTooLateToRun = .26f;

    private static readonly string[] misfieldReactions =
        ["Frustration1", "defeat", "Disappointed2", "FielderFrustration_01", "FielderFrustration_02", "FielderFrustration_03"];

    /// <summary>Somebody's hands are at the ball.</summary>
    public bool ballPickedByFielder { get; private set; }

    public bool missFieldHappened { get; private set; }

    /// <summary>One man has begun to take the ball.</summary>
    private bool fielderCollectedTheBall;

    /// <summary>The ball is loose in the field.</summary>
    public void OnLoose() => ballPickedByFielder = fielderCollectedTheBall = false;

    public void ResetTakes()
    {
        ballPickedByFielder = fielderCollectedTheBall = missFieldHappened = false;
        oneUnsuccessfulBoundaryDiveTriggered = stoopsOnTheRun = false;
        unsuccessfulBoundaryDive = play.ChooseVainDives();
    }

    /// <summary>He alone goes for the ball now: the others stop.</summary>
    private void Commit(Fielder fielder, Take take, string kind, bool onTheRun = false)
    {
        Begin(fielder, take, kind, onTheRun);
        fielder.activeFielderAction = FielderAction.PickupAttempt;
        fielderCollectedTheBall = true;
        fielding.Halt();
    }

    private void Begin(Fielder fielder, Take take, string kind, bool onTheRun = false)
    {
        fielder.BeginTake(play.ChooseTake(fielder.Slot, take), kind, onTheRun);
        ballInPlay.KeepPace();
    }

    public static void WaitToPickUp(Fielder fielder)
    {
        if (fielder.Script.IsPickedTheBall())
        {
            fielder.activeFielderAction = FielderAction.PickupAttempt;
        }
    }

    /// <summary>His clip runs, and the ball comes to his hands or past them.</summary>
    public void PickupAttempt(Fielder fielder)
    {
        stoopsOnTheRun &= play.Ball.SecondsTo(fielder.ChasePoint) > SecondsTooLateToRun;
        if (stoopsOnTheRun)
        {
            return;
        }
        ballPickedByFielder = true;
        stopOtherFielders(fielder);
        var ball = play.ballTransform.Position;
        if (ball.Y > 2.6f * fielder.Body.LocalScale.Y || play.ballOnboundaryLine || holding.ballCollected)
        {
            return;
        }
        var hands = new BallAtHand(fielder.activeFielderTypeOfCollection, fielder.Take.Clip)
        {
            Ball = ballInPlay.Hit,
            BallPlace = ball,
            Fielder = fielder.Place,
            Hand = fielder.RightHand,
            ChasePoint = fielder.ChasePoint,
            Gathers = fielder.Script.IsPickedTheBall(),
        };
        if (hands.Has())
        {
            holding.Gather(fielder);
        }
        else if (fielder.Script.IsEndOfBallCollectionClip())
        {
            TryAgain(fielder);
        }
    }

    /// <summary>His hands stayed empty: everybody may go for the ball again.</summary>
    private void TryAgain(Fielder fielder)
    {
        fielderCollectedTheBall = false;
        fielding.GoOn();
        ballInPlay.LosePace();
        fielder.RunForIt();
    }

    private void stopOtherFielders(Fielder fielder)
    {
        foreach (var other in fielding.ActiveFielders)
        {
            if (other != fielder && other.Is(FielderAction.GoForChase))
            {
                other.activeFielderAction = FielderAction.StopChasing;
            }
        }
    }

    /// <summary>A misfield, a dropped catch or a ball over his head: he looks after it.</summary>
    public void PickupAttemptButMissed(Fielder fielder)
    {
        missFieldHappened = play.GameModelScript.CutScenesScript.Occasions.showFielderFrustrationCutScene = true;
        ballInPlay.KeepPace();
        fielder.StandUpright();
        if (!fielder.Script.IsPickedTheBall())
        {
            return;
        }
        GroundCues.CueMissed();
        fielder.Script.SetAnimationSpeedBy(1);
        fielder.Script.CustomCrossFadeAnimation(Dice.ForShow.OneOf(misfieldReactions), .3f);
        fielder.TurnBy(180, 1);
        fielder.activeFielderAction = FielderAction.MisfieldDisappointmentEnd;
    }

    /// <summary>How a fielder takes the ball; with some takes he drops it.</summary>
    /// <param name="suits">A take for the ball's height and side.</param>
    public Take ChooseTake(int slot, Take suits) => suits;

    /// <summary>A hard ball may get through the hands of somebody who is there in time.</summary>
    public bool MayMisfield => true;

    private bool IsBallOnRight(Fielder fielder) => GroundPlan.IsRight(play.ballAngle, fieldScan.fielderAngle[fielder.Slot]);
}
