namespace Game;

/// <summary>A fielder throws the ball to one of the ends.</summary>
public sealed partial class Throwing(
    FieldOfPlay play, Appeals appeals, BallEnd ballEnd, BallInPlay ballInPlay, BowlerAtStumps bowlerAtStumps, Fielding fielding,
    GroundCues groundCues, KeeperAtStumps keeperAtStumps, Umpiring umpiring)
{
    /// <summary>After so long with the ball he throws, whether the keeper is at the stumps or not.</summary>
    public const float SecondsOfLongestGather = 8;

    // As batsmen and fielders reckon with a throw: from the pick-up on, and metres a second.
    public const float SecondsToThrow = 1.2f;
    public const float UsualPace = 28;

    // Metres: so close before a long throw somebody ducks under it.
    private const float ShortestToDuckUnder = 30;
    private const float FarthestToDuck = 6;

    public bool isFielderthrown { get; private set; }
    public SceneObject throwToGO { get; private set; } = play.wicketKeeperTransform;

    /// <summary>"WicketKeeper" or "Fielder10" once an end is chosen.</summary>
    public string savedThrowTo { get; private set; } = "";

    /// <summary>The same for the batsman who may dive home: 1 is the keeper's end, 2 the bowler's, and 0 neither yet.</summary>
    public int PrimaryDiveSelector;

    public bool hasThrowBegun { get; private set; }

    /// <summary>When the fielder who throws decides to which end.</summary>
    private float choosesEndAt;

    /// <summary>How he swings his arm, which decides when the ball leaves his hand.</summary>
    public ThrowClip ChooseThrowClip(int slot, float distance) =>
        ThrowChoice.Choose(distance, play.Fielders[slot].Take.Clip, crowded: fielding.IsFielderNearBy(play.Fielders[slot], 7));

    /// <summary>Whether he throws to the bowler's end: the nearer one, if somebody waits there.</summary>
    public bool ChooseBowlersEnd(int slot)
    {
        var place = play.fielderTransform[slot].Position;
        return slot != FieldOfPlay.noOfFielders && play.fielder10Action == BowlerAction.WaitForBall
            && GroundPlan.Distance(place, play.fielder10Transform.Position) < GroundPlan.Distance(place, play.wicketKeeperTransform.Position);
    }

    public bool MustThrow(Fielder fielder) => ThrowChoice.IsNeeded(
        GroundPlan.FromCentre(fielder.Place), play.ballNoOfBounce > 0, play.takingRun, play.isKeeperMissActionIntiated,
        runOutOn: play.isKeeperMissActionIntiated && appeals.isBatsmanRunOut());

    /// <param name="early">Seconds that he has more than the throw alone takes: he strides into it.</param>
    public void BeginThrow(Fielder fielder, float early)
    {
        (hasThrowBegun, choosesEndAt) = (true, Clock.Now + early);
        var clip = play.ChooseThrowClip(fielder.Slot, GroundPlan.FromCentre(fielder.Place));
        fielder.Script.canMirrorAnimation(fielder.Script.pickUpByLeftHand);
        fielder.Script.Throw(clip, early);
        if (early > 0)
        {
            fielder.TurnTo(default, .2f + early * .3f);
        }
        groundCues.CueRunning();
    }

    /// <summary>In his first steps he faces the pitch, and only then sees who waits at which end.</summary>
    /// <param name="since">When he had picked the ball up.</param>
    public void GoOn(Fielder fielder, float since)
    {
        if (Clock.Now >= choosesEndAt)
        {
            choosesEndAt = float.PositiveInfinity;
            TurnToEnd(fielder);
        }
        if (fielder.Script.IsReleasedTheBall())
        {
            ReleaseThrow(fielder, since);
        }
    }

    private void TurnToEnd(Fielder fielder)
    {
        var isBowlersEnd = play.ChooseBowlersEnd(fielder.Slot);
        (savedThrowTo, throwToGO, PrimaryDiveSelector) = isBowlersEnd
            ? ("Fielder10", play.fielder10Transform, 2)
            : ("WicketKeeper", play.wicketKeeperTransform, 1);
        fielder.TurnTo(throwToGO.Position, .2f);
        groundCues.CueEnd(fielder, isBowlersEnd);
    }

    private void ReleaseThrow(Fielder fielder, float since)
    {
        var isBowlersEnd = savedThrowTo == "Fielder10";
        var isKeeperReady = keeperAtStumps.WicketKeeperReachedToStump || play.isKeeperMissActionIntiated
            || Clock.Now > since + SecondsOfLongestGather;
        if (!isBowlersEnd && !isKeeperReady)
        {
            return;
        }
        var hand = fielder.BallHand.Position;
        fielder.Script.SetAnimationSpeedBy(1);
        isFielderthrown = true;
        GroundCues.CueThrow(fielder);
        FieldersDuckDown(fielder);
        umpiring.UmpiresPeer(hand, isBowlersEnd);
        appeals.OnThrown(isBowlersEnd);
        var (target, plan, shy) = play.ChooseThrow(fielder.Slot, isBowlersEnd);
        if (shy != Shy.None)
        {
            ThrowAtStumps(isBowlersEnd, shy);
        }
        else if (isBowlersEnd)
        {
            bowlerAtStumps.ExpectThrow(fielder.Place);
        }
        else
        {
            play.wicketKeeperStatus = KeeperStatus.WaitToCollect;
        }
        // What misses the stumps lands and rolls on like a hit, but nobody can be caught off it.
        int? landings = isDirectHitMissed ? 1 : null;
        play.Ball.Launch(
            BallFlight.Arc(GroundPlan.Bearing(hand, target), plan.Speed, plan.Length, plan.Top, hand.Y), BallStatus.Throw, hand, landings);
        ballInPlay.OnThrown(plan.Skid);
        fielder.activeFielderAction = FielderAction.Throw;
        if (fielder.Take.IsFullLength && shy != Shy.Misses)
        {
            AppreciateTheFielder(fielder);
        }
    }

    /// <summary>Into the hands of the man who waits there, or at the stumps.</summary>
    public ChosenThrow ChooseThrow(int slot, bool toBowlersEnd)
    {
        var fielder = play.Fielders[slot];
        var target = toBowlersEnd ? bowlerAtStumps.BowlersMark() : play.wicketKeeperTransform.Position;
        var hand = fielder.BallHand.Position;
        var plan = ThrowPlan.ToHands(GroundPlan.Distance(hand, target), hand.Y);
        var shy = DrawShy(fielder, toBowlersEnd);
        return shy == Shy.None ? new(target, plan, shy) : AtStumps(fielder, toBowlersEnd, shy);
    }

    /// <summary>Whoever stands close in front of a long throw ducks under it.</summary>
    private void FieldersDuckDown(Fielder thrower)
    {
        var target = throwToGO.Position;
        var length = GroundPlan.Distance(thrower.Place, target);
        foreach (var fielder in fielding.ActiveFielders)
        {
            var left = GroundPlan.Distance(fielder.Place, target);
            if (fielder != thrower && length > ShortestToDuckUnder && length - left is > 0 and < FarthestToDuck
                && GroundPlan.Between(GroundPlan.Bearing(thrower.Place, target), GroundPlan.Bearing(fielder.Place, target)) < 2
                && fielder.Is(FielderAction.GoForChase, FielderAction.StopChasing, FielderAction.StopAndWatchOtherFielder, FielderAction.SuddenStop))
            {
                fielder.activeFielderAction = FielderAction.DuckDown;
                fielder.Script.SetAnimationSpeedBy(1);
                fielder.Script.CrossFadeAnimation("DuckDown");
            }
        }
    }

    private void ResetThrows()
    {
        savedThrowTo = "";
        hasThrowBegun = false;
    }
}
