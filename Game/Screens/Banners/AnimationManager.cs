using SkiaSharp;

namespace Game;

/// <summary>Shows the word of a ball's outcome on a shield. Play goes on behind it.</summary>
public sealed class AnimationManager : Screen
{
    /// <summary>On the lower right or left, whichever side the wicket and the ball leave free, and above the score strip.</summary>
    private const float Across = .8f, Down = .64f;

    private const float SlideTime = .12f;

    /// <summary>On the left a long word begins so far from the edge of the picture.</summary>
    private const float Margin = 40;

    /// <summary>So far below it stands beside an umpire, who may stretch out his arm; there is no score strip then.</summary>
    private const float BelowHisArm = 100;

    private readonly Widget shield = Flying(new Drawing(190, 210, DrawShield) { Look = static () => 0 }, Down);
    private readonly Widget burst = new Drawing(420, 420, DrawBurst).At(Across, Down).Faded(0);
    private readonly Text word = new("", TextStyle.Hero, Tone.OnOptic, Side.Middle);
    private readonly Widget ribbon;
    private float since = -BannerPose.Length;
    private Spring slide, sink;
    private float side = 1, depth;

    public AnimationManager() => ribbon = Flying(
        new Plate(new Skin(Tone.Optic, Tone.Optic.Dark(.08f), 4, Slant: Outline.Slant, Shadow: 10), (66, 0), word), Down - .01f);

    public static AnimationManager? Instance { get; private set; }

    public static event Action? Completed;

    public override int Order => PageLayer.Choice;

    public override bool HasTurningParts => true;

    public bool IsPlaying { get; private set; }

    private bool isCovered;

    /// <param name="sprite">The word; see <see cref="SpriteList"/>. A banner under way begins anew with it.</param>
    public static void ChangeAndPlayAnimation(string sprite)
    {
        if (Instance is { } manager && !(CONTROLLER.IsRealTimeMultiplayer && CONTROLLER.gameCompleted))
        {
            manager.Play(sprite);
        }
    }

    /// <summary>Takes the word out of the picture, for a page that tells it itself; null where none shows.</summary>
    public static string? Take()
    {
        if (Instance is not { IsPlaying: true } manager)
        {
            return null;
        }
        manager.since = -BannerPose.Length;
        manager.Step();
        return manager.word.Value;
    }

    /// <summary>The picture cuts to a face, a scene, a replay or the next ball: the word leaves it at once, and is over when it would have been.</summary>
    public static void GiveWay()
    {
        if (Instance is { } manager)
        {
            manager.isCovered = true;
            manager.burst.Alpha = 0;
            manager.shield.Alpha = 0;
            manager.ribbon.Alpha = 0;
        }
    }

    protected override void Ready() => Instance = this;

    protected override void Removed() => (Instance, Completed) = (null, null);

    protected override void Step()
    {
        if (!IsPlaying)
        {
            return;
        }
        var time = Clock.Now - since;
        (side, depth) = (slide.Follow(side, FreeSide(), SlideTime), sink.Follow(depth, FreeDepth, SlideTime));
        foreach (var part in new[] { burst, shield, ribbon })
        {
            var left = (side - 1) / 2 * (2 * Across - 1) * Tree.Box.Width;
            part.LocalPosition = new Vector3(MathF.Max(left, Margin - part.Box.Left), -depth, 0);
        }
        Pose(burst, BannerPose.Burst(time));
        Pose(shield, BannerPose.Shield(time));
        Pose(ribbon, BannerPose.Word(time));
        if (time >= BannerPose.Length)
        {
            IsPlaying = false;
            Completed?.Invoke();
        }
    }

    protected override Widget Layout() => new Layers(burst, shield, ribbon);

    private static Still Flying(Widget part, float down) => new Still(part) { Flies = true }.At(Across, down).Faded(0);

    private void Play(string sprite)
    {
        // The umpire may raise his finger for it later.
        word.Value = IsPlaying && word.Value == SpriteList.HattrickSprite ? word.Value : sprite;
        since = Clock.Now;
        IsPlaying = true;
        isCovered = false;
        side = FreeSide();
        depth = FreeDepth;
        // The word is in the first picture of a new camera already, where the one before has just left.
        Step();
    }

    private static float FreeDepth => GroundPlay.Live is { Umpiring.isUmpireInAction: true } ? BelowHisArm : 0;

    /// <summary>
    /// 1 for the right, -1 for the left: away from an umpire who signals, from the nearest wicket in the picture, or from the
    /// ball. Who is bowled will be seen on the left.
    /// </summary>
    private float FreeSide()
    {
        if (Camera.Current is not { } camera || GroundPlay.Live is not { } ground || ground is { ballStatus: BallStatus.Bowled, Umpiring.isUmpireInAction: false })
        {
            return 1;
        }
        SceneObject[] things = ground.Umpiring.isUmpireInAction
            ? [ground.mainUmpireTransform, ground.sideUmpireTransform]
            : [ground.stump1, ground.stump2, ground.ballTransform];
        var shown = things
            .Select(thing => camera.OnScreen(thing.Position + (ground.Umpiring.isUmpireInAction ? Vector3.UnitY : default)))
            .Where(static at => at.Z > 0 && at.X > 0 && at.X < App.Size.X && at.Y > 0 && at.Y < App.Size.Y)
            .OrderBy(static at => at.Z)
            .ToList();
        var offset = shown is [var first, ..] ? first.X / App.Size.X - .5f : 0;
        return MathF.Abs(offset) < .06f ? MathF.Sign(side) : -MathF.Sign(offset);
    }

    private void Pose(Widget part, BannerPose pose)
    {
        part.Alpha = isCovered ? 0 : pose.Alpha;
        part.LocalScale = new Vector3(pose.Scale * MathF.Cos(pose.Turn * GroundPlay.DEG2RAD), pose.Scale, 1);
        part.LocalAngles = new Vector3(0, 0, pose.Roll);
    }

    private static void DrawShield(SKCanvas canvas, SKRect box)
    {
        var (x, y, width, height) = (box.Left, box.Top, box.Width, box.Height);
        using var shape = Outline.Polygon(
            18, new(x, y), new(x + width, y), new(x + width, y + height * .64f), new(x + width / 2, y + height), new(x, y + height * .64f));
        using var shade = SKShader.CreateLinearGradient(new(x, y), new(x, y + height), [Tone.Slate6, Tone.Ink], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shade };
        canvas.DrawPath(shape, paint);
        paint.Shader = null;
        paint.Color = Tone.Optic;
        paint.IsStroke = true;
        paint.StrokeWidth = 6;
        canvas.DrawPath(shape, paint);
        Icon.Ball.Draw(canvas, SKRect.Create(x + width / 2 - 24, y + 12, 48, 48), Tone.Optic, 1.6f);
    }

    private static void DrawBurst(SKCanvas canvas, SKRect box)
    {
        using var shade = SKShader.CreateRadialGradient(
            new(box.MidX, box.MidY), box.Width / 2, [Tone.Optic.Fade(.7f), Tone.Optic.Fade(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Color = SKColors.Black, Shader = shade };
        canvas.DrawRect(box, paint);
    }
}
