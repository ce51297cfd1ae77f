namespace Game;

/// <summary>The remark on the loss of the player's side.</summary>
public static class LossCue
{
    /// <param name="percentage">What the batting side left undone of its target or its overs.</param>
    public static Cue? Of(bool userBats, float percentage) => percentage switch
    {
        float.NaN => null,
        < 10 => Say(CueEvent.NarrowLoss),
        < 50 => Say(CueEvent.ClearLoss),
        _ => Say(userBats ? CueEvent.LossWithTheBat : CueEvent.LossWithTheBall),
    };

    private static Cue Say(CueEvent told) => new(told, .1f);
}
