namespace Game;

/// <summary>What bowler, crowd and commentary make of a ball that passes the bat.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Share of "SoClose" in which his hands go up: after a near miss they are there already.</summary>
    private const float HandsGoUp = .17f;

    /// <summary>His hands fly to his head.</summary>
    private static readonly (string Clip, float Speed, float Fade)[] afterNearMiss = [("Defeated1", 1, .15f), ("Disappointed3", 1, .15f)];

    private static readonly (string Clip, float Speed, float Fade)[] afterWide =
    [
        ("defeat", 1, .1f), ("Disappointed2", 1, .1f), ("Frustration1", 1, .1f), ("relieved_sigh", 1, .1f), ("look_away_gesture", 1, .1f),
        ("Defeated1", 1.5f, .1f), ("Defeated2", 1.5f, .1f),
    ];

    /// <summary>The ball is dead, and he walks out what is left of his follow-through.</summary>
    private static readonly (string Clip, float Speed, float Fade)[] afterTake = [("Stares", 1, .15f), ("WipesBrow", 1, .15f), ("ClapsKeeper", 1, .15f)];

    private bool IsBallLeft => shotPlayed is "" or "WellLeftNormalHeight" or "LeaveTheBallBouncer";

    private void ReactToPassingBall(float fromStumps)
    {
        strikerScript.setAnimationSpeed(1);
        if (justMissesTheStump)
        {
            BowlerReacts(afterNearMiss);
            if (!lineFreeHit)
            {
                Sound?.PlayInGroundSounds("disappointment");
            }
        }
        else if (wideBall && fromStumps > .6f)
        {
            BowlerReacts(afterWide);
        }
    }

    private void ReactAsBeatenBowler()
    {
        if (justMissesTheStump)
        {
            fielderScript[10].CustomCrossFadeAnimation("SoClose", .15f, HandsGoUp);
            return;
        }
        if (!wideBall && Dice.ForShow.Real(0, 10) > 5)
        {
            BowlerReacts([("Stares", Dice.ForShow.Real(.9f, 1.1f), .15f), (IsBallLeft ? "WipesBrow" : "SoClose", Dice.ForShow.Real(.9f, 1.1f), .15f)]);
        }
        else if (!wideBall && wicketKeeperAnimationClip.StartsWith("extreme", StringComparison.Ordinal))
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
        fielderScript[10].SetAnimationSpeedBy(speed);
        fielderScript[10].CustomCrossFadeAnimation(clip, fade);
    }

    private void CueCatchBehind()
    {
        Say(new Cue(CueEvent.Catch, KeeperTake.IsDive(wicketKeeperAnimationClip) ? 7 : 8));
        Say(Bowler.WicketsInBallCount % 3 == 1 ? new Cue(CueEvent.Catch, 0) : null);
        Sound?.SwitchToCrowdAmbience(2, .01f);
    }

    /// <summary>The striker looks round for a ball that he has missed, and something is said of it, or of one that he left.</summary>
    private void CueBeaten()
    {
        if (!IsBallLeft && !edgeCatch)
        {
            strikerScript.RueTheMiss();
        }
        if (wideBall || overStepBall || lineFreeHit || edgeCatch)
        {
            return;
        }
        var isShort = ballSpotHeight is >= 1.25f and <= 1.94f && GameModelScript.currentBall <= 3;
        if (shotPlayed == "WellLeftNormalHeight")
        {
            Say(new Cue(CueEvent.LeftAlone, 0));
        }
        else if (!IsBallLeft && shotPlayed is not ("BackFootDefense" or "FrontFootDefense"))
        {
            Groan();
            Say(new Cue(CueEvent.Beaten, 0));
        }
        else if (isShort && Dice.ForShow.Below(0, 3) == 1)
        {
            Say(new Cue(CueEvent.Beaten, 6));
        }
    }
}
