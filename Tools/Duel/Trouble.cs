using System.Globalization;
using Engine;

namespace Tools.Duel;

/// <summary>What goes wrong with the line and with the machines between two copies.</summary>
internal sealed class Trouble(string kind, double at, double seconds, int side, List<(double At, double Seconds)> stalls)
{
    /// <summary>Small stalls all the time with "--stalls"; one larger trouble with "--trouble KIND" or "any".</summary>
    public static Trouble Draw(Draws chance, string[] words)
    {
        var kinds = new[] { "none", "cut", "deaf", "sleep", "gone", "leaves", "naps" };
        var kind = Command.Option(words, "--trouble") ?? "none";
        kind = kind == "any" ? chance.OneOf(kinds) : kind;
        var stalls = new List<(double, double)>();
        for (var at = chance.Real(10, 40); words.Contains("--stalls") && at < 20_000; at += chance.Real(10, 50))
        {
            stalls.Add((at, chance.OneOf(1, 5)));
        }
        return new(kind, chance.Real(15, 265), kind == "gone" ? 1e9 : chance.Real(5, 50), chance.Below(0, 2), stalls);
    }

    /// <summary>A packet is lost that somebody sends now: both lose all, or only one does not get through.</summary>
    public bool Cuts(double now, int from) =>
        (IsOn(now) && (kind == "cut" || (kind == "deaf" && from == side))) || stalls.Any(stall => now >= stall.At && now < stall.At + stall.Seconds);

    /// <summary>A machine takes no step.</summary>
    public bool Stops(double now, int machine) => machine == side && (kind is "sleep" or "gone" ? IsOn(now) : kind == "naps" && now > at && now % 25 < 20);

    public double LeavesAt(int machine) => kind == "leaves" && machine == side ? at : double.PositiveInfinity;

    public bool IsGone(double now, int machine) => kind == "gone" && now >= at && machine == side;

    public override string ToString() => kind == "none" ? kind : string.Create(CultureInfo.InvariantCulture, $"{kind}{(kind == "cut" ? "" : side == 0 ? "-host" : "-joiner")} at {at:f0} for {Math.Min(seconds, 999):f0}");

    private bool IsOn(double now) => now >= at && now < at + seconds;
}
