namespace Game;

/// <summary>What the ball throws up: dust where it pitches, and the effects that the player has chosen.</summary>
public abstract partial class GroundPlay
{
    public readonly SceneObject pitchDust = At("PitchDust");

    public SeenBall seenBall => field ??= new(Ball, At("Ball/Seen"), At("Batsman/Bat/Middle"), At("Batsman/Bat/Toe"));

    private readonly Skid skid = new(At("Skid"));

    private void ShowTheBall()
    {
        seenBall.Step(SeenHands.BringHandsToBall(), Ball.Hand is not null);
        if (seenBall.Turns)
        {
            // One that has not pitched yet would take the bowler's trail along.
            ParticleRendererManager.StopRendering(ParticleTriggerTypes.BallTrail);
        }
        if (seenBall.IsHit)
        {
            Tape.NoteContact();
            ShowPowerShot();
        }
    }

    /// <summary>Only those who go for the ball, run or keep wicket ever throw themselves down.</summary>
    private void ShowSkids() => skid.Step([.. Fielding.ActiveFielders.Select(static fielder => fielder.Body), wicketKeeperTransform, batsmanTransform, runnerTransform]);

    /// <summary>He goes after the ball.</summary>
    private void ShowPowerShot()
    {
        if (Batting.HasLofted && UserBats)
        {
            ParticleRendererManager.StopRenderingAll();
            ParticleRendererManager.RenderParticle(ParticleTriggerTypes.ImpactHit, seenBall.Place);
            ParticleRendererManager.RenderParticle(ParticleTriggerTypes.ImpactTrail, seenBall.Place);
        }
    }

    /// <summary>A replay shows all of it at its moments.</summary>
    public void ShowImpactsAgain()
    {
        var ball = ballTransform.Position;
        if (Tape.Passes(Tape.Release))
        {
            ParticleRendererManager.RenderParticle(ParticleTriggerTypes.BallTrail, ball);
        }
        if (Tape.Passes(Tape.Pitch))
        {
            Burst(pitchDust, ball);
            ParticleRendererManager.StopRendering(ParticleTriggerTypes.BallTrail);
        }
        if (Tape.Passes(Tape.Contact))
        {
            ParticleRendererManager.StopRendering(ParticleTriggerTypes.BallTrail);
            ShowPowerShot();
        }
        if (Tape.Passes(Tape.Bails))
        {
            Dressing.LightUp(Dressing.brokenWicket!);
        }
        if (Tape.Passes(Tape.Outcome))
        {
            ParticleRendererManager.StopRenderingAll();
        }
    }

    public static void Burst(SceneObject effect, Vector3 place)
    {
        (effect.Position, effect.On) = (place, false);
        effect.On = true;
    }
}
