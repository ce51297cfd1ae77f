namespace Game;

/// <summary>Follows a value smoothly and comes to rest without swinging, in the viewer's time: slow motion does not slow it.</summary>
public struct Spring
{
    private float speed;

    /// <summary>Already moves: units a second.</summary>
    public Spring(float speed) => this.speed = speed;

    /// <summary>One step from a value towards another.</summary>
    /// <param name="time">Seconds by which it lags behind a value that moves evenly.</param>
    public float Follow(float from, float to, float time)
    {
        var seconds = Clock.Delta == 0 ? 0 : Clock.Step;
        var (pull, way) = (2 / time, 2 / time * seconds);
        var left = 1 / (1 + way + .48f * way * way + .235f * way * way * way);
        var push = (speed + pull * (from - to)) * seconds;
        speed = (speed - pull * push) * left;
        return to + (from - to + push) * left;
    }
}
