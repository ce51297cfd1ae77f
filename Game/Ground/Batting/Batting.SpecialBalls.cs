namespace Game;

/// <summary>Balls that are too good for the striker.</summary>
public sealed partial class Batting
{
    /// <summary>What such a ball is called; empty for any other.</summary>
    public static string SpecialWord => !CONTROLLER.isSpecialDelivery ? ""
        : CONTROLLER.isTopSpin ? "TOP-SPINNER"
        : CONTROLLER.isFlipper ? "FLIPPER"
        : CONTROLLER.isReverseSwing ? "LATE SWING"
        : CONTROLLER.isGoogly ? "GOOGLY"
        : "SLOWER BALL";

    /// <summary>A special delivery cannot be lofted, except with a power hit.</summary>
    private bool StaysLow => CONTROLLER.isSpecialDelivery && !BatsmanBoosts;

    /// <summary>His bat will find nothing to hit.</summary>
    private void MissTheBall() => SetBat(0, 0);

    /// <summary>How large a bat is for <see cref="Contact"/>, beside what one sees of it.</summary>
    private void SetBat(float size, float radius)
    {
        play.batColliderHolder.LocalScale = new Vector3(size > 0 ? 1 : 0, size, size);
        batRadius = radius;
    }

    /// <summary>A good batsman's bat finds more balls, and a good bowler's fewer.</summary>
    public void GetBatColliderSize()
    {
        var better = (Sides.Striker.battingSkill - Sides.CurrentBowler.bowlingSkill) / 30 * .25f;
        if (!play.PersonBats)
        {
            var reaches = CONTROLLER.totalOvers > 10 && Math.Abs(play.ballSpotAtCreaseLine.Position.X) > .5f && Dice.Real(0, 100) < 30;
            SetBat(1.05f, reaches ? .35f : 1.05f);
            if (checkspecialButton())
            {
                SetBat(.4f, .3f);
            }
            return;
        }
        switch (CONTROLLER.difficultyMode)
        {
            case "easy": SetBat(1 + better, 1.1f); break;
            case "medium": SetBat(.87f + better, .9f); break;
            default: SetBat(.87f + better, .8f); break;
        }
    }

    /// <summary>The computer's striker plays at a ball that is not for him, and may miss it.</summary>
    public void ReachForTheBall() => batRadius = .25f;

    /// <summary>A special delivery beats a poor batsman more often. What he then plays may already be his misery.</summary>
    /// <returns>The clip of a ball that he has no chance to hit, else null.</returns>
    private string? BeatenBySpecialDelivery(FacedBall ball, ref int side)
    {
        var (batting, bowling) = (Sides.Striker.battingSkill, Sides.CurrentBowler.bowlingSkill);
        if (Dice.Below(0, 15) < (batting <= 40 ? 7 : batting < 60 ? 9 : 11))
        {
            CONTROLLER.isSpecialDeliveryHitted = true;
            return null;
        }
        var bat = Math.Max(.05f, Dice.Real(.1f, .6f) + (batting - bowling) / 20 * .15f);
        powerShot = false;
        if (Math.Abs(play.ballSpotAtStump.Position.X) <= .1f && play.ballHeightAtStump < .5f)
        {
            if (Dice.Below(0, 300) != 0)
            {
                MissTheBall();
                return BowledExpression(ball.Height);
            }
        }
        else if (CONTROLLER.isSlowBall && ball.Offset < .25f && ball.Height < .7f && Dice.Below(0, 10) >= 7)
        {
            MissTheBall();
            return "Bowled_Expression04";
        }
        else
        {
            powerShot = Dice.Below(0, 10) > 5;
            side = CONTROLLER.isGoogly ? -side : side;
        }
        SetBat(bat, 0);
        return null;
    }

    private static string? BowledExpression(float height)
    {
        if (CONTROLLER.isFlipper)
        {
            return "Bowled_Expression02";
        }
        if (CONTROLLER.isGoogly)
        {
            return "Bowled_Expression01";
        }
        if (CONTROLLER.isSlowBall && height < .7f)
        {
            return height < .15f ? "Bowled_Expression04" : "Bowled_Expression03";
        }
        return CONTROLLER.isReverseSwing ? "YorkerBall1" : "FrontFootDefense05";
    }

    /// <summary>On the hardest level a late stroke at a fast yorker misses.</summary>
    private bool IsYorked(FacedBall ball) =>
        CONTROLLER.difficultyMode == "hard" && ball is { Fast: true, Length: BallLength.Yorker, Offset: > -.15f and < .4f }
        && Sides.Striker.battingSkill < 60 && battingTimingMeter > 30 && !BatsmanBoosts;

    /// <summary>The computer's batsman gets out of the way of every other bouncer.</summary>
    private bool DucksBouncer() =>
        CONTROLLER.BowlingSpeed >= 6 && play.delivery!.Shortness > .8f
        && play.MachineBats && !play.IsSpinner && Dice.Below(0, 30) > 15;
}
