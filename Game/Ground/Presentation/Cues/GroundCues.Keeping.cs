namespace Game;

/// <summary>What bowler, crowd and commentary make of a ball that passes the bat.</summary>
public sealed partial class GroundCues
{
    /// <summary>Share of "SoClose" in which his hands go up: after a near miss they are there already.</summary>
    private const float HandsGoUp = .17f;

    /// <summary>Until it is seen whether a ball that passes the striker has met the stumps, a pad before them or a late bat.</summary>
    public const float SecondsToBeSure = .1f;

    /// <summary>The keeper's hands fly to his head.</summary>
    private static readonly (string Clip, float Speed, float Fade)[] afterNearMiss = [("Defeated1", 1, .15f), ("Disappointed3", 1, .15f)];

    private static readonly (string Clip, float Speed, float Fade)[] afterWide =
    [
        ("defeat", 1, .1f), ("Disappointed2", 1, .1f), ("Frustration1", 1, .1f), ("relieved_sigh", 1, .1f), ("look_away_gesture", 1, .1f),
        ("Defeated1", 1.5f, .1f), ("Defeated2", 1.5f, .1f),
    ];

    /// <summary>The ball is dead, and he walks out what is left of his follow-through.</summary>
    private static readonly (string Clip, float Speed, float Fade)[] afterTake =
        [("Stares", 1, .15f), ("WipesBrow", 1, .15f), ("ClapsKeeper", 1, .15f)];

    public void ReactToPassingBall(float fromStumps, bool isNearMiss)
    {
        play.strikerScript.setAnimationSpeed(1);
        if (isNearMiss)
        {
            BowlerReacts(afterNearMiss);
            if (!play.lineFreeHit)
            {
                play.After(SecondsToBeSure, GroanAtNearMiss);
            }
        }
        else if (play.wideBall && fromStumps > .6f)
        {
            BowlerReacts(afterWide);
        }
    }

    private void GroanAtNearMiss()
    {
        if (play.ballStatus == BallStatus.Bowling)
        {
            Sound?.PlayInGroundSounds("disappointment");
        }
    }

    public void ReactAsBeatenBowler(bool isNearMiss)
    {
        if (isNearMiss)
        {
            play.fielderScript[10].CustomCrossFadeAnimation("SoClose", .15f, HandsGoUp);
            return;
        }
        if (!play.wideBall && Dice.ForShow.Real(0, 10) > 5)
        {
            BowlerReacts([("Stares", Dice.ForShow.Real(.9f, 1.1f), .15f),
                (batting.IsBatAway ? "WipesBrow" : "SoClose", Dice.ForShow.Real(.9f, 1.1f), .15f)]);
        }
        else if (!play.wideBall && play.wicketKeeperAnimationClip.StartsWith("extreme", StringComparison.Ordinal))
        {
            BowlerReacts([("ClapsKeeper", 1, .15f)]);
        }
        else
        {
            BowlerReacts(afterTake);
        }
    }

    private void BowlerReacts((string Clip, float Speed, float Fade)[] reactions)
    {
        var (clip, speed, fade) = Dice.ForShow.OneOf(reactions);
        play.fielderScript[10].SetAnimationSpeedBy(speed);
        play.fielderScript[10].CustomCrossFadeAnimation(clip, fade);
    }

    public void CueCatchBehind()
    {
        Say(new Cue(KeeperTake.IsDive(play.wicketKeeperAnimationClip) ? CueEvent.KeepersDive : CueEvent.CaughtBehind));
        Say(Sides.CurrentBowler.WicketsInBallCount % 3 == 1 ? new Cue(CueEvent.Catch) : null);
        Sound?.SwitchToCrowdAmbience(2, .01f);
    }

    /// <summary>The striker looks round for a ball that he has missed, and something is said of it, or of one that he left.</summary>
    public void CueBeaten()
    {
        if (!batting.IsBatAway && !play.edgeCatch)
        {
            play.strikerScript.RueTheMiss();
        }
        // Of a ball that has been scored nothing more is said, and nobody praises him for leaving a free hit.
        if (play.wideBall || play.overStepBall || play.edgeCatch || play.report is not null || (play.lineFreeHit && batting.IsBatAway))
        {
            return;
        }
        var isShort = play.ballSpotHeight is >= 1.25f and <= 1.94f && play.GameModelScript.Scorer.currentBall <= 3;
        if (batting.shotPlayed == "WellLeftNormalHeight")
        {
            PraiseTheLeave(play.Rules);
        }
        else if (!batting.IsBatAway)
        {
            Sound?.PlayOneTimeCrowdAmbience(0);
            Say(new Cue(CueEvent.Beaten));
        }
        else if (isShort && Dice.ForShow.Below(0, 3) == 1)
        {
            Say(new Cue(CueEvent.ShortBallLeft));
        }
    }

    /// <summary>In a contest nobody does: each ball is there to be hit.</summary>
    public static void PraiseTheLeave(MatchRules rules) => Say(rules.HasMilestones ? new Cue(CueEvent.LeftAlone) : null);
}
