namespace Game;

/// <summary>Both sides before the toss.</summary>
public sealed class Squad : MatchPage;
