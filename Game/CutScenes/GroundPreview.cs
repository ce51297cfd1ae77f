namespace Game;

/// <summary>Two slow looks at the empty ground, over which a match introduces itself.</summary>
public sealed class GroundPreview : Component
{
    private static readonly Shot[]
        groundIntroCam1 =
        [
            new(new(30, 1, -60), default, View: 45, Seconds: 3) { Turns = new(0, 3.5f, 0) },
            new(new(16, 5, -65), default, View: 35, Seconds: 3) { Moves = new(1.25f, 0, 1.75f), Turns = new(-.75f, -2.5f, 0) },
        ],
        groundIntroCam2 =
        [
            new(new(-5, 2, 20), new(-5, 170, 0), View: 40, Seconds: 5) { Moves = new(0, 0, -3.5f), Turns = new(0, -1.25f, 0) },
            new(new(-23.75f, 2.5f, -4.5f), new(-2.5f, 80, 0), View: 45, Seconds: 5) { Moves = new(-1.5f, 0, 0), Turns = new(0, .25f, 0) },
        ];

    private readonly Queue<Shot> shots = new();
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
        Place(shots.Peek());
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
            Place(shots.Peek());
        }
        camera?.Owner.Position += shots.Peek().Moves * Clock.Delta;
        camera?.Owner.Angles += shots.Peek().Turns * Clock.Delta;
    }

    private void Place(Shot shot)
    {
        since = Clock.Now;
        if (camera is not null)
        {
            (camera.Enabled, camera.FieldOfView) = (true, shot.View);
            (camera.Owner.Position, camera.Owner.Angles) = (shot.Place, shot.Angles);
        }
    }

    /// <summary>Metres and degrees by which the camera moves in a second.</summary>
    private sealed record Shot(Vector3 Place, Vector3 Angles, float View, float Seconds)
    {
        public Vector3 Moves { get; init; }

        public Vector3 Turns { get; init; }
    }
}
