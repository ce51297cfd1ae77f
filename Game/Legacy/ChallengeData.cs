namespace Game;

/// <summary>A match to which a friend challenged the player.</summary>
public sealed partial class ChallengeData;
