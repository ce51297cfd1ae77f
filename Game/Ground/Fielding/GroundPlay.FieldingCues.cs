/*
 * Turns moments in the field into crowd noise, commentary and players' calls, all sent through the
 * sound controller that CONTROLLER holds. Methods of the class call a cue when its moment comes,
 * as Gather does with CueFielded. The cue picks a clip or commentary number from the fielder, his
 * take and the ball. Groan and Cheer share React for the crowd. Without a sound controller nothing
 * is heard and play goes on.
 */
namespace Game;

/// <summary>What commentary, crowd and players say about the fielding.</summary>
public abstract partial class GroundPlay
{
    private static SoundController? Sound => CONTROLLER.sndController;

    private static void Groan() => React(sound => sound.PlayDisAppointAmb);

    private static void Cheer() => React(sound => sound.PlayCheerAmb);

    private static void React(Func<SoundController, Func<IEnumerator<Wait>>> crowd)
    {
        if (Sound is { } sound)
        {
            // Set before the crowd routine starts, so that the routine finds the weight already
            // there.
            sound.weightageValue = 3;
            _ = sound.Run(crowd(sound));
        }
    }

    private static void CueHopelessDive(Fielder fielder)
    {
        if (!fielder.IsBowler)
        {
            Groan();
            Sound?.EnqueueCommentary(54, 4, 0);
        }
    }

    private static void CueFielded(Fielder fielder, bool isFreeHit)
    {
        // Comes before the bowler check, so a free hit fielded by the bowler draws a groan too.
        if (isFreeHit)
        {
            Groan();
            Sound?.EnqueueCommentary(56, Dice.UpTo(1, 2), .1f);
            return;
        }
        if (fielder.IsBowler || Sound is not { } sound)
        {
            return;
        }
        var isStop = fielder.Take.Id is 105 or 106 or 109 or 301 or 302 or 9 or 10 or 102;
        // A dive whose take is a stop gives 7 up to 45 from the centre and 8 beyond: take 105 at
        // 50 gives 8. Other dives give 6 and the rest 0. The flag beside each number silences only
        // the commentary, not the cheer.
        var (subType, said) = fielder.activeFielderTypeOfCollection != TakeKind.Dive ? (0, sound.GenField)
            : !isStop ? (6, sound.goodField)
            : (GroundPlan.FromCentre(fielder.Place) <= 45 ? 7 : 8, sound.DiveField);
        if (subType >= 7)
        {
            Cheer();
        }
        if (!said)
        {
            sound.EnqueueCommentary(54, subType, .1f);
        }
    }

    private void CueCatch(Fielder fielder)
    {
        var subType = CatchCommentary.Choose(fielder.Take.Id, CatchSlipMode());
        // Subtype 0 is held back until more than a second after the shot; a higher one is spoken
        // at once.
        if (subType > 0 || Clock.Now > shotExecutionTime + 1)
        {
            Sound?.EnqueueCommentary(18, subType, 0);
        }
        if (GroundPlan.Distance(ballTransform.Position, stump1.Position) < 30 && Dice.Below(0, 10) < 3)
        {
            Sound?.PlayInGroundSounds("WicketComeOn");
        }
        Sound?.SwitchToCrowdAmbience(2, .03f);
    }

    /// <summary>The ball went where the slips stand.</summary>
    private bool CatchSlipMode() => currentBatsmanHand == "right" ? ballAngle is >= 105 and < 150 : ballAngle is >= 30 and < 90;

    private static void CueMisfield()
    {
        if (Dice.Below(0, 10) < 3)
        {
            Sound?.PlayInGroundSounds("MissFieldComeOn");
        }
    }

    private static void CueMissed(bool isDropped)
    {
        if (isDropped)
        {
            Groan();
            Sound?.EnqueueCommentary(19, 0, 0);
        }
        else if (Dice.Below(0, 2) == 0)
        {
            Groan();
        }
        else
        {
            Cheer();
        }
    }

    /// <summary>His team calls to which end he should throw, when it is far and somebody runs.</summary>
    private void CueEnd(Fielder fielder, bool isBowlersEnd)
    {
        // Angles near 0 and 180 pass, such as 350 or 200; 45 and 90 do not.
        var isSquare = ballAngle is < 45 or > 315 or > 135 and < 225;
        if (takingRun && isSquare && !fielder.IsBowler && currentBallNoOfRuns > 0 && GroundPlan.FromCentre(fielder.Place) > 40)
        {
            Sound?.PlayInGroundSounds(isBowlersEnd ? "BowlersEnd" : "KeepersEnd");
        }
    }

    private static void CueShy(bool hits) => Sound?.EnqueueCommentary(53, hits ? 0 : 2, .1f);

    /// <summary>
    /// "Howzaat" can follow either outcome, so that call alone does not give the decision away.
    /// </summary>
    private static void PlayFielderAppealSound(bool outStatus) => Sound?.PlayInGroundSounds(
        outStatus ? Dice.Real(0, 100) > 60 ? "sureOutAppeal" : "Howzaat" : Dice.Real(0, 100) > 50 ? "HowzaatHalfHearted" : "Howzaat");
}
