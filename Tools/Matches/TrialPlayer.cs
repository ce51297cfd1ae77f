using Engine;
using Game;

namespace Tools.Matches;

/// <summary>Somebody who plays a match for a trial.</summary>
internal abstract class TrialPlayer : Component
{
    /// <summary>His own chance, for a match between two machines: no ball may depend on his draws, and somebody else answers for him and bowls.</summary>
    public Draws? Luck { get; init; }

    protected static MatchPlay Match => MatchPlay.Live!;

    protected override void Step()
    {
        var play = Luck is null ? null : Dice.Exchange(Luck);
        Act();
        if (play is not null)
        {
            Dice.Exchange(play);
        }
    }

    protected abstract void Act();
}
