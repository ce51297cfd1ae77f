namespace Game;

/// <summary>Explains a free hit.</summary>
public sealed class FreeHitValidation : MatchPage;
