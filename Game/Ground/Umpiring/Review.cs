namespace Game;

/// <summary>What a review of the umpire's decision comes to.</summary>
/// <param name="Clip">The umpire's answer.</param>
/// <param name="IsOut">What he says now.</param>
/// <param name="Early">Seconds before the clip's end at which the ball is scored.</param>
/// <param name="Remark">What the commentators say to it.</param>
public readonly record struct Review(string Clip, bool IsOut, float Early, CueEvent Remark)
{
    /// <summary>A side keeps its review when it was right.</summary>
    public bool IsUpheld => Clip is "DRS_Out" or "DRS_NotOut";

    /// <param name="given">What the umpire had said.</param>
    /// <param name="isOut">What the replay shows.</param>
    public static Review Of(bool given, bool isOut) => (given, isOut) switch
    {
        (true, true) => new("DRS_Out", true, 2.35f, CueEvent.StaysOut),
        (true, false) => new("DRS_SorryNotOut", false, .75f, CueEvent.OverturnedToNotOut),
        (false, false) => new("DRS_NotOut", false, .4f, CueEvent.StaysNotOut),
        (false, true) => new("DRS_SorryOut", true, 3, CueEvent.OverturnedToOut),
    };
}
