namespace Game;

/// <summary>A running batsman throws himself at the crease to beat a throw.</summary>
public sealed partial class Running
{
    private const int KeepersEnd = 1;
    private const int BowlersEnd = 2;

    // Metres: a throw from further away gives him time enough.
    private const float NearThrow = 20;
    private const float NearThrowToBowler = 17;

    // Metres from the middle of the pitch towards the crease for which he runs.
    private const float FirstOffer = -1; // the player may ask for a dive from here on
    private const float LastOffer = 3;
    private const float LastOfferOnWayBack = 5;
    private const float FirstDive = 5.6f; // from farther away his bat stays short of the line
    private const float LastDive = 6.4f;

    public bool runnerDiveToAvoidRunout;

    /// <summary>The player, or the computer for its own men, asks for a dive.</summary>
    public bool TakeDive { get; private set; }

    private bool isDiveOffered;

    public void InitTakeDive()
    {
        TakeDive = true;
        calls.EnableDive(false);
    }

    private void LookForDive(Lane lane)
    {
        var end = lane.ToStriker != CancelRun ? KeepersEnd : BowlersEnd;
        if (play.PrimaryDiveSelector != end || runnerDiveToAvoidRunout || lane.Driver.isCancelRun || !IsThrowAwaited(end))
        {
            return;
        }
        var toCrease = lane.Body.Position.Z * (end == KeepersEnd ? 1 : -1);
        if (play.isDirectHitMissed)
        {
            calls.EnableDive(false);
        }
        else if (!isDiveOffered && toCrease > FirstOffer && toCrease < (CancelRun ? LastOfferOnWayBack : LastOffer))
        {
            OfferDive(end);
        }
        if (toCrease is > FirstDive and < LastDive && play.ChooseDive())
        {
            Dive(lane, end);
        }
    }

    /// <summary>A batsman can reach the crease with a dive: whether he throws himself.</summary>
    public bool ChooseDive() => TakeDive;

    /// <summary>How fast he dives, which may decide a run-out.</summary>
    private static float ChooseDivePace(int end) => Dice.Real(1, end == KeepersEnd ? 1.3f : 1.2f);

    private void OfferDive(int end)
    {
        var receiver = end == KeepersEnd ? play.wicketKeeperTransform : play.fielder10Transform;
        var throwLength = GroundPlan.Distance(play.ballTransform.Position, receiver.Position);
        if (play.MachineBats)
        {
            TakeDive |= !CancelRun && throwLength < (end == KeepersEnd ? NearThrow : NearThrowToBowler);
        }
        else if (throwLength < NearThrow)
        {
            isDiveOffered = true;
            calls.EnableRun(false);
            calls.EnableCancelRun(false);
            calls.EnableDive(true);
        }
    }

    private void Dive(Lane lane, int end)
    {
        runnerDiveToAvoidRunout = lane.Driver.isBatsmanDiving = true;
        (lane.State.status, cameHomeAt) = (BatsmanStatus.Dive, Clock.Now);
        lane.Driver.resetBatsmanAction();
        lane.Driver.setAnimationSpeed(ChooseDivePace(end));
        lane.Driver.crossFadeAnimation("BatsmanDive");
        GroundCues.Say(new Cue(CueEvent.DiveForTheCrease));
        calls.EnableDive(false);
    }

    /// <summary>Once a wicket is broken a dive saves nobody, and would only cost the run.</summary>
    private bool IsThrowAwaited(int end) => !play.fielderAppealForRunOut
        && (end == BowlersEnd || play.wicketKeeperStatus is KeeperStatus.WaitToCollect or KeeperStatus.CollectTheThrowAndStump);

    /// <summary>A man who dived home completes the run; nobody else counts it.</summary>
    public void CountDivedRun()
    {
        var bat = play.scanThePlayer == "batsman" ? play.batEdgeGO : play.runnerBatEdgeGO;
        if (runnerDiveToAvoidRunout && !CancelRun && Math.Abs(bat.Position.Z) >= FieldOfPlay.creaseEdge)
        {
            runnerDiveToAvoidRunout = false;
            CountRun();
        }
    }

    private void ResetDives() => TakeDive = isDiveOffered = runnerDiveToAvoidRunout = false;
}
