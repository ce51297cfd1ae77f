namespace Game;

/// <summary>A ball flies before the menu's camera with the effect that the player looks at in the store, again and again.</summary>
public sealed class ParticlePreviewManager : Component
{
    public static ParticlePreviewManager? instance;

    /// <summary>From where to where in metres before the camera, and in how many seconds; then the trail fades.</summary>
    private static readonly (Vector3 From, Vector3 To, float Seconds)
        bowled = (new(-3.4f, .8f, 4), new(1.5f, .15f, 4), .62f), struck = (new(-1.3f, -.35f, 4.2f), new(4.2f, 1.9f, 6.5f), .75f);

    private const float Again = 2.1f, Bulge = .55f;

    /// <summary>The ball is near, but small: it is shown larger than it is.</summary>
    private const float BallSize = 2.5f;

    private SceneObject? ball;
    private Camera? camera;
    private bool isTrail;
    private float since;

    private ParticleRendererBase[] renderers = [];

    /// <summary>False while another page lies over the store: then no ball flies behind its letters, and the ground is soft again.</summary>
    public bool IsSeen { get; set; } = true;

    /// <param name="kind"><see cref="Effects.Trails"/> or <see cref="Effects.Hits"/>.</param>
    public void RenderParticle(int kind, int effect)
    {
        StopShowingPreview();
        camera = Camera.Current;
        if (camera is null)
        {
            return;
        }
        (camera.IsSoft, isTrail, since) = (false, kind == Effects.Trails, -Again);
        ball = new SceneObject("PreviewBall", camera.Owner);
        var skin = new SceneObject("BallSkin", ball);
        BallLook.Dress(skin);
        skin.LocalScale = new Vector3(BallSize);
        // A trail that went on with the camera would never end.
        var stage = new SceneObject("PreviewEffects");
        renderers = isTrail
            ? [stage.Add(new BowlerBallTrailRenderer(ball))]
            : [stage.Add(new BatsmanImpactHitRenderer()), stage.Add(new BatsmanImpactTrailRenderer(ball, EffectLooks.HitTrails))];
        Array.ForEach(renderers, renderer => renderer.CurrentEquippedIndex = effect);
    }

    public void StopShowingPreview()
    {
        if (ball is not null)
        {
            renderers[0].Owner.Remove();
            ball.Remove();
            (ball, camera!.IsSoft) = (null, true);
        }
    }

    protected override void Ready() => instance = this;

    protected override void Removed() => instance = instance == this ? null : instance;

    protected override void Step()
    {
        if (ball is null)
        {
            return;
        }
        (camera!.IsSoft, since) = (!IsSeen, IsSeen ? since : -Again);
        var (from, to, seconds) = isTrail ? bowled : struck;
        var begins = IsSeen && Clock.Real - since >= Again;
        since = begins ? Clock.Real : since;
        var part = (Clock.Real - since) / seconds;
        ball.On = part < 1;
        ball.LocalPosition = Vector3.Lerp(from, to, MathF.Min(part, 1)) + Vector3.UnitY * (isTrail ? Bulge * MathF.Sin(MathF.PI * MathF.Min(part, 1)) : 0);
        foreach (var renderer in renderers)
        {
            if (begins)
            {
                renderer.RenderParticle(ball.Position, film: null);
            }
            else if (part >= 1)
            {
                renderer.StopRendering();
            }
        }
    }
}
