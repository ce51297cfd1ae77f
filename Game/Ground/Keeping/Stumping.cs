namespace Game;

/// <summary>The keeper has the ball and the striker stands outside his ground.</summary>
public sealed class Stumping(
    FieldOfPlay play, BallEnd ballEnd, Batting batting, Celebrations celebrations, Dressing dressing, GroundCues groundCues, Umpiring umpiring)
{
    private bool isStumped;

    public bool isStumpingAppeal { get; private set; }

    public bool CanStump()
    {
        var frontFoot = play.IsRightHander ? play.batsmanRightLegEdge : play.batsmanLeftLegEdge;
        return play.IsSpinner && !play.edgeCatch && !play.lineFreeHit
            && StumpingRule.Invites(batting.batsmanAnimation, frontFoot.Position.Z);
    }

    /// <summary>The striker turns back and the keeper steps up: who is first?</summary>
    public void GoForStumps()
    {
        play.wicketKeeperStatus = KeeperStatus.StumpingAttempt;
        play.fielderScript[10].CustomCrossFadeAnimation("FielderCelebration_3", .1f);
        var keeper = play.wicketKeeperTransform;
        keeper.StopTweens();
        if (keeper.Position.Z > 10.5f)
        {
            keeper.MoveTo(keeper.Position with { Z = Math.Max(10.4f, keeper.Position.Z - .6f) }, .15f);
        }
        play.wicketKeeperAnimation.setSpeed(1.75f);
        play.wicketKeeperAnimation.crossFadeCatch("Stumping", .1f);

        var striker = play.batsmanTransform.Position;
        if (striker.Z < FieldOfPlay.creaseEdge - .4f)
        {
            var home = new Vector3(striker.X <= 0 ? -.75f : .75f, 0, play.ballSpotAtStump.Position.Z);
            play.batsmanTransform.Angles = Aim.Angles(striker, home) with { X = 0 };
            play.strikerScript._playAnimation("ReturnToStump");
            play.strikerScript.setAnimationSpeed(Dice.Real(.8f, 1.3f));
        }
        // The crowd rises a moment after the keeper.
        GroundCues.Sound?.delayBeforeProceeding = .2f;
        GroundCues.Sound?.SwitchToCrowdAmbience(2, .05f);
    }

    /// <summary>The bails come off as his gloves get there.</summary>
    public void Stump()
    {
        if (!play.wicketKeeperAnimation.IsWicketKeeperStumping())
        {
            return;
        }
        play.wicketKeeperStatus = KeeperStatus.LoopEnd;
        dressing.BreakApart(play.stump1, StumpsRule.BailsOff);
        ballEnd.EndWith(play.overStepBall ? ballEnd.EndTaken() : AppealForStumping());
    }

    /// <summary>The bails are off: where his feet and bat are now decides.</summary>
    private IEnumerator<Wait> AppealForStumping()
    {
        isStumpingAppeal = true;
        isStumped = play.ChooseStumped();
        var isBatUp = play.batEdgeGO.Position.Y > .12f;
        celebrations.makeFieldersToAppeal(play.sideUmpireTransform);
        GroundCues.PlayFielderAppealSound(isStumped);
        GroundCues.Cheer();
        if (play.wideBall)
        {
            yield return 1;
            yield return play.Run(umpiring.SignalBall());
        }
        yield return 1.5f;
        umpiring.FilmSideUmpire();
        if (play.Rules.HasReviewsOfStumpings && (isStumped || !isBatUp || Dice.Below(1, 100) > 74))
        {
            CONTROLLER.stumpingAttempted = true;
            play.sideUmpireAnimation.play("3rd Umpire");
            GroundCues.Say(new Cue(CueEvent.StumpingAppeal));
            GroundCues.Say(new Cue(CueEvent.ThirdUmpireAsked));
            yield return 2.75f;
            yield return play.Run(play.AskThirdUmpire(isStumped, 3));
        }
        else
        {
            play.sideUmpireAnimation.play(isStumped ? "Out" : "NotOut");
            AnimationManager.ChangeAndPlayAnimation(isStumped ? SpriteList.StumpedSprite : SpriteList.NotOutSprite);
            groundCues.CueDecision(isStumped);
            if (isStumped)
            {
                celebrations.CheerWicket();
            }
            yield return 2;
        }
        ballEnd.ReportBall(Verdict);
    }

    /// <summary>How the ball counts after the appeal.</summary>
    public BallReport Verdict => isStumped ? ballEnd.BallAsItStands with { Wicket = WicketType.Stumped, Out = CONTROLLER.StrikerIndex } : ballEnd.BallAsItStands;

    /// <summary>Whether the striker is out of his ground as the bails come off.</summary>
    public bool ChooseStumped() =>
        !ballEnd.IsWon && StumpingRule.IsOut(play.batEdgeGO.Position, play.batsmanLeftLegEdge.Position.Z, play.batsmanRightLegEdge.Position.Z);

    public void ResetStumping() => isStumped = isStumpingAppeal = CONTROLLER.stumpingAttempted = false;
}
