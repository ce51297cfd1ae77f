namespace Game;

/// <summary>The fielders come out onto the ground, each in his own way.</summary>
public sealed class FieldersWalk
{
    private const float WalkOutSeconds = 4;

    /// <summary>Shares of their clips by which they are apart, so that nobody walks in step.</summary>
    private const float OutOfStep = .07f, OneStride = .2f;

    private const float KeepersPace = 1.6f;

    /// <summary>
    /// Fielders 1 to 9, the captain first: where they start, metres a second, and what each does on his way. They come in twos:
    /// two pairs in talk, one that loosens up and looks at the stands, one with the keeper, and two jog behind them.
    /// </summary>
    private static readonly (float X, float Z, float Pace, string Clip)[] lineUp =
    [
        (29.1f, 4.95f, 1.58f, "WalkTalk"), (29.3f, 3.85f, 1.58f, "WalkListen"), (31.8f, 7.3f, 1.58f, "WalkTalk"),
        (41.6f, 3, 3, "Jog"), (31.9f, 6.3f, 1.58f, "WalkStretch"), (31.4f, 2.65f, 1.5f, "WalkLoosen"),
        (41, 1.9f, 2.6f, "Jog"), (31.2f, 1.7f, 1.5f, "WalkLook"), (34.3f, 4.6f, 1.6f, "WalkClap"),
    ];

    /// <summary>The camera goes before them, and sees their faces in the sun.</summary>
    private static readonly Shot[] walkOutShots =
    [
        new(new(9, 1.4f, 4.4f), new(.3f, 90, 0), 5.4f) { Moves = new(-1.4f, .01f, 0) },
        new(new(10, 1.4f, .3f), new(.3f, 78, 0), 5.6f) { Moves = new(-1.55f, 0, .03f) },
        new(new(7, 2.6f, 4.6f), new(3.7f, 90.3f, 0), 6.8f) { Moves = new(-1.4f, -.03f, 0) },
        new(new(10, 1.1f, 8.5f), new(-.55f, 102, 0), 5.6f) { Moves = new(-1.55f, .02f, -.03f) },
    ];

    /// <summary>At first they are seen from behind, with the ground that they come into.</summary>
    private static readonly Shot intoTheGround = new(new(45, 1.2f, -1.5f), new(-8, 292, 0), 42) { Moves = new(-1.6f, .1f, 0) };

    private const float IntoTheGroundSeconds = 1.8f;

    private Shot walkOutShot;
    private float began;

    public static int Shots => walkOutShots.Length;

    public bool IsOver => Clock.Now > began + WalkOutSeconds;

    /// <summary>Everybody stands where he comes from, and walks already.</summary>
    /// <param name="shot">How they are filmed, from 0.</param>
    public void LineUp(GroundPlay ground, int shot)
    {
        for (var slot = 1; slot < GroundPlay.noOfFielders; slot++)
        {
            var (x, z, pace, clip) = lineUp[slot - 1];
            var fielder = ground.fielderScript[slot];
            fielder.ResetFielderActionVariables();
            fielder.speedValue = pace;
            fielder.UpdateSpeed();
            fielder.highlightBowlerAnimation(slot * OutOfStep % OneStride, clip);
            fielder.SetAnimationSpeedBy(CricketClips.Fielders.SpeedAt(pace, clip));
            Stand(ground.fielderTransform[slot], x, z, 270);
        }
        Stand(ground.wicketKeeperTransform, 34.2f, 6, 270);
        ground.wicketKeeperAnimation.play("Run");
        ground.wicketKeeperAnimation._runspeed = KeepersPace;
        walkOutShot = walkOutShots[shot];
        Begin();
    }

    public void Begin() => began = Clock.Now;

    public void Film(Camera camera)
    {
        var seconds = Clock.Now - began;
        (seconds < IntoTheGroundSeconds ? intoTheGround : walkOutShot).After(seconds).Take(camera);
    }

    public static void Go(GroundPlay ground)
    {
        for (var slot = 1; slot < GroundPlay.noOfFielders; slot++)
        {
            ground.fielderTransform[slot].Position -= new Vector3(ground.fielderScript[slot].speedValue * Clock.Delta, 0, 0);
        }
        ground.wicketKeeperTransform.Position -= new Vector3(ground.wicketKeeperAnimation._runspeed * Clock.Delta, 0, 0);
    }

    private static void Stand(SceneObject figure, float x, float z, float yaw) =>
        (figure.Position, figure.Angles) = (new Vector3(x, 0, z), new Vector3(0, yaw, 0));
}
