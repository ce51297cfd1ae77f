namespace Game;

/// <summary>A burst where the bat meets the ball.</summary>
public sealed class BatsmanImpactHitRenderer() : ParticleRendererBase(EffectLooks.Hits)
{
    public override void RenderParticle(Vector3 position, SceneObject? film)
    {
        if (Equipped is { } burst)
        {
            Begin(burst, position);
        }
    }
}

/// <summary>A trail that follows the ball, and fades where it is left behind.</summary>
public class BatsmanImpactTrailRenderer(SceneObject ball, IReadOnlyList<EffectLook> looks) : ParticleRendererBase(looks)
{
    private bool enableTrail;

    public override void RenderParticle(Vector3 position, SceneObject? film)
    {
        if (Equipped is { } trail)
        {
            trail.PutUnder(ball, stay: false);
            Begin(trail, position);
            enableTrail = true;
        }
    }

    public override void StopRendering()
    {
        if (enableTrail)
        {
            Equipped!.PutUnder(Owner, stay: true);
            enableTrail = false;
            Stopped(Equipped.Position);
        }
    }

    protected virtual void Stopped(Vector3 place)
    {
    }
}

/// <summary>The trail of a bowled ball ends in a flash where it pitches.</summary>
/// <param name="highest">A trail that ends higher up, in a hand or at a bat, ends without one.</param>
public sealed class BowlerBallTrailRenderer(SceneObject ball, float highest = float.PositiveInfinity) : BatsmanImpactTrailRenderer(ball, EffectLooks.Trails)
{
    private SceneObject impact = null!;

    protected override void Ready()
    {
        base.Ready();
        impact = EffectLooks.PitchImpact.Make("PitchImpact", Owner);
    }

    protected override void Stopped(Vector3 place)
    {
        if (place.Y < highest)
        {
            Begin(impact, place);
        }
    }
}

/// <summary>Fountains along the rope, there where the camera looks.</summary>
public sealed class BoundaryFXRenderer() : ParticleRendererBase([])
{
    private const int NumberOfEmitters = 7;

    /// <summary>Metres from the middle, and degrees from the first to the last: the umpire's long lens shows about 18 metres there.</summary>
    private const float Radius = 67, TotalArcAngle = 24;

    private SceneObject row = null!;

    public override void RenderParticle(Vector3 position, SceneObject? film)
    {
        if (film is not null)
        {
            var aside = film.ToLocal(default).X; // the middle of the ground, which the row goes round
            row.Angles = new Vector3(0, film.Angles.Y - float.RadiansToDegrees(MathF.Asin(aside / Radius)), 0);
            row.On = false;
            row.On = true;
        }
    }

    public override void StopRendering() => row.On = false;

    protected override void Ready()
    {
        row = new SceneObject("Boundary FX Root", Owner) { On = false };
        for (var emitter = 0; emitter < NumberOfEmitters; emitter++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(TotalArcAngle * ((float)emitter / (NumberOfEmitters - 1) - .5f)));
            var fountain = EffectLooks.Fountain.Make($"Fountain{emitter}", row);
            (fountain.LocalPosition, fountain.On) = (new Vector3(Radius * sin, 0, Radius * cos), true);
        }
    }
}
