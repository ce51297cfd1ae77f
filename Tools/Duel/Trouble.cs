using Engine;

namespace Tools.Duel;

/// <summary>What goes wrong with the line and with the machines between two copies. It strikes by where the match stands, so that each stage has its turn.</summary>
internal sealed class Trouble(string kind, int side, string lastStage, Draws chance)
{
    /// <summary>Lost is who does not come back in time, whatever keeps him.</summary>
    private const string None = "none", Lost = "lost";

    /// <summary>What passes strikes once in so many stages.</summary>
    private const int Rarity = 3;

    /// <summary>What passes, and may come again.</summary>
    private static readonly string[] passing = ["cut", "deaf", "sleep"];

    /// <summary>What is so from a stage on, so that the match ends by it.</summary>
    private static readonly string[] lasting = ["gone", "leaves", "stuck", "naps"];

    /// <summary>How a player behaves who loses by it.</summary>
    private static readonly Dictionary<string, string[]> manners = new() { ["idle"] = ["--moods", "Silent"], ["extras"] = ["--wild"] };

    /// <summary>Stages in which it has struck, and those of them after which play has not gone on yet.</summary>
    private readonly HashSet<string> struck = [], open = [];

    /// <summary>One time in so many is long; in some matches many are.</summary>
    private readonly int rarityOfLong = chance.OneOf(3, 30, 30, 30);

    private double from = double.PositiveInfinity, until = double.NegativeInfinity;

    /// <summary>With "--trouble KIND" or "any".</summary>
    public static Trouble Draw(Draws chance, string[] words)
    {
        var asked = Command.Option(words, "--trouble") ?? None;
        return new(asked == "any" ? chance.OneOf([None, "slow", .. passing, .. passing, .. lasting, .. manners.Keys]) : asked, chance.Below(0, 2), chance.OneOf(DuelStage.OfPlay), chance);
    }

    /// <summary>What a long run must reach.</summary>
    public static void Claim(string[] words)
    {
        if (Command.Option(words, "--trouble") == "any")
        {
            MatchSum.ClaimEnds();
        }
        if (Command.Option(words, "--trouble") is { } asked)
        {
            Reached.Claim(passing.Append(Lost).Where(kind => asked == "any" || asked == kind || (kind == Lost && lasting.Contains(asked)))
                .SelectMany(static kind => DuelStage.OfPlay.Select(stage => $"{kind} {stage}")));
        }
    }

    /// <summary>What a machine's player is told of his manners.</summary>
    public string[] MannersOf(int machine) => machine == side ? manners.GetValueOrDefault(kind, []) : [];

    /// <summary>Hears what a machine tells of its match.</summary>
    public void Hear(int machine, string line, double now)
    {
        if (machine != side)
        {
            return;
        }
        if (line.StartsWith("stage ", StringComparison.Ordinal))
        {
            Come(line[6..], now);
        }
        else if (now > until && (line.StartsWith("waited ", StringComparison.Ordinal) || line.Contains("Reason = Played", StringComparison.Ordinal)))
        {
            // Both have come to the next question, or to the match's own end.
            CountStruck();
        }
    }

    /// <summary>A packet is lost that somebody sends now: both lose all, or only one does not get through.</summary>
    public bool Cuts(double now, int from) => IsOn(now) && (kind == "cut" || (kind == "deaf" && from == side));

    /// <summary>A machine takes no step.</summary>
    public bool Stops(double now, int machine) =>
        machine == side && (kind is "sleep" or "gone" ? IsOn(now) : kind == "slow" ? (int)(now * 60) % 5 == 0 : kind == "naps" && IsOn(now) && now % 25 < 20);

    /// <summary>A player leaves, or his play stands still, and yet he is heard.</summary>
    public string? DeedOf(double now, int machine) => machine == side && kind is "leaves" or "stuck" && IsOn(now) ? kind : null;

    /// <summary>A machine's player will not see the end.</summary>
    public bool IsGone(double now, int machine) => kind is "gone" or "stuck" && IsOn(now) && machine == side;

    /// <summary>It was his machine, so he cannot have won by it.</summary>
    public bool IsFaultOf(int machine) => machine == side && kind is "sleep" or "naps" or "gone" or "leaves" or "stuck";

    /// <summary>The match is over, and both say the same of it.</summary>
    public void SeeSameEnd()
    {
        if (lasting.Contains(kind))
        {
            CountStruck();
        }
    }

    private void Come(string stage, double now)
    {
        if (now < until || !(lasting.Contains(kind) ? struck.Count == 0 && stage == lastStage : passing.Contains(kind) && !struck.Contains(stage) && chance.Below(0, Rarity) == 0))
        {
            return;
        }
        struck.Add(stage);
        open.Add(stage);
        from = now + chance.Real(0, .5f);
        // In the last ball one may have played the match to its end, and the other one given it up.
        var isLong = chance.Below(0, stage == DuelStage.LastBall ? 2 : rarityOfLong) == 0;
        until = lasting.Contains(kind) ? double.PositiveInfinity : from + (isLong ? chance.Real(10, 50) : chance.Real(.3f, 9));
    }

    private void CountStruck()
    {
        foreach (var stage in open)
        {
            Reached.Count($"{(lasting.Contains(kind) ? Lost : kind)} {stage}");
        }
        open.Clear();
    }

    private bool IsOn(double now) => now >= from && now < until;
}
