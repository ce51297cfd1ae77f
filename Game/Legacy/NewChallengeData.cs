namespace Game;

/// <summary>Somebody whom the player could challenge.</summary>
public sealed record NewChallengeData(int challengerId, string challengerName, string challengerXP, string challengerCountry);
