namespace Game;

/// <summary>Why a match is over. If both machines find a different reason at the same time, the later one in this list counts.</summary>
public enum EndReason
{
    /// <summary>Nothing was heard of somebody for too long.</summary>
    Silence,

    /// <summary>Nothing was heard of somebody too often.</summary>
    Interruptions,

    /// <summary>A bowler let his time run out too often.</summary>
    Idle,

    /// <summary>A side bowled too many balls that do not count.</summary>
    Extras,

    /// <summary>The two matches do not stand alike any more.</summary>
    Apart,

    /// <summary>Somebody has left.</summary>
    Left,

    /// <summary>Both innings were played.</summary>
    Played,
}
