/*
 * Plays out a stumping, from the chance to the reported ball. CanStump tests whether there is one,
 * and GoForStumps sets the keeper's status and starts both men moving. Stump breaks the wicket
 * once the keeper's clip gets there and passes on to the timed AppealForStumping. The verdict is
 * kept in isStumped, which ResetStumping must clear before another ball.
 */
namespace Game;

/// <summary>The keeper has the ball and the striker stands outside his ground.</summary>
public abstract partial class GroundPlay
{
    public bool isStumped;

    private bool isStumpingAppeal;

    protected virtual bool CanStump()
    {
        var frontFoot = IsRightHander ? batsmanRightLegEdge : batsmanLeftLegEdge;
        return IsSpinner && !edgeCatch && !lineFreeHit
            && StumpingRule.Invites(batsmanAnimation, frontFoot.Position.Z);
    }

    /// <summary>The striker turns back and the keeper steps up: who is first?</summary>
    private void GoForStumps()
    {
        wicketKeeperStatus = KeeperStatus.StumpingAttempt;
        fielderScript[10].CustomCrossFadeAnimation("FielderCelebration_3", .1f);
        var keeper = wicketKeeperTransform;
        keeper.StopTweens();
        // Brings him up to .6 nearer but not past 10.4: from 11.5 he goes to 10.9, from 10.8 only
        // to 10.4.
        if (keeper.Position.Z > 10.5f)
        {
            keeper.MoveTo(keeper.Position with { Z = Math.Max(10.4f, keeper.Position.Z - .6f) }, .15f);
        }
        wicketKeeperAnimation.setSpeed(1.75f);
        wicketKeeperAnimation.crossFadeCatch("Stumping", .1f);

        var striker = batsmanTransform.Position;
        if (striker.Z < creaseEdge - .4f)
        {
            var home = new Vector3(striker.X <= 0 ? -.75f : .75f, 0, ballSpotAtStump.Position.Z);
            batsmanTransform.Angles = Aim.Angles(striker, home) with { X = 0 };
            strikerScript._playAnimation("ReturnToStump");
            // The random speed varies how soon he is back, and so can change what ChooseStumped
            // finds.
            strikerScript.setAnimationSpeed(Dice.Real(.8f, 1.3f));
        }
        Sound?.SwitchToCrowdAmbience(2, .05f);
    }

    /// <summary>
    /// Does nothing until the keeper's clip reaches the stumps or is over, so it has to be called
    /// repeatedly. After an overstepped ball the bails still come off, but no stumping is judged.
    /// </summary>
    private void Stump()
    {
        if (!wicketKeeperAnimation.IsWicketKeeperStumping() && !IsKeeperClipOver)
        {
            return;
        }
        wicketKeeperStatus = KeeperStatus.LoopEnd;
        BreakApart(stump1, StumpsRule.BailsOff);
        EndWith(overStepBall ? EndTaken() : AppealForStumping());
    }

    /// <summary>The bails are off: where his feet and bat are now decides.</summary>
    private IEnumerator<Wait> AppealForStumping()
    {
        isStumpingAppeal = true;
        // Judged before the first wait, while bat and feet are where the falling bails found them.
        isStumped = ChooseStumped();
        var isBatUp = batEdgeGO.Position.Y > .12f;
        makeFieldersToAppeal();
        PlayFielderAppealSound(isStumped);
        Cheer();
        if (wideBall)
        {
            yield return 1;
            yield return Run(SignalBall());
        }
        yield return 1.5f;
        FilmSideUmpire();
        // A striker who is out, or whose bat is down, goes to the third umpire; a clear not out
        // does so about one time in four.
        if (Rules.HasReviewsOfStumpings && (isStumped || !isBatUp || Dice.Below(1, 100) > 74))
        {
            CONTROLLER.stumpingAttempted = true;
            sideUmpireAnimation.play("3rd Umpire");
            Say(new Cue(CueEvent.Stumping, 0));
            yield return 2.75f;
            yield return Run(AskThirdUmpire(isStumped, 3));
        }
        else
        {
            sideUmpireAnimation.play(isStumped ? "Out" : "NotOut");
            AnimationManager.ChangeAndPlayAnimation(isStumped ? SpriteList.StumpedSprite : SpriteList.NotOutSprite);
            yield return 2;
        }
        Say(new Cue(CueEvent.Stumping, isStumped ? 2 : 1));
        ReportBall(isStumped ? BallAsItStands with { Wicket = WicketType.Stumped, Out = CONTROLLER.StrikerIndex } : BallAsItStands);
    }

    /// <summary>Whether the striker is out of his ground as the bails come off.</summary>
    protected virtual bool ChooseStumped() =>
        StumpingRule.IsOut(batEdgeGO.Position, batsmanLeftLegEdge.Position.Z, batsmanRightLegEdge.Position.Z);

    private void ResetStumping() => isStumped = isStumpingAppeal = CONTROLLER.stumpingAttempted = false;
}
