/*
 * Moves the skills of batsman and bowler by small steps after each ball. The two setters choose
 * the step tables for the length of the match, and the general tables hold until then. Scorer
 * calls Change once the ball's runs are counted, and ChangeOfDismissed afterwards if a wicket
 * fell.
 */
namespace Game;

/// <summary>Players get better with what succeeds, and worse with what fails.</summary>
public sealed class PlayerSkills
{
    /// <summary>Skills stay within these while a match changes them.</summary>
    private const float LowestSkill = 30;
    private const float HighestSkill = 85;
    private const float HighestTiming = 100;

    private SkillSteps timingSteps = SkillSteps.Timing;
    private SkillSteps specialBowlingSteps = SkillSteps.SpecialBowling;

    /// <summary>Throws at the stumps have their limits too, by the length of the match.</summary>
    public void setBowlerSpecialDeliveryValues(bool isLongMatch)
    {
        specialBowlingSteps = SkillSteps.SpecialBowlingIn(isLongMatch);
        CONTROLLER.overallUserDirectHitAndMissCount = CONTROLLER.overallAIDirectHitAndMissCount =
            isLongMatch ? 3 : CONTROLLER.ChosenOvers < 5 ? 1 : 2;
    }

    /// <summary>
    /// The difficulty is read now, so a later change of it has no effect until this is called
    /// again.
    /// </summary>
    public void setTimingSkillForBatsman(bool isLongMatch) => timingSteps = SkillSteps.TimingIn(isLongMatch, CONTROLLER.difficultyMode);

    public void Change(ScoredBall ball, BatsmenInfo batsman, BowlerInfo bowler)
    {
        if (ball.IsFaced)
        {
            // Being beaten matters only without runs off the bat. In a short match at "medium", a
            // boundary four adds 3 and a beaten ball takes 3.
            var timing = ball.Runs >= 1 ? timingSteps.ForRuns(ball) : ball.Facts.IsBeaten ? timingSteps.Beaten : timingSteps.Dot;
            batsman.batsmanTimingSkill = Math.Clamp(batsman.batsmanTimingSkill + timing, LowestSkill, HighestTiming);
            batsman.battingSkill = Math.Clamp(batsman.battingSkill + SkillSteps.Batting.ForRuns(ball), LowestSkill, HighestSkill);
        }
        if (CONTROLLER.isSpecialDelivery || CONTROLLER.isSpecialDeliveryHitted)
        {
            Sides.CurrentBowler.specialBowlingSkill = Sides.CurrentBowler.bowlingSkill;
        }
        // The wicket's step comes on top of the dot's: bowled without a run gives .06 + .1 = .16.
        bowler.bowlingSkill = Math.Clamp(
            bowler.bowlingSkill + SkillSteps.Bowling.ForBowler(ball, ball.Facts.IsBeaten), LowestSkill, HighestSkill);
        bowler.specialBowlingSkill += specialBowlingSteps.ForBowler(ball, ball.Facts.IsBeaten);
    }

    /// <summary>
    /// The step is negative, so only the lower limit can be reached.
    /// </summary>
    public static void ChangeOfDismissed(BatsmenInfo dismissed) =>
        dismissed.battingSkill = Math.Max(LowestSkill, dismissed.battingSkill + SkillSteps.Batting.Wicket);
}
