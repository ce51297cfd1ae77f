using System.Globalization;
using Engine;

namespace Tools.Duel;

/// <summary>What goes wrong with the line and with the machines between two copies.</summary>
internal sealed class Trouble(string kind, double at, double seconds, int side)
{
    /// <summary>With "--trouble KIND" or "any".</summary>
    public static Trouble Draw(Draws chance, string[] words)
    {
        var kinds = new[] { "none", "cut", "deaf", "sleep", "gone", "leaves", "naps", "slow" };
        var kind = Command.Option(words, "--trouble") ?? "none";
        kind = kind == "any" ? chance.OneOf(kinds) : kind;
        return new(kind, chance.Real(15, 265), kind == "gone" ? 1e9 : chance.Real(5, 50), chance.Below(0, 2));
    }

    /// <summary>A packet is lost that somebody sends now: both lose all, or only one does not get through.</summary>
    public bool Cuts(double now, int from) => IsOn(now) && (kind == "cut" || (kind == "deaf" && from == side));

    /// <summary>A machine takes no step.</summary>
    public bool Stops(double now, int machine) =>
        machine == side && (kind is "sleep" or "gone" ? IsOn(now) : kind == "slow" ? (int)(now * 60) % 5 == 0 : kind == "naps" && now > at && now % 25 < 20);

    public double LeavesAt(int machine) => kind == "leaves" && machine == side ? at : double.PositiveInfinity;

    public bool IsGone(double now, int machine) => kind == "gone" && now >= at && machine == side;

    public override string ToString() => kind == "none" ? kind : string.Create(CultureInfo.InvariantCulture,
        $"{kind}{(kind == "cut" ? "" : side == 0 ? "-host" : "-joiner")} at {at:f0} for {Math.Min(seconds, 999):f0}");

    private bool IsOn(double now) => now >= at && now < at + seconds;
}
