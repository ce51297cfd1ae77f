/*
 * Chooses the greeting for a batsman coming in; Role, which picks out weak batsmen early and fair
 * or good ones late, is asked first by both public members.
 */
namespace Game;

/// <summary>How a new batsman is greeted.</summary>
/// <param name="IsLostCause">More than a six is needed from every ball.</param>
public sealed record NextBatsman(int WicketsDown, float Skill, int BallsLeft, bool IsLostCause)
{
    private const float Good = 70, Weak = 50;
    private const int Few = 10;

    public bool IsCheered => Role is null && BallsLeft > Few && Skill >= Good;

    /// <summary>
    /// A Role is told even with few balls left or in a lost cause. Without one, 4 down gives
    /// NewBatter, 5 MiddleOrder and 8 Tail.
    /// </summary>
    public Cue? Cue => Role is { } role ? Of(role)
        : BallsLeft > Few && !IsLostCause ? Of(WicketsDown switch { < 5 => CueEvent.NewBatter, < 8 => CueEvent.MiddleOrder, _ => CueEvent.Tail })
        : null;

    private CueEvent? Role => this switch
    {
        { WicketsDown: < 5, Skill: < Weak } => CueEvent.BowlerBatsEarly,
        { WicketsDown: >= 8, Skill: >= Good } => CueEvent.GoodBatterLate,
        { WicketsDown: >= 8, Skill: > Weak } => CueEvent.FairBatterLate,
        _ => null,
    };

    private static Cue Of(CueEvent told) => new(told, .1f);
}
