using People.Anatomy;

namespace Game;

/// <summary>Tells commentators and crowd of a delivery and of what it met.</summary>
public sealed partial class GroundCues
{
    /// <summary>A player of this skill is a star.</summary>
    private const float StarSkill = 65;

    // Metres from the ground to the ankle.
    private const float StandingAnkle = .12f; // of a foot that comes down
    private const float LiftedAnkle = .2f; // of one that goes up: who only shifts his feet lifts them less

    private (bool Left, bool Right) stands;

    /// <summary>The crowd rises before a ball that may matter.</summary>
    public void CueRunUp()
    {
        var hasBegun = Sides.BattingClub.currentMatchBalls > 0;
        // A wide counts for none, but has been bowled.
        var isFirstOfInnings = !hasBegun && Sides.BattingClub.ballByBallUpdate.Count == 0;
        // Where the next man just stands there, nobody notices a star, nor two wickets in a row.
        var isNoticed = play.Rules.HasMilestones;
        var isStarsFirst = isNoticed && hasBegun && ((Sides.Striker.battingSkill >= StarSkill && Sides.Striker.BallsPlayed == 0)
            || (Sides.CurrentBowler.bowlingSkill >= StarSkill && Sides.CurrentBowler.BallsBowled == 0));
        var isHatTrickBall = isNoticed && Sides.CurrentBowler.WicketsInBallCount % 3 == 2;
        if (isFirstOfInnings || isStarsFirst || isHatTrickBall || ThisOver is { SixesInARow: 2 } or { FoursInARow: 2 })
        {
            // A stroke that comes soon after it has a cheer of its own.
            React(sound => sound.PlayCheerSoundAmbience);
        }
        if (play.UserBowls && Sound is { mybowlerSideChange.Length: > 0 } sound && sound.mybowlerSideChange != play.bowlerSide)
        {
            SideChangeTrigger();
        }
    }

    private void SideChangeTrigger()
    {
        var isOver = BowlerPlace.IsOver(play.bowlerSide, play.currentBowlerHand);
        Say(new Cue(Dice.ForShow.Below(0, 2) == 0 ? CueEvent.ChangeOfSide : isOver ? CueEvent.OverTheWicket : CueEvent.RoundTheWicket));
    }

    public void CueRelease()
    {
        Sound?.FadeCommentary(1);
        Sound?.ForgetBall();
        if (play.overStepBall)
        {
            var over = ThisOver;
            Say(new Cue(over.NoBalls == 0 ? CueEvent.NoBall : over.NoBalls + over.Wides == 1 ? CueEvent.SecondNoBall : CueEvent.ManyNoBalls, 1));
        }
        if (play.UserBowls && CONTROLLER.isSpecialDelivery)
        {
            Say(SpecialDelivery() is { } told ? new Cue(told) : null);
        }
    }

    private static CueEvent? SpecialDelivery() =>
        CONTROLLER.isGoogly ? (CONTROLLER.BowlerType == 2 ? CueEvent.Googly : CueEvent.Doosra)
        : CONTROLLER.isFlipper ? CueEvent.Flipper
        : CONTROLLER.isReverseSwing ? CueEvent.ReverseSwing
        : CONTROLLER.isSlowBall ? CueEvent.SlowBall
        : CONTROLLER.isTopSpin ? CueEvent.TopSpin
        : null;

    public static void CueBowled(bool isOut)
    {
        Rejoice();
        if (isOut)
        {
            RaiseCrowd();
            Say(new Cue(CueEvent.Bowled, .5f));
        }
    }

    /// <param name="hurts">Else the ball has only met the pads.</param>
    public static void CueBlow(bool hurts) => Say(new Cue(hurts ? CueEvent.HurtBatter : CueEvent.HitBatter));

    public static void CueAppealForLegBefore(bool isSure)
    {
        Say(new Cue(isSure ? CueEvent.LoudAppeal : CueEvent.HalfAppeal));
        RaiseCrowd();
    }

    /// <summary>The crowd is up a moment after the fielders.</summary>
    private static void RaiseCrowd()
    {
        Sound?.delayBeforeProceeding = .5f;
        Sound?.SwitchToCrowdAmbience(2, .03f);
    }

    /// <summary>The bowler can be heard as he comes in, each time that he sets down a foot.</summary>
    public void HearTheRunUp()
    {
        var stood = stands;
        stands = (Stands(nameof(Bone.LeftFoot), stood.Left), Stands(nameof(Bone.RightFoot), stood.Right));
        if ((stands.Left && !stood.Left) || (stands.Right && !stood.Right))
        {
            Sound?.PlayNoise(FieldNoise.Footfall, play.fielder10Transform.Position);
        }
    }

    private bool Stands(string foot, bool stood) =>
        play.fielder10Transform.Get<Motion>()!.Bone(foot).Position.Y < (stood ? LiftedAnkle : StandingAnkle);
}
