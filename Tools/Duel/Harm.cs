using Engine;

namespace Tools.Duel;

/// <summary>What is done to one of two copies in each match, at any moment: it is killed, or halted for longer than the other one waits.</summary>
internal sealed class Harm(Draws chance, string? kind, float pace)
{
    private const float Latest = 300, ShortestHalt = 35, LongestHalt = 70;

    private readonly List<(bool ToHost, float At)> plans = [];

    public bool IsNone => kind is null;

    public bool Kills => kind == "kill";

    /// <summary>Seconds on the wall from a match's beginning; null for a copy that is left alone in it.</summary>
    public TimeSpan? After(int match, bool isHost)
    {
        lock (plans)
        {
            while (plans.Count <= match)
            {
                plans.Add((chance.Below(0, 2) == 0, chance.Real(0, Latest)));
            }
            return !IsNone && plans[match].ToHost == isHost ? TimeSpan.FromSeconds(plans[match].At / pace) : null;
        }
    }

    public TimeSpan Halt
    {
        get
        {
            lock (plans)
            {
                return TimeSpan.FromSeconds(chance.Real(ShortestHalt, LongestHalt) / pace);
            }
        }
    }
}
