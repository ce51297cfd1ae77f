namespace Game;

/// <summary>The remark on the loss of the player's side.</summary>
public static class LossCue
{
    /// <param name="percentage">What the batting side left undone of its target or its overs.</param>
    public static Cue? Of(bool userBats, float percentage) => percentage switch
    {
        float.NaN => null,
        < 10 => Say(0),
        < 50 => Say(1),
        _ => Say(userBats ? 2 : 3),
    };

    private static Cue Say(int subType) => new(CueEvent.Loss, subType, .1f);
}
