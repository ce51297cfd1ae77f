namespace Game;

/// <summary>What commentary, crowd and players say about the fielding.</summary>
public sealed partial class GroundCues
{
    public static SoundController? Sound => CONTROLLER.sndController;

    public static void Groan() => React(sound => sound.PlayDisAppointAmb);

    /// <param name="size">From 1 to 5.</param>
    public static void Cheer(int size = 3) => React(sound => sound.PlayCheerAmb, size);

    /// <summary>Somebody is out, or seems so.</summary>
    /// <param name="size">From 1 to 5.</param>
    public void CheerWicket(int size)
    {
        hasCheeredWicket = true;
        React(sound => sound.PlayCheerAmb, size);
    }

    private static void React(Func<SoundController, Func<IEnumerator<Wait>>> crowd, int size = 3)
    {
        if (Sound is { } sound)
        {
            sound.weightageValue = size;
            _ = sound.Run(crowd(sound));
        }
    }

    public static void CueHopelessDive(Fielder fielder)
    {
        if (!fielder.IsBowler)
        {
            Groan();
            Say(new Cue(CueEvent.DiveInVain));
        }
    }

    /// <param name="isHeld">On the full, and yet nobody is out.</param>
    public static void CueFielded(Fielder fielder, bool isFreeHit, bool isHeld)
    {
        if (isFreeHit)
        {
            Groan();
            Say(new Cue(isHeld ? CueEvent.FreeHitCaught : Dice.ForShow.OneOf(CueEvent.FreeHitStopped, CueEvent.FreeHitWasted), .1f));
            return;
        }
        if (isHeld)
        {
            Say(new Cue(CueEvent.NoBallCaught, .1f));
            return;
        }
        if (fielder.IsBowler || Sound is not { } sound)
        {
            return;
        }
        var (told, said) = fielder.Take.IsDive
            ? (GroundPlan.FromCentre(fielder.Place) <= RingRadius ? CueEvent.DiveInTheRing : CueEvent.DiveInTheDeep, sound.DiveField)
            : fielder.activeFielderTypeOfCollection == TakeKind.Dive ? (CueEvent.GoodStop, sound.goodField)
            : (CueEvent.Fielded, sound.GenField);
        if (fielder.Take.IsDive)
        {
            Cheer();
        }
        if (!said)
        {
            Say(new Cue(told, .1f));
        }
    }

    /// <summary>Somebody is about to throw while the batsmen run.</summary>
    public void CueRunning()
    {
        if (play.strikerScript.status == BatsmanStatus.Run && Sound is { isDiveRunCompleted: false })
        {
            Say(new Cue(CueEvent.HardRunning, .1f));
        }
    }

    /// <summary>The ball comes in. Of who threw himself at it more is said.</summary>
    public static void CueThrow(Fielder fielder)
    {
        if (!fielder.IsBowler && Sound is { fieldThrow: false } sound)
        {
            sound.FieldingType = fielder.Take.IsDive ? "Good" : "Normal";
            Say(new Cue(CueEvent.Thrown, .1f));
        }
    }

    public void CueCatch(Fielder fielder)
    {
        var told = CatchCommentary.Choose(fielder.Take, fielder.Script.slipFielder && CatchSlipMode());
        if (told != CueEvent.Catch || Clock.Now > batting.shotExecutionTime + 1)
        {
            Say(new Cue(told));
        }
        if (GroundPlan.Distance(play.ballTransform.Position, play.stump1.Position) < 30)
        {
            Rejoice();
        }
        // The crowd rises a moment after he holds it.
        Sound?.delayBeforeProceeding = .2f;
        Sound?.SwitchToCrowdAmbience(2, .03f);
    }

    /// <summary>Now and then somebody shouts for joy.</summary>
    private static void Rejoice()
    {
        if (Dice.ForShow.Below(0, 10) < 3)
        {
            Sound?.PlayInGroundSounds("WicketComeOn");
        }
    }

    /// <summary>The ball went where the slips stand, or past them into the deep.</summary>
    private bool CatchSlipMode() => play.IsRightHander ? play.ballAngle is >= 105 and < 150 : play.ballAngle is >= 30 and < 90;

    /// <param name="isDropped">It was a catch. That is told at once: a moment later the ball may be over the rope.</param>
    public static void CueMisfield(bool isDropped)
    {
        if (Dice.ForShow.Below(0, 10) < 3)
        {
            Sound?.PlayInGroundSounds("MissFieldComeOn");
        }
        if (isDropped)
        {
            Say(new Cue(CueEvent.DroppedCatch));
        }
    }

    /// <summary>Each spectator has a side of his own.</summary>
    public static void CueMissed()
    {
        if (Dice.ForShow.Below(0, 2) == 0)
        {
            Groan();
        }
        else
        {
            Cheer();
        }
    }

    /// <summary>Team-mates call to which end a long throw should go, unless one has missed the stumps already.</summary>
    public void CueEnd(Fielder fielder, bool isBowlersEnd)
    {
        var isSquare = play.ballAngle is < 45 or > 315 or > 135 and < 225;
        if (play.takingRun && isSquare && !fielder.IsBowler && !play.isDirectHitDoneInThisBall && play.currentBallNoOfRuns > 0
            && GroundPlan.FromCentre(fielder.Place) > 40)
        {
            Sound?.PlayInGroundSounds(isBowlersEnd ? "BowlersEnd" : "KeepersEnd");
        }
    }

    public static void CueShy(bool hits) => Say(new Cue(hits ? CueEvent.DirectHit : CueEvent.ThrowMisses, .1f));

    public static void PlayFielderAppealSound(bool outStatus) => Sound?.PlayInGroundSounds(
        outStatus ? Dice.ForShow.Real(0, 100) > 60 ? "sureOutAppeal" : "Howzaat" : Dice.ForShow.Real(0, 100) > 50 ? "HowzaatHalfHearted" : "Howzaat");
}
