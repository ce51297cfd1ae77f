namespace Game;

/// <summary>Somebody whom the player could challenge.</summary>
public sealed partial class NewChallengeData;
