namespace Game;

/// <summary>Both sides before the toss.</summary>
public abstract class SquadBase : MatchPage;

/// <summary>In a match against the computer.</summary>
public sealed class Squad : SquadBase;
