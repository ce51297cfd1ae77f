namespace Tools.Contest;

/// <summary>What an invented member of a contest is like.</summary>
public enum Company
{
    Steady,

    /// <summary>Sits down in the last second.</summary>
    Late,

    /// <summary>Gets up in the middle of it.</summary>
    Leaver,

    /// <summary>Tells what makes no sense.</summary>
    Babbler,

    /// <summary>Falls silent, and keeps everybody waiting.</summary>
    Ghost,
}
