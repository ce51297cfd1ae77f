namespace Game;

/// <summary>What those do whom play does not need while the ball lives: nobody stands and waits for the others.</summary>
public sealed partial class Celebrations
{
    /// <summary>Metres a second: after a free ball, to who has it, and with the play.</summary>
    private const float ChasingOnPace = 6.2f, SupportingPace = 3.4f, WalkingInPace = 1.8f;

    /// <summary>Metres that who has nothing else to do walks in.</summary>
    private const float WayIn = 9;

    /// <summary>Metres that one fielder or another jogs after his throw before he stands and watches it.</summary>
    private static readonly float[] followsUp = [4.5f, 2.2f, 6.5f];

    /// <summary>Nobody comes nearer to another than this.</summary>
    private const float Elbowroom = 2.4f;

    /// <summary>Metres from which he leaves a ball to a man who throws himself at it.</summary>
    private const float SeesTheDive = 14;

    public void MoveBystanders()
    {
        var ball = play.ballTransform.Position with { Y = 0 };
        play.Fielding.ChooseBackUp(ball);
        play.Fielding.MoveReceivers(ball);
        foreach (var fielder in play.Fielding.OutFielders)
        {
            fielder.Script.KeepOnToes(play.IsBallLive && !play.Fielding.stopTheFielders && !play.ballOnboundaryLine
                && (fielder.Is(FielderAction.GoForField, FielderAction.GoForQuickCatch) || fielder.Is(FielderAction.WaitToPick)
                    && play.ballNoOfBounce > 0));
            if (fielder.Bystander.IsCelebrating)
            {
                continue;
            }
            else if (play.Fielding.IsReaching(fielder))
            {
                play.Fielding.LeadHands(fielder);
            }
            else if (!IsBystander(fielder))
            {
                fielder.Bystander.ComeBack();
            }
            else if (play.IsBallLive && (fielder.Script.IsAtEase || fielder.Script.FollowsHisThrow))
            {
                var (place, pace) = Errand(fielder, ball);
                var isOnHisWay = fielder.Bystander.Go(AroundOthers(fielder.Body, place), pace, ball);
                fielder.Bystander.MakeWay(play.Everybody.Where(other => other != fielder.Body).Select(SeenPlace)
                .MinBy(other => GroundPlan.Distance(other, fielder.Bystander.Place)));
                if (!isOnHisWay && fielder.Script.speedValue == 0)
                {
                    // Down for a ball that gets through, and up again when none does.
                    fielder.Script.Await(play.isDead ? "Locomotion" : "GetReady1");
                }
            }
            else
            {
                fielder.Bystander.Stay();
            }
        }
    }

    /// <summary>After a throw that misses play needs everybody where it has him.</summary>
    private bool IsBystander(Fielder fielder) =>
        !play.Throwing.isDirectHitMissed && (!play.Fielding.activeFielderNumber.Contains(fielder.Slot) || fielder.Is(
        FielderAction.StopChasing, FielderAction.StopAndWatchOtherFielder, FielderAction.StopImmediately, FielderAction.SuddenStop,
        FielderAction.Throw,
        FielderAction.DiveEnd, FielderAction.MisfieldDisappointmentEnd) || LeavesItToADiver(fielder));

    /// <summary>He cannot save it either, and would only run into the man on the ground.</summary>
    private bool LeavesItToADiver(Fielder fielder) =>
        fielder.Is(FielderAction.GoForChase) && play.Fielding.ActiveFielders.Any(other => other != fielder
        && other.Is(FielderAction.DiveToField, FielderAction.DiveEnd) && GroundPlan.Distance(other.Place, fielder.Place) < SeesTheDive)
            && !play.Fielding.CouldCatchUp(fielder);

    private (Vector3 Place, float Pace) Errand(Fielder fielder, Vector3 ball)
    {
        if (play.Fielding.WicketToBackUp(fielder) is { } wicket)
        {
            return play.isDead ? (fielder.Bystander.Place, 0) : play.Fielding.BackUp(fielder, wicket);
        }
        if (fielder.Script.FollowsHisThrow)
        {
            return (WalkedIn(followsUp[fielder.Slot % followsUp.Length]), SupportingPace);
        }
        var isFree = !play.Fielding.ballCollected && !play.ballOnboundaryLine;
        return !play.isDead && play.Fielding.activeFielderNumber.Contains(fielder.Slot) && !fielder.Is(FielderAction.Throw)
            && !play.Throwing.isFielderthrown
            ? (BehindTheTaker(fielder, ball), isFree ? ChasingOnPace : SupportingPace)
            : (WalkedIn(WayIn), WalkingInPace);

        Vector3 WalkedIn(float metres) => fielder.Place * (1 - metres / Math.Max(GroundPlan.FromCentre(fielder.Place), 2 * WayIn));
    }

    /// <summary>He backs up who goes for the ball, or runs after it where nobody does.</summary>
    private Vector3 BehindTheTaker(Fielder fielder, Vector3 ball)
    {
        var taker = play.Fielding.ActiveFielders.Where(other => other != fielder && !IsBystander(other)).MinBy(play.Fielding.SecondsToPoint);
        if (taker is null)
        {
            return ball + GroundPlan.Direction(play.ballAngle);
        }
        var bystander = fielder.Bystander;
        bystander.Side = bystander.Side != 0 ? bystander.Side : Support.SideOf(bystander.Place, taker.ChasePoint, play.ballAngle);
        return play.Fielding.ClearOfTheLens(Support.Place(bystander.Place, bystander.Side, taker.ChasePoint, play.ballAngle), taker.ChasePoint,
            bystander.Place);
    }

    /// <summary>Where he has to head for, so that he walks through nobody.</summary>
    private Vector3 AroundOthers(SceneObject man, Vector3 target, float room = Elbowroom)
    {
        var place = SeenPlace(man);
        foreach (var other in play.Everybody.Where(other => other != man))
        {
            target = Bystander.Around(place, SeenPlace(other), target, room);
        }
        return target;
    }

    /// <summary>Where somebody is in the picture.</summary>
    public Vector3 SeenPlace(SceneObject person) => play.replayModeValue ? person.Position
        : person == play.wicketKeeperTransform ? play.Fielding.KeeperSeen.Place
        : Array.IndexOf(play.fielderTransform, person) is >= 1 and var slot ? play.Fielding.Fielders[slot].Bystander.Place
        : person.Position;

    public void ResetBystanders()
    {
        (play.Fielding.backUp, hero, isHeroFilmed) = (default, null, false);
        foreach (var fielder in play.Fielding.Fielders.AsSpan(1))
        {
            fielder.Bystander.Reset();
        }
        play.Fielding.KeeperSeen.Reset();
    }
}
