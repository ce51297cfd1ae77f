namespace Game;

/// <summary>How a new batsman is greeted.</summary>
/// <param name="IsLostCause">More than a six is needed from every ball.</param>
public sealed record Newcomer(int WicketsDown, float Skill, int BallsLeft, bool IsLostCause)
{
    private const float Good = 70, Weak = 50;
    private const int Few = 10;

    public bool IsCheered => Role is null && BallsLeft > Few && Skill >= Good;

    public Cue? Cue => Role is { } role ? Of(role)
        : BallsLeft > Few && !IsLostCause ? Of(WicketsDown switch { < 5 => 3, < 8 => 5, _ => 6 })
        : null;

    private int? Role => this switch
    {
        { WicketsDown: < 5, Skill: < Weak } => 0,
        { WicketsDown: >= 8, Skill: >= Good } => 2,
        { WicketsDown: >= 8, Skill: > Weak } => 1,
        _ => null,
    };

    private static Cue Of(int subType) => new(CueEvent.NewBatter, subType, .1f);
}
