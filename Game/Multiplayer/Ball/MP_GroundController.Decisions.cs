namespace Game;

/// <summary>What is decided once for both machines. Everything else comes out alike by itself: both draw alike after each of these.</summary>
public sealed partial class MP_GroundController
{
    /// <summary>Of a hundred balls that a fielder just misses, he throws himself after so many: on every level, for the other player is no computer.</summary>
    private const float VainDives = 65;

    private bool callsBack;
    private int stepTold;

    public override int ChooseField() =>
        told.Decides ? CONTROLLER.computerFielderChangeIndex : Math.Clamp(CONTROLLER.fielderChangeIndex, 1, FieldSets.Count);

    public override ChosenDelivery ChooseDelivery() => told.Once(BallForms.Release, base.ChooseDelivery);

    /// <summary>The striker's step is told when it changes.</summary>
    public override int ChooseStep()
    {
        if (!told.Decides)
        {
            return told.Last(RoomProperty.batsmanAnimation, told.Moment) is { } text ? RoomProperty.batsmanAnimation.Of(text) : 0;
        }
        var step = base.ChooseStep();
        if (told.IsLive && step != stepTold)
        {
            stepTold = step;
            told.Tell(RoomProperty.batsmanAnimation.Is(step));
        }
        return step;
    }

    public override ChosenStroke? ChooseStroke()
    {
        var stroke = told.When(ToldStroke.Form, () => base.ChooseStroke() is { } own
            ? new ToldStroke(own, Batting.batRadius, Batting.Shotangle, Batting.shotSelectedSide, Batting.battingTimingMeter)
            : null);
        if (stroke is { } played)
        {
            Batting.TakeSwipe(played.Radius, played.Angle, played.Side, played.Timing);
        }
        return stroke?.Chosen;
    }

    public override SceneObject? ChooseContact() =>
        told.When(RoomProperty.bodyColliderIndex, () => PartOf(base.ChooseContact())) is { } part ? part == 0 ? batCollider : Contact.contactTargets[part] : null;

    public override BatHit ChooseHit(Vector3 place) => told.Once(BallForms.Hit, () => base.ChooseHit(place));

    /// <summary>Nobody gets leg byes from his friend by mere luck: a ball off the pads drops dead.</summary>
    public override BallFlight? ChooseGlance() => null;

    public override BallFlight ChooseDeflection() => told.Once(BallForms.Deflection, base.ChooseDeflection);

    public override bool ChooseLegBefore(float height, float across) => told.Once(RoomProperty.isLBW, () => base.ChooseLegBefore(height, across));

    /// <summary>Only a ball that was let go is judged; the mark asks too.</summary>
    public override bool ChooseWide(Vector3 ball) =>
        ballStatus.Length == 0 ? base.ChooseWide(ball) : told.Once(RoomProperty.isWideBall, () => base.ChooseWide(ball));

    public override bool ChooseVainDives() => Dice.Real(0, 100) <= VainDives;

    /// <summary>Nobody loses runs to his friend by a fielder or a keeper who was in time.</summary>
    public override bool MayMisfield => false;

    public override bool ChooseHold(KeeperReach reach) => reach.IsWithinReach;

    public override bool AreShiesUsedUp => false;

    /// <summary>Who stands straight behind a wicket throws at it whenever somebody is short of his ground, and does not miss.</summary>
    public override Shy ChooseShy(ShyChance chance) => chance.ByBowler || !chance.Square ? Shy.Hits : Shy.None;

    public override bool ChooseRun() => told.When(RoomProperty.runStartedTime, base.ChooseRun);

    public override bool ChooseDive() => told.When(RoomProperty.diveStartedTime, base.ChooseDive);

    /// <summary>Both machines see whom the broken wicket is for: he is the one who hangs his head and goes.</summary>
    public override int? ChooseRunOut()
    {
        var seen = base.ChooseRunOut();
        return told.Once(BallForms.RunOut, () => seen);
    }

    public override bool CanStump() => told.Once(RoomProperty.isStumpingTried, base.CanStump);

    public override bool ChooseStumped() => told.Once(RoomProperty.isStumped, base.ChooseStumped);

    /// <summary>A run is called off from the next step on, on both machines.</summary>
    public override void touchCancelRun() => callsBack = told is { IsLive: true, Decides: true };

    private void TurnBack()
    {
        var calls = callsBack;
        callsBack = false;
        if (told.When(RoomProperty.runCancelledTime, () => calls && CallsBack()) && !told.Decides)
        {
            Running.cancelRunningBetweenWicket();
        }
    }

    private bool CallsBack()
    {
        var before = Running.CancelRun;
        base.touchCancelRun();
        return Running.CancelRun && !before;
    }

    /// <summary>Where the thing stands among everything that a delivery can meet; the bat itself hangs below the first.</summary>
    private int? PartOf(SceneObject? met) => met is null ? null : Math.Max(0, Array.IndexOf(Contact.contactTargets, met));
}
