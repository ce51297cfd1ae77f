/*
 * Carries a fielder's throw from the choice of an end to the ball's flight. TurnToEnd stores the
 * chosen end in savedThrowTo and throwToGO, and ReleaseThrow reads both, so it has to come second.
 * ReleaseThrow asks ChooseThrow for target and flight, sets up either a receiver or a throw at the
 * stumps, then launches the ball from the hand. ResetThrows clears the choice so that a later
 * throw starts afresh.
 */
namespace Game;

/// <summary>A fielder throws the ball to one of the ends.</summary>
public abstract partial class GroundPlay
{
    private const float LongestGather = 8, Strolling = 2.6f;

    public bool isFielderthrown;
    public float throwingFirstBounceDistance;
    /// <summary>
    /// Has to be set before ReleaseThrow, because FieldersDuckDown measures the throw's length to
    /// it without a null check. ResetThrows leaves it as it is.
    /// </summary>
    public SceneObject? throwToGO;

    private readonly SceneObject
        stump2Crease = At("Stump2Crease"),
        fielderLegSideBallStumping = At("FielderLegSideBallStumpingPos"),
        fielderOffSideBallStumping = At("FielderOffSideBallStumpingPos");

    /// <summary>"WicketKeeper" or "Fielder10" once an end is chosen.</summary>
    public string savedThrowTo = "";

    private bool hasThrowBegun, throwRotationAdjustmentDone;

    /// <summary>When the fielder who throws decides to which end.</summary>
    private float choosesEndAt;

    /// <summary>How he swings his arm, which decides when the ball leaves his hand.</summary>
    protected virtual int ChooseThrowClip(int slot, float distance) =>
        ThrowClip.Choose(distance, Fielders[slot].Take.Id, crowded: IsFielderNearBy(Fielders[slot], 7));

    /// <summary>Whether he throws to the bowler's end: the nearer one, if somebody waits there.</summary>
    protected virtual bool ChooseBowlersEnd(int slot)
    {
        // With the bowler waiting 30 away and the keeper 35, the throw goes to the bowler; at
        // equal distances it goes to the keeper. Slot noOfFielders is refused the bowler's end
        // here.
        var place = fielderTransform[slot].Position;
        return slot != noOfFielders && fielder10Action == BowlerAction.WaitForBall
            && GroundPlan.Distance(place, fielder10Transform.Position) < GroundPlan.Distance(place, wicketKeeperTransform.Position);
    }

    private void TurnToEnd(Fielder fielder)
    {
        var isBowlersEnd = ChooseBowlersEnd(fielder.Slot);
        (savedThrowTo, throwToGO, PrimaryDiveSelector) = isBowlersEnd
            ? ("Fielder10", fielder10Transform, 2)
            : ("WicketKeeper", wicketKeeperTransform, 1);
        fielder.TurnTo(throwToGO.Position, .2f);
        CueEnd(fielder, isBowlersEnd);
    }

    private void ReleaseThrow(Fielder fielder)
    {
        // Kept in a local because ThrowAtStumps empties savedThrowTo when the throw will miss,
        // while the end is still needed below.
        var isBowlersEnd = savedThrowTo == "Fielder10";
        // Only a throw to the keeper waits. If the ball was picked up at 12 and he has not
        // arrived, it is held until the clock passes 20, then thrown all the same. Nothing has
        // been changed by the early return, so a later call can try again.
        var isKeeperReady = WicketKeeperReachedToStump || isKeeperMissActionIntiated || Clock.Now > ballPickedupTime + LongestGather;
        if (!isBowlersEnd && !isKeeperReady)
        {
            return;
        }
        var hand = fielder.BallHand.Position;
        fielder.Script.SetAnimationSpeedBy(1);
        isFielderthrown = true;
        FieldersDuckDown(fielder);
        runOutMadeBy = isBowlersEnd ? "bowler" : "keeper";
        var (target, plan, shy) = ChooseThrow(fielder.Slot, isBowlersEnd);
        // A throw at the stumps makes neither man wait to collect. Its routine idles until the
        // ball's status is Throw, which the launch below sets.
        if (shy != Shy.None)
        {
            ThrowAtStumps(isBowlersEnd, shy);
        }
        else if (isBowlersEnd)
        {
            fielder10Action = BowlerAction.WaitToCollect;
            BowlerInField.TurnTo(fielder.Place, .2f);
        }
        else
        {
            wicketKeeperStatus = KeeperStatus.WaitToCollect;
        }
        Ball.Launch(BallFlight.Arc(GroundPlan.Bearing(hand, target), plan.Speed, plan.Length, plan.Top, hand.Y), BallStatus.Throw, hand);
        throwingFirstBounceDistance = plan.Skid;
        fielder.activeFielderAction = FielderAction.Throw;
        UmpiresPeer(hand, isBowlersEnd);
        // A throw that will miss earns no applause, as the fielders are soon sent after the ball
        // again.
        if (fielder.Take.IsFullLength && shy != Shy.Misses)
        {
            AppreciateTheFielder(fielder);
        }
    }

    /// <summary>Into the hands of who waits there, or at the stumps.</summary>
    protected virtual ChosenThrow ChooseThrow(int slot, bool toBowlersEnd)
    {
        var fielder = Fielders[slot];
        var target = toBowlersEnd ? BowlersMark() : wicketKeeperTransform.Position;
        var hand = fielder.BallHand.Position;
        // Serves only if DrawShy returns None; otherwise AtStumps replaces both target and plan.
        var plan = ThrowPlan.ToHands(GroundPlan.Distance(hand, target), hand.Y);
        var shy = DrawShy(fielder, toBowlersEnd);
        return shy == Shy.None ? new(target, plan, shy) : AtStumps(fielder, toBowlersEnd, shy);
    }

    private Vector3 BowlersMark() => postBattingStumpFielderDirection switch
    {
        "offSide" => fielderOffSideBallStumping.Position,
        "legSide" => fielderLegSideBallStumping.Position,
        _ => stump2Crease.Position,
    };

    /// <summary>Whoever stands close in front of a long throw ducks under it.</summary>
    private void FieldersDuckDown(Fielder thrower)
    {
        var target = throwToGO!.Position;
        var length = GroundPlan.Distance(thrower.Place, target);
        foreach (var fielder in ActiveFielders)
        {
            var left = GroundPlan.Distance(fielder.Place, target);
            // On a throw of 40, a man 36 from the target and nearly in line ducks, since he is 4
            // in front; one at 33 does not, being 7 in front. Throws of 30 or less make nobody
            // duck.
            if (fielder != thrower && length > 30 && length - left is > 0 and < 6
                && GroundPlan.Between(GroundPlan.Bearing(thrower.Place, target), GroundPlan.Bearing(fielder.Place, target)) < 2
                && fielder.Is(FielderAction.GoForChase, FielderAction.StopChasing, FielderAction.StopAndWatchOtherFielder, FielderAction.SuddenStop))
            {
                fielder.activeFielderAction = FielderAction.DuckDown;
                fielder.Script.SetAnimationSpeedBy(1);
                fielder.Script.CrossFadeAnimation("DuckDown");
            }
        }
    }

    /// <summary>
    /// Also called when a throw misses the stumps, so that whoever fetches the ball chooses an end
    /// anew.
    /// </summary>
    private void ResetThrows()
    {
        savedThrowTo = "";
        hasThrowBegun = throwRotationAdjustmentDone = false;
    }
}
