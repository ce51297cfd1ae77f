namespace Game;

/// <summary>Two slow looks at the empty ground, over which a match introduces itself.</summary>
public sealed class GroundPreview : Component
{
    private static readonly (Shot Shot, float Seconds)[]
        groundIntroCam1 =
        [
            (new(new(30, 1, -60), default, 45) { Turns = new(0, 3.5f, 0) }, 3),
            (new(new(16, 5, -65), default, 35) { Moves = new(1.25f, 0, 1.75f), Turns = new(-.75f, -2.5f, 0) }, 3),
        ],
        groundIntroCam2 =
        [
            (new(new(-5, 2, 20), new(-5, 170, 0), 40) { Moves = new(0, 0, -3.5f), Turns = new(0, -1.25f, 0) }, 5),
            (new(new(-23.75f, 2.5f, -4.5f), new(-2.5f, 80, 0), 45) { Moves = new(-1.5f, 0, 0), Turns = new(0, .25f, 0) }, 5),
        ];

    private readonly Queue<(Shot Shot, float Seconds)> shots = new();
    private Camera? camera;
    private Action? over;
    private float since;

    /// <param name="then">Called once, however the preview ends.</param>
    public void Show(Action then)
    {
        camera = Scene.Current.Find("IntroCamera")?.Get<Camera>();
        over = then;
        shots.Clear();
        shots.Enqueue(Dice.ForShow.OneOf(groundIntroCam1));
        shots.Enqueue(Dice.ForShow.OneOf(groundIntroCam2));
        Begin(shots.Peek().Shot);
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
        if (Clock.Now > since + shots.Peek().Seconds)
        {
            shots.Dequeue();
            if (shots.Count == 0)
            {
                End();
                return;
            }
            Begin(shots.Peek().Shot);
        }
        if (camera is not null)
        {
            shots.Peek().Shot.Go(camera);
        }
    }

    private void Begin(Shot shot)
    {
        since = Clock.Now;
        if (camera is not null)
        {
            camera.Enabled = true;
            shot.Take(camera);
        }
    }
}
