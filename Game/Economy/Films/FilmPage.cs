/*
 * Flies a camera over the scene for twelve seconds and reports the outcome through one of two
 * callbacks. Play stores the callbacks, takes over the back action and switches the owner on; Step
 * then counts the time until the reward is due, while Leave ends the flight early. Both ways run
 * through End, which undoes what Play has set up.
 */
namespace Game;

/// <summary>The film: the camera flies over the ground of the present scene, whatever game time does. It can be left, for nothing.</summary>
internal sealed class FilmPage : Screen
{
    private const float Length = 12;

    private readonly Text seconds = new("", TextStyle.Number.At(30));
    private SceneObject? camera;
    private Action? rewarded, failed, back;
    private float watched;
    private bool isAway;

    public override int Order => PageLayer.Film;

    public override bool TakesKeys => true;

    public override bool Covers => true;

    public void Play(Action rewarded, Action? failed)
    {
        this.rewarded = rewarded;
        this.failed = failed;
        watched = 0;
        isAway = false;
        // Kept so that End can give the page beneath its own back action again.
        back = OLNavigationCn.GetCurrentBackAction();
        OLNavigationCn.AddBackCallBack(Leave);
        camera = new SceneObject("FilmCamera");
        camera.Add(new Camera { FieldOfView = 48 });
        Fly(0);
        Owner.On = true;
    }

    /// <summary>Nobody watches in a minimised window, nor while the machine sleeps.</summary>
    protected override void Step()
    {
        watched += isAway ? 0 : Clock.Step;
        var part = watched / Length;
        Fly(part);
        if (part >= 1)
        {
            End(rewarded);
        }
    }

    protected override Widget Layout() => new Layers(
        new Layers { Blocks = true },
        new Row(12, new Plate(new Skin(Tone.Ink.Fade(.72f), Radius: 8), (16, 6), new Row(10, Icon.Film.Sized(24, Tone.Optic), seconds)),
            Page.Sign(Icon.Close, Leave, 50).Named("Close")).At(1, 0, -40, 24),
        new Text("Your reward waits at the end of the flight", TextStyle.Heading) { Glow = true }.At(.5f, 1, 0, -40));

    protected override void AppPaused(bool paused) => isAway = paused;

    private void Leave() => End(failed);

    /// <summary>
    /// The callback comes last: it may start another film, which needs the owner off, and whose
    /// camera and back action a later clean-up would take away.
    /// </summary>
    private void End(Action? then)
    {
        Owner.On = false;
        camera?.Remove();
        if (back is not null)
        {
            OLNavigationCn.AddBackCallBack(back);
        }
        then?.Invoke();
    }

    /// <summary>From above the stands down to the pitch, once round, while the seconds run out.</summary>
    private void Fly(float part)
    {
        // Half way it shows 6; the lower bound keeps the last frame at 1 instead of 0.
        seconds.Value = $"{Math.Max(1, (int)MathF.Ceiling(Length * (1 - part)))}";
        var (turn, way) = (MathF.Tau * (.15f + .8f * part), Ease.InOutSine(Math.Clamp(part, 0, 1)));
        // Distance shrinks from 78 to 26 and height from 34 to 6, while the turn goes from 54 to
        // 342 degrees.
        var (distance, height) = (78 - 52 * way, 34 - 28 * way);
        camera!.Position = new Vector3(MathF.Sin(turn) * distance, height, MathF.Cos(turn) * distance);
        var yaw = float.RadiansToDegrees(turn) + 180;
        // The tilt is that of a line to a point 1.5 above the centre: about 22.6 degrees at the
        // start, 9.8 at the end.
        camera.Angles = new Vector3(float.RadiansToDegrees(MathF.Atan2(height - 1.5f, distance)), yaw, 0);
    }
}
