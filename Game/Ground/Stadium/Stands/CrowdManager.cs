namespace Game;

/// <summary>
/// Lets the spectators move: nine materials, each with eight moments of cheering in its texture, of which it shows one at
/// a time. Some always stir; for a four they clap and some get up, and when the ball flies over the rope or somebody is out, nearly
/// all jump up with their arms in the air. They settle slowly.
/// </summary>
public sealed class CrowdManager : Component
{
    /// <summary>Pictures of the crowd in a second.</summary>
    public const float FPS = 12;

    private const int Moments = 8;
    private const float yOffsetIncrement = 1f / Moments;

    /// <summary>Metres from the middle, beyond which a ball is nearer to one stand than to the others.</summary>
    private const float FarOut = 45;

    /// <summary>Radians in a second that joy runs round the stands, to either side.</summary>
    private const float SpreadSpeed = 1.3f;

    private const float RisingSeconds = .4f;
    private const float SettlingSeconds = 5;

    /// <summary>What a four is worth, for 1 that a six is.</summary>
    private const float Four = .45f;

    /// <summary>The spectators see where the ball comes down.</summary>
    private const float SecondsAhead = .9f;

    /// <summary>Metres that it flies at most between two pictures.</summary>
    private const float LongestWay = 4;

    private readonly int[] currentCheerFrameIndexArray = new int[9];
    private float lastframeExecutionTime;
    private Vector2 lastBall;

    /// <summary>Where joy broke out, seen from the middle, and how long ago.</summary>
    private Vector2 source;
    private float joySeconds = float.PositiveInfinity;

    /// <summary>The shirt of those who have nothing to cheer, and 1 once there are any.</summary>
    private Vector4 beaten;

    /// <summary>From 0 while nothing happens to 1 after a six or a wicket.</summary>
    public float Excitement { get; set; }

    public Material[] crowdMaterials { get; } = [.. Enumerable.Range(0, 9).Select(static _ => new Material())];

    /// <summary>Once the stands have said where people sit on grass, and before the first picture, which can come before the first step.</summary>
    public void ResetCrowdTextures()
    {
        for (var strip = 0; strip < crowdMaterials.Length; strip++)
        {
            var isOnGrass = crowdMaterials[strip].Values.TryGetValue("uLawn", out var lawn) && lawn.X > 0;
            crowdMaterials[strip].Texture =
                Assets.Read<Texture>($"Ground/Textures/Crowd/{CrowdPictures.NameNow(isOnGrass ? CrowdPictures.Lawn : CrowdPictures.Stands)}");
            currentCheerFrameIndexArray[strip] = 1;
        }
    }

    public void AnimateCheerCrowd()
    {
        if (Clock.Now <= lastframeExecutionTime + 1 / FPS)
        {
            return;
        }
        lastframeExecutionTime = Clock.Now;
        var mood = new Vector4(MathF.Min(.8f, .22f + 1.3f * Excitement), Excitement, .5f + Excitement, 0);
        var ball = Ball;
        // The cosine up to which people join in; those opposite must do so too.
        var spread = new Vector4(source, MathF.Cos(MathF.Min(MathF.PI, joySeconds * SpreadSpeed)) - .2f, 0);
        for (var strip = 0; strip < crowdMaterials.Length; strip++)
        {
            crowdMaterials[strip].Values["uMood"] = mood;
            crowdMaterials[strip].Values["uBall"] = ball;
            crowdMaterials[strip].Values["uSpread"] = spread;
            crowdMaterials[strip].Values["uBeaten"] = beaten;
            ref var moment = ref currentCheerFrameIndexArray[strip];
            crowdMaterials[strip].Offset = new Vector2(0, 1 - yOffsetIncrement * moment);
            moment = moment % Moments + 1;
        }
    }

    /// <summary>Where the ball will be in a moment, how far from there people rise, and how much: the nearer to the stands, the more.</summary>
    private Vector4 Ball
    {
        get
        {
            var place = GroundPlay.Live?.ballTransform?.Position ?? default;
            var (now, way) = (new Vector2(place.X, place.Z), new Vector2(place.X, place.Z) - lastBall);
            lastBall = now;
            // A ball that was thrown back to the bowler has not flown there.
            var soon = now + (way.Length() < LongestWay ? way * FPS * SecondsAhead : default);
            return new Vector4(soon.X, soon.Y, 34, Math.Clamp((soon.Length() - 42) / 24, 0, 1));
        }
    }

    protected override void Begin() => lastframeExecutionTime = Clock.Now;

    /// <summary>Cameras in the stands, at night.</summary>
    private Flashes? Cameras => Scene.Current.Find("Stadium/NightStadium")?.Get<Flashes>();

    protected override void Step()
    {
        var (isOverRope, isCheered) = (lastBall.Length() > Boundary.Rope, Clock.Now < GroundPlay.Live?.Celebrations.Cheered.Until);
        // A wide or a bye has its word too, and nobody gets up for it.
        var hasCause = isOverRope || isCheered || (AnimationManager.Instance is { IsPlaying: true } && GroundPlay.Live is { ballOnboundaryLine: true });
        if (isOverRope || isCheered)
        {
            var shirt = ClubColours.Of(isCheered ? GroundPlay.Live!.Celebrations.Cheered.Beaten : CONTROLLER.BowlingTeamIndex).Main;
            beaten = new Vector4(shirt.Red, shirt.Green, shirt.Blue, 255) / 255;
        }
        else if (Excitement == 0)
        {
            beaten = default;
        }
        if (hasCause && Excitement == 0)
        {
            // What happens in the middle all see at once.
            (source, joySeconds) = lastBall.Length() > FarOut ? (Vector2.Normalize(lastBall), 0f) : (Vector2.Zero, float.PositiveInfinity);
        }
        joySeconds += Clock.Delta;
        var worth = !hasCause ? 0 : GroundPlay.Live is { ballOnboundaryLine: true, BallInPlay.canBe4or6: 4 } ? Four : 1;
        Excitement =
            Excitement < worth ? MathF.Min(worth, Excitement + Clock.Delta / RisingSeconds) : MathF.Max(worth, Excitement - Clock.Delta / SettlingSeconds);
        if (Cameras is { } flashes)
        {
            flashes.Share = .004f + .022f * Excitement;
        }
        if (GraphicsController.Chosen.HasLivelyCrowd)
        {
            AnimateCheerCrowd();
        }
        else
        {
            StaySeated();
        }
    }

    /// <summary>Whatever moved them last would go on for ever, also in the next match. Nor do they look where the ball is.</summary>
    private void StaySeated()
    {
        lastBall = default;
        foreach (var strip in crowdMaterials)
        {
            strip.Values["uMood"] = strip.Values["uBall"] = default;
        }
    }
}
