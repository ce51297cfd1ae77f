namespace Game;

/// <summary>A remark that the commentators are asked for.</summary>
/// <param name="Delay">In seconds.</param>
public readonly record struct Cue(CueEvent Event, float Delay = 0)
{
    public void Say() => CONTROLLER.sndController?.EnqueueCommentary((int)Event / 100, (int)Event % 100, Delay);
}
