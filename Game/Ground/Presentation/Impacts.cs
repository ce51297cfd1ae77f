namespace Game;

/// <summary>What flies up: dust where the ball pitches, grass where somebody slides, and the effects that the player has chosen.</summary>
public sealed class Impacts(FieldOfPlay play, Batting batting, Dressing dressing, Fielding fielding, SeenHands seenHands)
{
    private readonly SceneObject pitchDust = FieldOfPlay.At("PitchDust");
    private readonly Skid skid = new(FieldOfPlay.At("Skid"));

    /// <summary>The ball has taken its last step: it is seen where it is, and what it meets shows.</summary>
    public void ShowTheBall()
    {
        play.seenBall.Step(seenHands.BringHandsToBall(), play.Ball.Hand is not null);
        if (play.seenBall.Turns)
        {
            // One that has not pitched yet would take the bowler's trail along.
            ParticleRendererManager.StopRendering(ParticleTriggerTypes.BallTrail);
        }
        if (play.seenBall.IsHit)
        {
            play.Tape.NoteContact();
            ShowPowerShot();
        }
    }

    /// <summary>The ball pitches where it is.</summary>
    public void ShowPitching()
    {
        (pitchDust.Position, pitchDust.On) = (play.ballTransform.Position, false);
        pitchDust.On = true;
        ParticleRendererManager.StopRendering(ParticleTriggerTypes.BallTrail);
    }

    /// <summary>Only those who go for the ball, run or keep wicket ever throw themselves down.</summary>
    public void ShowSkids() =>
        skid.Step([.. fielding.ActiveFielders.Select(static fielder => fielder.Body), play.wicketKeeperTransform, play.batsmanTransform, play.runnerTransform]);

    /// <summary>A replay shows all of it at its moments.</summary>
    public void ShowAgain()
    {
        var tape = play.Tape;
        if (tape.Passes(tape.Release))
        {
            ParticleRendererManager.RenderParticle(ParticleTriggerTypes.BallTrail, play.ballTransform.Position);
        }
        if (tape.Passes(tape.Pitch))
        {
            ShowPitching();
        }
        if (tape.Passes(tape.Contact))
        {
            ParticleRendererManager.StopRendering(ParticleTriggerTypes.BallTrail);
            ShowPowerShot();
        }
        if (tape.Passes(tape.Bails))
        {
            dressing.LightUp(dressing.brokenWicket!);
        }
        if (tape.Passes(tape.Outcome))
        {
            ParticleRendererManager.StopRenderingAll();
        }
    }

    /// <summary>The striker goes after the ball.</summary>
    private void ShowPowerShot()
    {
        if (batting.HasLofted && play.UserBats)
        {
            ParticleRendererManager.StopRenderingAll();
            ParticleRendererManager.RenderParticle(ParticleTriggerTypes.ImpactHit, play.seenBall.Place);
            ParticleRendererManager.RenderParticle(ParticleTriggerTypes.ImpactTrail, play.seenBall.Place);
        }
    }
}
