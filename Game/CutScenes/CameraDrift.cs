namespace Game;

/// <summary>How the camera of a scene moves by itself, in a second.</summary>
/// <param name="Turn">Degrees of pitch, yaw and roll.</param>
/// <param name="LooksAt">How far to the right of the player on show, and how high over the ground, it looks.</param>
public readonly record struct CameraDrift(Vector3 Way = default, Vector3 Turn = default, Vector2? LooksAt = null)
{
    private const float StepsOfASecond = 60;

    /// <param name="shot">Which of its pictures the scene shows.</param>
    public static CameraDrift Of(int scene, int shot) => (scene, shot) switch
    {
        (SceneAction.Ground, 0) => Panning(4.5f),
        (SceneAction.Ground, 1) => Panning(2) with { Way = new(0, 0, 4.65f) },
        (SceneAction.Ground, 2) => Panning(5.5f) with { Way = new(0, 0, 2.5f) },
        (SceneAction.Ground, 3) => Panning(7.5f),
        (SceneAction.Ground, _) => Panning(6.5f),

        (SceneAction.Batsman, 0) => Gliding(.003f, .003f, new(-.7f, 1.05f)),
        (SceneAction.Batsman, 1) => Gliding(.005f, .00005f),
        (SceneAction.Batsman, 2) => Gliding(.003f, .003f, new(-.8f, 1.17f)),
        (SceneAction.Batsman, 3) => Gliding(-.007f, 0, new(1, 1.17f)),
        (SceneAction.Batsman, 4) => Gliding(-.001f, -.003f, new(.6f, 1)),
        (SceneAction.Batsman, 5) => Gliding(.003f, .001f, new(.6f, 1)),

        (SceneAction.BatsmanStretches, 0) => Gliding(-.003f, .005f),
        (SceneAction.BatsmanStretches, 1) => Gliding(-.005f, .0005f),
        (SceneAction.BatsmanStretches, 2) => Gliding(.005f, -.0005f, Vector2.Zero),
        (SceneAction.BatsmanStretches, 3) => Gliding(.006f, 0, new(-1, .8f)),

        (SceneAction.BatsmenTalk, 0) => Gliding(-.001f, -.001f),
        (SceneAction.BatsmenTalk, 1) => Gliding(.001f, .0005f),
        (SceneAction.BatsmenTalk, 2) => Gliding(.005f, 0),

        (SceneAction.Bowler, <= 2) => new(new Vector3(.05f, 0, 0), new Vector3(0, .8f, 0)),
        _ => default,
    };

    public void Move(SceneObject eye, SceneObject? player)
    {
        eye.Position += Way * Clock.Delta;
        eye.Angles += Turn * Clock.Delta;
        if (LooksAt is { } point && player is not null)
        {
            eye.LookAt(player.Position with { X = player.Position.X + point.X, Y = point.Y });
        }
    }

    private static CameraDrift Panning(float yaw) => new(Turn: new Vector3(0, yaw, 0));

    /// <summary>These were set by the step.</summary>
    private static CameraDrift Gliding(float x, float z, Vector2? looksAt = null) =>
        new(new Vector3(x, 0, z) * StepsOfASecond, LooksAt: looksAt);
}
