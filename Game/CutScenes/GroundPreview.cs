namespace Game;

/// <summary>A slow look at the empty ground, over which both elevens are read.</summary>
public sealed class GroundPreview : Component
{
    private const float Seconds = 5;

    private static readonly Shot[] looks =
    [
        new(new(-5, 2, 20), new(-5, 170, 0), 40) { Moves = new(0, 0, -3.5f), Turns = new(0, -1.25f, 0) },
        new(new(-23.75f, 2.5f, -4.5f), new(-2.5f, 80, 0), 45) { Moves = new(-1.5f, 0, 0), Turns = new(0, .25f, 0) },
    ];

    private Camera? camera;
    private Action? over;
    private Shot look;
    private float since;

    /// <param name="then">Called once, however the preview ends.</param>
    public void Show(Action then)
    {
        camera = Scene.Current.Find("IntroCamera")?.Get<Camera>();
        (over, since, look) = (then, Clock.Now, Dice.ForShow.OneOf(looks));
        camera?.Enabled = true;
        if (camera is not null)
        {
            look.Take(camera);
        }
    }

    /// <summary>Leaves whatever is still to be seen.</summary>
    public void End()
    {
        var then = over;
        over = null;
        camera?.Enabled = false;
        then?.Invoke();
    }

    protected override void Step()
    {
        if (over is null)
        {
            return;
        }
        if (Clock.Now > since + Seconds)
        {
            End();
        }
        else if (camera is not null)
        {
            look.After(Clock.Now - since).Take(camera);
        }
    }
}
