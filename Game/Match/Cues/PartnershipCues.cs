namespace Game;

/// <summary>Which runs of a partnership the commentators have told: steps of 30, the fifty, and each hundred.</summary>
public readonly record struct PartnershipCues(int Thirties, int Fifties, int Hundreds)
{
    /// <summary>What is due now, one remark for a ball, and what has been told after it.</summary>
    public (PartnershipCues Told, Cue? Cue) Next(int runs, bool isLastOver)
    {
        if (runs / 30 > Thirties)
        {
            return (this with { Thirties = Thirties + 1 }, new(isLastOver ? CueEvent.GoodPairInLastOver : CueEvent.GoodPair));
        }
        if (Fifties <= 0 && runs / 50 > Fifties)
        {
            return (this with { Fifties = Fifties + 1 }, new(CueEvent.FiftyTogether));
        }
        return runs / 100 > Hundreds
            ? (this with { Hundreds = Hundreds + 1 }, runs < 800 ? new Cue(CueEvent.FiftyTogether + runs / 100) : null)
            : (this, null);
    }
}
