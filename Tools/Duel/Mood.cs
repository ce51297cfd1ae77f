namespace Tools.Duel;

/// <summary>How somebody behaves towards one page.</summary>
internal enum Mood
{
    /// <summary>In the first step.</summary>
    Quick,

    /// <summary>After some seconds.</summary>
    Slow,

    /// <summary>When the time is about to be over, or just was.</summary>
    Late,

    Silent,

    /// <summary>Presses again, and then the other answer too.</summary>
    Twice,

    /// <summary>Presses everything that he sees, also where only the other one is asked.</summary>
    Nervous,
}
