using Game;

namespace Tools.Watching;

/// <summary>Looks at play step by step as its viewer does, for one kind of trouble.</summary>
internal interface IWatch
{
    /// <summary>To be called after each step.</summary>
    void Look(GroundPlay ground);

    /// <summary>Writes what was seen.</summary>
    /// <param name="everyOne">Not only how often, but each time.</param>
    void Tell(bool everyOne);
}
