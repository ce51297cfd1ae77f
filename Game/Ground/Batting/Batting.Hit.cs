namespace Game;

/// <summary>The bat meets the ball.</summary>
public sealed partial class Batting
{
    // Metres.
    private const float EdgeOfReach = .05f; // to the off side: a ball that passes farther outside may take the edge
    private const float LowestEdge = .3f;

    public bool defensePlayed { get; private set; }
    public bool topEdgeCatch { get; private set; }

    /// <summary>His lofted stroke got the ball up: it was neither blocked nor edged behind, nor one that stays low.</summary>
    public bool HasLofted { get; private set; }

    /// <summary>Drawn for each hit: with one value the computer's batsmen run at a risk.</summary>
    public int aiRunOutRandomVal { get; private set; }

    public bool BowlerBoosts => checkspecialButton() && play.UserBowls;

    private bool BatsmanBoosts => checkspecialButton() && play.UserBats;

    /// <summary>The stroke is in time, or the computer has read the ball: bat comes before pad, however close they are.</summary>
    public bool IsPlayedWell => batsmanMadeShot && !IsLeave(shotPlayed) && batRadius > 0
        && (play.PersonBats ? IsPerfect || timingBands.Judge(battingTimingMeter) is Timing.Good or Timing.NiceTry : !isDeceived);

    public void BallTiming(BatHit hit)
    {
        play.GameModelScript.BoosterScript.Withdraw();
        (slipShot, play.edgeCatch) = (hit.ToSlips, hit.ToKeeper);
        defensePlayed = hit.Kind == HitKind.Defence;
        topEdgeCatch = hit.Kind == HitKind.TopEdge;
        HasLofted = hit.Kind is HitKind.Lofted or HitKind.TopEdge or HitKind.Skied;
        CONTROLLER.testLoftedNo += powerShot ? 1 : 0;
        GroundCues.Say(topEdgeCatch ? new Cue(CueEvent.TopEdge, .1f) : null);
        if (powerShot && !defensePlayed)
        {
            GroundCues.Cheer();
        }
        play.strikerScript.BringBatToBall(play.seenBall.Hit(batsmanMadeShot ? meeting : hit.Place, hit.Flight));
        ballInPlay.SendOff(hit.Flight, hit.Place, topEdgeCatch);
        if (IsNoted)
        {
            play.GapAnswer.Note(hit.Flight.Angle);
        }
        PlayBallHitSound();
    }

    /// <summary>Where the ball goes off the bat.</summary>
    /// <param name="place">Where they meet.</param>
    public BatHit ChooseHit(Vector3 place)
    {
        SpecialButton();
        var timing = timingBands.Rescale(battingTimingMeter);
        aiRunOutRandomVal = Dice.Below(0, 40);
        var edge = EdgeOf(place);
        var isEdged = edge.Happens() && Math.Abs(timing) > TimingBands.btmPerfectValue && place.Y >= LowestEdge;
        var (toKeeper, angle) = isEdged ? edge.ChooseWay(play.IsRightHander) : (false, Shotangle % 360);
        var outcome = new StrokeOutcome
        {
            Clip = shotPlayed,
            Angle = angle,
            Timing = timing,
            ContactHeight = place.Y,
            BallSpeed = play.horizontalSpeed,
            Bowler = play.currentBowlerType,
            Difficulty = CONTROLLER.difficultyMode,
            RightHander = play.IsRightHander,
            PersonBats = play.PersonBats,
            Lofted = powerShot,
            Boosted = checkspecialButton(),
            SpecialDelivery = StaysLow,
            Edged = isEdged,
            PlaysSafe = playSafeShot,
            ProControls = CONTROLLER.controllerType == 1,
            GameChanger = CONTROLLER.nGameChangersType,
        };
        var (flight, kind) = outcome.Decide();
        flight = outcome.Change(flight);
        if (!edge.Threatens && kind is not (HitKind.Edge or HitKind.Defence))
        {
            flight = outcome.Mishit(flight);
        }
        return new(place, flight, kind, ToSlips: isEdged && !toKeeper, toKeeper);
    }

    private EdgeChance EdgeOf(Vector3 place) => new(
        shotPlayed, -play.ToLeg(place.X) - EdgeOfReach, FacedBall,
        GroundPlan.Distance(play.batsmanTransform.Position, play.bowlingSpotTransform.Position), CONTROLLER.totalOvers, play.PersonBats, BowlerBoosts,
        CONTROLLER.isSpecialDelivery);

    /// <summary>A booster times the player's own stroke perfectly and spoils the computer's.</summary>
    private void SpecialButton()
    {
        if (BatsmanBoosts)
        {
            battingTimingMeter = Dice.Below(1 - timingBands.Perfect, timingBands.Perfect);
        }
        else if (BowlerBoosts)
        {
            var (good, fair) = (timingBands.Good, timingBands.Fair);
            battingTimingMeter = Dice.Below(0, 2) == 0 ? Dice.Below(good, fair) : Dice.Below(1 - fair, -good);
        }
    }

    private void PlayBallHitSound()
    {
        var fallsShort = powerShot && ballInPlay.ballTimingFirstBounceDistance <= LoftReach.Of(shotSelectedSide).Poor;
        var sound = BatSound.CodeFor(shotPlayed, slipShot || play.edgeCatch, fallsShort, play.IsSpinner);
        CONTROLLER.sndController?.PlayOnFieldSoundFx(sound);
    }
}
