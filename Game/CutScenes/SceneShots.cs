/*
 * Looks up, by scene and picture number, how the camera turns, moves and what it looks at. Of
 * starts from Panning, which fills only the turn, or Gliding, which fills only the movement, and
 * adds the rest to that copy. Ground has a shot for any number and must keep its catch-all after
 * the numbered ones; pairs that match nothing, such as Batsman with 6, get the default Shot.
 */
namespace Game;

/// <summary>How the camera goes on in scenes that begin with whatever it shows.</summary>
public static class SceneShots
{
    /// <summary>
    /// Turns the small per-step figures given to Gliding into movement per second: .003 becomes
    /// .18.
    /// </summary>
    private const float StepsOfASecond = 60;

    /// <param name="shot">Which of its pictures the scene shows.</param>
    public static Shot Of(int scene, int shot) => (scene, shot) switch
    {
        (SceneAction.Ground, 0) => Panning(4.5f),
        (SceneAction.Ground, 1) => Panning(2) with { Moves = new(0, 0, 4.65f) },
        (SceneAction.Ground, 2) => Panning(5.5f) with { Moves = new(0, 0, 2.5f) },
        (SceneAction.Ground, 3) => Panning(7.5f),
        (SceneAction.Ground, _) => Panning(6.5f),

        (SceneAction.Batsman, 0) => Gliding(.003f, .003f) with { LooksAt = new(-.7f, 1.05f, 0) },
        (SceneAction.Batsman, 1) => Gliding(.005f, .00005f),
        (SceneAction.Batsman, 2) => Gliding(.003f, .003f) with { LooksAt = new(-.8f, 1.17f, 0) },
        (SceneAction.Batsman, 3) => Gliding(-.007f, 0) with { LooksAt = new(1, 1.17f, 0) },
        (SceneAction.Batsman, 4) => Gliding(-.001f, -.003f) with { LooksAt = new(.6f, 1, 0) },
        (SceneAction.Batsman, 5) => Gliding(.003f, .001f) with { LooksAt = new(.6f, 1, 0) },

        (SceneAction.BatsmanStretches, 0) => Gliding(-.003f, .005f),
        (SceneAction.BatsmanStretches, 1) => Gliding(-.005f, .0005f),
        (SceneAction.BatsmanStretches, 2) => Gliding(.005f, -.0005f) with { LooksAt = Vector3.Zero },
        (SceneAction.BatsmanStretches, 3) => Gliding(.006f, 0) with { LooksAt = new(-1, .8f, 0) },

        (SceneAction.BatsmenTalk, 0) => Gliding(-.001f, -.001f),
        (SceneAction.BatsmenTalk, 1) => Gliding(.001f, .0005f),
        (SceneAction.BatsmenTalk, 2) => Gliding(.005f, 0),

        (SceneAction.Bowler, <= 2) => Panning(.8f) with { Moves = new(.05f, 0, 0) },
        _ => default,
    };

    /// <summary>
    /// Moves added to a panning shot are taken as written, without the factor that Gliding applies,
    /// so figures cannot be carried over between the two kinds unchanged.
    /// </summary>
    private static Shot Panning(float yaw) => new() { Turns = new Vector3(0, yaw, 0) };

    /// <summary>These were set by the step.</summary>
    private static Shot Gliding(float x, float z) => new() { Moves = new Vector3(x, 0, z) * StepsOfASecond };
}
