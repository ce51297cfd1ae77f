namespace Game;

/// <summary>A bowling card that also tells who was not let bowl: the other player has chosen so.</summary>
public sealed class MP_BowlingScoreCard : BowlingScoreCardBase
{
    protected override bool TellsOfAll => true;
}
