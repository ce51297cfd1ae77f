namespace Game;

/// <summary>Tells commentators and crowd of a delivery and of what it met.</summary>
public abstract partial class GroundPlay
{
    /// <summary>A player of this skill is a star.</summary>
    private const float StarSkill = 65;

    private const float StrideLength = 1.5f;

    private Vector3 lastFootfall;

    /// <summary>The crowd rises before a ball that may matter.</summary>
    private void CueRunUp()
    {
        var isFirstOfInnings = BattingTeam.currentMatchBalls == 0;
        var isStarsFirst = (Striker.battingSkill >= StarSkill && Striker.BallsPlayed == 0)
            || (Bowler.bowlingSkill >= StarSkill && Bowler.BallsBowled == 0);
        var isHatTrickBall = Bowler.WicketsInBallCount % 3 == 2;
        if (isFirstOfInnings || isStarsFirst || isHatTrickBall || ThisOver is { SixesInARow: 2 } or { FoursInARow: 2 })
        {
            Cheer();
        }
        if (UserBowls && Sound is { mybowlerSideChange.Length: > 0 } sound && sound.mybowlerSideChange != bowlerSide)
        {
            SideChangeTrigger();
        }
    }

    private void SideChangeTrigger()
    {
        // Over the wicket is the side of the bowling arm, seen by the striker.
        var isOver = bowlerSide == "left" == (currentBowlerHand == "right");
        Say(new Cue(CueEvent.BowlersSide, Dice.ForShow.Below(0, 2) == 0 ? 0 : isOver ? 2 : 1));
    }

    private void CueRelease()
    {
        Sound?.FadeCommentary(1);
        Sound?.ForgetBall();
        if (overStepBall)
        {
            var over = ThisOver;
            Say(new Cue(CueEvent.Extras, over.NoBalls == 0 ? 0 : over.NoBalls + over.Wides == 1 ? 1 : 2, 1));
        }
        if (UserBowls && CONTROLLER.isSpecialDelivery)
        {
            Say(SpecialDeliveryKind() is { } kind ? new Cue(CueEvent.SpecialDelivery, kind) : null);
        }
    }

    private static int? SpecialDeliveryKind() =>
        CONTROLLER.isGoogly ? (CONTROLLER.BowlerType == 2 ? 2 : 0)
        : CONTROLLER.isFlipper ? 1
        : CONTROLLER.isReverseSwing ? 3
        : CONTROLLER.isSlowBall ? 4
        : CONTROLLER.isTopSpin ? 5
        : null;

    private static void CueBowled(bool isOut)
    {
        Rejoice();
        if (isOut)
        {
            Sound?.SwitchToCrowdAmbience(2, .03f);
            Say(new Cue(CueEvent.Bowled, 0, .5f));
        }
    }

    /// <param name="hurts">Else the ball has only met the pads.</param>
    private static void CueBlow(bool hurts) => Say(new Cue(CueEvent.Injury, hurts ? 0 : 1));

    /// <summary>The bowler can be heard as he comes in.</summary>
    private void HearTheRunUp()
    {
        if (GroundPlan.Distance(lastFootfall, fielder10Transform.Position) > StrideLength)
        {
            lastFootfall = fielder10Transform.Position;
            Sound?.PlayNoise(FieldNoise.Footfall);
        }
    }
}
